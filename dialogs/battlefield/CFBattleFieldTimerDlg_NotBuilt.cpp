/*
 * Bodies that only hand the method's own name to NOT_BUILT, ignoring their arguments.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldTimerDlg.h"

void CFBattleFieldTimerDlg::ShowExp(int32_t) { NOT_BUILT("CFBattleFieldTimerDlg::ShowExp"); }
void CFBattleFieldTimerDlg::SetSideInfo(const void*) { NOT_BUILT("CFBattleFieldTimerDlg::SetSideInfo"); }
