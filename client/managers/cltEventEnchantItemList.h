// Which stones enchant which item while the event runs: messages 4618 and 4619.
#pragma once

#include <cstdint>
#include <vector>

class cltMsg;

class cltEventEnchantItemList
{
public:
    void SetAll(const cltMsg& msg);
    int32_t FindStoneValue(int32_t baseItem, int32_t material) const; // a recipe; -1: none
    int32_t GetStoneEntry(int32_t recipe, int32_t step) const;        // how many stones
    void CollectStones(int32_t baseItem, std::vector<int32_t>& stones) const;
};
