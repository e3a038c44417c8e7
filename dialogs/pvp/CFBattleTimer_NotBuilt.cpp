/*
 * SetExpGain ignores both halves and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBattleTimer.h"

void CFBattleTimer::SetExpGain(uint32_t, uint32_t) { NOT_BUILT("CFBattleTimer::SetExpGain"); }
