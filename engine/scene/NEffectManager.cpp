/*
 * Updates the effects in turn, including those added during the pass, then drops the finished
 * ones.
 */
#include "engine/scene/NEffectManager.h"

#include <algorithm>

void NEffectManager::Update(NiMeshUpdateProcess& process)
{
    // Effects may start others while they run.
    for (size_t i = 0; i < effects.size(); i++)
    {
        // Its own reference, since an Add during the update can move the vector's storage.
        const NiPointer<NEffect> effect = effects[i];
        effect->Update(process);
        if (effect->IsFinished())
            effect->OnFinished();
    }
    std::erase_if(effects, [](const auto& effect) { return effect->IsFinished(); });
}
