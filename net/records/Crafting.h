// What the player lays on the bench to make something.
#pragma once

#include "net/records/PickedPlaces.h"

struct CraftMaterial
{
    SquadPlace8 member;
    uint8_t unused1 = 0;
    int16_t count = 0;
    BagPlace16 position;
    uint8_t unused6[2] = {};
    int32_t unique = 0;
};
static_assert(sizeof(CraftMaterial) == 12);

struct CraftRequest // GAMEMSG_REQUEST_TGAMEMSG
{
    static constexpr int32_t kPlaces = 15;
    enum Command : int32_t
    {
        PackKit = 7,
        Make = 8,
        MakeInHouse = 9, // another record
        Cancel = 18,     // … and the next have only the command
        Take = 19,
    };
    int32_t command, product, quantity;
    CraftMaterial materials[kPlaces];
};
static_assert(sizeof(CraftRequest) == 192);
