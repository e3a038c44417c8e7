// What a pack gives, as the server offers and confirms it.
#pragma once

#include <cstddef>
#include <cstdint>

template <size_t count>
struct PackList
{
    int16_t pack = 0;
    int16_t uniques[count] = {};
    int16_t variants[count] = {};
    int16_t counts[count] = {};
    int16_t grades[count] = {};
};

using PackContents = PackList<5>; // GAMEMSG_RESPONSE_PACKALLITEMINFO
static_assert(sizeof(PackContents) == 42);

struct PackTestList : PackList<104> // GAMEMSG_RESPONSE_GMTESTPACKALLITEMINFO
{
    int16_t weights[104] = {}; // in parts of ten thousand
};
static_assert(sizeof(PackTestList) == 1042);

struct PackResult // GAMEMSG_RESPONSE_PACKALLITEMCONFIRM
{
    int16_t unique = 0; // 0: nothing, and the count is a result code
    uint8_t unused2[2] = {};
    int16_t variant = 0;
    uint8_t unused6[2] = {};
    int16_t count = 0;
    uint8_t grade = 0;
};
static_assert(offsetof(PackResult, count) == 8);

struct PackAllConfirm // GAMEMSG_REQUEST_PACKALLITEMCONFIRM
{
    int16_t pack = 0;
    uint8_t closed = 0; // the player did not want it
    uint8_t test = 0;
};

struct PackSelectConfirm // GAMEMSG_REQUEST_PACKSELECTCONFIRM
{
    int16_t pack = 0;
    uint8_t choice = 0; // 100: none
    uint8_t closed = 0; // the player did not want it
    uint8_t test = 0;
    uint8_t unused5 = 0;
};
static_assert(sizeof(PackSelectConfirm) == 6);

struct PackContent // GAMEMSG_RESPONSE_GMCOMMAND_PACKITEMINFO: a list of these
{
    int32_t unique = 0, variant = 0, grade = 0;
    int32_t min = 0, max = 0;
    int32_t ratio = 0;
    int32_t isTold = 0; // to everybody
};
static_assert(sizeof(PackContent) == 28);

struct PackCandidates // GAMEMSG_RESPONSE_PACKITEMINFO: one of these will be drawn
{
    static constexpr int32_t kCount = 104;
    int16_t pack = 0;
    int16_t uniques[kCount] = {};
    int16_t variants[kCount] = {};
    int16_t grades[kCount] = {};
    int16_t counts[kCount] = {};
};
static_assert(offsetof(PackCandidates, counts) == 626);

struct PackOffers // GAMEMSG_RESPONSE_PACKSELECTINFO: the player chooses one; the list ends with an empty one
{
    static constexpr int32_t kCount = 100;
    int16_t pack = 0;
    int16_t uniques[kCount] = {};
    uint8_t unused202[2] = {};
    int32_t variants[kCount] = {};
    int16_t counts[kCount] = {};
    int16_t grades[kCount] = {};
};
static_assert(offsetof(PackOffers, variants) == 204 && offsetof(PackOffers, grades) == 804);
