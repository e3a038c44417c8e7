// Keeps the doodads moving that move: those with controllers or with animated materials. The others are left alone.
#pragma once

#include "engine/Forward.h"
#include "scenegraph/NiAVObject.h"

#include <vector>

class NDoodadUpdater
{
public:
    void Register(NiAVObject* model); // until it leaves the scene
    void RefreshAll();
    void Update(NiMeshUpdateProcess& process); // once a frame, side by side where there are workers
    void UpdateBlockBounds() const;            // after it: smoke drifts, and a fire may be all that a block has
    void Clear() { models.clear(); }

    static void SetShowParticles(bool on); // of doodads that come later, too
    void ApplyShowParticles();

private:
    std::vector<NiPointer<NiAVObject>> models;
};
