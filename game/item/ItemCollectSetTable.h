#pragma once

#include <cstdint>
#include <span>

struct ItemCollectSet;

class ItemCollectSetTable
{
public:
    int32_t FindSlot(int32_t unique, int32_t grade, bool* any) const; // -1 none
    std::span<const ItemCollectSet> GetSets() const;
};
