// The worlds of the program: one for the field, one for turn battles and houses, one for the battlefield. They share
// the renderer; one of them is current, and only that one is updated and drawn.
#pragma once

#include "engine/Char3DKey.h"

#include <cstdint>
#include <memory>

class NCharManager;
class NTerrainTileTextures;
class NWorldManager;
class NiVisibleArray;

enum WorldIndex : uint32_t
{
    kFieldWorld,
    kBattleWorld, // turn battles and houses
    kBattlefieldWorld,
};

enum EngineMode : int32_t
{
    kMapToolMode = 1,
    kClientMode = 2,
};

// Loads what all worlds share; false, with a box that says what is missing, when that fails.
bool InitWorldEngine(int32_t mode, uint32_t worlds);
void ShutdownWorldEngine();
int32_t GetEngineMode();

// The one that is drawn now: for cameras and what lies under the mouse. What belongs to a figure, a map or an effect
// goes where that one is, and that may be out of sight: the road lives on during a battle.
NWorldManager* GetCurrentWorldManager();        // null before start-up
NWorldManager* GetWorldManager(uint32_t index); // null: there is none
NCharManager* FiguresOf(Char3DKey figure);      // of its world; null: it is in none
uint32_t GetWorldCount();
void SetCurrentWorld(uint32_t index); // one that does not exist changes nothing
uint32_t GetCurrentWorldIndex();

// Another world is current for as long as this lives.
class WorldScope
{
public:
    explicit WorldScope(uint32_t index) : before(GetCurrentWorldIndex()) { SetCurrentWorld(index); }
    ~WorldScope() { SetCurrentWorld(before); }
    WorldScope(const WorldScope&) = delete;
    WorldScope& operator=(const WorldScope&) = delete;

private:
    uint32_t before;
};

NTerrainTileTextures* GetTerrainTileTextures(); // null before start-up
NiVisibleArray& GetVisibleArray();              // one for all culls: each begins by emptying it

// Switches for all worlds.
void SetAtmosphereFog(bool on); // the sky decides how far one sees
bool IsAtmosphereFog();
void SetSilhouetteSwitch(bool on); // characters show through what hides them, where there is fog of war
bool IsSilhouetteSwitch();
void SetWaterReflection(bool on);
bool IsWaterReflection();
void SetTranslucentCharCheck(bool on); // scenery between the camera and a managed character becomes see-through
bool IsTranslucentCharCheck();
