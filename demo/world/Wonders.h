// Things with a will of their own: packs that draw lots, a cube, an awl for sockets, and what two things make.
#pragma once

#include "demo/world/Recipes.h"

namespace demo
{
    enum Wonder : int32_t
    {
        kSmallBox = 322, // many are opened at once
        kLuckyBag = 323,
        kChoiceBox = 324,
        kAwl = 21400,
        kCube = 21410,
    };

    struct Content
    {
        int32_t unique, count;
    };
    inline constexpr Content kBoxContents[] = { { 201, 1 }, { 301, 2 }, { kHerbs, 3 }, { kLeather, 1 } };
    inline constexpr Content kBagContents[] = { { 202, 5 }, { 302, 4 }, { 102, 1 }, { 105, 1 }, { 2000, 2 } };
    inline constexpr Content kCubeContents[] = { { 201, 3 }, { 202, 2 }, { 221, 5 }, { 301, 5 }, { 302, 3 },
        { kLeather, 5 }, { kAshWood, 5 }, { 2000, 1 } };

    std::u16string ToolRow(int32_t unique, int32_t icon, const char16_t* use); // of their table

    inline constexpr int32_t kSocketGroup = 1; // of swords
    inline constexpr Content kSocketPrices[] = { { 302, 1 }, { 301, 5 } };

    struct Combination
    {
        int32_t result, text;
        Content materials[5];
    };
    inline constexpr Combination kCombinations[] = {
        { 2000, 12800, { { kHerbs, 3 }, { kFlour, 1 } } },
        { 106, 12801, { { kAshWood, 4 }, { 302, 2 }, { 301, 1 } } },
    };
}
