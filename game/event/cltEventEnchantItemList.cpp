/*
 * Collects two lists that arrive in messages, base items with the keys of their stones and the
 * stones themselves, and joins them by key when asked. They are joined only on lookup, so either
 * list may come first.
 */
#include "game/event/cltEventEnchantItemList.h"

#include "net/cltMsg.h"

#include <iterator>

void cltEventEnchantItemList::AddBaseItems(const cltMsg& msg)
{
    for (const BaseItem item : msg.Records<BaseItem>(0, kRecords))
    {
        // Records without a positive number are passed over.
        if (item.unique <= 0)
            continue;
        std::vector<int32_t>& keys = baseItems[item.unique];
        // An item that is sent again gets its new keys instead of having them added to the old
        // ones.
        keys.clear();
        for (const int32_t stone : item.stones)
            if (stone > 0)
                keys.push_back(stone);
    }
}

void cltEventEnchantItemList::AddStones(const cltMsg& msg)
{
    for (const Stone stone : msg.Records<Stone>(0, kRecords))
        if (stone.key > 0)
            stones[stone.key] = stone;
}

int32_t cltEventEnchantItemList::FindStoneValue(int32_t baseItem, int32_t material) const
{
    std::vector<Stone> found;
    CollectStones(baseItem, found);
    for (const Stone& stone : found)
        if (stone.values[0] == material)
            return stone.key;
    return -1;
}

int32_t cltEventEnchantItemList::GetStoneEntry(int32_t stone, int32_t step) const
{
    const auto found = stones.find(stone);
    // Step 0 gives the material, steps 1 to 9 the amounts.
    return found != stones.end() && step >= 0 && step < int32_t(std::size(found->second.values))
               ? found->second.values[step]
               : 0;
}

void cltEventEnchantItemList::CollectStones(int32_t baseItem, std::vector<Stone>& found) const
{
    const auto item = baseItems.find(baseItem);
    if (item == baseItems.end())
        return;
    // A key whose stone has not arrived is left out, so found may be shorter than the item's list.
    for (const int32_t key : item->second)
        if (const auto stone = stones.find(key); stone != stones.end())
            found.push_back(stone->second);
}
