/*
 * Gives the sequence number and remaining time functions bodies that only answer with NOT_BUILT.
 */
#include "game/battle/BattleTexts.h"

#include "core/NotBuilt.h"

int32_t MakeBattleSequenceId(int32_t) { return NOT_BUILT("make battle sequence id"); }
bool FormatRemainTime(int32_t, int32_t, int32_t, char16_t*, size_t) { return NOT_BUILT("format remain time"); }
