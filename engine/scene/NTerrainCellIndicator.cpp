/*
 * Turns a list of cells into coloured quads on the ground. Cells are gathered first, then one of
 * the two build methods makes a node with a mesh for each texture and hangs it below the terrain's
 * indicator root. For each cell a Quad remembers its range of corners in the mesh, which lets
 * colours change later without building again. Cells added after a build are not seen until the
 * next one.
 */
#include "engine/scene/NTerrainCellIndicator.h"

#include "core/Utf.h"
#include "engine/scene/OverlayMesh.h"
#include "engine/world/NDecalCreator.h"
#include "engine/world/NTerrainManager.h"
#include "scenegraph/NiSourceTexture.h"

#include <cfloat>
#include <map>

void NTerrainCellIndicator::Reset()
{
    if (root && root->GetParent())
        root->GetParent()->DetachChild(root);
    root = nullptr;
    // The quads hold plain pointers to meshes that the node kept alive, so they go together with
    // it.
    quads.clear();
    cells.clear();
    colour = NiColorA(1, 1, 1, 1);
}

const NTerrainCellIndicator::Cell* NTerrainCellIndicator::GetCell(int32_t index) const
{
    return index >= 0 && size_t(index) < cells.size() ? &cells[size_t(index)] : nullptr;
}

// The corners of one cell on the ground: two triangles, or as many as the surfaces there need.
static std::vector<OverlayCorner> GetCorners(const NTerrainManager& terrain, CellKey cell, float height,
    const std::array<NiPoint2, 4>& pictures, const std::vector<NDecalCreator*>* surfaces)
{
    NiPoint3 places[4];
    int32_t corner = 0;
    // The path grid has two steps to a cell: cell (5, 3) reads the points (10, 6), (10, 8), (12,
    // 6) and (12, 8). This is the corner order of Pictures, so places[i] belongs to pictures[i].
    for (const CellKey step : { CellKey(0, 0), CellKey(0, 2), CellKey(2, 0), CellKey(2, 2) })
        terrain.GetPathGridPoint({ 2 * cell.x + step.x, 2 * cell.y + step.y }, places[corner++]);

    std::vector<OverlayCorner> corners;
    if (!surfaces)
        for (const size_t i : { 0, 1, 2, 2, 1, 3 })
            corners.push_back({ places[i], {}, pictures[i] });
    else
    {
        DecalArea area;
        area.corner = { places[0].x, places[0].y };
        area.across = { places[2].x - places[0].x, 0 };
        area.down = { 0, places[1].y - places[0].y };
        // No limit in height: surfaces far above or below the cell are taken as well.
        area.low = -FLT_MAX;
        area.high = FLT_MAX;
        area.picture = pictures[0];
        // Taken from the corners, so that a turned picture stays turned. With the first of kTurns,
        // across is (0, -1) and down is (1, 0).
        area.pictureAcross = pictures[2] - pictures[0];
        area.pictureDown = pictures[1] - pictures[0];
        for (const DecalCorner& decal : NDecalCreator::Cut(area, *surfaces))
            corners.push_back({ decal.place, {}, decal.picture });
    }
    // Raised only now, so the cutting works with the surfaces' own heights.
    for (OverlayCorner& each : corners)
        each.place.z += height;
    return corners;
}

// Cells with the same texture share a mesh.
template <class F>
void NTerrainCellIndicator::Build(const char* name, float height, const Pictures& pictures, bool asDecal, F textureOf)
{
    if (root && root->GetParent())
        root->GetParent()->DetachChild(root);
    root = new NiNode;
    root->SetName(name);
    quads.clear();

    // Corners are collected by texture name, and each mesh is filled once, after the last cell.
    std::map<std::string, std::pair<NiPointer<NiMesh>, std::vector<OverlayCorner>>> meshes;
    for (size_t index = 0; index < cells.size(); index++)
    {
        const std::string texture = textureOf(index);
        auto& [mesh, corners] = meshes[texture];
        if (!mesh)
        {
            mesh =
                MakeOverlayMesh("DECAL", texture.empty() ? nullptr : NiSourceTexture::Create(ToUtf16(texture)).Get());
            root->AttachChild(mesh);
        }
        const std::vector<OverlayCorner> more =
            GetCorners(terrain, cells[index].cell, height, pictures, asDecal ? &surfaces : nullptr);
        // Noted before the corners are added, so the old size is where this cell begins: the third
        // plain cell of a texture has first 12 and count 6. A quad is added even when the cutting
        // gives no corners, which keeps quad numbers equal to cell numbers.
        quads.push_back({ mesh, corners.size(), more.size() });
        corners.insert(corners.end(), more.begin(), more.end());
    }
    for (const auto& [texture, entry] : meshes)
        SetOverlayTriangles(*entry.first, entry.second);
    // New meshes take over the current colour. The triangles have to be set by then, since Paint
    // writes to their corners by index.
    SetColour(colour);

    if (NiNode* home = terrain.GetIndicatorRoot())
        home->AttachChild(root, true);
    // Done after attaching, so that properties, effects and transforms come from the new parent.
    root->UpdateProperties();
    root->UpdateEffects();
    root->Update(0);
}

void NTerrainCellIndicator::BuildPlain(const char* texture, float height, bool asDecal)
{
    static constexpr Pictures kPictures = { { { 0, 0 }, { 1, 0 }, { 0, 1 }, { 1, 1 } } };
    Build(
        "TerrainPlane_Block", height, kPictures, asDecal, [=](size_t) { return std::string(texture ? texture : ""); });
}

void NTerrainCellIndicator::BuildTextured(std::span<const int32_t> textureOfCell, std::span<const char* const> textures,
    float height, int32_t turn, bool asDecal)
{
    static constexpr Pictures kTurns[] = { { { { 0, 1 }, { 1, 1 }, { 0, 0 }, { 1, 0 } } },
        { { { 1, 1 }, { 1, 0 }, { 0, 1 }, { 0, 0 } } }, { { { 1, 0 }, { 0, 0 }, { 1, 1 }, { 0, 1 } } },
        { { { 0, 0 }, { 0, 1 }, { 1, 0 }, { 1, 1 } } } };
    // Only the lowest two bits of the turn count: 5 acts as 1, and -1 as 3.
    Build("Grid", height, kTurns[turn & 3], asDecal,
        [=](size_t cell) -> std::string
        {
            // With three numbers, cell 4 takes number 1. An empty list is caught before the
            // remainder, which would divide by zero; a number outside the textures gives a quad
            // without one.
            const int32_t texture = textureOfCell.empty() ? -1 : textureOfCell[cell % textureOfCell.size()];
            return texture >= 0 && size_t(texture) < textures.size() ? textures[size_t(texture)] : "";
        });
}

void NTerrainCellIndicator::Paint(const Quad& quad, const NiColorA& value)
{
    const auto colours = quad.mesh->Write<NiColorA>(NiSemantic::Color);
    for (size_t i = quad.first; i < quad.first + quad.count; i++)
        colours[i] = value;
}

void NTerrainCellIndicator::SetColour(const NiColorA& value)
{
    // Kept for the next build. Colours given to single quads are painted over.
    colour = value;
    for (const Quad& quad : quads)
        Paint(quad, value);
}

void NTerrainCellIndicator::SetQuadColour(int32_t quad, const NiColorA& value)
{
    // Not remembered: the next build or SetColour replaces it.
    if (quad >= 0 && size_t(quad) < quads.size())
        Paint(quads[size_t(quad)], value);
}

void NTerrainCellIndicator::Show(bool on)
{
    // Acts on the present node only; a later build makes a new one that does not take this over.
    if (root)
        root->SetCulled(!on);
}
