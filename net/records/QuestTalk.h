// The talk about a quest with who gives it, and how far the player is.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstdint>

struct QuestGoingRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SETQUESTGOING;
    enum Stage : int16_t
    {
        Accept = 20,
        Complete = 40,
        Finish = 50,
    };

    int32_t quest = 0, step = 0;
    int16_t stage = Accept;
    TextField<32> answer; // to a quiz
    int16_t unused = 0;
    int32_t choice = -1; // of the rewards
    int32_t language = 0;
};
static_assert(sizeof(QuestGoingRequest) == 84);

struct CancelQuestRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CANCELQUEST;

    uint16_t quest = 0, unused = 0;
    int32_t step = 0;
};
static_assert(sizeof(CancelQuestRequest) == 8);

struct FavoriteQuestRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SETQUESTFAVORITE;

    int32_t quest = 0;
    uint8_t on = 0, unused[3] = {};
};
static_assert(sizeof(FavoriteQuestRequest) == 8);

struct GuildQuestRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_VILLAGEQUEST;

    int32_t kind = 0;    // 1: of the village; 2: of the guild
    int32_t village = 0; // of a guild's: 0
};
