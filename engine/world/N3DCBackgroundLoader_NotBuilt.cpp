/*
 * Nothing is loaded, queued or switched here: each function passes its own name to NOT_BUILT, and
 * those with a result return what that yields, as int32_t or bool.
 */
#include "core/NotBuilt.h"
#include "engine/world/N3DCBackgroundLoader.h"

int32_t N3DCBackgroundLoader::LoadOrQueue(N3DCDataObject*, const char*, bool, bool)
{
    return NOT_BUILT("N3DCBackgroundLoader::LoadOrQueue");
}
void N3DCBackgroundLoader::Update() { NOT_BUILT("N3DCBackgroundLoader::Update"); }
bool N3DCBackgroundLoader::PrepareFiles(const char*) { return NOT_BUILT("N3DCBackgroundLoader::PrepareFiles"); }
bool SetBackgroundLoadingEnabled(bool) { return NOT_BUILT("SetBackgroundLoadingEnabled"); }
bool IsBackgroundLoadingEnabled() { return NOT_BUILT("IsBackgroundLoadingEnabled"); }
