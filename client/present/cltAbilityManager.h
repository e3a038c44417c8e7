// What a figure gains or loses beside its life: experience, mana, skill points …
#pragma once

#include "engine/Char3DKey.h"

#include <cstdint>

class cltAbilityManager
{
public:
    static constexpr int32_t kTypes = 25;

    void AddAbility(int32_t type, int64_t value, Char3DKey character, int32_t battleIndex, float unused);
    void Action();
    void Draw();
};
