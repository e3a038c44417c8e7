// What the server says about single quests.
#pragma once

#include <cstdint>

struct SpecialQuestReward // GAMEMSG_RESPONSE_SPECIALQUESTREWARD
{
    enum Kind : int32_t
    {
        kMoney,
        kItem,
        kGuild,
        kOther,
    };

    int32_t kind = kMoney;
    int32_t guildExperience = 0;
};

struct QuestDayCount // GAMEMSG_RESPONSE_ONEDAYQUESTCOUNT
{
    int32_t quest = 0;
    int16_t count = 0; // how often it was begun anew today
};

struct QuestTimeAttack // GAMEMSG_RESPONSE_TIMEATTACKQUESTTIME
{
    int32_t quest = -1; // -1: none is under a time limit
    int32_t step = 0;
    int32_t elapsed = 0; // milliseconds
};
