// One item class: sword, food, house furniture …
#pragma once

#include "game/item/ItemClass.h"
#include "game/item/ItemFlags.h"

#include <cstdint>
#include <string>

// Describes one item class by flags, group, keyword and name, all set at construction; later only
// SetFlag changes anything, and it adds bits without taking others away. GetCode and GetName point
// into the object's own strings, so their results must not outlive it.
class cltItemTypeInfo
{
public:
    using enum ItemTypeFlag;

    cltItemTypeInfo(ItemClass itemClass, ItemTypeFlag flags, int32_t group, std::u16string code, std::u16string name)
        : itemClass(itemClass), flags(flags), group(group), code(std::move(code)), name(std::move(name))
    {
    }

    bool HasFlag(ItemTypeFlag bits) const { return HasAny(flags, bits); }
    void SetFlag(ItemTypeFlag bits) { flags |= bits; }
    ItemTypeFlag GetFlags() const { return flags; }
    ItemClass GetClass() const { return itemClass; }
    int32_t GetGroup() const { return group; } // 1 worn, 2 ammunition, 3 packs, 4 books, 5 food, 6 quest, 7 talismans
    const char16_t* GetCode() const { return code.c_str(); } // the keyword of the tables
    const char16_t* GetName() const { return name.c_str(); }

private:
    ItemClass itemClass;
    ItemTypeFlag flags;
    int32_t group;
    std::u16string code, name;
};
