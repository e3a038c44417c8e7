// The worlds of the program: one for the field, one for turn battles and houses, one for the battlefield. They share
// the renderer; one of them is current, and only that one is updated and drawn.
#pragma once

#include <cstdint>

class FrameClock;
class NRoadPointSystem;
class NWorldManager;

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

bool InitWorldEngine(int32_t mode, uint32_t worlds);
void ShutdownWorldEngine();
int32_t GetEngineMode();

NWorldManager* GetCurrentWorldManager(); // null before start-up
void SetCurrentWorld(uint32_t index);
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

FrameClock& GetFrameClock(); // engine time
void CreateRoadPointDisplay(NRoadPointSystem* system);

// Switches for all worlds.
void SetAtmosphereFog(bool on);
void SetSilhouetteSwitch(bool on);
void SetWaterReflection(bool on);
bool IsWaterReflection();
void SetTranslucentCharCheck(bool on); // scenery between the camera and a managed character becomes see-through
