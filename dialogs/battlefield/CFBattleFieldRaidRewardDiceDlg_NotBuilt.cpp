/*
 * The body only reports its own name; no roll is stored.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldRaidRewardDiceDlg.h"

void CFBattleFieldRaidRewardDiceDlg::ShowRoll(int32_t) { NOT_BUILT("CFBattleFieldRaidRewardDiceDlg::ShowRoll"); }
