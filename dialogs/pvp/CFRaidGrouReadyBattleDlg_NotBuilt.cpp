/*
 * Gives the three methods of the ready check bodies that only pass their own names to NOT_BUILT;
 * no list or state changes in them.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFRaidGrouReadyBattleDlg.h"

void CFRaidGrouReadyBattleDlg::ClearMemberList() { NOT_BUILT("CFRaidGrouReadyBattleDlg::ClearMemberList"); }
void CFRaidGrouReadyBattleDlg::SetState(uint8_t) { NOT_BUILT("CFRaidGrouReadyBattleDlg::SetState"); }
void CFRaidGrouReadyBattleDlg::RefreshMemberList() { NOT_BUILT("CFRaidGrouReadyBattleDlg::RefreshMemberList"); }
