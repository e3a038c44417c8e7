/*
 * Supplies a SetClimate that only reaches the NOT_BUILT marker with its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldClimateInfoDlg.h"

void CFBattleFieldClimateInfoDlg::SetClimate(const void*) { NOT_BUILT("CFBattleFieldClimateInfoDlg::SetClimate"); }
