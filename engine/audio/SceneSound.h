// Sounds that belong to models of the scene, from sound models beside them: "Fountain.ac" for "Fountain.nif".
#pragma once

#include "engine/Forward.h"

void SetSceneSoundEnabled(bool on);
void SetSceneSoundVolume(float volume);
void SetSceneSoundDistances(float nearDistance, float farDistance);

// False when there is no such file, or nothing that could sound.
bool AttachSoundNif(const char* path, NiAVObject* model);
bool AttachSoundNifToEffect(const char* path, NiActorManager* actor);
void WalkSceneNodes(NiAVObject* root, NiActorManager* actor); // binds the random sounds, all the way down

struct SceneSoundSettings
{
    bool enabled = true;
    float volume = 1, nearDistance = 34.5f, farDistance = 1725;
};
SceneSoundSettings GetSceneSoundSettings();
