// The classes of items in one of the barter post's lists.
#pragma once

#include "game/char/Lookups.h"
#include "game/town/cltBaterPostManager.h"

#include <set>
#include <vector>

// entryAt is called with 0, 1, 2 and so on and must give null after its last entry, or the loop
// does not end. The set drops repeats and sorts: classes 7, 3, 7 give the types of 3 and 7.
template <class EntryAt>
std::vector<const cltItemTypeInfo*> FindBarterTypes(EntryAt entryAt)
{
    const cltItemManagerClient& items = pclLogic->GetItemManager();
    std::set<ItemClass> classes;
    for (int32_t i = 0; const BarterEntry* const entry = entryAt(i); i++)
        classes.insert(items.GetItemTypeIndex(entry->item.unique));
    std::vector<const cltItemTypeInfo*> types;
    for (const ItemClass each : classes)
        if (const cltItemTypeInfo* const type = items.GetItemType(each);
            type && !type->HasFlag(cltItemTypeInfo::NeverMaterial | cltItemTypeInfo::Hidden))
            types.push_back(type);
    return types;
}
