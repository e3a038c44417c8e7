// Up to five ingredients that make one item.
#pragma once

#include <cstdint>

// Lays a recipe out in 108 bytes, with the gaps between members named. The number in a member's
// name is its byte offset: the five ingredients of 16 bytes fill 20 to 99.
struct ItemCombinationRecipe
{
    struct Ingredient
    {
        int32_t item = 0, count = 0, value = 0, grade = 0;
    };

    int32_t key = 0;
    int32_t value4 = 0;
    int32_t nameId = 0;
    int8_t key2 = 0;
    uint8_t unused13 = 0;
    int16_t values14[2] = {};
    uint8_t unused18[2] = {};
    Ingredient ingredients[5];
    int8_t value100 = 0;
    uint8_t unused101 = 0;
    int16_t value102 = 0;
    int8_t value104 = 0;
    uint8_t unused105[3] = {};
};
static_assert(sizeof(ItemCombinationRecipe) == 108);
