/*
 * Answers the queries about actions through NOT_BUILT without looking at their arguments. The same
 * macro serves numbers, truth values and pointers, so its result must convert to each of them.
 */
#include "core/NotBuilt.h"
#include "game/common/CharActions.h"

int32_t FindActionByName(const char16_t*) { return NOT_BUILT("actions"); }

bool IsMoveAction(int32_t) { return NOT_BUILT("actions"); }

bool IsPeaceAction(int32_t) { return NOT_BUILT("actions"); }

bool IsBattleAction(int32_t) { return NOT_BUILT("actions"); }

bool IsWeaponFreeAction(int32_t) { return NOT_BUILT("actions"); }

const ActionSequence* FindActionSequence(int32_t) { return NOT_BUILT("actions"); }

bool IsSetAnimationNumber(int32_t) { return NOT_BUILT("actions"); }

const char* GetHitEventName(int32_t) { return NOT_BUILT("actions"); }
