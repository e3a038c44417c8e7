// What the demo's players can make by hand: the item tables tell the client, and the server holds him to it.
#pragma once

#include <algorithm>
#include <cstdint>
#include <span>
#include <string>

namespace demo
{
    struct Recipe
    {
        struct Need
        {
            int32_t unique, count;
        };
        int32_t product;
        int32_t unit; // made at once
        int32_t skill, level;
        int32_t kit; // that it can be packed into
        Need needs[3];
    };

    enum CraftThing : int32_t
    {
        kIronOre = 301,
        kSilverOre = 302,
        kLeather = 303,
        kAshWood = 304,
        kHerbs = 305,
        kFlour = 306,
        kCraftTools = 21300,
    };

    enum CraftSkill : int32_t // as cltSkillManager numbers them
    {
        kSwordCraft = 1,
        kSpearCraft = 2,
        kBowCraft = 4,
        kHelmetCraft = 8,
        kArmourCraft = 9,
        kTrouserCraft = 10,
        kGloveCraft = 11,
        kBootCraft = 12,
        kCooking = 18,
        kBrewing = 19,
    };

    inline constexpr Recipe kRecipes[] = {
        { 101, 1, kSwordCraft, 0, 22000, { { kIronOre, 3 }, { kAshWood, 1 } } },
        { 102, 1, kSwordCraft, 3, 22000, { { kIronOre, 5 }, { kSilverOre, 2 }, { kLeather, 1 } } },
        { 103, 1, kSpearCraft, 0, 22010, { { kIronOre, 1 }, { kAshWood, 3 } } },
        { 104, 1, kBowCraft, 1, 22030, { { kAshWood, 3 }, { kLeather, 1 } } },
        { 151, 1, kHelmetCraft, 0, 22090, { { kLeather, 2 } } },
        { 152, 1, kArmourCraft, 1, 22080, { { kLeather, 5 }, { kIronOre, 1 } } },
        { 153, 1, kGloveCraft, 0, 22120, { { kLeather, 2 } } },
        { 154, 1, kTrouserCraft, 0, 22130, { { kLeather, 4 } } },
        { 155, 1, kBootCraft, 0, 22140, { { kLeather, 3 } } },
        { 201, 5, kBrewing, 0, 22210, { { kHerbs, 2 } } },
        { 202, 2, kBrewing, 4, 22210, { { kHerbs, 4 }, { kSilverOre, 1 } } },
        { 221, 3, kCooking, 0, 22200, { { kFlour, 2 } } },
    };

    inline const Recipe* FindRecipe(int32_t product)
    {
        const auto found = std::ranges::find(kRecipes, product, &Recipe::product);
        return found == std::end(kRecipes) ? nullptr : found;
    }

    std::u16string NeedsOf(int32_t product); // as the item tables write them: "301(3)+304(1)"
}
