// Areas of maps where events run.
#pragma once

#include <cstdint>

class cltEventAreaManager
{
public:
    bool IsInArea(int32_t group, int32_t map, int32_t x, int32_t y) const;
    int32_t GetGroupType(const char16_t* name) const;
};
