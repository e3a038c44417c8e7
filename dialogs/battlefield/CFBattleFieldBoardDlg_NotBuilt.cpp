/*
 * Defines OpenFromNpc, SetRoomPage and Close, whose only step is NOT_BUILT with the name of the
 * method called.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldBoardDlg.h"

void CFBattleFieldBoardDlg::OpenFromNpc(int32_t) { NOT_BUILT("CFBattleFieldBoardDlg::OpenFromNpc"); }
void CFBattleFieldBoardDlg::SetRoomPage(const void*) { NOT_BUILT("CFBattleFieldBoardDlg::SetRoomPage"); }
void CFBattleFieldBoardDlg::Close() { NOT_BUILT("CFBattleFieldBoardDlg::Close"); }
