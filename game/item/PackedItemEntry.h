// An item and its place as they go over the wire.
#pragma once

#include "game/item/ItemEntry.h"
#include "game/item/ItemLocation.h"
#include "net/records/EquipExchange.h"

#include <cstring>

static_assert(sizeof(ItemEntryBytes) == sizeof(ItemEntry));

inline ItemEntryBytes BytesOf(const ItemEntry& entry)
{
    ItemEntryBytes packed;
    std::memcpy(packed.bytes, static_cast<const void*>(&entry), sizeof entry);
    return packed;
}

inline ItemEntry Unpack(const ItemEntryBytes& packed)
{
    ItemEntry entry;
    std::memcpy(static_cast<void*>(&entry), packed.bytes, sizeof entry);
    return entry;
}

inline ItemLocation Unpack(const ItemLocationBytes& packed)
{
    ItemLocation place;
    static_assert(sizeof place == sizeof packed.bytes);
    std::memcpy(static_cast<void*>(&place), packed.bytes, sizeof place);
    return place;
}
