// Draws the ground: tiles of one texture, laid over each other through masks, under at most one light. Base map: the
// tiles. Shader map 0: the masks. Dark map: what is lit in the fog of war. Coordinate sets: the lowest tile's, then
// tile and mask of each layer above, two at most.
#pragma once

#include "engine/render/NDefaultMaterial.h"

class NTerrainMaterial : public NDefaultMaterial
{
    NI_ABSTRACT(NTerrainMaterial, NDefaultMaterial);

public:
    explicit NTerrainMaterial(NiFragmentLibrary* library) : NDefaultMaterial("NTerrainMaterial", library) {}

protected:
    bool BuildVertexProgram(const NiPassDescriptor& pass, NiShaderGraph& graph) override;
    bool BuildPixelProgram(const NiPassDescriptor& pass, NiShaderGraph& graph) override;

private:
    void AccumulateLight(VertexState& state);
};
