/*
 * Keeps no settings and attaches nothing itself: each function hands its name to NOT_BUILT, and
 * the two that answer return what that gives.
 */
#include "core/NotBuilt.h"
#include "engine/audio/SceneSound.h"

void SetSceneSoundEnabled(bool) { NOT_BUILT("SetSceneSoundEnabled"); }
void SetSceneSoundVolume(float) { NOT_BUILT("SetSceneSoundVolume"); }
void SetSceneSoundDistances(float, float) { NOT_BUILT("SetSceneSoundDistances"); }
bool AttachSoundNif(const char*, NiAVObject*) { return NOT_BUILT("AttachSoundNif"); }
bool AttachSoundNifToEffect(const char*, NiActorManager*) { return NOT_BUILT("AttachSoundNifToEffect"); }
void WalkSceneNodes(NiAVObject*, NiActorManager*) { NOT_BUILT("WalkSceneNodes"); }
