/*
 * Each body only reports its own name through NOT_BUILT. No list is stored, no stage is counted,
 * and the queue of rolls stays as it is.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldRaidRewardDlg.h"

void CFBattleFieldRaidRewardDlg::SetRewardItems(const void*)
{
    NOT_BUILT("CFBattleFieldRaidRewardDlg::SetRewardItems");
}
void CFBattleFieldRaidRewardDlg::NextStage(const void*) { NOT_BUILT("CFBattleFieldRaidRewardDlg::NextStage"); }
void CFBattleFieldRaidRewardDlg::AddRoll(const void*) { NOT_BUILT("CFBattleFieldRaidRewardDlg::AddRoll"); }
void CFBattleFieldRaidRewardDlg::FlushRolls() { NOT_BUILT("CFBattleFieldRaidRewardDlg::FlushRolls"); }
