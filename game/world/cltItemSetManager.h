// The first generation of item sets.
#pragma once

#include <cstdint>

class cltItemSetManager
{
public:
    bool MakeSetItemExplanation(int32_t unique, char16_t* out, int32_t capacity) const;
};
