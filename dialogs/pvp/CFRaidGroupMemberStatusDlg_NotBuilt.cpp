/*
 * Gives both refreshing methods bodies that redraw nothing and only pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFRaidGroupMemberStatusDlg.h"

void CFRaidGroupMemberStatusDlg::RefreshParty(int32_t) { NOT_BUILT("CFRaidGroupMemberStatusDlg::RefreshParty"); }
void CFRaidGroupMemberStatusDlg::RefreshAll() { NOT_BUILT("CFRaidGroupMemberStatusDlg::RefreshAll"); }
