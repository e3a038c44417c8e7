// Which thing it is, of all that the item tables define. Furniture, wallpaper and tiles of one number come in variants,
// each with a name, a picture and words of its own; to all else the variant means something different and is passed
// over here. Who asks for a thing hands on what he has:
//
//     ItemName(item)                      a cltItem
//     ItemName({ lot->unique, lot->variant })
//     ItemName({ quest.fee })             told without a variant: the one that was read last
#pragma once

#include <cstdint>

struct ItemKind
{
    int32_t unique = 0, variant = 0;

    // As one value, for the rows of a list.
    static constexpr ItemKind FromValue(int64_t value) { return { int32_t(value & 0xFFFFFFFF), int32_t(value >> 32) }; }
    constexpr int64_t ToValue() const { return int64_t(variant) << 32 | uint32_t(unique); }

    bool operator==(const ItemKind&) const = default;
};
