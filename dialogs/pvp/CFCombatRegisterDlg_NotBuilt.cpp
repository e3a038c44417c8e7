/*
 * CloseWithNotice does nothing here but hand its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFCombatRegisterDlg.h"

void CFCombatRegisterDlg::CloseWithNotice() { NOT_BUILT("CFCombatRegisterDlg::CloseWithNotice"); }
