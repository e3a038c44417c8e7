// What the player's own character takes along to another map, where it is made anew.
#pragma once

#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"

struct KeptHero
{
    cltPersonInfoChild person;
    cltCharCommon::HeroState state;
    cltCharClient::AutoMove way;
    int32_t battles = 0; // until the next reward
};
