// A hero becomes somebody else: what his ticket asks the server for.
#pragma once

#include "net/GameRequest.h"

#include <cstdint>

struct HeroShapeWish
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CHANGESHAPE;
    int32_t kind = 0;
    int32_t figure1 = 0, figure2 = 0; // as CharListEntry has them
    int16_t figure3 = 0, unused14 = 0;
};
static_assert(sizeof(HeroShapeWish) == 16);

struct HeroTribeWish
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CHANGETRIBE;
    HeroShapeWish shape;
    int32_t ticket = 0; // the item
};
static_assert(sizeof(HeroTribeWish) == 20);
