#pragma once

#include "core/Idle.h"
#include "game/battle/ActionKey.h"

#include <cstdint>

// One use of a magic, as the battle wants it shown. Caster and target are numbers of battle figures, on a battlefield
// of its characters.
struct MagicStartInfo
{
    int32_t magic = 0;
    int32_t summonKind = 0; // 0: the magic's own
    int32_t grade = 0;
    Idle<int32_t> battleType;
    int32_t caster = 0;
    int32_t target = 0;
    ActionKey key;                  // of the action whose results the server has sent
    int32_t tileX = -1, tileY = -1; // of a target that is a place
};
