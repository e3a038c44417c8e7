#pragma once

#include "scenegraph/NiLight.h"

#include <array>

// The lights of a mesh, those of the highest node first. Meshes below one node share one state.
class NiDynamicEffectState : public NiRefObject
{
public:
    static constexpr size_t kMaxLights = 8;

    std::vector<NiPointer<NiLight>> lights;

    // Those that shine on a mesh: of too many, the lamps that are farthest from it are left out.
    struct Chosen
    {
        std::array<const NiLight*, kMaxLights> lights;
        size_t count = 0;

        auto begin() const { return lights.begin(); }
        auto end() const { return lights.begin() + ptrdiff_t(count); }
    };
    Chosen ChooseFor(const NiBound& mesh) const;
};
