/*
 * Answers the stake limit, the event id, the direction and the two arena calls through NOT_BUILT;
 * their arguments are not read.
 */
#include "core/NotBuilt.h"
#include "game/common/ContentRules.h"

int64_t GetCombatStakeLimit(int32_t) { return NOT_BUILT("rules of contents"); }

int32_t GetGMEventIdByName(const char16_t*) { return NOT_BUILT("rules of contents"); }

void ShowArenaNotice(int32_t, int32_t, const char16_t*, int32_t) { NOT_BUILT("rules of contents"); }

void ResetArena() { NOT_BUILT("rules of contents"); }

int32_t DirectionCode(int32_t, int32_t, int32_t, int32_t) { return NOT_BUILT("rules of contents"); }
