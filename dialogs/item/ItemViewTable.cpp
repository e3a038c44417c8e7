#include "dialogs/item/ItemViewTable.h"

#include "base/ReadTable.h"
#include "game/char/Lookups.h"

void ItemViewTable::Load(const std::u16string& path, const char* caption)
{
    int32_t unique = 0;
    std::u16string code;
    ItemViewPlace row;
    const bool loaded = ReadSection(
        path, { caption }, u"Data",
        [&]
        {
            if (unique > 0)
                items[unique] = row;
        },
        unique, row.x, row.y, row.tilt, row.turn, row.scale, row.keepsTilt);
    for (const char16_t* const section : { u"Type", u"Set" })
        if (loaded && FindItemManager())
            ReadSection(
                path, nullptr, section,
                [&]
                {
                    const ItemClass itemClass = FindItemManager()->FindItemTypeByCode(code);
                    if (itemClass != ItemClass::Unknown || section[0] == u'S')
                        classes[itemClass] = row;
                },
                code, row.x, row.y, row.tilt, row.turn, row.scale, row.keepsTilt);
}

const ItemViewPlace* ItemViewTable::Find(int32_t unique) const
{
    if (const auto own = items.find(unique); own != items.end())
        return &own->second;
    auto found = classes.find(FindItemManager() ? FindItemManager()->GetItemTypeIndex(unique) : ItemClass::None);
    if (found == classes.end() || found->second.scale == 0)
        found = classes.find(ItemClass::Unknown);
    return found == classes.end() ? nullptr : &found->second;
}
