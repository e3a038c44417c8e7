/*
 * Collects the item combination recipes that the server sends and answers searches over them.
 * OnInfo fills the list, possibly over several messages, and the lookups scan it in order of
 * arrival. Until the first records have come, the lookups report nothing found.
 */
#include "game/item/cltItemCombinationList.h"

#include "game/item/ItemCombinationRecipe.h"
#include "net/cltMsg.h"

#include <algorithm>

static bool IsValidCombinationRecord(const ItemCombinationRecipe& recipe)
{
    // One negative field here drops the whole record; key is not among those tested.
    return recipe.value4 >= 0 && recipe.key2 >= 0 && recipe.values14[0] >= 0 && recipe.values14[1] >= 0 &&
           recipe.value100 >= 0 && recipe.value102 >= 0 && recipe.value104 >= 0;
}

static bool IsValidCombinationEntry(const ItemCombinationRecipe::Ingredient& each)
{
    // Entries without an item or a count are unused places in the recipe's array and must not
    // match or be counted.
    return each.item >= 1 && each.count >= 1 && each.grade >= 0;
}

void cltItemCombinationList::OnInfo(const cltMsg& msg)
{
    constexpr int32_t kRecords = 10;
    // The flag byte sits behind the full block of ten records. When it is set the old list is
    // dropped, otherwise the records are added to it. A message too short for the flag clears
    // nothing.
    const auto isFirst = msg.Records<uint8_t>(kRecords * sizeof(ItemCombinationRecipe), 1);
    if (isFirst.size() == 1 && isFirst[0])
        recipes.clear();
    for (const ItemCombinationRecipe recipe : msg.Records<ItemCombinationRecipe>(0, kRecords))
        if (IsValidCombinationRecord(recipe))
            recipes.push_back(recipe);
}

const ItemCombinationRecipe* cltItemCombinationList::FindRecipe(int32_t key, int8_t key2) const
{
    const auto found = std::ranges::find_if(
        recipes, [=](const ItemCombinationRecipe& each) { return each.key == key && each.key2 == key2; });
    return found == recipes.end() ? nullptr : &*found;
}

static auto FindWith(const std::vector<ItemCombinationRecipe>& recipes, int32_t item, int32_t grade)
{
    // The grade must match exactly, and the earliest recipe wins when several use the ingredient.
    return std::ranges::find_if(recipes,
        [=](const ItemCombinationRecipe& recipe)
        {
            return std::ranges::any_of(recipe.ingredients, [=](const ItemCombinationRecipe::Ingredient& each)
                { return IsValidCombinationEntry(each) && each.item == item && each.grade == grade; });
        });
}

int32_t cltItemCombinationList::FindRecipeByIngredient(int32_t item, int32_t grade) const
{
    const auto found = FindWith(recipes, item, grade);
    return found == recipes.end() ? -1 : found->key;
}

int32_t cltItemCombinationList::FindRecipeSecondKeyByIngredient(int32_t item, int32_t grade) const
{
    // Runs the same search as FindRecipeByIngredient, so both halves of the key belong to one
    // recipe as long as no message arrives in between.
    const auto found = FindWith(recipes, item, grade);
    return found == recipes.end() ? -1 : found->key2;
}

int32_t cltItemCombinationList::CountIngredients(int32_t key, int8_t key2) const
{
    int32_t count = 0;
    // Several records may share a key pair, and their ingredients are added up: 3 and 2 give 5.
    for (const ItemCombinationRecipe& recipe : recipes)
        if (key > 0 && recipe.key == key && recipe.key2 == key2)
            count += int32_t(std::ranges::count_if(recipe.ingredients, IsValidCombinationEntry));
    return count > 0 ? count : -1;
}
