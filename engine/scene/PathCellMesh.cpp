/*
 * Turns the flags of path cells into colours and builds the mesh that shows them. MakeCellMesh
 * lays out four vertices a cell, row by row, and SetCellMeshColour finds a cell again by that same
 * order, so both need the same cell counts. The look comes from AttachOverlayProperties.
 */
#include "engine/scene/PathCellMesh.h"

#include "engine/scene/OverlayMesh.h"

#include <algorithm>

namespace
{
    struct WordColour
    {
        uint16_t word;
        uint8_t red, green, blue;
    };
    constexpr WordColour kBits[] = { { 0x0001, 190, 190, 190 }, { 0x0002, 128, 0, 255 }, { 0x0004, 128, 52, 52 },
        { 0x0008, 255, 255, 100 }, { 0x0010, 120, 170, 235 }, { 0x0020, 0, 0, 255 }, { 0x0040, 56, 210, 24 },
        { 0x0080, 0, 0, 0 }, { 0x0100, 0, 255, 0 }, { 0x0200, 130, 130, 130 }, { 0x0400, 224, 122, 158 } };
    constexpr WordColour kWords[] = { { 527, 255, 0, 0 }, { 519, 250, 162, 32 }, { 48, 0, 0, 255 },
        { 0xFFFF, 255, 255, 255 } };

    NiColor ToColour(const WordColour& entry)
    {
        return NiColor{ float(entry.red), float(entry.green), float(entry.blue) } * (1 / 255.f);
    }
}

bool HasOwnPathColour(uint16_t flags)
{
    return std::any_of(
        std::begin(kWords), std::end(kWords), [&](const WordColour& entry) { return entry.word == flags; });
}

NiColor GetPathCellColour(uint16_t flags)
{
    // Whole words go first: 48 would otherwise be the sum of bits 0x0010 and 0x0020.
    for (const WordColour& entry : kWords)
        if (entry.word == flags)
            return ToColour(entry);
    NiColor sum;
    // Flags 0x0003 add 190, 190, 190 and 128, 0, 255, which gives about 1.25, 0.75 and 1.75. Sums
    // are not cut off at 1, and bits without an entry add nothing.
    for (const WordColour& entry : kBits)
        if (flags & entry.word)
            sum = sum + ToColour(entry);
    return sum;
}

NiPointer<NiMesh> MakeCellMesh(CellKey cells, const std::function<NiPoint3(CellKey corner)>& placeOf)
{
    NiPointer<NiMesh> mesh = new NiMesh;
    const uint32_t count = uint32_t(cells.x * cells.y) * 4;
    mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, count, NiDataStream::kMutableAccess);
    mesh->SetStream(NiSemantic::Color, NiDataFormat::Float4, count, NiDataStream::kMutableAccess);
    const auto places = mesh->Write<NiPoint3>(NiSemantic::Position);
    const auto colours = mesh->Write<NiColorA>(NiSemantic::Color);
    std::vector<uint32_t> indices;
    uint32_t vertex = 0;
    for (int32_t y = 0; y < cells.y; y++)
        for (int32_t x = 0; x < cells.x; x++)
        {
            // Two triangles share the edge between corners 1 and 2. The indices are taken before
            // the vertex count moves on: the second cell gets 4, 5, 6 and 6, 5, 7.
            for (uint32_t corner : { 0, 1, 2, 2, 1, 3 })
                indices.push_back(vertex + corner);
            for (const CellKey corner : { CellKey(x, y), CellKey(x, y + 1), CellKey(x + 1, y), CellKey(x + 1, y + 1) })
            {
                places[vertex] = placeOf(corner);
                // With alpha 0 a cell stays unseen until SetCellMeshColour gives it a colour.
                colours[vertex++] = NiColorA(0, 0, 0, 0);
            }
        }
    mesh->SetIndices(indices);
    mesh->RecomputeBound();

    AttachOverlayProperties(*mesh);
    return mesh;
}

void SetCellMeshColour(NiMesh& mesh, CellKey cells, CellKey cell, const NiColorA& colour)
{
    const auto colours = mesh.Write<NiColorA>(NiSemantic::Color);
    // In a grid 10 cells wide, cell (3, 2) owns vertices 92 to 95. The cell must lie within the
    // grid, as nothing checks it here.
    for (size_t corner = 0; corner < 4; corner++)
        colours[size_t(cell.y * cells.x + cell.x) * 4 + corner] = colour;
}
