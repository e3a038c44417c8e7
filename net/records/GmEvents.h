// Events that game masters run: hunts, invasions and training.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct GmEvent // GAMEMSG_RESPONSE_GME_ACT_SHOWUI, GAMEMSG_RESPONSE_GIVEUPTRAININGCENTER
{
    TextField<16> name;
    int16_t map = -1;
    int16_t goal = 0;      // kills; 0: none
    int32_t timeLimit = 0; // seconds
    uint8_t isShown = 0, unused41 = 0;
    uint16_t round = 0;
    int32_t event = -1;
    int16_t type = 0;
};
static_assert(offsetof(GmEvent, event) == 44 && offsetof(GmEvent, type) == 48);

struct GmEventEnd // GAMEMSG_RESPONSE_GME_ACT_SHOWVICTORYUI, …SHOWFAILUI, …SHOWNEXTROUNDUI
{
    uint16_t type = 0, unused2 = 0;
    int32_t event = 0;
};

struct GmEventVillages // GAMEMSG_RESPONSE_GME_ACT_SHOWFXONMAPUI, GAMEMSG_RESPONSE_GME_ACT_SMOKEONVILLAGE
{
    static constexpr size_t kCount = 10;
    uint8_t unused0[10] = {};
    int16_t villages[kCount] = {};
    uint8_t onMap = 0, unused31 = 0, smokes = 0;
};
static_assert(offsetof(GmEventVillages, onMap) == 30 && offsetof(GmEventVillages, smokes) == 32);

struct GmEventMusic // GAMEMSG_RESPONSE_GME_ACT_PLAYBGM
{
    int16_t set = 0;
    uint8_t plays = 0, unused3 = 0;
    int32_t repeat = 0;
};

struct GmEventKills // GAMEMSG_RESPONSE_GME_ACT_KILLCOUNT, GAMEMSG_RESPONSE_GME_SYNCPLAYERKILLCOUNT
{
    int32_t count = 0; // the first message has only the lower half
    int16_t type = 0;
};

struct GmEventRank
{
    TextField<24> name;
    TextField<20> guild;
    int32_t points = 0;
    CharId charId;
    int32_t further = 0;
    uint8_t isPresent = 0, unused101[3] = {};
};
static_assert(sizeof(GmEventRank) == 104);

struct GmEventRanks // GAMEMSG_RESPONSE_GME_ACT_TOPRANKINFO
{
    static constexpr int32_t kCount = 50;
    GmEventRank best[kCount];
    GmEventRank own;
    int32_t ownRank = 0; // below 1: none
};

struct GmInvasionRanks // GAMEMSG_RESPONSE_GME_ACT_HITOPRANKINFO
{
    GmEventRank best[3];
    GmEventRank above, own; // above: the one before the player
    int32_t ownRank = 0;    // below 1: none
};
static_assert(sizeof(GmInvasionRanks) == 524);

struct GmEventRewards // GAMEMSG_RESPONSE_GME_REWARDDATA
{
    int64_t experience = 0;
    int32_t items[10] = {}, counts[10] = {};
    GmEventRank own;
    int32_t rank = 0, kills = 0;
};
static_assert(offsetof(GmEventRewards, own) == 88 && offsetof(GmEventRewards, rank) == 192);
