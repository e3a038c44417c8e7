// One world: a map's terrain, paths and doodads, its characters and effects, its camera, sky and light, and how they
// are brought forward and drawn each frame. The main thread's; only loading terrain blocks runs beside it.
#pragma once

#include "engine/CellKey.h"
#include "engine/Char3DKey.h"
#include "engine/scene/N3DSelector.h"
#include "engine/scene/NMapProperty.h"
#include "engine/scene/NTerrainBlockLoader.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiNode.h"

#include <atomic>
#include <cstdint>
#include <map>
#include <memory>
#include <vector>

class DayLight;
class NAtmosphereDome;
class NAtmosphereManager;
class NCameraController;
class NCharManager;
class NDecalCreator;
class NDoodadInstObject;
class NDoodadManager;
class NEffectManager;
class NGeometryDecalCreator;
class NMapFile;
class NReflectionManager;
class NShadowMap;
class NSilhouetteSort;
class NTPathManager;
class NTerrainManager;
class NWarFogManager;
class NWaterManager;
class NiAccumulator;
class NiCamera;
class NiCullingProcess;
class NiDirectionalLight;
class NiFogProperty;

namespace OBJSYS
{
    class NObject;
}

// What developers take out of the picture, or stop, in one world.
enum WorldSwitch : uint32_t
{
    kDrawGround = 0x1,
    kDrawWater = 0x2,
    kDrawSky = 0x4,
    kDrawDoodads = 0x10,
    kDrawCharacters = 0x100,
    kDrawShadows = 0x1000,
    kMoveCharacters = 0x10000,
};

class NWorldManager final : public NTerrainBlockLoader::Host
{
public:
    explicit NWorldManager(uint32_t index);
    ~NWorldManager();
    uint32_t GetIndex() const { return index; }

    // --- Maps ---
    bool CreateWorldScene(); // once, before the first map
    // False leaves the world empty and busy: nothing of it is drawn until another map is there.
    bool LoadWorld(const char* mapPath);
    void UnloadWorld();
    void ReleaseContent(); // at the end of the program
    bool IsBusy() const { return busy != 0; }
    void SetBusy(bool on) { busy = on; }

    CellKey MapSizeInPathCells() const;
    NiPoint3 GetMapCentre() const;                             // where turn battles are fought; without a height
    CellKey MapFileSizeInPathCells(const char* mapPath) const; // of another map; (0, 0) when it cannot be read
    static CellKey MapFileBlocks(const char* mapPath);
    static CellKey MapFileSize(const char* mapPath);

    // --- Frames ---
    static void RegisterUpdater(); // hands the steps below to the process distributor
    void UpdateFreeNode(NiMeshUpdateProcess& process);
    void UpdateTerrain(NiMeshUpdateProcess& process);
    void UpdateDoodad(NiMeshUpdateProcess& process);
    void UpdateCharacter(NiMeshUpdateProcess& process);
    void UpdateCamera(float time);
    void UpdateSky(float frameDelta, float time);

    static void DrawActiveWorld();
    void DrawWorld(const NiCamera& camera);
    void DrawWater(float time);  // before the world
    void DrawShadow();           // before the world
    bool HasBlobShadows() const; // spots below the characters, where nothing else casts shadows
    void DrawReflectionScene(const NiCamera& camera);
    void PartialRender(const NiCamera& camera, NiAVObject* object, NiCullingProcess& culling); // one subtree
    void CaptureBackBuffer(const char* path); // the next frame, as a JPEG
    void FinishCapture();                     // once it is drawn

    // --- Fog and light ---
    void SetShowFog(bool on, bool force = false);
    void ApplyShowFog() const;                               // when it becomes the current world
    void SetFarDistance(float distance);                     // 0: the usual one
    bool SetFogRange(float nearDistance, float farDistance); // in model units; false when it cannot be
    void SetFogColour(const NiColor& colour);
    void AttachLights(NiNode* model); // lights a model that stands in no world
    void SetDayNight(bool on) { dayNight = on; }
    bool IsDayNight() const { return dayNight; }
    DayLight& GetDayLight() const { return *dayLight; }
    NAtmosphereManager& GetAtmospheres() const { return *atmospheres; }

    // --- War fog: what lifts it. Three times the radius is kept. ---
    void SetWarFog(bool on);
    bool AddFogRevealer(Char3DKey id, float radius); // false when it is there already
    bool RemoveFogRevealer(Char3DKey id);
    bool AddFogRevealerObject(OBJSYS::NObject* object, float radius);
    bool RemoveFogRevealerObject(OBJSYS::NObject* object);
    bool AddFogRevealPoint(const NiPoint3& position, float radius);
    bool RemoveFogRevealPoint(int32_t index);

    // --- Others ---
    void SetViewPoint(float x, float y); // what the camera looks at: the ground comes there
    bool WorldToScreen(const NiPoint3& position, int32_t& x, int32_t& y) const;
    void SetHouseMode(bool on);                     // fog and far objects
    void OnNodeShown(NiAVObject* node, bool shown); // scenery that comes and goes stands in characters' way
    void AddDecalCreator(NDecalCreator* creator);
    void RemoveDecalCreator(NDecalCreator* creator);
    bool CullTerrainQuadTree();                 // finds the visible blocks; false: none
    bool DumpSceneGraph();                      // to Config/SceneGraph.csv
    static void SetShowParticles(bool on);      // in all worlds
    static void SetHideIgnoredDoodads(bool on); // NIgnoreDoodadList.h

    // --- Its parts ---
    NTerrainManager& GetTerrain() const { return *terrain; }
    NTPathManager& GetPath() const { return *path; }
    NDoodadManager& GetDoodads() const { return *doodads; }
    NCharManager& GetChars() const { return *chars; }
    NEffectManager& GetEffects() const { return *effects; }
    NCameraController& GetCamera() const { return *camera; }
    NMapFile& GetMapFile() const { return *mapFile; }
    N3DSelector& GetSelector() const { return *selector; }
    NShadowMap* GetShadowMap() const { return shadowMap; } // null: nothing receives shadows
    NReflectionManager& GetReflections() const { return *reflections; }
    NWaterManager& GetWater() const { return *water; }
    NWarFogManager& GetWarFog() const { return *warFog; }
    NiNode* GetFreeNodeRoot() const { return freeNodeRoot; } // bullets, effects …
    NiNode* GetGroundPlaneRoot() const { return groundPlaneRoot; }
    NiNode* GetBlobShadowRoot() const { return blobShadowRoot; }
    const std::vector<NDecalCreator*>& GetDecalCreators() const { return decalCreators; }
    const std::vector<int32_t>& GetVisibleBlocks() const { return visibleBlocks; }

    void SetSkyShown(bool on) { skyShown = on; }
    void SetShadowsOn(bool on) { shadowsOn = on; }
    bool IsOn(WorldSwitch which) const { return !(switchedOff & which); }
    void Toggle(WorldSwitch which) { switchedOff ^= which; }

    // --- The terrain's loader ---
    bool OpenMapFile() override;
    void CloseMapFile() override;
    bool LoadTerrainBlock(int32_t block, bool doodads) override;
    void UnloadTerrainBlock(int32_t block, bool doodads) override;
    void OnTerrainBlockReady(int32_t block) override;
    void OnTerrainBlockRemoved(int32_t block) override;
    void SetLoadingTerrain(bool on) override { busy = on; }

private:
    struct Revealer
    {
        Char3DKey character;
        OBJSYS::NObject* object = nullptr;
        NiPoint3 point;
        float radius = 0;
    };

    bool CreateSky();
    void CreateDefaultLights();
    void FitCameraToTerrain();
    void ApplyMapLights();
    void ApplyMapFog();
    void AttachSceneProperties(); // fog and light, on the roots of a new map
    void CheckMapSizes() const;
    std::vector<NiNode*> GetLitRoots() const;
    void RevealWarFog();
    void FollowClock(float seconds);
    void OnDoodadAttached(NDoodadInstObject& doodad);
    void OnDoodadDetached(NDoodadInstObject& doodad);
    bool EnsureShadowMap();
    void RegisterShadows();
    void DrawCharacters(const NiCamera& view, NiCullingProcess& culling);
    void Draw(const NiCamera& view, NiAVObject* scene, NiCullingProcess& culling);

    const uint32_t index;
    std::atomic<int32_t> busy = 0;

    std::vector<NDecalCreator*> decalCreators;

    // Declared in the order in which they need each other.
    std::unique_ptr<NCameraController> camera;
    std::unique_ptr<NMapFile> mapFile;
    std::unique_ptr<NReflectionManager> reflections;
    std::unique_ptr<NWaterManager> water;
    std::unique_ptr<NWarFogManager> warFog;
    std::unique_ptr<NTerrainManager> terrain;
    std::unique_ptr<NTPathManager> path;
    std::unique_ptr<NDoodadManager> doodads;
    std::unique_ptr<NEffectManager> effects;
    std::unique_ptr<NCharManager> chars;
    std::unique_ptr<N3DSelector> selector;
    std::unique_ptr<DayLight> dayLight;
    std::unique_ptr<NAtmosphereManager> atmospheres;
    std::unique_ptr<NAtmosphereDome> dome;
    NiPointer<NShadowMap> shadowMap;
    NiPointer<NSilhouetteSort> silhouettes;

    NiPointer<NiAccumulator> alphaAccumulator;
    NiPointer<NiNode> worldRoot, groundPlaneRoot, blobShadowRoot, freeNodeRoot, lightsNode;
    std::vector<NiPointer<NiDirectionalLight>> lights;
    const NiPointer<NiFogProperty> fog;
    float farDistance = 500, nearDistance = 0.125f; // of the camera
    float fogNear = 0, fogFar = 0;                  // in model units, 40 times those

    std::unique_ptr<NDecalCreator> ground;
    std::map<const NDoodadInstObject*, std::unique_ptr<NGeometryDecalCreator>> doodadFloors;
    NMapProperty mapProperty;
    std::vector<int32_t> visibleBlocks;
    std::vector<Revealer> revealers;
    std::string capturePath; // empty: none is wanted
    float skyTime = -1;      // 0 … 1; below 0 before the first hour is known
    bool dayNight = false, showFog = true, shadowsSeen = false, doodadShadowsSeen = false;
    bool skyShown = true, shadowsOn = true;
    uint32_t switchedOff = 0;  // WorldSwitch
    bool castersDirty = false; // the map is another one
};
