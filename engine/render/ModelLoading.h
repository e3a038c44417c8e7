// Models from files, on any thread. Null when the file is missing or broken; the reason is in the log.
#pragma once

#include "engine/Forward.h"

NiAVObject* LoadModel(const char* path); // by the extension
NiAVObject* LoadNif(const char* path);
NiActorManager* LoadActorManager(const char* kfmPath);
