// The looks of magics that cover an area of the map with fire, rain or lightning.
#pragma once

#include "core/Idle.h"

#include <cstdint>
#include <string>
#include <vector>

struct MagicMapArea
{
    enum Attribute : int32_t
    {
        kFire = 1,
        kRain = 2,
        kLightning = 3,
    };

    // The texts of its effects; null for none.
    const char16_t* GetFirstEffectText() const { return effects[0].empty() ? nullptr : effects[0].c_str(); }
    const char16_t* GetSecondEffectText() const { return effects[1].empty() ? nullptr : effects[1].c_str(); }

    int32_t magic = 0;
    Idle<int32_t> attribute;
    int32_t values[3] = {};
    Idle<int32_t> secondMagic = -1;
    std::u16string effects[2];
};

class cltMagicMapAreaManager
{
public:
    bool LoadMagicMapAreaInfoData();

    int32_t GetCount() const { return int32_t(areas.size()); }
    bool HasMagicMapArea(int32_t magic) const { return FindMagicMapArea(magic); }
    const MagicMapArea* FindMagicMapArea(int32_t magic) const; // null when it has none

private:
    std::vector<MagicMapArea> areas;
};
