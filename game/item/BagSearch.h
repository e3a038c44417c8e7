// Searches over what the player's squad carries, for a request that is to go out at once.
#pragma once

#include "game/item/PickedItem.h"

#include <vector>

struct ItemSearchResult;

class BagSearch
{
public:
    static PickedItem Find(int32_t unique); // the first stack; the hero's come first
    // What the hero can use now: on the quick bar, else in his bag. Why he cannot stands in the refusal marks of his
    // person.
    static PickedItem FindUsable(int32_t useKind);
    static PickedItem FindCarried(int32_t useKind);            // likewise, but only in his bag
    static PickedItem Of(const ItemSearchResult& found);       // one that a search over the squad has just found
    static std::vector<PickedItem> FindStacks(int32_t unique); // in the squad's bags, then in the extra ones
};
