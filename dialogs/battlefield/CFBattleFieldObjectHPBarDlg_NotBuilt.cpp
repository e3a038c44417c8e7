/*
 * Answers the object call with NOT_BUILT, leaving its number unread.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldObjectHPBarDlg.h"

void CFBattleFieldObjectHPBarDlg::SetObject(int32_t) { NOT_BUILT("CFBattleFieldObjectHPBarDlg::SetObject"); }
