/*
 * Defines three talk box methods whose bodies are just the NOT_BUILT mark.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFTalkBox.h"

void CFTalkBox::SetDuration(int32_t, uint32_t) { NOT_BUILT("CFTalkBox::SetDuration"); }
void CFTalkBox::SetText(int32_t, const char16_t*) { NOT_BUILT("CFTalkBox::SetText"); }
void CFTalkBox::SetSpeaker(int32_t) { NOT_BUILT("CFTalkBox::SetSpeaker"); }
