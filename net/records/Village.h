// What servers tell of a village's buildings.
#pragma once

#include <cstddef>
#include <cstdint>

inline constexpr uint16_t kRequestVillageStruct = 3622; // of one village
inline constexpr uint16_t kRequestOwners = 3635;        // of its buildings

struct VillageNumber
{
    int32_t village = 0;
};

struct VillageStructures // GAMEMSG_RESPONSE_VILLAGESTRUCT
{
    struct Entry
    {
        int16_t x = 0;
        int16_t y = 0;
        int16_t kind = 0; // 0: free
    };

    int32_t village = 0;
    int16_t sites[9] = {};
    uint8_t built[50] = {};
    uint8_t needed[50] = {};
    Entry listed[50];
    uint8_t unused422[2] = {};
    int32_t population = 0;
    int32_t food = 0;
    int32_t development[5] = {};
};
static_assert(offsetof(VillageStructures, listed) == 4 + 118);
static_assert(offsetof(VillageStructures, population) == 4 + 420);
static_assert(sizeof(VillageStructures) == 4 + 448);

struct VillageDesign // GAMEMSG_RESPONSE_VILLAGEDESIGN and _VILLAGESOFUMDELETE
{
    int16_t x = 0;
    int16_t y = 0;
    int16_t slot = 0; // 0..49
    int16_t kind = 0;
    int32_t village = 0;
};
static_assert(sizeof(VillageDesign) == 12);

struct VillageStatus // GAMEMSG_RESPONSE_SETVILLAGESTATUS
{
    int32_t kind = 0;   // 1..7
    int32_t change = 0; // gain or loss
    int32_t village = 0;
    int32_t silent = 0; // the player gets no share
};

struct VillageBuilding // GAMEMSG_RESPONSE_BUILDSTRUCTURE and _DESTROYSTRUCTURE
{
    int32_t village = 0;
    int16_t site = 0; // 0..8
    int16_t unused6 = 0;
    int32_t structure = 0; // that goes up there, or has gone
};

struct VillageChiefs // GAMEMSG_RESPONSE_ALLSTRCHIEFINFO
{
    struct Chief
    {
        uint8_t record[24] = {};
        uint8_t unused24[24] = {};
    };
    uint8_t unused0[100] = {};
    Chief chiefs[50];
};
static_assert(sizeof(VillageChiefs) == 2500);
