// News that deserve a window of their own: presents, prizes, rare things, highest levels.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"
#include "net/records/ItemUpdate.h"

#include <cstddef>
#include <cstdint>

struct TimeGift // GAMEMSG_RESPONSE_EVENT_TIMEGIFTNOTIFY
{
    int32_t minutes = 0; // played
    int32_t item = 0;
    int32_t count = 0;
};

struct WinnerItem // GAMEMSG_RESPONSE_ITSWINNERINFO
{
    uint8_t unused0[48] = {};
    TextField<24> player;
    TextField<24> server;
    // Bare bytes carry no alignment of their own, and the record around them promises less than a
    // 64-bit field needs: copy them into a cltItem instead of reading them in place.
    std::byte item[56] = {}; // cltItem
    int16_t otherItem = 0;
    int16_t otherCount = 0;
};
// Three blocks of 48 bytes and the item's 56 make 200.
static_assert(offsetof(WinnerItem, otherItem) == 200);

struct HighestLevel // GAMEMSG_RESPONSE_CONGRATULATIONMAXLEVEL
{
    CharId charId;
    TextField<24> name;
    int16_t level = 0;
};
static_assert(offsetof(HighestLevel, level) == 52);

struct RareWork // GAMEMSG_RESPONSE_RAREITEMMADE
{
    ShortCharId charId;
    TextField<24> person;
    int16_t reason = 0;
    int32_t unused52 = 0;
    ItemBytes item;
};
// The short id takes two bytes and the name 48, so reason lies at 50; unused52 then fills up to
// the item at 56.
static_assert(offsetof(RareWork, reason) == 50);
static_assert(offsetof(RareWork, item) == 56);

struct LastTender // GAMEMSG_RESPONSE_AUCTION_EVENTLASTTENDER
{
    TextField<24> winner;
    uint8_t grade = 0;
    uint8_t unused49[3] = {};
    int16_t item = 0;
    int16_t unused54 = 0;
    int16_t count = 0;
    // Covers bytes 58 to 63, which keeps values at 64.
    int16_t unused58[3] = {};
    int32_t values[2] = {};
};
static_assert(offsetof(LastTender, item) == 52);
static_assert(offsetof(LastTender, values) == 64);
