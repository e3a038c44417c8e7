/*
 * Owns the world managers and what they share, all in file-level variables behind free functions.
 * InitWorldEngine loads the shared tables first and makes the worlds last, so a list with worlds
 * in it marks a finished start. ShutdownWorldEngine goes the other way: background loading stops,
 * then the worlds go, then the data they share. Lookups by index answer null outside the list,
 * which also covers the time before start-up and after shutdown. The switches are plain flags,
 * stored here for others to read.
 */
#include "engine/world/WorldEngine.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "engine/char3d/CharacterData.h"
#include "engine/char3d/N3DCRouteMark.h"
#include "engine/char3d/NCharEffectManager.h"
#include "engine/render/Materials.h"
#include "engine/render/ModelLoading.h"
#include "engine/render/NDistCulling.h"
#include "engine/render/NPostProcessManager.h"
#include "engine/scene/BlockerData.h"
#include "engine/scene/NAtmosphereManager.h"
#include "engine/scene/NDoodadLibrary.h"
#include "engine/scene/NTerrainTileTextures.h"
#include "engine/scene/PathAreaList.h"
#include "engine/world/N3DCBackgroundLoader.h"
#include "engine/world/NObject.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/RoadPointDisplay.h"
#include "platform/Prompt.h"
#include "scenegraph/NiStaticDataManager.h"
#include "scenegraph/NiVisibleArray.h"

#include <vector>

static std::vector<std::unique_ptr<NWorldManager>> worlds;
static std::unique_ptr<NTerrainTileTextures> tileTextures;
static uint32_t currentWorld = 0;
static int32_t engineMode = kClientMode;
static bool atmosphereFog = false, waterReflection = false, translucentCharCheck = false, silhouettes = false;

// Returns false in every case, so that a failed load can show its prompt and leave InitWorldEngine
// in one statement.
static bool Fail(const char16_t* text)
{
    platform::ShowPrompt(u"FAILED", text);
    return false;
}

bool InitWorldEngine(int32_t mode, uint32_t count)
{
    // A second start while worlds exist is refused without a prompt, before any shared table is
    // replaced under them.
    if (!worlds.empty())
        return false;
    engineMode = mode;
    RegisterMaterialLibrary();
    NiStaticDataManager::Init();
    NDistCulling::SetFadeRange(150, 200);
    tileTextures = std::make_unique<NTerrainTileTextures>();
    if (!tileTextures->Load("NTexture\\TerrainTiles2"))
        return Fail(u"NTerrainTileTextures Initialize Failed");
    auto library = std::make_unique<NDoodadLibrary>();
    if (!library->Load("NModel", "nobLibrary2.ndt", "nobCatagory.ndt"))
        return Fail(u"DoodadLibrary Initialize Failed");
    SetDoodadLibrary(std::move(library));
    if (!GetPathAreaList().Load("NTPath", "TPathAreaList.ndt"))
        return Fail(u"TPathLibrary Initialize Failed");
    LoadHousingWallSettings();
    CreateAtmosphereManagers();
    OBJSYS::GetObjectManager().Load("NModel\\ObjectDefines.xml"); // most games have none

    currentWorld = 0;
    // Each manager is told its own position in the list: a count of 3 gives 0, 1 and 2, the values
    // of WorldIndex.
    for (uint32_t index = 0; index < count; index++)
        worlds.push_back(std::make_unique<NWorldManager>(index));
    return true;
}

void ShutdownWorldEngine()
{
    // The queue is emptied before the wait, so that only loads already begun are waited for. Both
    // steps come before the worlds are destroyed, as a running load may still need them.
    GetBackgroundLoader().ClearQueue();
    GetBackgroundLoader().WaitForAll();
    CreateRoadPointDisplay(nullptr);
    // From here on GetWorldManager answers null for any index, also to code called by the steps
    // below.
    worlds.clear();
    DestroyPostProcessManager();
    currentWorld = 0;
    DestroySharedCharacterData();
    ShutdownCharEffectTables();
    ReleaseRouteMarkModels();
    DestroyAtmosphereManagers();
    SetDoodadLibrary(nullptr);
    tileTextures.reset();
    NiStaticDataManager::Shutdown();
}

int32_t GetEngineMode() { return engineMode; }

NWorldManager* GetWorldManager(uint32_t index) { return index < worlds.size() ? worlds[index].get() : nullptr; }

NWorldManager* GetCurrentWorldManager() { return GetWorldManager(currentWorld); }

NCharManager* FiguresOf(Char3DKey figure)
{
    NWorldManager* const world = GetWorldManager(figure.world);
    return world ? &world->GetChars() : nullptr;
}

uint32_t GetWorldCount() { return uint32_t(worlds.size()); }

void SetCurrentWorld(uint32_t index)
{
    if (index >= worlds.size())
        return;
    currentWorld = index;
    // Fog is applied anew at each switch, so a WorldScope causes it twice: on entry and on return.
    if (worlds[index])
        worlds[index]->ApplyShowFog();
}

uint32_t GetCurrentWorldIndex() { return currentWorld; }

NTerrainTileTextures* GetTerrainTileTextures() { return tileTextures.get(); }

NiVisibleArray& GetVisibleArray()
{
    // Made at the first call and the same for each caller, so a result has to be used before the
    // next cull replaces it.
    static NiVisibleArray visible;
    return visible;
}

void SetAtmosphereFog(bool on) { atmosphereFog = on; }

bool IsAtmosphereFog() { return atmosphereFog; }

void SetSilhouetteSwitch(bool on) { silhouettes = on; }

bool IsSilhouetteSwitch() { return silhouettes; }

void SetWaterReflection(bool on) { waterReflection = on; }

bool IsWaterReflection() { return waterReflection; }

void SetTranslucentCharCheck(bool on) { translucentCharCheck = on; }

bool IsTranslucentCharCheck() { return translucentCharCheck; }
