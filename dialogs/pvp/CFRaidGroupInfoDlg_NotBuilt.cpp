/*
 * Gives the refreshing and clearing methods, and the free function that asks for a raid group,
 * bodies that ignore their arguments and only pass their own names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFRaidGroupInfoDlg.h"

void CFRaidGroupInfoDlg::RefreshList() { NOT_BUILT("CFRaidGroupInfoDlg::RefreshList"); }
void CFRaidGroupInfoDlg::RefreshParty(int32_t) { NOT_BUILT("CFRaidGroupInfoDlg::RefreshParty"); }
void CFRaidGroupInfoDlg::RefreshAllParties() { NOT_BUILT("CFRaidGroupInfoDlg::RefreshAllParties"); }
void CFRaidGroupInfoDlg::ClearSelections() { NOT_BUILT("CFRaidGroupInfoDlg::ClearSelections"); }
void RequestRaidGroupCreate(int32_t) { NOT_BUILT("RequestRaidGroupCreate"); }
