// What a click on a townsman opens: the talk, the shop, the board that belongs to his kind.
#pragma once

#include "core/WhoIds.h"
#include "game/char/CharCommand.h"

#include <cstdint>

class cltCharClient;

inline constexpr int8_t kClickOnNpc = 14;

void TalkToNpc(CharSlot slot); // of the character manager; his kind decides what opens

// The own character goes to him first. Once a frame: whether he is there.
void GoAndTalkTo(cltCharClient& self, CharSlot slot);
void StepWayToTalk(cltCharClient& self);

CharSlot FindNearestOfKind(int32_t kind); // his slot; 0: nobody of that kind is in sight
// The own character goes to him and talks, wherever he is; somebody who is nowhere is talked to at once.
void GoAndTalkToKind(int32_t kind);
