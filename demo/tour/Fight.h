// How the tour's player fights: each member of his squad casts what he can, else strikes, until nobody stands there.
#pragma once

#include "demo/tour/Script.h"

namespace demo
{
    bool IsFighting();
    void StrengthenSquad(int32_t level);                  // who is to last until all has been seen
    bool ClickEnemy();                                    // the first one who stands; false: there is none
    Script FightToTheEnd(const char* pictures = nullptr); // a literal: what the pictures of it are called
}
