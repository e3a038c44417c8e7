/*
 * Gives the SetList overload a body that only reports NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFGuildBoardDlg.h"

void CFGuildBoardDlg::SetList(const cltMsg&) { NOT_BUILT("CFGuildBoardDlg::SetList"); }
