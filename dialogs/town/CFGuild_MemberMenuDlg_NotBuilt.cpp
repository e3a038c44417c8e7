#include "core/NotBuilt.h"
#include "dialogs/town/CFGuild_MemberMenuDlg.h"

void CFGuild_MemberMenuDlg::ShowPage(int32_t, bool) { NOT_BUILT("CFGuild_MemberMenuDlg::ShowPage"); }
