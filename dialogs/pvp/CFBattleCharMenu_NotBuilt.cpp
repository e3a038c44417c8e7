/*
 * The bodies neither keep nor clear a command; each passes its own qualified name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBattleCharMenu.h"

// The result of NOT_BUILT is returned, so it must convert to bool.
bool CFBattleCharMenu::AddCommand(const void*) { return NOT_BUILT("CFBattleCharMenu::AddCommand"); }
void CFBattleCharMenu::ClearCommands(int32_t) { NOT_BUILT("CFBattleCharMenu::ClearCommands"); }
void CFBattleCharMenu::ClearCommand(const void*) { NOT_BUILT("CFBattleCharMenu::ClearCommand"); }
void CFBattleCharMenu::SetMenuEnabled(bool) { NOT_BUILT("CFBattleCharMenu::SetMenuEnabled"); }
void CFBattleCharMenu::SelectSquadSlot(int32_t) { NOT_BUILT("CFBattleCharMenu::SelectSquadSlot"); }
void CFBattleCharMenu::ClearAutoBattleCountText() { NOT_BUILT("CFBattleCharMenu::ClearAutoBattleCountText"); }
