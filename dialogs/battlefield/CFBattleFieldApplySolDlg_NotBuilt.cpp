/*
 * Defines SetApplyCountdown, which ignores its record and only reaches NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldApplySolDlg.h"

void CFBattleFieldApplySolDlg::SetApplyCountdown(const void*)
{
    NOT_BUILT("CFBattleFieldApplySolDlg::SetApplyCountdown");
}
