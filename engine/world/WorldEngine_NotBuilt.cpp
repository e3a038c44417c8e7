#include "core/NotBuilt.h"
#include "engine/world/FrameClock.h"
#include "engine/world/WorldEngine.h"

bool InitWorldEngine(int32_t, uint32_t) { return NOT_BUILT("InitWorldEngine"); }
void ShutdownWorldEngine() { NOT_BUILT("ShutdownWorldEngine"); }
int32_t GetEngineMode() { return NOT_BUILT("GetEngineMode"); }
NWorldManager* GetCurrentWorldManager() { return NOT_BUILT("GetCurrentWorldManager"); }
void SetCurrentWorld(uint32_t) { NOT_BUILT("SetCurrentWorld"); }
uint32_t GetCurrentWorldIndex() { return NOT_BUILT("GetCurrentWorldIndex"); }
FrameClock& GetFrameClock()
{
    static FrameClock clock;
    return clock;
}
void CreateRoadPointDisplay(NRoadPointSystem*) { NOT_BUILT("CreateRoadPointDisplay"); }
void SetAtmosphereFog(bool) { NOT_BUILT("SetAtmosphereFog"); }
void SetSilhouetteSwitch(bool) { NOT_BUILT("SetSilhouetteSwitch"); }
void SetWaterReflection(bool) { NOT_BUILT("SetWaterReflection"); }
bool IsWaterReflection() { return NOT_BUILT("IsWaterReflection"); }
void SetTranslucentCharCheck(bool) { NOT_BUILT("SetTranslucentCharCheck"); }
