/*
 * Lays out fixed-size records for areas played in stages: their rewards, the player's counts,
 * rankings and results. A reward's counter names the JarCount of that area which its goal goes
 * with. The unused fields hold the later ones at their offsets, so they must stay.
 */
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstdint>

struct JarReward
{
    int32_t counter = 3; // of the player's counts in the area; 3 none
    int32_t unused1 = 3;
    int32_t mission = 3; // 0 areas played, 1 stages cleared, 2 monsters killed
    int32_t goal = 0;
    int32_t item = 0, unused2 = 0, grade = 0, count = 0, unused3 = 0;
};
static_assert(sizeof(JarReward) == 36);

struct JarAreaState
{
    int32_t area = -1;
    int32_t level = -1;
    int32_t fee = 0;
    JarReward entries; // its goal is how often one may enter
    JarReward weekly, monthly;
};
static_assert(sizeof(JarAreaState) == 120);

struct JarRank
{
    FullPersonId who;
    int32_t unused1 = 0;
    // Value4 lies before value3; swapping them would keep the size, so the assert below would not
    // notice.
    int32_t value4 = 0, value3 = 0; // by their columns
    TextField<26> name;
    int32_t unused2[2] = {};
};
static_assert(sizeof(JarRank) == 80);

struct JarRanks
{
    int32_t area = -1, unused = 0;
    JarRank own;
    JarRank ranks[100];
};
// 8 bytes of head and 101 rows of 80, the own one first: 8 + 8080 = 8088.
static_assert(sizeof(JarRanks) == 8088);

struct JarStage
{
    int32_t stage = 0;
    int32_t turnLimit = 0, perfectTurns = 0;
    int32_t exp = 0;
    int32_t item = 0, unused[2] = {}, itemCount = 0;
};
static_assert(sizeof(JarStage) == 32);

struct JarResult
{
    struct Item
    {
        int32_t unique = 0, unused1 = 0, grade = 0, count = 0, unused2 = 0;
    };

    int32_t rank = -1;
    int32_t stage = 0; // from 0
    int32_t scores[2] = {};
    Item items[40];
    // Lies behind all 40 places, at byte 16 + 40 * 20 = 816, however few are filled.
    int32_t itemCount = 0;
};
static_assert(sizeof(JarResult) == 820);

struct JarCount
{
    int32_t area = 0;
    // The default 3 keeps a fresh record apart from counter 0, which is a real one.
    int32_t counter = 3; // 0..2; 3: an empty record
    int32_t resetKind = 3;
    int32_t value = 0;
};
static_assert(sizeof(JarCount) == 16);

struct JarNewRank
{
    int32_t server = 0, unused1[4] = {};
    TextField<30> name;
    int32_t rank = 0;
};
static_assert(sizeof(JarNewRank) == 84);
