/*
 * Bodies for SetMissionState and ShowKillProgress that only hand their names to NOT_BUILT; no
 * mission changes.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionDlg.h"

void CFBattleFieldTriggerMissionDlg::SetMissionState(int32_t, int32_t)
{
    NOT_BUILT("CFBattleFieldTriggerMissionDlg::SetMissionState");
}
void CFBattleFieldTriggerMissionDlg::ShowKillProgress(int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFBattleFieldTriggerMissionDlg::ShowKillProgress");
}
