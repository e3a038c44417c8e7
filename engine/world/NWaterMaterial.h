// The look of water: with the scene mirrored in it while reflections are on, else with a painted sky.
#pragma once

#include "scenegraph/NiMaterial.h"

class NWaterMaterial : public NiMaterial
{
    NI_ABSTRACT(NWaterMaterial, NiMaterial);

public:
    NWaterMaterial() : NiMaterial("NWaterMaterial") {}
    const NiRenderPasses* GetPasses(NiMesh& mesh, const NiRenderer& renderer) override;

private:
    NiMaterial* GetCurrentShader(); // null when the fragment file lacks it

    NiPointer<NiMaterial> reflecting, plain;
};
