// A world's way from one map to the next.
#include "core/Format.h"
#include "core/Log.h"
#include "engine/render/NShadowMap.h"
#include "engine/scene/NAtmosphereManager.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NGeometryDecalCreator.h"
#include "engine/scene/NTerrainBlock.h"
#include "engine/scene/NTerrainTileTextures.h"
#include "engine/scene/NWaterManager.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NMapFile.h"
#include "engine/world/NObject.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/RoadPointDisplay.h"
#include "engine/world/WorldEngine.h"
#include "engine/world/WorldLocks.h"
#include "platform/CodePage.h"
#include "platform/Prompt.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiFogProperty.h"
#include "scenegraph/NiPointLight.h"

#include <algorithm>

// Takes a world from one map to the next and brings its terrain blocks in and out. LoadWorld
// empties the old map, opens the new file, builds the terrain from blocks or from one model, and
// then fits paths, doodads, camera, light and fog to it, so the terrain has to come before these.
// Blocks go through two steps each way: LoadTerrainBlock reads and OnTerrainBlockReady puts the
// result into the scene, while UnloadTerrainBlock gives up textures, paths and doodads and
// OnTerrainBlockRemoved takes the ground away. The busy flag spans the loading, and castersDirty
// tells the drawing side to register shadows anew.
static constexpr CellKey kBlocksPerUnit(2, 2); // that the loader takes at once

void NWorldManager::UnloadWorld()
{
    const WorldSceneLock lock;
    // Before CreateWorldScene there is nothing to empty.
    if (!worldRoot)
        return;
    skyTime = -1; // the next map begins at its own hour
    camera->StopShake();
    OBJSYS::GetObjectManager().DestroyAllIn(index);
    chars->ClearCharCollision();
    // Blocks under way are dealt with before the doodads, terrain and paths they would be loaded
    // into are emptied below.
    terrain->GetBlockLoader().Reset();
    if (shadowMap)
        shadowMap->RemoveCasters();
    // Undoes AttachSceneProperties while the roots still exist. Fog and lights belong to the world
    // and outlive the map, so the lights would otherwise keep the old roots on their lists.
    for (NiNode* root : GetLitRoots())
    {
        root->DetachProperty(NiFogProperty::kKind);
        for (const auto& light : lights)
            light->DetachAffectedNode(root);
    }
    doodads->Clear();
    // decalCreators holds bare pointers, so each floor is taken off that list before clear()
    // destroys it.
    for (const auto& [doodad, floor] : doodadFloors)
        RemoveDecalCreator(floor.get());
    doodadFloors.clear();
    freeNodeRoot->DetachAllChildren(); // effects that have not ended: they would hang over the next map
    chars->Reset();
    selector->Reset();
    // LoadWorld names a settings file for block maps alone; without this a whole map would keep
    // the one before it.
    water->SetSettingsFile(nullptr);
    atmospheres->Clear();
    terrain->UnloadTerrain();
    path->Reset();
}

bool NWorldManager::LoadWorld(const char* file)
{
    const std::string stored = platform::StoredText(file); // a table's word is in it
    const char* const mapPath = stored.c_str();
    UnloadWorld();
    SetBusy(true); // blocks still on their way have just ended it
    // The paths are read from the opened file, so the order matters. On failure busy stays on.
    if (!mapFile->Open(mapPath) || !path->InitFromMapFile(mapFile.get()))
        return false;

    const CellKey blocks = mapFile->GetBlockCounts(), cells = mapFile->GetCellsPerBlock();
    // The path needs a dot. "Map\a.map" gives the base "Map\a" and so the doodad file "Map\a.doo",
    // while the ignore list keeps the full name: "Map\a.map.ig".
    const std::string base(mapPath, std::string_view(mapPath).find_last_of('.'));
    if (mapFile->GetMapTypeValue() == kBlockMap)
    {
        water->SetSettingsFile(mapPath);
        water->Init();
        // The left edge at the greatest y, which centres the map on the origin: 4 by 4 blocks of 8
        // by 8 cells are 32 cells wide, so the corner lies 16 cells to the left and 16 up.
        const NiPoint3 corner{ -float(blocks.x * cells.x) * kCellSize / 2, float(blocks.y * cells.y) * kCellSize / 2,
            0 };
        terrain->CreateBlockTerrain(corner, blocks, cells, kBlocksPerUnit, kCellSize);
    }
    else if (mapFile->GetMapTypeValue() == kWholeMap)
    {
        const std::string model = mapFile->GetWholeMapModelName();
        // The model is looked for beside the map, whatever folder its stored name has: map
        // "Map\h\h.map" and model "D:\art\h.nif" give "Map\h\h.nif". Without a separator, npos + 1
        // wraps to 0, so the folder is empty and the model name stays whole.
        const std::string folder(mapPath, std::string_view(mapPath).find_last_of("\\/") + 1);
        terrain->CreateWholeMapTerrain(
            (folder + model.substr(model.find_last_of("\\/") + 1)).c_str(), cells, kCellSize);
    }
    // Paths take their origin from the terrain, which has to be created by now.
    path->SetOrigin(terrain->GetOrigin());

    mapProperty.Load(mapPath);
    doodads->GetIgnoreList().Load(std::string(mapPath) + ".ig"); // some doodads show themselves as they are loaded
    if (!doodads->LoadManager((base + ".doo").c_str(), mapFile->GetVersion()))
    {
        UnloadWorld(); // the ground would go on loading, and be shown
        return false;
    }
    // A whole map is loaded in one go, so busy ends here; for a block map the loader ends it
    // through SetLoadingTerrain.
    if (mapFile->GetMapTypeValue() == kWholeMap)
    {
        terrain->GetBlockLoader().LoadAll();
        SetBusy(false);
    }

    FitCameraToTerrain();
    ApplyMapLights();
    AttachSceneProperties();
    ApplyMapFog();
    CheckMapSizes();
    // The next DrawShadow on block terrain registers casters and receivers anew.
    castersDirty = true;
    return true;
}

void NWorldManager::FitCameraToTerrain()
{
    // Terrain without a grid is fine and adds nothing to the world root.
    if (NiNode* grid = terrain->GetGridRoot(); grid && worldRoot)
        worldRoot->AttachChild(grid, true);
    const NTerrainManager::Extent& extent = terrain->GetExtent();
    camera->SetTerrainExtents(extent.left, extent.right, extent.bottom, extent.top);
    camera->SetBounds(extent.left, extent.right, extent.bottom, extent.top);
}

void NWorldManager::ApplyMapLights()
{
    MapLight sets[2];
    // Both sets or neither: if the second cannot be read, the first is overwritten with its
    // default as well.
    const bool own =
        !mapFile->UsesDefaultLights() && mapFile->GetLightSet(0, sets[0]) && mapFile->GetLightSet(1, sets[1]);
    if (!own)
    {
        sets[0] = { NiColor::White(), NiColor::White(), NiColor::Black(), 0.8f };
        sets[1] = { NiColor::Black(), NiColor::White(), NiColor::Black(), 0.8f };
    }
    // There are two sets, so the world must not have more than two of these lights.
    for (size_t i = 0; i < lights.size(); i++)
    {
        lights[i]->SetAmbient(sets[i].ambient);
        lights[i]->SetDiffuse(sets[i].diffuse);
        lights[i]->SetSpecular(sets[i].specular);
        lights[i]->SetDimmer(sets[i].dimmer);
    }
}

// The roots that share the world's fog and lights. Loading attaches to this list and unloading
// detaches from it, so a root added here is covered both ways. Those the terrain does not have are
// dropped; free nodes are not among them.
std::vector<NiNode*> NWorldManager::GetLitRoots() const
{
    std::vector<NiNode*> roots = { terrain->GetTerrainRoot(), terrain->GetWaterRoot(), terrain->GetIndicatorRoot(),
        terrain->GetDoodadGroupRoot(), doodads->GetRootNode(), chars->GetCharSceneRoot(), groundPlaneRoot,
        blobShadowRoot };
    std::erase(roots, nullptr);
    return roots;
}

static bool HasLight(NiNode& root)
{
    bool has = false;
    NiForEach(&root, [&](NiAVObject& object) { has |= NiCast<NiLight>(&object) != nullptr; });
    return has;
}

void NWorldManager::AttachSceneProperties()
{
    for (NiNode* root : GetLitRoots())
    {
        root->AttachProperty(fog);
        root->UpdateProperties();
        // The terrain root goes without the world's lights if its model has some, as both together
        // would light it twice. Other roots are not searched.
        if (root != terrain->GetTerrainRoot() || !HasLight(*root))
            AttachLights(root);
        else
            root->UpdateEffects(); // a hall that brings its own
    }
    // Lights of a model were made for its size.
    NiForEach(terrain->GetTerrainRoot(),
        [](NiAVObject& object)
        {
            // Changed in place, so this may run just once for a loaded model; a second run would
            // scale its lights again.
            if (auto* light = NiCast<NiPointLight>(&object))
                light->quadraticAttenuation /= kModelScale;
        });
}

void NWorldManager::ApplyMapFog()
{
    float nearFog = mapFile->GetFogNear(), farFog = mapFile->GetFogFar();
    // Equal distances leave no span for the fog to thicken over, as when both are 0; the camera's
    // own near and far distances, turned into model units, take their place.
    if (nearFog == farFog)
    {
        nearFog = nearDistance / kModelScale;
        farFog = farDistance / kModelScale;
    }
    SetFogRange(nearFog, farFog);
    SetFogColour(mapFile->GetFogColor());
    // The mode comes from the file as a plain number and is kept within the enum: -1 becomes 0.
    fog->SetMode(NiFogProperty::Mode(std::clamp(mapFile->GetFogMode(), 0, int32_t(NiFogProperty::Mode::VertexAlpha))));
    // showFog itself has not changed, so the call is forced to make it count for the new map.
    SetShowFog(showFog, true);
    SetFarDistance(farDistance);
    camera->SetNearPlane(nearDistance);
}

// The terrain's block counts are compared with those of doodads, paths and map file. A later
// mismatch replaces an earlier one, so one prompt appears at most, and LoadWorld carries on after
// it.
void NWorldManager::CheckMapSizes() const
{
    const char16_t* fault = nullptr;
    if (terrain->GetBlockCounts() != doodads->GetBlockCounts())
        fault = u"Terrain 맵 사이즈와 Doodad 맵 사이즈가 다름!!! - LoadWorld()";
    if (terrain->GetBlockCounts() != path->GetBlockCounts())
        fault = u"Terrain 맵 사이즈와 TPath 맵 사이즈가 다름!!! - LoadWorld()";
    if (terrain->GetBlockCounts() != mapFile->GetBlockCounts())
        fault = u"map파일과 nif파일의 맵사이즈가 다릅니다!!! - LoadWorld()";
    if (fault)
        platform::ShowPrompt(u"ERROR~!", fault);
}

// --- Blocks, as the player moves -------------------------------------------------------------------------------------

bool NWorldManager::OpenMapFile() { return mapFile->Reopen(); }

// Once closed, the file has to be reopened by OpenMapFile before LoadTerrainBlock reads from it
// again.
void NWorldManager::CloseMapFile() { mapFile->Close(); }

// Reads a block without touching the scene's ground, which OnTerrainBlockReady does. The parameter
// hides the member of the same name: here index is the block's, not the world's.
bool NWorldManager::LoadTerrainBlock(int32_t index, bool withDoodads)
{
    NTerrainBlock* block = terrain->GetBlockAt(index);
    NTerrainTileTextures* tiles = GetTerrainTileTextures();
    if (!block || !tiles)
        return false;
    // Asking twice does no harm: the tile set is not loaded a second time for the single release
    // in UnloadTerrainBlock.
    if (block->IsLoaded())
        return true;
    if (!mapFile->SelectBlock(index))
        return false;

    if (terrain->GetKind() == NTerrainManager::kBlockTerrain) // the others have no tiles
    {
        // An entry of 0 or less counts as set 1. A set that is not found, say 7, is replaced by 1
        // in the map file's entry too, so that later readers of the entry agree with the texture
        // loaded here.
        int32_t set = std::max(1, mapFile->GetBlockEntryValue(NMapFile::kEntryTileSet, index));
        if (!tiles->FindSet(int16_t(set)))
            mapFile->SetBlockEntryValue(NMapFile::kEntryTileSet, index, set = 1);
        tiles->LoadSetTexture(int16_t(set));
    }
    const CellKey place = terrain->SplitBlockIndex(index);
    if (!block->Load(*mapFile, *tiles, terrain->GetWarFogTexture()) || !path->LoadBlock(place))
        return false;
    // The doodads' result is not asked for: ground and paths decide whether the block counts as
    // loaded.
    if (withDoodads)
        doodads->LoadBlock(place);
    return true;
}

void NWorldManager::UnloadTerrainBlock(int32_t index, bool withDoodads)
{
    NTerrainBlock* block = terrain->GetBlockAt(index);
    if (!block || !block->IsLoaded())
        return;
    // The block still knows its set here; its data goes later, in OnTerrainBlockRemoved.
    GetTerrainTileTextures()->ReleaseSetTexture(int16_t(block->GetTextureSet()));
    const CellKey place = terrain->SplitBlockIndex(index);
    path->ReleaseBlock(place);
    if (withDoodads)
        doodads->UnloadBlock(place);
}

void NWorldManager::OnTerrainBlockReady(int32_t index)
{
    NTerrainBlock* block = terrain->GetBlockAt(index);
    if (!block || !block->Attach(*terrain))
        return;
    if (NiNode* node = block->GetNode())
    {
        // The node joins after LoadWorld has given fog and lights to the roots, so it must gather
        // them from its parents now, and its place in the world as well.
        node->UpdateProperties();
        node->UpdateEffects();
        node->Update(0);
        // If there is no shadow map yet, nothing is lost: RegisterShadows adds the whole terrain
        // root once there is one.
        if (shadowMap)
            shadowMap->AddReceiver(node);
        NDecalCreator::MarkChanged(); // decals lie on the new ground
    }
    if (RoadPointDisplay* roads = GetRoadPointDisplay())
        roads->MarkChanged(); // it lies on the new ground
    const CellKey place = terrain->SplitBlockIndex(index);
    doodads->AttachBlock(place);
    path->OnBlockAttached(place);
    // Told last, when the block's ground, doodads and paths are in place.
    chars->OnGroundLoaded();
}

void NWorldManager::OnTerrainBlockRemoved(int32_t index)
{
    if (NTerrainBlock* block = terrain->GetBlockAt(index))
    {
        // Out of the scene first, so that nothing drawn still refers to the data released next.
        block->Detach(*terrain);
        block->ReleaseData();
    }
}
