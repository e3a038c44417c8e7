/*
 * Each body only calls NOT_BUILT, and the four lookups return its value.
 */
#include "client/managers/cltItemCombinationList.h"

#include "core/NotBuilt.h"

void cltItemCombinationList::OnInfo(const cltMsg&) { NOT_BUILT("on info"); }

// NOT_BUILT has to convert to a recipe pointer here, while the other lookups take it as int32_t.
const ItemCombinationRecipe* cltItemCombinationList::FindRecipe(int32_t, int8_t) const
{
    return NOT_BUILT("find recipe");
}

int32_t cltItemCombinationList::FindRecipeByIngredient(int32_t, int32_t) const
{
    return NOT_BUILT("find recipe by ingredient");
}

int32_t cltItemCombinationList::FindRecipeSecondKeyByIngredient(int32_t, int32_t) const
{
    return NOT_BUILT("find recipe second key by ingredient");
}

int32_t cltItemCombinationList::CountIngredients(int32_t, int8_t) const { return NOT_BUILT("count ingredients"); }
