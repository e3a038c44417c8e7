#pragma once

#include "game/battle/MagicAttribute.h"

#include <cstddef>
#include <vector>

struct AppliedMagic
{
    int16_t id = 0;
    int16_t key = 0;
    int32_t level = 0;
    int32_t changes[MagicAttribute::kPairs] = {}; // of the member's values, which end with it
    uint8_t flag = 0;
    MagicAttribute magic;
    int16_t last = -1;
};

// The magics at work on one squad member, oldest first.
class cltSolMagicList
{
public:
    static constexpr size_t kMax = 15;

    int32_t AddOrUpdate(const AppliedMagic& values, const MagicAttribute& magic); // its index
    int32_t Find(int32_t id, int32_t key) const;                                  // -1 none
    bool Remove(int32_t magic);
    void RemoveOldest();
    void Clear() { entries.clear(); }
    const std::vector<AppliedMagic>& GetEntries() const { return entries; }

private:
    std::vector<AppliedMagic> entries;
};
