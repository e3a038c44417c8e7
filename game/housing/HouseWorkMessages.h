// What is made in a house: by those who work there, and by its workshops and gardens.
#pragma once

#include "game/char/CraftJob.h"
#include "game/housing/HouseMessages.h"
#include "net/records/Crafting.h"

// --- By hand ---------------------------------------------------------------------------------------------------------

struct HouseCraftRequest // GAMEMSG_REQUEST_TGAMEMSG: an employee shall make something
{
    int32_t command = CraftRequest::MakeInHouse;
    int32_t product = 0, quantity = 0;
    int32_t employee[2] = {}; // his number, in halves
    CraftMaterial materials[CraftRequest::kPlaces];

    void SetEmployee(int64_t id)
    {
        employee[0] = int32_t(id);
        employee[1] = int32_t(id >> 32);
    }
    int64_t GetEmployee() const { return int64_t(employee[1]) << 32 | uint32_t(employee[0]); }
};
static_assert(sizeof(HouseCraftRequest) == 200);

enum HouseCraftCommand : int32_t // … and of what he has made
{
    kCancelHouseCraft = 20,
    kTakeHouseCraft = 21,
};
struct HouseCraftOrder
{
    int32_t command = 0;
    int16_t product = 0;
    int16_t unused6 = 0;
};

inline constexpr int32_t kHouseCrafts = 2; // what craftsmen make, and what cooks make

struct HouseCraftNews // GAMEMSG_RESPONSE_TGAMEMSG
{
    enum Kind : int32_t
    {
        kSet = 17, // a HouseCraftSet
        kCancelled = 18,
        kProgress = 19,
        kCount = 20, // that is added; 0: all is taken
        kFinished = 21,
    };
    int32_t kind = 0;
    uint8_t place = 0, unused5 = 0;
    int16_t count = 0; // where the message ends with it
    int64_t value = 0; // what is left, or the count
};
static_assert(offsetof(HouseCraftNews, value) == 8 && sizeof(HouseCraftNews) == 16);

struct HouseCraftSet
{
    int32_t kind = HouseCraftNews::kSet;
    int32_t unused4[2] = {};
    int32_t place = 0;
    CraftJob job;
};
static_assert(offsetof(HouseCraftSet, place) == 12 && offsetof(HouseCraftSet, job) == 16);

struct HouseCraftSkills // GAMEMSG_RERESPONSE_HOUSING_SETHOUSECRAFTSKILL answers it
{
    static constexpr uint16_t kRequest = 3277;

    struct Choice
    {
        int32_t category = -1, skill = 0; // 0: none
    };
    int64_t employee = 0;
    Choice choices[2];
};
static_assert(sizeof(HouseCraftSkills) == 24);

struct HousePresent // GAMEMSG_RESPONSE_SOLPRESENTINFO: what would please an employee
{
    static constexpr uint16_t kRequest = 3305; // with his number

    int32_t item = 0;
    int16_t count = 0;
    int16_t unused6 = 0;
    int64_t employee = 0;
    HourPeriod period;
    uint8_t isGiven = 0;
};
static_assert(offsetof(HousePresent, period) == 16 && sizeof(HousePresent) == 32);

// --- Workshops and gardens -------------------------------------------------------------------------------------------

struct HouseWorkRequest
{
    static constexpr uint16_t kInfo = 3290, kGather = 3288, kManage = 3292;

    uint16_t mode = 0;
    int16_t unused2 = 0;
    int32_t facility = 0;
    int32_t house = 0;
};
static_assert(sizeof(HouseWorkRequest) == 12);

struct HouseWorkData // GAMEMSG_RESPONSE_HOUSING_UPDATEFACILITYDATA
{
    int64_t unused0 = 0;
    HouseFacility facilities[kHouseFacilities];
    int32_t rates[kHouseFacilities][2] = {}; // of both works, in hundredths of a percent
};
static_assert(offsetof(HouseWorkData, facilities) == 8 && offsetof(HouseWorkData, rates) == 168);

struct HouseWorkResult // GAMEMSG_RESPONSE_HOUSING_GATHERFACILITY and _MANAGEFACILITY
{
    uint8_t kind = 0;
    uint8_t unused1[3] = {};
    uint16_t item = 0;
    int16_t count = 0;
    uint8_t unused8[2] = {};
    uint8_t hasFailed = 0;
    uint8_t unused11 = 0;
};
static_assert(offsetof(HouseWorkResult, hasFailed) == 10);

struct HouseFacilityChange // GAMEMSG_RESPONSE_HOUSINGUPDATESOFUM_FACILITY: it has grown
{
    int32_t unused0 = 0;
    int16_t x = 0, unused6 = 0, y = 0, unused10 = 0;
    int32_t value = 0;
    SofumRecord sofum;
    HouseFacility facility;
    int32_t index = 0;
};
static_assert(offsetof(HouseFacilityChange, sofum) == 16 && offsetof(HouseFacilityChange, facility) == 128 &&
              offsetof(HouseFacilityChange, index) == 208);
