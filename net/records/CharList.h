// GAMEMSG_RESPONSE_CHARLIST and GAMEMSG_RESPONSE_MAKENEWCHAR: one entry of the character selection.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

// 0..4 are the characters of this server, the others those kept for the account.
inline constexpr int32_t kCharListSize = 35;
inline constexpr int32_t kServerCharCount = 5;

struct CharListEntry
{
    uint8_t index = 0;
    uint8_t position = 0;
    uint8_t unused2[2] = {};
    PersonId personId; // 0: an empty place
    TextField<24> name;
    int16_t values56[3] = {};
    uint8_t unused62[2] = {};
    int32_t value64 = 0;
    int32_t partFlags = 0;
    int16_t value72 = 0;
    uint8_t unused74[6] = {};
    int64_t money = 0, bankMoney = 0;
    int32_t figure1 = 0;
    int32_t figure2 = 0;
    int16_t figure3 = 0;
    uint8_t unused106[2] = {};
    int32_t kind = 0;
    int16_t level = 0;
    uint16_t equipment[10] = {};
    uint8_t grades[10] = {};
    uint16_t extras[10] = {};
    int32_t deleteTime = 0;  // left until deletion: seconds in the message, milliseconds in the client
    int32_t checkSource = 0; // the selection answers with values made from it
    uint8_t value172 = 0;
    uint8_t unused173[3] = {};
    int32_t value176 = 0;
    uint8_t jumping = 0;
    uint8_t unused181 = 0;
    TextField<128> text;
    uint8_t unused438[2] = {};
};
static_assert(offsetof(CharListEntry, value64) == 64);
static_assert(offsetof(CharListEntry, money) == 80 && offsetof(CharListEntry, figure1) == 96);
static_assert(offsetof(CharListEntry, deleteTime) == 164);
static_assert(offsetof(CharListEntry, text) == 182);
static_assert(sizeof(CharListEntry) == 440);

struct ReserveDeleteCharRequest // GAMEMSG_REQUEST_RESERVEDELCHAR
{
    enum Action : uint8_t
    {
        kReserve = 0,
        kCancel = 1,
    };

    uint8_t action = kReserve;
    uint8_t entry = 0;
};
static_assert(sizeof(ReserveDeleteCharRequest) == 2);

struct DeleteCharRequest // GAMEMSG_REQUEST_DELUSERCHAR
{
    uint8_t entry = 0;
    uint8_t unused1[3] = {};
    int32_t unused4 = 0;
};
static_assert(sizeof(DeleteCharRequest) == 8);
