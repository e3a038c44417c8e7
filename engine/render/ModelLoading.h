// Models from files, on any thread. Null when the file is missing or broken; the reason is in the log. Paths have
// either slash, in UTF-8.
#pragma once

#include "engine/Forward.h"
#include "scenegraph/NiActorManager.h"

NiPointer<NiAVObject> LoadModel(const char* path); // by the extension: .nif or .spt
NiPointer<NiAVObject> LoadNif(const char* path);   // its first top-level object, with the path as its name
NiPointer<NiAVObject> LoadTree(const char* path);  // .spt: engine/scene/NSpeedTreeObject.h
NiPointer<NiActorManager> LoadActorManager(const char* kfmPath);
