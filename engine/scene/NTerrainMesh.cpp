/*
 * Builds and draws the ground of one block. Cells share no vertices: each has four of its own, so
 * neighbours can show different tiles, and the fill methods copy every shared corner to the cells
 * around it. SortByLayers orders the indices by how many layers a cell has, one submesh for each
 * number, and RenderImmediate draws the submeshes that have indices.
 */
#include "engine/scene/NTerrainMesh.h"

#include "engine/scene/NTerrainBlockData.h"
#include "scenegraph/NiMeshDrawData.h"
#include "scenegraph/NiRenderer.h"

#include <algorithm>

NTerrainMesh::NTerrainMesh(CellKey cells) : cells(cells)
{
    const uint32_t count = uint32_t(cells.x * cells.y);
    SetStream(NiSemantic::Position, NiDataFormat::Float3, 4 * count);
    SetStream(NiSemantic::Normal, NiDataFormat::Float3, 4 * count);
    SetStream(NiSemantic::Color, NiDataFormat::NormUInt8x4, 4 * count);
    SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, 4 * count);

    for (NiPoint3& normal : Write<NiPoint3>(NiSemantic::Normal))
        normal = { 0, 0, 1 };
    for (uint32_t& colour : Write<uint32_t>(NiSemantic::Color))
        colour = 0x00FFFFFF; // white, and clear: it lies over the tiles

    // Until it is sorted again, every cell counts as having the most layers.
    SortByLayers(std::vector<uint8_t>(count, kMaxLayers));
}

void NTerrainMesh::SortByLayers(std::span<const uint8_t> layersOfCells)
{
    // With 16-bit indices and four vertices a cell, a mesh can have at most 16384 cells.
    std::vector<uint16_t> indices;
    indices.reserve(6 * layersOfCells.size());
    std::vector<NiDataStream::Region> regions;
    // Layers of 1, 0, 1 give the regions (0, 6) and (6, 12), then empty ones from 18 on. Empty
    // regions are kept so that a submesh's number is its number of layers. A cell with more than
    // kMaxLayers would be in no region and not be drawn.
    for (uint32_t layers = 0; layers <= kMaxLayers; layers++)
    {
        const auto start = uint32_t(indices.size());
        for (size_t cell = 0; cell < layersOfCells.size(); cell++)
            if (layersOfCells[cell] == layers)
                for (const size_t corner : { 0, 1, 2, 2, 1, 3 })
                    indices.push_back(uint16_t(cell * 4 + corner));
        regions.push_back({ start, uint32_t(indices.size()) - start });
    }
    const NiPointer<NiDataStream> stream = new NiDataStream(
        { NiDataFormat::UInt16 }, uint32_t(indices.size()), NiDataStream::kStaticAccess, NiDataStream::Usage::Index);
    std::copy(indices.begin(), indices.end(), reinterpret_cast<uint16_t*>(stream->Write()));
    stream->SetRegions(std::move(regions));
    SetSubmeshCount(kMaxLayers + 1);
    // The old indices go first, or the mesh would hold two index streams.
    RemoveStream(NiSemantic::Index);
    AddStream(stream, { { NiSemantic::Index, 0, {} } });
}

void NTerrainMesh::RenderImmediate(NiRenderer& renderer)
{
    NiMeshDrawData& notes = GetDrawData();
    notes.Refresh(*this);
    for (uint32_t layers = 0; layers <= kMaxLayers; layers++)
        if (GetSubmeshRange(layers).indexCount)
        {
            // One set for the ground and two for each layer: three layers need 7.
            notes.texCoordSets = uint8_t(1 + 2 * layers);
            renderer.DrawMesh(*this, layers);
        }
}

template <class T>
void NTerrainMesh::FillFromCorners(NiSemantic semantic, std::span<const T> corners)
{
    const size_t across = size_t(cells.x) + 1;
    // A list of the wrong size leaves the stream as it was.
    if (corners.size() != across * (size_t(cells.y) + 1))
        return;
    auto values = Write<T>(semantic);
    size_t vertex = 0;
    // In a block 16 cells wide, cell (1, 0) takes the corners 1, 18, 2 and 19: upper and lower
    // left, then upper and lower right.
    for (size_t y = 0; y < size_t(cells.y); y++)
        for (size_t x = 0; x < size_t(cells.x); x++)
            for (size_t corner : { y * across + x, (y + 1) * across + x, y * across + x + 1, (y + 1) * across + x + 1 })
                values[vertex++] = corners[corner];
}

void NTerrainMesh::FillPositions(const NTerrainBlockData& heights)
{
    std::vector<NiPoint3> corners;
    // A corner is added even where GetCellCorner returns false, so the count fits in any case.
    for (int32_t y = 0; y <= cells.y; y++)
        for (int32_t x = 0; x <= cells.x; x++)
            heights.GetCellCorner({ x, y }, corners.emplace_back());
    FillFromCorners<NiPoint3>(NiSemantic::Position, corners);
    // The bound depends on the positions and would otherwise still be that of the old ones.
    RecomputeBound();
}

void NTerrainMesh::FillNormals(std::span<const NiPoint3> normals) { FillFromCorners(NiSemantic::Normal, normals); }

void NTerrainMesh::FillColours(std::span<const NiColorA> colours)
{
    std::vector<uint32_t> bytes;
    bytes.reserve(colours.size());
    for (const NiColorA& colour : colours)
    {
        uint32_t all = 0;
        // The first part ends up in the highest byte, so alpha is on top and red at the bottom.
        // Clamping keeps a part from spilling into its neighbour; 0.5 becomes 128.
        for (const float part : { colour.a, colour.b, colour.g, colour.r })
            all = all << 8 | uint32_t(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f);
        bytes.push_back(all);
    }
    FillFromCorners<uint32_t>(NiSemantic::Color, bytes);
}

void NTerrainMesh::SetQuad(int32_t cell, uint32_t texCoordSet, const NTerrainTileTextures::Quad& quad)
{
    if (!Has(NiSemantic::TexCoord, texCoordSet))
    {
        // Most ground has one layer; places for more are made with the first cell that needs them.
        const auto& nothing =
            texCoordSet % 2 ? NTerrainTileTextures::GetEmptyQuad() : NTerrainTileTextures::GetFillQuad();
        // A quad that equals the neutral one would change nothing, so no set is made for it.
        if (std::ranges::equal(quad.corners, nothing.corners))
            return;
        SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, uint32_t(4 * cells.x * cells.y),
            NiDataStream::kStaticAccess, texCoordSet);
        // All cells get the neutral quad, since the new set covers the whole block. The set exists
        // by now, so these calls go straight to the writing below.
        for (int32_t other = 0; other < cells.x * cells.y; other++)
            SetQuad(other, texCoordSet, nothing);
    }
    auto places = Write<NiPoint2>(NiSemantic::TexCoord, texCoordSet);
    for (size_t corner = 0; corner < 4; corner++)
        places[size_t(cell) * 4 + corner] = quad.corners[corner];
}
