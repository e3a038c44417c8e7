/*
 * None of these bodies opens a device, keeps a list or remembers a setting itself. Each gives its
 * name as text to NOT_BUILT and, where there is a result, returns what comes back, so what the
 * macro yields has to convert to bool, int32_t and pointers alike.
 */
#include "core/NotBuilt.h"
#include "engine/audio/NiAudioSystem.h"

bool NiAudioSystem::StartUp(const char*) { return NOT_BUILT("NiAudioSystem::StartUp"); }
void NiAudioSystem::Shutdown() { NOT_BUILT("NiAudioSystem::Shutdown"); }
void NiAudioSystem::Update(float, bool) { NOT_BUILT("NiAudioSystem::Update"); }
NiAudioSource* NiAudioSystem::CreateSource(int32_t) { return NOT_BUILT("NiAudioSystem::CreateSource"); }
NiAudioListener* NiAudioSystem::GetListener() { return NOT_BUILT("NiAudioSystem::GetListener"); }
void NiAudioSystem::SetUnitsPerMeter(float) { NOT_BUILT("NiAudioSystem::SetUnitsPerMeter"); }
bool NiAudioSystem::HasHardwareReverb() { return NOT_BUILT("NiAudioSystem::HasHardwareReverb"); }
NiAudioSystem* GetAudioSystem() { return NOT_BUILT("GetAudioSystem"); }
int32_t GetSpeakerType() { return NOT_BUILT("GetSpeakerType"); }
bool SetSpeakerType(int32_t) { return NOT_BUILT("SetSpeakerType"); }
bool SetBestSpeakerMode() { return NOT_BUILT("SetBestSpeakerMode"); }
bool ApplyReverbPreset(int32_t) { return NOT_BUILT("ApplyReverbPreset"); }
