/*
 * Turns the selected block of a map file into heights, cell records and a textured mesh, and puts
 * that mesh and its water into the scene. Setup comes first, since Load takes the block's kind,
 * origin and default height from it. Load raises loaded only when everything is filled, so another
 * thread that checks IsLoaded does not see half a block. Attach then links the node and queues the
 * water cells; Detach undoes both and leaves the block unloaded, ready for another Load.
 */
#include "engine/scene/NTerrainBlock.h"

#include "core/Format.h"
#include "core/Log.h"
#include "core/Random.h"
#include "engine/render/Materials.h"
#include "engine/scene/NTWaterPlaneManager.h"
#include "engine/scene/NTerrainMesh.h"
#include "engine/scene/NTerrainTileTextures.h"
#include "engine/world/NMapFile.h"
#include "engine/world/NTerrainManager.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiVertexColorProperty.h"

NTerrainBlock::NTerrainBlock() = default;
// Defined here because the header only forward-declares the node and mesh types, while releasing
// the pointers to them needs the full types.
NTerrainBlock::~NTerrainBlock() = default;

void NTerrainBlock::Setup(Kind newKind, int32_t newIndex, float x, float y, float height)
{
    ReleaseData();
    kind = newKind;
    index = newIndex;
    originX = x;
    originY = y;
    defaultHeight = height;
}

// Neither takes the node out of the scene nor resets attached, so a block that is attached must go
// through Detach first.
void NTerrainBlock::ReleaseData()
{
    loaded = false;
    data.Free();
    cells.clear();
    node = nullptr;
    mesh = nullptr;
}

// Passes no fine heights and makes no node, so attaching a fresh block filled this way adds
// nothing to the scene.
void NTerrainBlock::SetHeights(CellKey cellCount, std::vector<float> corners)
{
    data.Init(originX, originY, defaultHeight, cellCount, std::move(corners), true, {}, true);
    loaded.store(true, std::memory_order_release);
}

bool NTerrainBlock::Load(const NMapFile& file, NTerrainTileTextures& tiles, NiTexture* warFog)
{
    if (IsLoaded())
        return false;
    const CellKey size = file.GetCellsPerBlock();
    const size_t cellCount = size_t(size.x) * size_t(size.y);
    // Applied to the ground and to the water alike, so that they stay in step: in a version 112
    // map a stored 300 becomes 150.
    const float heightUnit = file.GetVersion() <= 112 ? 0.5f : 1; // older maps count in halves

    const auto readHeights = [&](int32_t array, size_t across, size_t down)
    {
        auto heights = file.ReadBlockArray<float>(array, across * down);
        // A height that is not finite becomes the default height, which is already in world units
        // and is not scaled.
        for (float& height : heights)
            height = std::isfinite(height) ? height * heightUnit : defaultHeight;
        return heights;
    };
    auto corners =
        kind == kBlock ? readHeights(kCornerHeights, size_t(size.x) + 1, size_t(size.y) + 1) : std::vector<float>();
    // Fine heights lie at every half cell, both edges included: 16 cells across have 17 corners
    // but 33 fine heights.
    auto detail = readHeights(kDetailHeights, 2 * size_t(size.x) + 1, 2 * size_t(size.y) + 1);
    data.Init(originX, originY, defaultHeight, size, std::move(corners), kind == kBlock, std::move(detail), true);

    if (kind == kBlock)
    {
        // Before version 116 a cell has no plane of its own: all water is plane 1.
        const bool old = file.GetVersion() < 116;
        const size_t stride = old ? kOldMapCellSize : sizeof(MapCellRecord);
        const auto bytes = file.ReadBlockArray<std::byte>(kCellRecords, cellCount * stride);
        if (bytes.empty())
        {
            LogError("%s: the cells of block %d are missing", file.GetPath(), index);
            ReleaseData();
            return false;
        }
        // Records start out with their defaults, so whatever a shorter old record does not cover
        // is still defined after the copy.
        cells.assign(cellCount, {});
        for (size_t i = 0; i < cellCount; i++)
        {
            std::memcpy(&cells[i], &bytes[i * stride], stride);
            if (old)
                cells[i].waterPlane = 1;
            cells[i].waterHeight *= heightUnit;
            // A bottom layer without coverage would be given the empty quad. It gets tile 0
            // instead, with a coverage starting at 15, which SetCellLayer treats as the whole
            // cell.
            if (cells[i].layers[0].coverage == 0)
                cells[i].layers[0] = { 0, uint8_t(15 + Random() % 15) };
        }
        BuildMesh(file, tiles, warFog);
    }
    // Must stay last: the release pairs with the acquire in IsLoaded, so whoever sees true also
    // sees the heights, cells and mesh written above.
    loaded.store(true, std::memory_order_release);
    return true;
}

// Runs before loaded is raised, so it reads data and cells directly; GetCell would still answer
// null here.
void NTerrainBlock::BuildMesh(const NMapFile& file, NTerrainTileTextures& tiles, NiTexture* warFog)
{
    const CellKey size = data.GetCells();
    const size_t corners = size_t(size.x + 1) * size_t(size.y + 1);
    mesh = new NTerrainMesh(size);
    mesh->FillPositions(data);
    mesh->FillNormals(file.ReadBlockArray<NiPoint3>(kCornerNormals, corners));
    mesh->FillColours(file.ReadBlockArray<NiColorA>(kCornerColours, corners));
    std::vector<uint8_t> layers(cells.size());
    for (size_t cell = 0; cell < cells.size(); cell++)
        for (uint8_t layer = 0; layer < 4; layer++)
        {
            SetCellLayer(int32_t(cell), layer, cells[cell].layers[layer]);
            // Layers are visited upwards, so the highest covered layer up to kMaxLayers is the one
            // kept, whatever gaps lie beneath it.
            if (layer <= NTerrainMesh::kMaxLayers && cells[cell].layers[layer].coverage)
                layers[cell] = layer;
        }
    mesh->SortByLayers(layers);
    mesh->ForgetLooks();

    auto* vertexColour = new NiVertexColorProperty;
    vertexColour->SetSource(NiVertexColorProperty::Source::AmbientDiffuse);
    mesh->AttachProperty(vertexColour);
    mesh->AttachProperty(new NiMaterialProperty);
    // SetTextureSet below finds this property and adds its maps to it; without war fog it makes a
    // property of its own.
    if (warFog)
    {
        auto* texturing = new NiTexturingProperty;
        NiTextureMap map;
        map.texture = warFog;
        map.clamp = NiTextureMap::Clamp::ClampBoth;
        texturing->SetMap(NiTexturingProperty::Dark, map);
        mesh->AttachProperty(texturing);
    }
    mesh->ApplyMaterial(FindOrCreateMaterial("NTerrainMaterial"));

    node = new NiNode;
    node->SetName(Format("TerrainBlock[%04d]", index).c_str());
    node->AttachChild(mesh);
    // SetTextureSet returns early when the number is unchanged. The set asked for next is at least
    // 1, so 0 makes sure that the new mesh gets its textures.
    textureSet = 0; // that of a former mesh
    SetTextureSet(std::max(1, file.GetBlockEntryValue(NMapFile::kEntryTileSet, index)), tiles);
    mesh->SetName(Format("TerrainGeom[%04d][%02d]", index, textureSet).c_str());
    node->Update(0);
}

// Where a layer's places go: its tile, and the mask by which it ends within the cell. The last layer is not drawn.
void NTerrainBlock::SetCellLayer(int32_t cell, int32_t layer, const MapCellRecord::Layer& value)
{
    static constexpr struct
    {
        uint32_t tile, mask;
    } kSets[] = { { 0, 1 }, { 1, 2 }, { 3, 4 } };
    // BuildMesh passes four layers, but there are places for three; the fourth ends here.
    if (layer >= int32_t(std::size(kSets)))
        return;

    NTerrainTileTextures::Quad quad;
    if (value.coverage == 0)
    {
        mesh->SetQuad(cell, kSets[layer].tile, NTerrainTileTextures::GetEmptyQuad());
        // Place 1 is also where the tile of layer 1 goes, so an empty bottom layer leaves it
        // alone.
        if (layer > 0)
            mesh->SetQuad(cell, kSets[layer].mask, NTerrainTileTextures::GetFillQuad());
        return;
    }
    // The low four bits choose the tile and the high four the shape of its edge: 0x35 is tile 5
    // with edge 3.
    if (NTerrainTileTextures::GetTileQuad(value.tile & 0xF, quad))
        mesh->SetQuad(cell, kSets[layer].tile, quad);
    // Coverage from 1 to 14 ends within the cell and needs an edge mask; 15 and more fill it.
    if (value.coverage < 15)
    {
        if (NTerrainTileTextures::GetEdgeQuad(value.tile >> 4, value.coverage, quad))
            mesh->SetQuad(cell, kSets[layer].mask, quad);
    }
    else if (layer > 0)
        mesh->SetQuad(cell, kSets[layer].mask, NTerrainTileTextures::GetWholeQuad());
}

// Does nothing for a block without a mesh, such as a part of a whole map. The base map holds the
// tiles and shader map 0 the edge patterns that the mask places refer to.
void NTerrainBlock::SetTextureSet(int32_t set, NTerrainTileTextures& tiles)
{
    if (!mesh || set == textureSet)
        return;
    textureSet = set;
    auto* texturing = mesh->GetProperty<NiTexturingProperty>();
    if (!texturing)
        mesh->AttachProperty(texturing = new NiTexturingProperty);
    NiTextureMap map;
    map.clamp = NiTextureMap::Clamp::ClampBoth;
    map.texture = tiles.GetSetTexture(int16_t(set)).Get();
    texturing->SetMap(NiTexturingProperty::Base, map);
    map.texture = tiles.GetEdgePatternTexture();
    texturing->SetShaderMap(0, map);
    mesh->UpdateProperties();
}

// Cells lie row by row: with 16 across, cell (3, 2) is number 2 * 16 + 3 = 35. Blocks that hold
// heights only have no cells and answer null.
const MapCellRecord* NTerrainBlock::GetCell(CellKey cell) const
{
    const CellKey size = data.GetCells();
    return !IsLoaded() || cells.empty() || cell.x < 0 || cell.y < 0 || cell.x >= size.x || cell.y >= size.y
               ? nullptr
               : &cells[size_t(cell.y * size.x + cell.x)];
}

bool NTerrainBlock::Attach(NTerrainManager& owner)
{
    if (!IsLoaded())
        return false;
    if (attached)
        return true;
    // A block without a node still counts as attached, though nothing is added to the scene and no
    // water is queued.
    if (node)
    {
        owner.GetTerrainRoot()->AttachChild(node, true);
        RegisterWater(owner);
    }
    return attached = true;
}

void NTerrainBlock::RegisterWater(NTerrainManager& owner)
{
    NTWaterPlaneManager& water = owner.GetWaterPlanes();
    const int32_t across = data.GetCells().x;
    bool any = false;
    // Turns the running number back into a cell: with 16 across, 35 gives (3, 2). Plane 0 means no
    // water and is left out.
    for (int32_t i = 0; i < int32_t(cells.size()); i++)
        if (cells[size_t(i)].hasWater && cells[size_t(i)].waterPlane != 0)
        {
            water.AddCell(cells[size_t(i)].waterPlane, index, { i % across, i / across });
            any = true;
        }
    // All cells are queued before the build, so that each plane of this block is made once and
    // whole.
    if (any)
        water.BuildDirtyPlanes();
}

bool NTerrainBlock::Detach(NTerrainManager& owner)
{
    if (!IsLoaded())
        return false;
    // Lowered first, so that the getters answer nothing while the node and water are taken away.
    // The heights and cells stay in memory until ReleaseData or the next Load.
    loaded = false;
    if (!attached)
        return false;
    attached = false;
    if (node && node->GetParent())
        node->GetParent()->DetachChild(node);
    node = nullptr;
    mesh = nullptr;
    owner.GetWaterPlanes().RemoveBlock(index);
    return true;
}
