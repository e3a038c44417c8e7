/*
 * Answers the calls that place, turn and update the listener with NOT_BUILT; their arguments are
 * ignored and the listener stays unchanged.
 */
#include "core/NotBuilt.h"
#include "engine/audio/NiAudioListener.h"

void NiAudioListener::SetDirection(const NiPoint3&) { NOT_BUILT("NiAudioListener::SetDirection"); }
void NiAudioListener::SetUp(const NiPoint3&) { NOT_BUILT("NiAudioListener::SetUp"); }
void NiAudioListener::Update() { NOT_BUILT("NiAudioListener::Update"); }
void NiAudioListener::SetPosition(const NiPoint3&) { NOT_BUILT("NiAudioListener::SetPosition"); }
