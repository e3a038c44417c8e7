/*
 * Bodies that only hand the method's own name to NOT_BUILT; the lines and the button stay
 * unchanged.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionLineDlg.h"

void CFBattleFieldTriggerMissionLineDlg::ShowKillProgress(int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFBattleFieldTriggerMissionLineDlg::ShowKillProgress");
}
void CFBattleFieldTriggerMissionLineDlg::MarkLookDirty()
{
    NOT_BUILT("CFBattleFieldTriggerMissionLineDlg::MarkLookDirty");
}
