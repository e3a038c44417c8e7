#include "core/NotBuilt.h"
#include "engine/render/ModelLoading.h"

NiAVObject* LoadModel(const char*) { return NOT_BUILT("LoadModel"); }
NiAVObject* LoadNif(const char*) { return NOT_BUILT("LoadNif"); }
NiActorManager* LoadActorManager(const char*) { return NOT_BUILT("LoadActorManager"); }
