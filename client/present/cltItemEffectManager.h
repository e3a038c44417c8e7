// Which glow an item of a level has on its carrier.
#pragma once

#include <cstdint>

struct ItemEffectEntry
{
    char name[32] = {}, key[32] = {}, node[32] = {};
    uint8_t flag = 0;
};

class cltItemEffectManager
{
public:
    static constexpr int32_t kEffects = 62;

    int32_t GetEffectForRank(int32_t itemType, int32_t level) const; // -1 none
    ItemEffectEntry* GetEffect(int32_t index);
    int32_t FindEffectIndex(const char* name) const;
    int32_t FindEffectByName(const char16_t* name) const;
};
