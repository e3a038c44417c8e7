// How items are shown in 3D: by single items, else by their class.
#pragma once

#include "dialogs/item/ItemView.h"

#include <map>
#include <string>

class ItemViewTable
{
public:
    static constexpr int32_t kAnyClass = 128;

    // Sections "Data" of items and "Type" of classes, as the item rotation has them, or "Set" of classes alone, where a
    // class that nobody knows stands for all others.
    void Load(const std::u16string& path, const char* caption);
    const ItemViewPlace* Find(int32_t unique) const; // null: it has no place of its own

private:
    std::map<int32_t, ItemViewPlace> items, classes;
};
