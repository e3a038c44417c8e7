/*
 * A body that only hands the name of ShowTalk to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionTalkDlg.h"

void CFBattleFieldTriggerMissionTalkDlg::ShowTalk(const char16_t*, uint32_t, Color)
{
    NOT_BUILT("CFBattleFieldTriggerMissionTalkDlg::ShowTalk");
}
