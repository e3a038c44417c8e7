/*
 * The body only reports its own name; record is not read.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldResultDlg.h"

void CFBattleFieldResultDlg::SetRewardInfo(const void*) { NOT_BUILT("CFBattleFieldResultDlg::SetRewardInfo"); }
