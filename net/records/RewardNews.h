// Rewards that the player or others got.
#pragma once

#include "net/TextField.h"
#include "net/records/ItemUpdate.h"

#include <cstddef>
#include <cstdint>

// Lays out separate messages about rewards, each complete in itself. Names are texts of fixed
// width, two bytes a character, so their widths decide where the numbers after them start.
struct PupilLevel // GAMEMSG_RESPONSE_USERLEVELUP
{
    TextField<24> pupil;
    TextField<24> mentor;
    int16_t level = 0;
};
static_assert(offsetof(PupilLevel, level) == 96);

// level is at byte 96 as in PupilLevel, but one wide name fills the space of two there.
struct MentorGain // GAMEMSG_RESPONSE_MENTOREWARD
{
    TextField<48> pupil;
    int16_t level = 0;
    int16_t unused98 = 0;
    int32_t points = 0;
};
static_assert(offsetof(MentorGain, points) == 100);

struct FameReward // GAMEMSG_RESPONSE_FAMELEVELREWARD
{
    TextField<24> person;
    int16_t experience = 0;
    int16_t unused50[3] = {};
    ItemBytes item;
};
static_assert(offsetof(FameReward, item) == 56);

struct MasterGift // GAMEMSG_RESPONSE_GMGIVEMONEY
{
    TextField<24> person;
    int64_t money = 0;
};

struct HelpReward // GAMEMSG_RESPONSE_VALUATIONHELPMSG
{
    uint8_t valued = 0;
    uint8_t unused1 = 0;
    TextField<25> helper;
    int32_t experience = 0;
    int32_t money = 0;
    int32_t item = 0;
    int32_t count = 0;
};
// 2 + 25 × 2 = 52.
static_assert(offsetof(HelpReward, experience) == 52);
