// Which stones enchant which item while the event runs: the server sends both lists, five records a message.
#pragma once

#include "core/Lifetime.h"

#include <cstdint>
#include <map>
#include <vector>

class cltMsg;

class cltEventEnchantItemList
{
public:
    static constexpr int32_t kRecords = 5;

    struct BaseItem
    {
        int32_t unique = 0;
        int32_t stones[10] = {}; // their keys
    };
    struct Stone
    {
        int32_t key = 0;
        int32_t values[10] = {}; // the material, then how many of it each step takes
    };

    void AddBaseItems(const cltMsg& msg);
    void AddStones(const cltMsg& msg);
    bool HasBaseItem(int32_t unique) const { return baseItems.contains(unique); }
    int32_t FindStoneValue(int32_t baseItem, int32_t material) const; // the key of its stone; -1: none
    int32_t GetStoneEntry(int32_t stone, int32_t step) const;         // 0: none
    void CollectStones(int32_t baseItem, std::vector<Stone>& found) const;

private:
    std::map<int32_t, std::vector<int32_t>> baseItems; // their stones' keys
    std::map<int32_t, Stone> stones;
    Lives ofConnection{ LivesFor::Connection, *this };
};
