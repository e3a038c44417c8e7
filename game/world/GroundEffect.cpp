/*
 * Creates an effect, has it lifted onto the ground, and either ties it to a GroundEffect or lets
 * it run by itself.
 */
#include "game/world/GroundEffect.h"

#include "engine/world/NCharManager.h"
#include "engine/world/NModelBirthAndDeath.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltEffectManager.h"

static NModelBirthAndDeath* PutOnGround(uint32_t world, const NiPoint3& aboveGround, int32_t effect)
{
    // An effect of 0 or below creates nothing, so callers may pass it for none.
    NModelBirthAndDeath* const model =
        effect > 0 ? pclLogic->GetEffectManager().CreateEffect(world, aboveGround, effect) : nullptr;
    if (model)
        GetWorldManager(world)->GetChars().LiftOntoGround(*model);
    return model;
}

GroundEffect::GroundEffect(uint32_t world, const NiPoint3& aboveGround, int32_t effect)
    : model(PutOnGround(world, aboveGround, effect))
{
}

GroundEffect::~GroundEffect()
{
    // The cast holds because only PutOnGround's result is ever stored. The model may have ended
    // already and lost its parent; then it must not be told to die again. A moved-from object
    // holds null and does nothing.
    if (auto* const shown = static_cast<NModelBirthAndDeath*>(model.Get()); shown && shown->GetParent())
        shown->Die(false);
}

void PlayOnGround(uint32_t world, const NiPoint3& aboveGround, int32_t effect)
{
    // The result is dropped, so nothing here cuts the effect short.
    PutOnGround(world, aboveGround, effect);
}
