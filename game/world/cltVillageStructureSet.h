// The structures villages may have, with their ranks.
#pragma once

#include <cstdint>

class cltVillageStructureSet
{
public:
    bool GetStructureNameByRank(int32_t rank, char16_t* out, int32_t capacity) const;
    int32_t GetStructureRank(int32_t id) const;
    int32_t FindStructureIndex(int32_t id) const;
};
