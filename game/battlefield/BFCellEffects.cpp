#include "game/battlefield/BFCellEffects.h"

#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltEffectManager.h"

NModelBirthAndDeath* PlayCellEffect(Point cell, int32_t effect)
{
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    if (!world)
        return nullptr;
    return PlayFieldEffect(world->GetTerrain().GetCellCenterPosition({ cell.x, cell.y }), effect);
}

NModelBirthAndDeath* PlayFieldEffect(const NiPoint3& place, int32_t effect)
{
    return effect > 0 ? pclLogic->GetEffectManager().CreateEffect(kBattlefieldWorld, place, effect) : nullptr;
}

void RemoveCellEffect(NModelBirthAndDeath* effect)
{
    if (effect)
        pclLogic->GetEffectManager().RemoveEffect(effect);
}
