// The look of meshes that have no material of their own: base, dark, detail and glow maps, light by vertex, vertex
// colours, fog, bones. Also the base of the materials that the program writes, which lay down their own descriptors and
// programs.
#pragma once

#include "scenegraph/NiFragmentMaterial.h"

class NiStandardMaterial : public NiFragmentMaterial
{
    NI_ABSTRACT(NiStandardMaterial, NiFragmentMaterial);

public:
    static NiStandardMaterial& Get(); // made at the first call

protected:
    using NiFragmentMaterial::NiFragmentMaterial;

    bool GenerateDescriptor(const NiMaterialInput& input, NiMaterialDescriptor& descriptor) override;
    bool GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes) override;
    bool BuildVertexProgram(const NiPassDescriptor& pass, NiShaderGraph& graph) override;
    bool BuildPixelProgram(const NiPassDescriptor& pass, NiShaderGraph& graph) override;
};
