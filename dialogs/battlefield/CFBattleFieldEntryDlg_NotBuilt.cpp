/*
 * Both methods only pass their own names to NOT_BUILT; they ignore their arguments and change
 * nothing.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldEntryDlg.h"

void CFBattleFieldEntryDlg::ShowEntry(int32_t) { NOT_BUILT("CFBattleFieldEntryDlg::ShowEntry"); }
void CFBattleFieldEntryDlg::SetRoomInfo(const void*) { NOT_BUILT("CFBattleFieldEntryDlg::SetRoomInfo"); }
