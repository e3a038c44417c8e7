// What can be made with a craft, and what it takes: for the windows in which somebody makes things.
#pragma once

#include "dialogs/item/CraftMaterials.h"

#include <string>
#include <vector>

std::vector<const cltItemInfo*> FindRecipes(int32_t skill, int32_t level);
std::u16string DescribeRecipe(const CraftMaterials& materials); // and how much of it is there
bool TakeAllMaterials(CraftMaterials& materials);               // out of the bag; says what is missing
bool AreStillThere(CraftMaterials& materials);                  // when he has answered; says what is missing
