// A look of its own for few meshes: sky, water, marks on the ground. It is written down in the fragment file alone, as
// the fragments NAME_Vertex and NAME_Pixel, whose inputs are found by their names:
//   World View ViewProj (float4x4), EyePos, EyeDir, MaterialDiffuse …   what every draw knows
//   Position Normal Color TexCoord0 … 7, BlendWeights BlendIndices                 the vertex
//   any name of type palette                                                       the bones of a skinned mesh
//   Base Dark Glow … , Shader0 … 15                                                textures
//   Transform0 … 15 (float4x4)                                                     of the shader maps' coordinates
//   an output of the vertex fragment                                               in the pixel fragment
//   any other name                                                                 extra data of the mesh, or
//   NiShaderConstants
// The vertex fragment has an output ScreenPosition, the pixel fragment an output Color.
#pragma once

#include "scenegraph/NiStandardMaterial.h"

class NTechniqueMaterial : public NiStandardMaterial
{
    NI_ABSTRACT(NTechniqueMaterial, NiStandardMaterial);

public:
    NTechniqueMaterial(const NiFixedString& name, NiFragmentLibrary* library) : NiStandardMaterial(name, library) {}
    static bool IsIn(const NiFragmentLibrary& library, const std::string& name);

protected:
    bool GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes) override;
    bool BuildVertexProgram(const NiPassDescriptor& pass, NiShaderGraph& graph) override;
    bool BuildPixelProgram(const NiPassDescriptor& pass, NiShaderGraph& graph) override;
};
