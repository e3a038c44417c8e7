/*
 * Nothing is loaded, played or stored by these bodies themselves: each passes its own name as text
 * to NOT_BUILT, and those with a result return what that yields. The parameters have no names
 * because nobody reads them, and the one macro has to fit void, bool and int32_t alike.
 */
#include "core/NotBuilt.h"
#include "engine/audio/NiAudioSource.h"

void NiAudioSource::SetFilename(const char*) { NOT_BUILT("NiAudioSource::SetFilename"); }
void NiAudioSource::SetStreamed(bool) { NOT_BUILT("NiAudioSource::SetStreamed"); }
void NiAudioSource::SetAllowSharing(bool) { NOT_BUILT("NiAudioSource::SetAllowSharing"); }
void NiAudioSource::SetLoopCount(int32_t) { NOT_BUILT("NiAudioSource::SetLoopCount"); }
void NiAudioSource::SetGain(float) { NOT_BUILT("NiAudioSource::SetGain"); }
bool NiAudioSource::Load() { return NOT_BUILT("NiAudioSource::Load"); }
bool NiAudioSource::Play() { return NOT_BUILT("NiAudioSource::Play"); }
bool NiAudioSource::Stop() { return NOT_BUILT("NiAudioSource::Stop"); }
bool NiAudioSource::Rewind() { return NOT_BUILT("NiAudioSource::Rewind"); }
void NiAudioSource::FadeToGain(float, float, float) { NOT_BUILT("NiAudioSource::FadeToGain"); }
bool NiAudioSource::GetPlayLength(float&) { return NOT_BUILT("NiAudioSource::GetPlayLength"); }
int32_t NiAudioSource::GetStatus() { return NOT_BUILT("NiAudioSource::GetStatus"); }
