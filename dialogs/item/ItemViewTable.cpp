/*
 * Reads how items are to be placed in 3D and answers for a single item. Load fills one map by item
 * and one by class; Find asks them in that order and ends with the entry under Unknown.
 */
#include "dialogs/item/ItemViewTable.h"

#include "base/ReadTable.h"
#include "game/char/Lookups.h"

void ItemViewTable::Load(const std::u16string& path, const char* caption)
{
    int32_t unique = 0, spins = 0;
    std::u16string code;
    ItemViewPlace row;
    // One row serves all lines, so tiltsOn and zoom keep their defaults. A spins of 1 becomes one
    // degree a frame, any other number none.
    const auto placeOfRow = [&]
    {
        row.spin = spins == 1 ? 1.f : 0.f;
        return row;
    };
    const bool loaded = ReadSection(
        path, { caption }, u"Data",
        [&]
        {
            if (unique > 0)
                items[unique] = placeOfRow();
        },
        unique, row.x, row.y, row.tilt, row.turn, row.scale, spins);
    for (const char16_t* const section : { u"Type", u"Set" })
        if (loaded)
            ReadSection(
                path, nullptr, section,
                [&]
                {
                    const ItemClass itemClass = pclLogic->GetItemManager().FindItemTypeByCode(code);
                    // A code that no class has is dropped in "Type", but in "Set" it fills the
                    // entry for all others.
                    if (itemClass != ItemClass::Unknown || section[0] == u'S')
                        classes[itemClass] = placeOfRow();
                },
                code, row.x, row.y, row.tilt, row.turn, row.scale, spins);
}

const ItemViewPlace* ItemViewTable::Find(int32_t unique) const
{
    if (const auto own = items.find(unique); own != items.end())
        return &own->second;
    auto found = classes.find(pclLogic->GetItemManager().GetItemTypeIndex(unique));
    // A class row with scale 0 counts as if it were not there.
    if (found == classes.end() || found->second.scale == 0)
        found = classes.find(ItemClass::Unknown);
    return found == classes.end() ? nullptr : &found->second;
}
