// Somebody of the town speaks in a window of his own; CDialogInterface::CloseNpcTalkDialog ends it.
#pragma once

#include <cstdint>

void OpenNpcTalk(int32_t dialog, int32_t speaker = 0); // in place of other such windows
