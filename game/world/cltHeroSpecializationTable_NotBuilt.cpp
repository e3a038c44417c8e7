/*
 * Answers the item magic bonus through NOT_BUILT alone; neither argument is read.
 */
#include "game/world/cltHeroSpecializationTable.h"

#include "core/NotBuilt.h"

int32_t cltHeroSpecializationTable::GetHeroSpecMagicBonus(const cltSolInfo*, int32_t) const
{
    return NOT_BUILT("what a hero's skill adds to magics of items");
}
