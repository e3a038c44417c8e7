// What sort of thing an item is: a sword, food, furniture of a house …
#pragma once

#include <cstdint>

enum class ItemClass : int32_t
{
    Unknown = -1,
    None = 0,
#define ITEM_CLASS(number, name, keyword, flags, group, text) name = number,
#include "game/item/ItemClasses.inc"
#undef ITEM_CLASS
};

constexpr bool IsWeapon(ItemClass itemClass)
{
    using enum ItemClass;
    return (itemClass >= Sword && itemClass <= Cannon) || (itemClass >= Guitar && itemClass <= Whip) ||
           itemClass == Knuckle;
}
