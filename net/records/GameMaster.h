// What the tools of game masters ask of the server, which knows whether they may.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"

#include <cstdint>

struct TourRequest // where is he?
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_TOUR;

    CharId charId;
};

struct TourPlace // GAMEMSG_RESPONSE_TOUR
{
    int16_t map = 0, x = 0, y = 0;
    int16_t points = 0; // -1: as before
};

struct MonsterSet // to be made somewhere
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_MAKEMONSTER;
    static constexpr int32_t kSlots = 9;

    struct Slot
    {
        int32_t kind = 0; // 0: empty
        int16_t level = 0, unused6 = 0;
        int32_t item = 0; // that it drops
        int16_t itemCount = 0, unused14 = 0;
    };

    Slot slots[kSlots];
    int32_t captain = 0;
    int16_t number = 1; // of such sets
    uint8_t withoutItems = 0, unused151 = 0;
    int16_t map = -1, x = 0, y = 0; // map -1: where the game master stands
    int16_t unused158 = 0;
};
static_assert(sizeof(MonsterSet) == 160);

struct QuestInfoRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_GETQUESTINFO;

    CharId charId;
};

struct QuestChangeRequest // to pass or to reset one; 3575 … 3578
{
    CharId charId;
    int32_t quest = 0;
};

struct AllQuestsRequest // 3579, 3580
{
    CharId charId;
};
