// Models from files, on any thread. Null when the file is missing or broken; the reason is in the log.
#pragma once

#include "scenegraph/NiAVObject.h"
#include "scenegraph/NiActorManager.h"

NiPointer<NiAVObject> LoadModel(const char* path); // by the extension
NiPointer<NiAVObject> LoadNif(const char* path);
NiPointer<NiActorManager> LoadActorManager(const char* kfmPath);
