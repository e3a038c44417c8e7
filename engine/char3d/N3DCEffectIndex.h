// Names the item effects by number.
#pragma once

#include <cstdint>

class N3DCEffectIndex
{
public:
    void SetEntry(int32_t index, const char* effect);
};
