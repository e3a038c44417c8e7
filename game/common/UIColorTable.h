// Amounts of money change their colour with their size.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <map>

class UIColorTable
{
public:
    void Load();
    int32_t Lookup(int64_t amount) const; // colour index, 0: none

private:
    std::map<int64_t, int32_t> colors; // from this amount on
};

Color GetColorByIndex(int32_t index); // 1 to 40 of the palette, any other value comes back unchanged
const char* GetEmployeeModelKey(int32_t number);
