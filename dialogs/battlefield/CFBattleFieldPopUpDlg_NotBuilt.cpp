/*
 * Gives the panel's setters, countdown calls and show switches bodies made only of NOT_BUILT with
 * their own names. No argument is read and no field changes, so these definitions neither start a
 * countdown nor show a button.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldPopUpDlg.h"

void CFBattleFieldPopUpDlg::SetApplyInfo(const void*) { NOT_BUILT("CFBattleFieldPopUpDlg::SetApplyInfo"); }
void CFBattleFieldPopUpDlg::StartApplyCountdown(uint32_t) { NOT_BUILT("CFBattleFieldPopUpDlg::StartApplyCountdown"); }
void CFBattleFieldPopUpDlg::StartBattleCountdown(uint32_t) { NOT_BUILT("CFBattleFieldPopUpDlg::StartBattleCountdown"); }
void CFBattleFieldPopUpDlg::ClearApplyCountdown() { NOT_BUILT("CFBattleFieldPopUpDlg::ClearApplyCountdown"); }
void CFBattleFieldPopUpDlg::ShowStartButton(bool) { NOT_BUILT("CFBattleFieldPopUpDlg::ShowStartButton"); }
void CFBattleFieldPopUpDlg::ShowTimerText(bool) { NOT_BUILT("CFBattleFieldPopUpDlg::ShowTimerText"); }
