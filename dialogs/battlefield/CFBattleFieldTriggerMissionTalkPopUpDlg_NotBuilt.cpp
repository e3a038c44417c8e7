/*
 * ShowTalkPopUp here ignores its arguments and only hands its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionTalkPopUpDlg.h"

void CFBattleFieldTriggerMissionTalkPopUpDlg::ShowTalkPopUp(const char16_t*, uint32_t, Color)
{
    NOT_BUILT("CFBattleFieldTriggerMissionTalkPopUpDlg::ShowTalkPopUp");
}
