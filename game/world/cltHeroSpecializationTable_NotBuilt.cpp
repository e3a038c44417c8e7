#include "game/world/cltHeroSpecializationTable.h"

#include "core/NotBuilt.h"

const HeroSpecialization* cltHeroSpecializationTable::FindByCode(int32_t) const { return NOT_BUILT("find By Code"); }
int32_t cltHeroSpecializationTable::GetCategory(const cltSolInfo*) const { return NOT_BUILT("get Category"); }
int32_t cltHeroSpecializationTable::GetHeroSpecBonus(const cltSolInfo*, int32_t) const
{
    return NOT_BUILT("get Hero Spec Bonus");
}
int32_t cltHeroSpecializationTable::GetHeroSpecMagicBonus(const cltSolInfo*, int32_t) const
{
    return NOT_BUILT("get Hero Spec Magic Bonus");
}
