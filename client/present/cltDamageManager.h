// Numbers that rise from those who are hit.
#pragma once

#include "engine/Char3DKey.h"

#include <cstdint>

class cltDamageManager
{
public:
    void AddDamage(int32_t value, Char3DKey character, bool critical, bool secondLabel, float seconds, int32_t unused,
        bool delayed);
    void AddNumberAt(int32_t value, float x, float y, float z, int32_t a, int32_t b, float seconds);
    void Action();
    void Draw();
};
