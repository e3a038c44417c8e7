#pragma once

#include "core/WhoIds.h"
#include "game/battle/ActionKey.h"
#include "game/char/StatusFlags.h"

#include <cstddef>

// One change in a battle: a hit, a healing, a status …
struct cltBattleActionInfo
{
    ShortCharId charId;
    int16_t sol = 0;
    ActionKey key; // of what caused it
    int16_t kind = 0;
    StatusFlags mask;
    std::byte payload[32] = {};
};
static_assert(sizeof(cltBattleActionInfo) == 96);
