// Somebody of the town speaks in a window of his own; CDialogInterface::CloseNpcTalkDialog ends it.
#pragma once

#include "core/WindowId.h"

#include <cstdint>

class CDialogInterface;

void OpenNpcTalk(WindowId dialog, int32_t speaker = 0);   // in place of other such windows
void SeeSpeakerIn(WindowId dialog);                       // whom the player has clicked, as long as this one is open
void PlaceQuestionBeside(const CDialogInterface& window); // that has just asked: he goes on seeing what it is about
