#include "core/NotBuilt.h"
#include "engine/render/ModelLoading.h"

NiPointer<NiAVObject> LoadModel(const char*)
{
    NOT_BUILT("LoadModel");
    return nullptr;
}
NiPointer<NiAVObject> LoadNif(const char*)
{
    NOT_BUILT("LoadNif");
    return nullptr;
}
NiPointer<NiActorManager> LoadActorManager(const char*)
{
    NOT_BUILT("LoadActorManager");
    return nullptr;
}
