/*
 * Gives the battle menu's methods bodies that read no argument and only pass their own names to
 * NOT_BUILT. No command is kept or cleared by them.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFLOABattleCharMenu.h"

// The one method here with a result, so what NOT_BUILT yields must convert to bool.
bool CFLOABattleCharMenu::AddCommand(const void*) { return NOT_BUILT("CFLOABattleCharMenu::AddCommand"); }
void CFLOABattleCharMenu::ClearCommands(int32_t) { NOT_BUILT("CFLOABattleCharMenu::ClearCommands"); }
void CFLOABattleCharMenu::ClearCommand(const void*) { NOT_BUILT("CFLOABattleCharMenu::ClearCommand"); }
void CFLOABattleCharMenu::SetMenuEnabled(bool) { NOT_BUILT("CFLOABattleCharMenu::SetMenuEnabled"); }
void CFLOABattleCharMenu::SelectSquadSlot(int32_t) { NOT_BUILT("CFLOABattleCharMenu::SelectSquadSlot"); }
void CFLOABattleCharMenu::ClearAutoBattleCountText() { NOT_BUILT("CFLOABattleCharMenu::ClearAutoBattleCountText"); }
