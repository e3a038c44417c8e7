// What stones, scrolls and skill books can be used for.
#pragma once

#include <cstdint>

class CKZStoneUseManager
{
public:
    bool Load();
    int32_t GetSkillUpKindValue(int32_t magic) const;
    int32_t SumMaterial(int32_t magic, int32_t from, int32_t to) const;
    bool CanLearnFromItem(int32_t unique, int32_t kind) const;
    bool CanUseScroll(int32_t unique, int32_t kind) const;
};
