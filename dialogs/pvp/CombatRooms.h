// What the windows of combat matches share.
#pragma once

#include "net/records/Combat.h"
#include "ui/DialogForm.h"

TextId CombatSizeText(const CombatRoom& room); // seven or nine on each side
bool MayStartCombat();                         // false: he was told why
bool MayEnterRoom(const CombatRoom& room);     // likewise
bool IsOwnRoom(const CombatRoom& room);
CombatAcceptance AcceptRoom(const CombatRoom& room, bool isInvited, int32_t secret = 0);
