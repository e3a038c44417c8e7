/*
 * Passes the calls that steer the atmospheres and the sky mode to NOT_BUILT, each with its own
 * name. A program can link these bodies or those of NAtmosphereManager.cpp, not both, as a
 * function has one definition.
 */
#include "core/NotBuilt.h"
#include "engine/scene/NAtmosphereManager.h"

void NAtmosphereManager::ChangeAtmosphere(const char*, float) { NOT_BUILT("NAtmosphereManager::ChangeAtmosphere"); }
void NAtmosphereManager::Clear() { NOT_BUILT("NAtmosphereManager::Clear"); }
void NAtmosphereManager::SetFolder(const char*) { NOT_BUILT("NAtmosphereManager::SetFolder"); }
void NAtmosphereManager::Update(float, float, float) { NOT_BUILT("NAtmosphereManager::Update"); }
void SetSkyMode(int32_t) { NOT_BUILT("SetSkyMode"); }
void SetAtmosphereBackgroundLoading(bool) { NOT_BUILT("SetAtmosphereBackgroundLoading"); }
void CreateAtmosphereManagers() { NOT_BUILT("CreateAtmosphereManagers"); }
void DestroyAtmosphereManagers() { NOT_BUILT("DestroyAtmosphereManagers"); }
