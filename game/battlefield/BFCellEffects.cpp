#include "game/battlefield/BFCellEffects.h"

#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltEffectManager.h"

NModelBirthAndDeath* PlayCellEffect(Point cell, int32_t effect)
{
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    cltEffectManager* const effects = pclLogic ? pclLogic->GetEffectManager() : nullptr;
    if (effect <= 0 || !effects || !world || !world->GetTerrain())
        return nullptr;
    const NiPoint3 place = world->GetTerrain()->GetCellCenterPosition({ cell.x, cell.y });
    return effects->CreateEffect(kBattlefieldWorld, place, effect);
}

void RemoveCellEffect(NModelBirthAndDeath* effect)
{
    if (effect && pclLogic && pclLogic->GetEffectManager())
        pclLogic->GetEffectManager()->RemoveEffect(effect);
}
