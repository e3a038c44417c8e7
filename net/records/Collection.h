// What the player has given to the collections, and what he wears of them.
#pragma once

#include <cstddef>
#include <cstdint>

struct CollectionEntries // GAMEMSG_RESPONSE_PERSON_COLLECTION_DATA; several follow each other
{
    static constexpr int32_t kEntries = 128;

    uint16_t items[kEntries] = {}; // 0: none
    uint8_t grades[kEntries] = {};
};

struct CustomShape // GAMEMSG_RESPONSE_CUSTOM_SHAPE_GET: how many, and they
{
    int32_t kind = 0; // 7 cap, 8 decoration, 9 dress, 14 mount
    int32_t item = 0; // shown instead of the worn one
};

struct CustomShapeCheck // GAMEMSG_RESPONSE_CUSTOM_SHAPE_CHECK
{
    int32_t kind = 0;
    int32_t unused4[2] = {};
    int32_t result = 0; // 0: it can be worn
};
static_assert(offsetof(CustomShapeCheck, result) == 12);
