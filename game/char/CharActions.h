// What characters do (wait, walk, attack, sit down …): the actions, by number and name, that their models animate.
#pragma once

#include <cstdint>

int32_t FindActionByName(const char16_t* name); // 0 when unknown
bool IsMoveAction(int32_t action);
bool IsPeaceAction(int32_t action);
bool IsBattleAction(int32_t action);
bool IsWeaponFreeAction(int32_t action); // looks the same with any weapon

struct ActionSequence
{
    int32_t number, start, loop, end;
};
const ActionSequence* FindActionSequence(int32_t number); // 1 sit, 2 craft, 3 fish; null when unknown
const ActionSequence* FindSequenceOf(int32_t action);     // that it belongs to; likewise

bool IsSetAnimationNumber(int32_t number);
const char* GetHitEventName(int32_t index); // 0..9, null above
