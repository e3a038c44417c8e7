#pragma once

#include "scenegraph/NiLight.h"

// The lights of a mesh, those of the highest node first. Meshes below one node share one state.
class NiDynamicEffectState : public NiRefObject
{
public:
    static constexpr size_t kMaxLights = 8;

    std::vector<NiPointer<NiLight>> lights;
};
