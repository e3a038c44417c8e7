// What a server and a player tell each other of a house. Names, sizes and places of the fields are those on the wire.
#pragma once

#include "core/WhoIds.h"
#include "game/common/PackedTime.h"
#include "game/item/cltItem.h"
#include "net/GameRequest.h"
#include "net/TextField.h"
#include "net/records/PickedPlaces.h"
#include "net/records/cltCharLoginInfo.h"

#include <array>
#include <cstddef>
#include <cstdint>

inline constexpr int32_t kSofumRecords = 180, kSofumPage = 90;
inline constexpr int32_t kHouseEmployees = 20, kHousePositions = 141, kHouseChestSlots = 100, kHouseSolHalls = 15;
inline constexpr int32_t kHouseFacilities = 2;

// One piece of furniture of a house: standing there, or in its store.
struct SofumRecord
{
    enum Placement : int8_t
    {
        kNowhere = 0,
        kStands = 1,
        kHangs = 2,
        kTile = 3,
        kWallpaper = 4,
        kOnField = 5,
    };

    int16_t number = -1; // in the house
    int16_t code = 0;    // of its kind
    int32_t instance = 0;
    int8_t placement = kNowhere;
    uint8_t unused9[3] = {};
    float position[3] = {}; // on its surface
    float rotation = 0;
    uint8_t isPlaced = 0;
    uint8_t unused29 = 0;
    TextField<32> space; // the surface's name
    uint16_t score = 0;  // of a chest: how much it holds
    HourPeriod period;
    int32_t carried[2] = { -1, -1 };
};
static_assert(offsetof(SofumRecord, space) == 30 && offsetof(SofumRecord, period) == 96 && sizeof(SofumRecord) == 112);

struct HouseCharPosition
{
    int16_t x = 0, y = 0;
    CharId charId; // 0: nobody
    int32_t values[2] = {};
    int32_t kind = 0;
    uint8_t isSeated = 0;
    uint8_t unused21[3] = {};
    int32_t seat = 0; // the piece's number
};
static_assert(sizeof(HouseCharPosition) == 28);

struct HouseChestSlot
{
    cltItem item;
    int16_t chest = -1; // the number of the piece in which it lies; -1: free
    int16_t unused58 = 0;
    int32_t unused60 = 0;
};
static_assert(sizeof(HouseChestSlot) == 64);

struct HouseWish // of one who lives there: a thing that would please him
{
    uint8_t isThere = 0;
    uint8_t unused1[3] = {};
    int32_t item = 0, count = 0;
};

struct HouseSolHall // a mercenary who lives there
{
    int32_t place = 0, value = 0;
    int32_t carried[2] = { -1, -1 };
    int64_t solId = 0; // 0: nobody
    int32_t kind = 0, value28 = 0;
    int16_t level = 0;
    TextField<24> name;
    int16_t x = 0, y = 0;
    int16_t value86 = 1;
    HouseWish wish;
    int32_t unused100[3] = {};

    int32_t GetLevel() const { return level ? level : value86; } // some servers tell it behind his place
};
static_assert(offsetof(HouseSolHall, level) == 32 && offsetof(HouseSolHall, wish) == 88);
static_assert(sizeof(HouseSolHall) == 112);

struct HouseFacility // a garden, a mine, a workshop …
{
    int32_t slot = -1;          // 0, 1
    int32_t condition = 10'000; // hundredths of a percent
    int32_t state = 1;          // 2: at work
    int32_t sofum = 0;          // the piece on which it stands
    int64_t exp = 0;
    int32_t level = 0;
    int32_t unused28 = 0;
    int64_t nextExp = 0;
    int32_t work[2] = {};
    int32_t minutes[2] = {};
    int32_t unused56 = -1;
    int32_t decoration = -1;
    int32_t unused64[4] = {};
};
static_assert(offsetof(HouseFacility, level) == 24);
static_assert(sizeof(HouseFacility) == 80);

struct HouseEmployee
{
    struct Skill
    {
        uint8_t level = 0;
        uint8_t unused1[7] = {};
        int64_t exp = 0;
        uint8_t kind = 0;
        uint8_t unused17[7] = {};
    };
    enum WorkState : int16_t
    {
        kIdle = -1,
        kWorks = 0,
        kRests = 1,
        kTalks = 2,
        kBusy = 3,
    };
    enum Presence : int16_t
    {
        kWaits = 1, // outside
        kActive = 2,
    };
    static constexpr int32_t kFullEnergy = 100'000;

    uint8_t unused0[24] = {};
    int64_t id = 0; // 0: there is none
    int32_t level = 1;
    int32_t unused36[3] = {};
    TextField<24> name;
    int16_t x = 0, y = 0;
    uint8_t unused100[12] = {};
    int16_t jobType = 0;
    int16_t workState = kIdle;
    int32_t shownKind = 0;
    int32_t portraitKind = 0;
    int32_t mercenaryKind = 0;
    int32_t gauges[3] = { 70'000, 70'000, 70'000 }; // the second is his energy
    int16_t presence = 0;
    uint8_t unused142[50] = {};
    Skill skills[10] = {};
    int32_t area[4] = {};   // in which he walks about: left, top, right, bottom
    uint32_t workStart = 0; // by the client's clock; 0: not at work
    int32_t workTime = 0;   // milliseconds; 0: five minutes
    uint8_t unused456[8] = {};
    int32_t number = 0; // his place among the house's people, 100 …
    int32_t unused468[3] = {};

    int32_t GetEnergy() const { return gauges[1]; }
    int32_t CountSkills() const
    {
        int32_t count = 0;
        for (const Skill& skill : skills)
            count += skill.level > 0;
        return count;
    }
};
static_assert(offsetof(HouseEmployee, id) == 24 && offsetof(HouseEmployee, name) == 48 &&
              offsetof(HouseEmployee, workState) == 114 && offsetof(HouseEmployee, gauges) == 128 &&
              offsetof(HouseEmployee, skills) == 192 && offsetof(HouseEmployee, workTime) == 452 &&
              offsetof(HouseEmployee, number) == 464 && sizeof(HouseEmployee) == 480);

struct HouseZone
{
    int32_t code = 0; // 0: none
    TextField<32> name;
    int32_t limits[4] = {};
};
static_assert(sizeof(HouseZone) == 84);

struct HouseInfo // GAMEMSG_RESPONSE_HOUSINGINFO: the player enters
{
    static constexpr uint16_t kRequest = 3238;

    int32_t serial = -1;
    int32_t house = 0; // its item
    int32_t type = -1;
    int16_t unused12 = 0;
    TextField<24> name;
    uint16_t unused62 = 0;
    int32_t owner = 0; // person
    TextField<24> ownerName;
    int16_t map = 0;
    int16_t positionCount = 0;
    uint8_t editMode = 0;
    uint8_t unused121[3] = {};
    HouseCharPosition positions[kHousePositions];
    HouseChestSlot chest[kHouseChestSlots];
    int32_t status[8] = {};
    HouseSolHall solHalls[kHouseSolHalls];
    uint8_t furnitureLimit = 0;
    uint8_t capacity = 0; // of chests, and the most that furniture may count
    uint8_t unused12186[2] = {};
    int32_t cellDecoration = -1;
    int32_t cellX = 0, cellY = 0;
    uint8_t supperOn = 0;
    uint8_t unused12201[3] = {};
    int32_t supper = 0, supperValue = 0, supperBits = 0, supperNotice = 0;
    uint8_t startSwitch = 0;
    uint8_t canPraise = 0;
    uint8_t unused12222[2] = {};
    int32_t houseNumber = -1;
    uint8_t visitState = 0;
    uint8_t unused12229[3] = {};
    int32_t visit[4] = {};
    int32_t popularity[2] = {};
    HouseZone zones[20];
    int16_t stable[5] = {};
    int16_t unused13946[3] = {};
    HouseFacility facilities[kHouseFacilities];
    int32_t supperNotice2 = 0;
};
static_assert(offsetof(HouseInfo, owner) == 64 && offsetof(HouseInfo, map) == 116 &&
              offsetof(HouseInfo, positions) == 124 && offsetof(HouseInfo, chest) == 4072 &&
              offsetof(HouseInfo, status) == 10472 && offsetof(HouseInfo, solHalls) == 10504 &&
              offsetof(HouseInfo, furnitureLimit) == 12184 && offsetof(HouseInfo, startSwitch) == 12220 &&
              offsetof(HouseInfo, zones) == 12256 && offsetof(HouseInfo, stable) == 13936 &&
              offsetof(HouseInfo, facilities) == 13952 && offsetof(HouseInfo, supperNotice2) == 14112);

struct HouseInfoRequest
{
    int32_t person = 0;
    int32_t value = 0;
    uint8_t house = 0, mode = 0; // house: the first or the second
    uint8_t unused10[2] = {};
};
static_assert(sizeof(HouseInfoRequest) == 12);

struct HouseShopInfo // GAMEMSG_RESPONSE_FUNITURESHOP_INFO: the player enters the furniture shop
{
    int32_t unused0 = 0;
    int32_t houseNumber = -1;
    int32_t house = 0, type = 0;
    TextField<24> name;
    int32_t owner = 0; // below 0: nobody's
    TextField<24> ownerName;
    int16_t map = 0;
    int16_t positionCount = 0;
    uint8_t editMode = 0;
    uint8_t unused121[3] = {};
    HouseCharPosition positions[100];
    uint8_t unused2924[1220] = {};
};
static_assert(offsetof(HouseShopInfo, editMode) == 120 && sizeof(HouseShopInfo) == 4144);

struct HouseFurniture // GAMEMSG_RESPONSE_HOUSINGSOFUMINFO: half of it
{
    int32_t page = 0;
    int32_t unused4 = 0;
    SofumRecord records[kSofumPage];
};

struct HouseLayoutBody // half of the furniture
{
    SofumRecord records[kSofumPage];
    HouseFacility facilities[kHouseFacilities];
    int32_t values[2] = {}; // of the request: person and house
    uint8_t flag = 0;
    uint8_t unused[7] = {};
};

struct HouseLayout // GAMEMSG_RESPONSE_HOUSINGUPDATESOFUM: told to all in the house
{
    int32_t owner = 0;
    int32_t page = 0;
    HouseLayoutBody body;
};
static_assert(offsetof(HouseLayout, body.facilities) == 10'088 && offsetof(HouseLayout, body.flag) == 10'256 &&
              sizeof(HouseLayout) == 10'264);

struct HouseLayoutRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HOUSINGUPDATESOFUM;

    int32_t page = 0;
    int32_t unused4 = 0;
    HouseLayoutBody body;
};
static_assert(sizeof(HouseLayoutRequest) == 10'264);

struct HouseEditMode // GAMEMSG_RESPONSE_HOUSINGCHANGEEDITMODE
{
    static constexpr uint16_t kRequest = 3265;
    enum Kind : uint8_t
    {
        kFurniture = 1,
        kCovers = 2,
    };

    int32_t person = 0; // of the request: the house's type
    uint8_t isOn = 0;
    uint8_t kind = kFurniture;
    uint8_t unused6[2] = {};
    float position[3] = {}; // where others wait meanwhile
};
static_assert(sizeof(HouseEditMode) == 20);

struct HouseCharPlace // GAMEMSG_RESPONSE_HOUSINGCHARPOS
{
    static constexpr uint16_t kRequest = 3249;

    CharId charId; // of the request: the house's number
    int32_t x = 0, y = 0;
};

struct HouseInteraction // GAMEMSG_RESPONSE_HOUSINGINTERACTION
{
    static constexpr uint16_t kRequest = 3251;
    enum Kind : int32_t
    {
        kSeat = 3,
        kStandUp = 5,
        kLieDown = 6,
        kWakeUp = 8,
        kSupper = 9,
    };

    CharId charId;
    int32_t kind = 0;
    float x = 0, y = 0, z = 0;
    int16_t sofum = 0;
    char behavior[64] = {};
};
static_assert(offsetof(HouseInteraction, behavior) == 22 && sizeof(HouseInteraction) == 88);

struct HouseVisitor // GAMEMSG_RESPONSE_HOUSINGSHAPECHARINFO
{
    cltCharLoginInfo figure;
    TextField<24> name;
    GuildId guild;
    uint8_t hidesGuild = 0;
    uint8_t unused237 = 0;
    uint16_t title = 0;
};
static_assert(offsetof(HouseVisitor, name) == 184 && sizeof(HouseVisitor) == 240);

struct HouseNames // GAMEMSG_RESPONSE_HOUSINGNAME
{
    static constexpr uint16_t kRequest = 3242;

    int32_t owner = 0;
    int32_t houses[2] = { -1, -1 }; // their items
    TextField<64> names[2];
};
static_assert(offsetof(HouseNames, names) == 12);

struct HouseNamesRequest
{
    int32_t house = 0;
    PersonId person;
};

struct HouseGiftRequest // of a piece that bears something now and then
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CANUSE_MYHOMETREE;

    int32_t person = 0;
    int16_t sofum = 0, code = 0;
};
static_assert(sizeof(HouseGiftRequest) == 8);

struct HouseStableNews // GAMEMSG_RESPONSE_HOUSING_TAKEOUTRIDEITEMTOSTABLE
{
    uint8_t place = 0;
    uint8_t unused1 = 0;
    int16_t item = 0; // a mount; 0: the place is empty now
};

struct HouseStableRequest
{
    static constexpr uint16_t kType = GAMEMSG_RESQUEST_HOUSING_TAKEOUTRIDEITEMTOSTABLE;

    uint8_t comes = 0; // else it goes back into the book
    uint8_t unused1[3] = {};
    int32_t entry = 0; // its place in the book of mounts
};
static_assert(sizeof(HouseStableRequest) == 8);

// --- What lies in its chests -----------------------------------------------------------------------------------------

enum class HouseStore : uint8_t
{
    Furniture = 1,
    Ice = 2,
    Other = 3,
};

struct HouseChestPut
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HOUSING_INPUTCHESTITEM;

    int32_t owner = 0;
    SquadPlace32 member; // out of whose bag
    BagPlace32 slot;
    int32_t unused12 = 0;
    cltItem item; // with the count that goes over
    int32_t houseType = 0;
    uint8_t store = 0;
    uint8_t unused77 = 0;
    int16_t chest = 0;
};
static_assert(offsetof(HouseChestPut, item) == 16 && sizeof(HouseChestPut) == 80);

struct HouseChestTake
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HOUSING_OUTPUTCHESTITEM;

    int32_t owner = 0;
    int32_t member = 0; // into whose bag
    int32_t slot = 0;   // of the chest
    int16_t houseType = 0;
    uint8_t store = 0;
    uint8_t unused15 = 0;
    int16_t chest = 0;
    uint8_t unused18[6] = {};
    cltItem item;
};
static_assert(offsetof(HouseChestTake, item) == 24 && sizeof(HouseChestTake) == 80);

struct HouseChestChange // GAMEMSG_RESPONSE_HOUSING_INPUTCHESTITEM and _OUTPUTCHESTITEM
{
    uint8_t store = 0;
    uint8_t unused1 = 0;
    int16_t chest = 0;
    int32_t unused4 = 0;
    cltItem item;
    int32_t slot = -1; // of the chests, or of the furniture
    int32_t unused68 = 0;
    SofumRecord sofum;
};
static_assert(offsetof(HouseChestChange, item) == 8 && offsetof(HouseChestChange, sofum) == 72);

// --- Who works there -------------------------------------------------------------------------------------------------

struct HouseEmploySet // GAMEMSG_RESPONSE_HOUSING_EMPLOY_SET
{
    static constexpr uint16_t kRequest = 3267;
    enum Mode : int16_t
    {
        kComes = 0,
        kGoes = 1,
    };

    int16_t mode = 0;
    int16_t place = 0; // 0 … 19
    int32_t unused4 = 0;
    HouseEmployee employee;
};

struct HouseEmploySetRequest
{
    uint16_t mode = 0;
    uint8_t unused2[6] = {};
    int64_t employee = 0;
};
static_assert(sizeof(HouseEmploySetRequest) == 16);

struct HouseManagerRoom // GAMEMSG_RESPONSE_HOUSING_EMPLOYEEMANAGERROOM
{
    static constexpr uint16_t kRequest = 3283;

    int64_t unused0 = 0;
    int64_t employees[4] = {};
    uint8_t pages = 1;
};

struct HouseManagerRoomRequest
{
    uint8_t filter = 0; // 1 who is there, 2 who waits
    uint8_t unused1[3] = {};
    int32_t houseType = 0;
    uint8_t page = 1;
    uint8_t unused9[3] = {};
};
static_assert(sizeof(HouseManagerRoomRequest) == 12);

struct HouseEmployeeOrder // GAMEMSG_RESPONSE_HOUSING_EMPLOYEEORDER
{
    int64_t employee = 0;
    int16_t state = 0;
    int16_t unused10 = 0;
    int32_t values[4] = {}; // the first tells how he likes the player, the third is his energy
    uint8_t extra = 0;
    uint8_t opens = 0;
};
static_assert(offsetof(HouseEmployeeOrder, extra) == 28);

struct HouseEmployeeOrderRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HOUSING_EMPLOYEEORDER;

    int16_t order = 1;
    int16_t unused2 = 0;
    int32_t house = 0;
    int64_t employee = 0;
    uint8_t flags[2] = {};
    uint8_t unused18[6] = {};
};
static_assert(sizeof(HouseEmployeeOrderRequest) == 24);

struct HouseEmployeeChange // GAMEMSG_RERESPONSE_HOUSING_SETHOUSEEMPLOYINFO
{
    HouseEmployee employee;
    int16_t showEffect = -1;
    uint8_t up = 0, talk = 0;
};
static_assert(offsetof(HouseEmployeeChange, showEffect) == 480);
