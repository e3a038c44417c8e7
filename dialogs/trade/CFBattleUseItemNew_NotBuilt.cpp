/*
 * Defines a Setup with three parameters that returns what NOT_BUILT yields.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFBattleUseItemNew.h"

bool CFBattleUseItemNew::Setup(int32_t, int32_t, bool) { return NOT_BUILT("CFBattleUseItemNew::Setup"); }
