// The ground of one terrain block: a quad of its own for every cell, so that each cell shows its own tiles.
#pragma once

#include "engine/CellKey.h"
#include "engine/scene/NTerrainTileTextures.h"
#include "scenegraph/NiMesh.h"

class NTerrainBlockData;

class NTerrainMesh : public NiMesh
{
    NI_OBJECT(NTerrainMesh, NiMesh);

public:
    NTerrainMesh() = default;
    explicit NTerrainMesh(CellKey cells);

    void FillPositions(const NTerrainBlockData& heights);
    // One value a corner of the cells, row by row.
    void FillNormals(std::span<const NiPoint3> normals);
    void FillColours(std::span<const NiColorA> colours);
    void SetQuad(int32_t cell, uint32_t texCoordSet, const NTerrainTileTextures::Quad& quad);
    // How many layers lie above each cell's lowest one: each kind is drawn apart, without reading what it lacks.
    static constexpr uint32_t kMaxLayers = 2;
    void SortByLayers(std::span<const uint8_t> layersOfCells);

    void RenderImmediate(NiRenderer& renderer) override;

private:
    template <class T>
    void FillFromCorners(NiSemantic semantic, std::span<const T> corners);

    CellKey cells;
};
