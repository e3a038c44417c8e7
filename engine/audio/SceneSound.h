// Sounds that belong to models of the scene.
#pragma once

#include "engine/Forward.h"

void SetSceneSoundEnabled(bool on);
void SetSceneSoundVolume(float volume);
void SetSceneSoundDistances(float nearDistance, float farDistance);
bool AttachSoundNif(const char* path, NiAVObject* model);
bool AttachSoundNifToEffect(const char* path, NiActorManager* actor);
void WalkSceneNodes(NiAVObject* root, NiActorManager* actor); // binds the random sounds, all the way down
