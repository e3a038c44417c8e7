/*
 * Each of these methods of the bingo window hands its own name to NOT_BUILT and does nothing else;
 * the messages and numbers they get are not read.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/FDailyBingoDlg.h"

void FDailyBingoDlg::OnCellReward(const cltMsg&) { NOT_BUILT("FDailyBingoDlg::OnCellReward"); }
void FDailyBingoDlg::OnExtraReward(const cltMsg&) { NOT_BUILT("FDailyBingoDlg::OnExtraReward"); }
void FDailyBingoDlg::SetMission(const cltMsg&) { NOT_BUILT("FDailyBingoDlg::SetMission"); }
void FDailyBingoDlg::OnMissionCount(int32_t, int32_t, int32_t) { NOT_BUILT("FDailyBingoDlg::OnMissionCount"); }
void FDailyBingoDlg::SetRewardItem(int32_t, int32_t) { NOT_BUILT("FDailyBingoDlg::SetRewardItem"); }
