// The recipes that the server knows: message 4558.
#pragma once

#include "core/Lifetime.h"
#include "game/item/ItemCombinationRecipe.h"

#include <cstdint>
#include <vector>

class cltMsg;

class cltItemCombinationList
{
public:
    void OnInfo(const cltMsg& msg);
    // Points into recipes, so it is valid only until the next OnInfo.
    const ItemCombinationRecipe* FindRecipe(int32_t key, int8_t key2) const;
    int32_t FindRecipeByIngredient(int32_t item, int32_t grade) const; // its key; -1: none
    int32_t FindRecipeSecondKeyByIngredient(int32_t item, int32_t grade) const;
    // Answers -1, not 0, when nothing is counted.
    int32_t CountIngredients(int32_t key, int8_t key2) const;

private:
    std::vector<ItemCombinationRecipe> recipes;
    // Must stand after recipes, which has to be constructed before it is handed over here.
    Lives ofConnection{ LivesFor::Connection, recipes };
};
