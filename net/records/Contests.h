// Towers that one can be led to, and the invasions out of history.
#pragma once

#include "core/SysTime.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct TowerRecord // GAMEMSG_RESPONSE_TOWER_INFO
{
    int32_t key = 0;
    int32_t nameText = 0, explanation = 0; // of the maps, of the interface
    int32_t counter = -1;                  // of the person: how often he was there
    int64_t fee = 0;
    int32_t levelDifference = 0;
    int32_t maxUses = 0;
    int32_t values[3] = {}; // for the explanation
    int32_t buffItem = 0;   // what it gives; 0: nothing
    uint8_t isFeatured = 0; // it stands first
    uint8_t unused49[3] = {};
    int32_t floors = 0, value52 = 0, firstFloor = 0;
    int32_t toolTipKind = 0, toolTip = 0;
};
static_assert(offsetof(TowerRecord, levelDifference) == 24 && offsetof(TowerRecord, isFeatured) == 48);
static_assert(sizeof(TowerRecord) == 72);

struct InvasionTimes // GAMEMSG_RESPONSE_HISTORYINVASIONTIMEINFO
{
    static constexpr int32_t kKinds = 6;

    SysTime opens[kKinds];
    uint8_t isPlanned[kKinds] = {}, isOpen[kKinds] = {};
};
static_assert(sizeof(InvasionTimes) == 108);

struct BannerNews // GAMEMSG_RESPONSE_GME_ACT_NOTICEUPSIDE
{
    TextField<128> text; // or "textkey_" with a number
    uint8_t value = 0;   // 0: the log keeps it
    uint8_t unused257[3] = {};
    int32_t table = 0;
    uint8_t notOfNations = 0;
};
static_assert(sizeof(BannerNews) == 268);

struct BossNews // GAMEMSG_RESPONSE_GME_ACT_BOSSKILLNOTICEUPSIDE
{
    TextField<128> text;
    uint8_t value = 0, unused257 = 0;
    TextField<25> player;
    int32_t boss = 0;
};
static_assert(offsetof(BossNews, boss) == 308);
