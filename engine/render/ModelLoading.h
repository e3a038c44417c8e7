// Models from files, on any thread. Null when the file is missing or broken; the reason is in the log. Paths have
// either slash, in UTF-8.
#pragma once

#include "engine/Forward.h"
#include "scenegraph/NiActorManager.h"

#include <string>

NiPointer<NiAVObject> LoadModel(const char* path); // by the extension: .nif or .spt
NiPointer<NiAVObject> LoadNif(const char* path);   // its first top-level object, with the path as its name
NiPointer<NiAVObject> LoadTree(const char* path);  // .spt: engine/scene/NSpeedTreeObject.h
NiPointer<NiActorManager> LoadActorManager(const char* kfmPath);

// Where a texture that a model names lies: in the model's folder, or in one of the shared folders above it. Relative to
// the given folder; the name itself when it is nowhere.
std::u16string FindTextureWithSharedFallback(const std::u16string& folder, const std::u16string& file);
// "DefaultTexture" or "LowerTexture": the subfolder that is looked into first.
void SetTextureQualityFolder(const char* name);
