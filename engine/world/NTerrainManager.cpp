/*
 * Builds a world's ground in its scene, updates it each frame and takes it down again.
 * CreateBlockTerrain unloads what was there, makes the roots, the grid and its blocks, and then
 * sets up the loader; UpdateTerrain drives loader, roots and shader constants. Water planes report
 * back through two callbacks, which keep the world's reflection targets in step with them. Roots
 * and blocks go with UnloadTerrain, while the water root, the indicators and the fog switch last
 * as long as the manager.
 */
#include "engine/world/NTerrainManager.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "engine/render/Materials.h"
#include "engine/render/ModelLoading.h"
#include "engine/render/NReflection.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NEffectTPlaneGroup.h"
#include "engine/scene/NGeometryDecalCreator.h"
#include "engine/scene/NTerrainBlock.h"
#include "engine/scene/NTerrainCellIndicator.h"
#include "engine/scene/NTerrainMesh.h"
#include "engine/scene/SceneGraphTools.h"
#include "engine/world/NReflectionManager.h"
#include "engine/world/NWarFogManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "platform/File.h"
#include "platform/Prompt.h"
#include "scenegraph/NiBooleanExtraData.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiShaderConstants.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiWireframeProperty.h"

#include <cfloat>

static NiPointer<NiNode> MakeNode(const char* name)
{
    NiPointer<NiNode> node = new NiNode;
    node->SetName(name);
    return node;
}

NTerrainManager::NTerrainManager(NWorldManager& world)
    : world(world), waterRoot(MakeNode("Water Root")), waterPlanes(*this), loader(world)
{
    // In these lambdas the plain name world would mean the constructor's parameter, which they do
    // not capture; hence this->world.
    waterPlanes.onPlaneBuilt = [this](uint16_t water, int32_t, NiMesh& mesh) { OnWaterPlaneBuilt(water, mesh); };
    waterPlanes.onPlaneRemoved = [this](uint16_t, int32_t, NiMesh& mesh)
    { this->world.GetReflections().RemoveTarget(&mesh); };
    for (auto& indicator : indicators)
        indicator = std::make_unique<NTerrainCellIndicator>(*this, world.GetDecalCreators());
}

NTerrainManager::~NTerrainManager() { UnloadTerrain(); }

void NTerrainManager::OnWaterPlaneBuilt(uint16_t water, NiMesh& mesh)
{
    static const NiFixedString kPlane = "?Plane";
    constexpr int32_t kReflectionSlot = 2; // of the water's shader maps
    // The plane of the surface: normal straight up, then minus its height, so water at z 12 gives
    // (0, 0, 1, -12). Only the first vertex is read, so the mesh must be level and not empty.
    if (!mesh.GetExtraData(kPlane))
        mesh.AddExtraData(kPlane, new NiFloatsExtraData({ 0, 0, 1, -mesh.Read<NiPoint3>(NiSemantic::Position)[0].z }));
    world.GetReflections().AddTarget(water, &mesh, NReflection::kShaderMap, kReflectionSlot);
    // The fog is laid on when a plane is built; SetWarFog by itself only flips the flag.
    if (warFog)
        if (auto* texturing = mesh.GetProperty<NiTexturingProperty>())
            texturing->SetTexture(NiTexturingProperty::Dark, GetWarFogTexture());
}

NiTexture* NTerrainManager::GetWarFogTexture() const { return warFog ? world.GetWarFog().GetTexture() : nullptr; }

void NTerrainManager::MakeRoots()
{
    terrainRoot = MakeNode("NTerrainRoot");
    gridRoot = MakeNode("NTerrainGridRoot");
    gridRoot->SetCulled(true);
    indicatorRoot = MakeNode("Indicator Root");
}

void NTerrainManager::CreateBlockTerrain(
    const NiPoint3& origin, CellKey blocks, CellKey cells, CellKey blocksPerUnit, float cellSize)
{
    UnloadTerrain();
    MakeRoots();
    SetGrid(kBlockTerrain, origin, blocks, cells, cellSize);
    for (int32_t index = 0; index < GetBlockCount(); index++)
    {
        const CellKey block = SplitBlockIndex(index);
        // Blocks run east and south, so y falls as the row grows. With origin (0, 0), 4 blocks in
        // a row, 16 by 16 cells and cell size 2, block 5 is (1, 1) and starts at (32, -32).
        GetBlockAt(index)->Setup(NTerrainBlock::kBlock, index, origin.x + float(block.x * cells.x) * cellSize,
            origin.y - float(block.y * cells.y) * cellSize, origin.z);
    }
    loader.Init(blocks, blocksPerUnit);
    terrainRoot->AttachProperty(new NiWireframeProperty);
    terrainRoot->Update(0);
}

void NTerrainManager::UnloadTerrain()
{
    loader.Reset();
    waterPlanes.Clear();
    waterRoot->DetachAllChildren();
    for (const auto& indicator : indicators)
        indicator->Reset();
    if (floor)
        world.RemoveDecalCreator(floor.get());
    floor.reset();
    if (doodadGroupRoot)
        world.OnNodeShown(doodadGroupRoot, false);
    // Addresses, so that the members themselves become null. The member still holds its reference
    // during DetachChild, so the node cannot die in the middle of the call.
    for (NiPointer<NiNode>* root : { &rigidModelRoot, &gridRoot, &terrainRoot, &indicatorRoot, &doodadGroupRoot })
    {
        if (*root && (*root)->GetParent())
            (*root)->GetParent()->DetachChild(*root);
        *root = nullptr;
    }
    skyNode = nullptr;
    waterTexture = nullptr;
    ClearGrid();
}

NWaterManager& NTerrainManager::GetWaterManager() const { return world.GetWater(); }

NiTexture* NTerrainManager::GetWaterTexture()
{
    if (!waterTexture)
        waterTexture = NiSourceTexture::Create(u"NTexture\\skybox.dds").Get();
    return waterTexture;
}

void NTerrainManager::UpdateTerrain(NiMeshUpdateProcess& process, bool updateProperties)
{
    // Runs even without a terrain. The check below also covers indicatorRoot, which MakeRoots
    // makes and UnloadTerrain drops together with terrainRoot.
    loader.Update(GetCurrentWorldIndex() == kFieldWorld);
    if (!terrainRoot)
        return;
    terrainRoot->Update(process);
    if (updateProperties)
        terrainRoot->UpdateProperties();

    const NiPoint3 eye = world.GetCamera().GetCamera()->GetWorldTranslate();
    NiShaderConstants::Set("EyePos", eye);
    NiShaderConstants::Set("Time_0_X", process.GetTime());
    waterRoot->Update(process);
    indicatorRoot->Update(process);
    // Follows the eye in x and y but keeps its own height. The division turns world units into the
    // model's: at a scale of 10, x 500 becomes 50.
    if (skyNode)
        skyNode->SetTranslate(eye.x / kModelScale, eye.y / kModelScale, skyNode->GetTranslate().z);
    for (const NiPointer<NiNode>& root : { rigidModelRoot, doodadGroupRoot })
        if (root)
            root->Update(process);
}

float NTerrainManager::GetCellPlaneHeight(CellKey cell) const
{
    const CellKey cells = GetCellsPerBlock();
    // Negative cells must go first, since division rounds towards zero and would put cell -3 in
    // block 0. With 16 cells a side, cell (35, 4) is cell (3, 4) of block (2, 0).
    if (GetKind() != kBlockTerrain || cell.x < 0 || cell.y < 0)
        return FLT_MAX;
    const NTerrainBlock* block = GetBlock({ cell.x / cells.x, cell.y / cells.y });
    const MapCellRecord* record = block ? block->GetCell({ cell.x % cells.x, cell.y % cells.y }) : nullptr;
    return record && record->hasWater ? record->waterHeight : FLT_MAX;
}

NiPoint3 NTerrainManager::SnapToGridMiddle(const NiPoint3& position, int32_t grid, int32_t axes) const
{
    const float step = grid == 1 ? kCellSize : kHalfCellSize;
    const NiPoint3& origin = GetOrigin();
    // Starts at the middle on both axes; the value 2 in axes then moves x to the nearest grid
    // line, and 1 does so for y. With origin 0 and step 2, x 4.7 becomes 5, or 4 on the line.
    NiPoint3 snapped = GridCellCenter(origin, GridCellAt(origin, position.x, position.y, step), step);
    if (axes & 2)
        snapped.x = origin.x + std::round((position.x - origin.x) / step) * step;
    if (axes & 1)
        snapped.y = origin.y + std::round((position.y - origin.y) / step) * step;
    snapped.z = position.z;
    return snapped;
}

// Does nothing before there is a grid root. MakeRoots culls each new one, so the choice must be
// made again for a new terrain.
void NTerrainManager::SetGridRootVisible(bool on)
{
    if (gridRoot)
        gridRoot->SetCulled(!on);
}

NTerrainCellIndicator* NTerrainManager::GetCellIndicator(int32_t index) const
{
    return index >= 0 && index < kIndicators ? indicators[index].get() : nullptr;
}

NEffectTPlaneGroup* NTerrainManager::MakeTPlaneEffectGroup(const TPlaneEffectDesc& desc, NEffectManager& owner)
{
    NiNode* parent = world.GetGroundPlaneRoot();
    NEffectTPlaneGroup* group;
    if (desc.kind == TPlaneEffectDesc::kOnSurfaces)
        group = new NEffectTPlaneGroupDecal(desc, parent, world.GetDecalCreators());
    else
        group = new NEffectTPlaneGroupConcrete(desc, parent, *this);
    owner.Add(group);
    return group;
}
