// Guests: what they praise, what they are given to eat, and what the steward tells of them afterwards.
#pragma once

#include "core/WhoIds.h"
#include "game/housing/HouseMessages.h"
#include "net/GameRequest.h"
#include "net/TextField.h"

// --- Praise ----------------------------------------------------------------------------------------------------------

struct PraiseRequest // a piece that a guest has studied
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_OBTAINGOODEYE;
    int32_t sofum = 0, item = 0, variant = 0;
};

struct PraiseNews // GAMEMSG_RESPONSE_OBTAINGOODEYE
{
    CharId charId;
    int32_t action = 0; // 44 he has found something, 45 nothing
    int32_t item = 0;
    int32_t points = 0;
    uint8_t isOver = 0; // there is nothing more to find
};
static_assert(offsetof(PraiseNews, isOver) == 16);

struct PraisedPieces // GAMEMSG_RESPONSE_HOUSING_STEWARDGOODEYELIST
{
    static constexpr uint16_t kRequest = 3332;
    enum Way : uint8_t // of the request, and given back
    {
        kList = 0,
        kSummary = 1,
    };

    int16_t sofums[kSofumRecords] = {}; // 0: none
    uint8_t way = kList;
};
static_assert(offsetof(PraisedPieces, way) == 360);

struct HouseBoard // GAMEMSG_RESPONSE_HOUSING_HOUSINGLISTINFO
{
    static constexpr int32_t kRows = 14;
    struct Row
    {
        TextField<24> name;
        int32_t popularity = 0, praise = 0;
        int32_t house = 0; // 0: an empty row
        int32_t type = 0;
    };
    Row rows[kRows];
    int32_t pages = 1;
};
static_assert(offsetof(HouseBoard, pages) == 896);

struct HouseBoardRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HOUSING_HOUSINGLISTINFO;
    uint8_t page = 1, order = 0; // 0 by popularity, 1 by praise
};

struct StewardVisitor // GAMEMSG_RESPONSE_HOUSING_STEWARDPOPUP_GOODEYE: a count, then these
{
    int32_t unused0 = 0;
    TextField<24> name;
    int32_t points = 0;
};
static_assert(sizeof(StewardVisitor) == 56);

// --- Supper ----------------------------------------------------------------------------------------------------------

struct SupperGuests // GAMEMSG_RESPONSE_HOUSING_SUPPERMEMBERSET: who can be asked to the table
{
    int32_t groups = 0, unused4 = 0; // a bit each
    cltItem dish;
    uint8_t unused64[2] = {};
    uint16_t slot = 0; // of the bag
};
static_assert(offsetof(SupperGuests, slot) == 66);

struct SupperRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HOUSINGSUPPERSET;
    int32_t groups = 0, unused4 = 0;
    cltItem dish;
    SquadPlace16 member;
    BagPlace16 slot;
    int32_t unused68 = 0;
};
static_assert(sizeof(SupperRequest) == 72);

struct SupperNews // GAMEMSG_RESPONSE_HOUSINGSUPPERSET
{
    int32_t dish = 0;
    uint8_t begins = 0;
    uint8_t unused5[3] = {};
    uint32_t spent = 0; // milliseconds of it that are over
    int32_t portions = 0;
};

struct SupperShape // GAMEMSG_RESPONSE_HOUSING_SUPPERCHAHGEMONSTER: what a guest has turned into
{
    static constexpr uint16_t kRequest = 3311;

    CharId charId;
    uint8_t unused4[4] = {};
    int32_t kind = 0;
    int32_t portions = 0;
    uint8_t applies = 0;
};
static_assert(offsetof(SupperShape, applies) == 16);

struct SupperShapeRequest
{
    int32_t kind = 0, value = 1;
};

// --- Repair and moving -----------------------------------------------------------------------------------------------

struct HouseMoveRequest
{
    static constexpr uint16_t kType = GAMEMSG_RESQUEST_HOUSINGMOVINGHOUSE;
    int32_t owner = 0, row = 0; // of the table of houses
};

struct HouseMoveNews // GAMEMSG_RESPONSE_HOUSINGMOVINGHOUSE
{
    int32_t person = 0, house = 0;
};
