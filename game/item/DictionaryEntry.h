#pragma once

#include "game/item/ItemClass.h"

#include <cstdint>

// One place of a collection book; free while the class is 0 or below.
struct DictionaryEntry
{
    int32_t GetLowValue() const { return int32_t(value); } // the registration bit, or the ride's number

    ItemClass itemClass = ItemClass::None;
    int32_t unique = 0;
    int64_t value = 0;
};
static_assert(sizeof(DictionaryEntry) == 16);
