/*
 * Holds a SetReward that takes a number and only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFEventAlarmCongratulationDlg.h"

void CFEventAlarmCongratulationDlg::SetReward(int32_t) { NOT_BUILT("CFEventAlarmCongratulationDlg::SetReward"); }
