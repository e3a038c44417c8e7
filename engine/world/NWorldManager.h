// One world: a map's terrain, paths and doodads, its characters, effects, camera and light, and how they are drawn.
#pragma once

#include "engine/CellKey.h"
#include "engine/Char3DKey.h"
#include "engine/Forward.h"

#include <atomic>
#include <cstdint>
#include <vector>

class N3DSelector;
class NCameraController;
class NCharManager;
class NDecalCreator;
class NDoodadManager;
class NEffectManager;
class NMapFile;
class NShadowMap;
class NTerrainManager;
class NTPathManager;

namespace OBJSYS
{
    class NObject;
}

class NWorldManager
{
public:
    bool LoadWorld(const char* mapPath);
    void UnloadWorld();
    bool IsBusy() const { return busy != 0; } // a map is being loaded: nothing is drawn
    void SetBusy(bool value) { busy = value; }

    static void DrawActiveWorld();
    void DrawWorld(NiCamera* camera);
    void PartialRender(NiCamera* camera, NiAVObject* object, NiCullingProcess& culler); // one subtree
    bool CaptureBackBuffer();

    void SetShowFog(bool on, bool force);
    void SetFarDistance(float distance);
    bool SetFogRange(float nearDistance, float farDistance);
    void SetFogColour(const NiColor& colour);
    void SetDayNight(bool on);
    bool IsDayNight() const { return dayNight; }
    void SetWarFog(bool on);
    void SetCharSubsystemOption(uint8_t quality);
    void SetHouseMode(bool on); // fog and far objects
    void OnNodeShown(NiAVObject* node, bool shown);

    // What lifts the fog of war: characters, objects and fixed points. Three times the radius is kept.
    bool AddFogRevealer(Char3DKey id, float radius);
    bool RemoveFogRevealer(Char3DKey id);
    bool AddFogRevealerObject(OBJSYS::NObject* object, float radius);
    bool RemoveFogRevealerObject(OBJSYS::NObject* object);
    bool AddFogRevealPoint(const NiPoint3& position, float radius);
    bool RemoveFogRevealPoint(int32_t index);

    void AttachLights(NiNode* model); // lights a model that stands in no world
    void AddDecalCreator(NDecalCreator* creator);
    void RemoveDecalCreator(NDecalCreator* creator);
    void SetViewPoint(float x, float y);
    bool WorldToScreen(const NiPoint3& position, int32_t& x, int32_t& y);
    bool VisitCharacterNodes(NiAVObject* node, int32_t a, int32_t b, int32_t c);
    bool CheckCharacterNodes(NiAVObject* node);

    CellKey MapSizeInPathCells();
    CellKey MapFileSizeInPathCells(const char* mapPath);
    CellKey MapFileBlocks(const char* mapPath);
    CellKey MapFileSize(const char* mapPath);

    bool CreateWorldScene();
    void ReleaseContent();
    bool CullTerrainQuadTree();
    static void RegisterUpdater();
    bool DumpSceneGraph(); // to Config/SceneGraph.csv

    bool LoadTerrainBlock(int32_t block, bool doodads, bool grids);
    void UnloadTerrainBlock(int32_t block, bool keepData);
    bool OnTerrainBlockReady(int32_t block);
    void OnTerrainBlockRemoved(int32_t block);

    // In all worlds.
    static void SetShowParticles(bool on);
    static void SetHideIgnoredDoodads(bool on);

    NTerrainManager* GetTerrain() const { return terrain; }
    NTPathManager* GetPath() const { return path; }
    NDoodadManager* GetDoodads() const { return doodads; }
    NCharManager* GetChars() const { return chars; }
    NEffectManager* GetEffects() const { return effects; }
    NCameraController* GetCamera() const { return camera; }
    NMapFile* GetMapFile() const { return mapFile; }
    N3DSelector* GetSelector() const { return selector; }
    NShadowMap* GetShadowMap() const { return shadowMap; }
    NiNode* GetFreeNodeRoot() const { return freeNodeRoot; }
    NiNode* GetGroundPlaneRoot() const { return groundPlaneRoot; }
    const std::vector<NDecalCreator*>& GetDecalCreators() const { return decalCreators; }
    const std::vector<int32_t>& GetVisibleBlocks() const { return visibleBlocks; }

    // Switches of the developer keys.
    void SetTreesShown(bool on) { treesShown = on; }
    void SetSkyShown(bool on) { skyShown = on; }
    void SetShadowsOn(bool on) { shadowsOn = on; }
    void SetLogicOn(bool on) { logicOn = on; }

private:
    std::atomic<int32_t> busy = 0;
    bool dayNight = false;
    bool treesShown = true, skyShown = true, shadowsOn = true, logicOn = true;

    NTerrainManager* terrain = nullptr;
    NTPathManager* path = nullptr;
    NDoodadManager* doodads = nullptr;
    NCharManager* chars = nullptr;
    NEffectManager* effects = nullptr;
    NCameraController* camera = nullptr;
    NMapFile* mapFile = nullptr;
    N3DSelector* selector = nullptr;
    NShadowMap* shadowMap = nullptr;
    NiNode* freeNodeRoot = nullptr;
    NiNode* groundPlaneRoot = nullptr;
    std::vector<NDecalCreator*> decalCreators;
    std::vector<int32_t> visibleBlocks;
};
