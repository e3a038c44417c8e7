// How items are shown in 3D: by single items, else by their class.
#pragma once

#include "dialogs/item/ItemView.h"
#include "game/item/ItemClass.h"

#include <map>
#include <string>

class ItemViewTable
{
public:
    // Sections "Data" of items and "Type" of classes, as the item rotation has them, or "Set" of classes alone, where a
    // class that nobody knows stands for all others.
    void Load(const std::u16string& path, const char* caption);
    const ItemViewPlace* Find(int32_t unique) const; // null: it has no place of its own

private:
    std::map<int32_t, ItemViewPlace> items;
    std::map<ItemClass, ItemViewPlace> classes; // Unknown: all others
};
