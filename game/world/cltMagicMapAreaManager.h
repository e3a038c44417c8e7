// The looks of magics that cover an area of the map.
#pragma once

#include <cstdint>

struct MagicMapArea;

class cltMagicMapAreaManager
{
public:
    const MagicMapArea* FindMagicMapArea(int32_t magic) const;
    const char16_t* GetFirstEffectText(int32_t magic) const;
    const char16_t* GetSecondEffectText(int32_t magic) const;
};
