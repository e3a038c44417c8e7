/*
 * Each of these three refresh methods only hands its own qualified name to NOT_BUILT and touches
 * no control itself.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFServerMissionDlg.h"

void CFServerMissionDlg::RefreshRanking() { NOT_BUILT("CFServerMissionDlg::RefreshRanking"); }
void CFServerMissionDlg::RefreshInfo() { NOT_BUILT("CFServerMissionDlg::RefreshInfo"); }
void CFServerMissionDlg::RefreshRewardItems() { NOT_BUILT("CFServerMissionDlg::RefreshRewardItems"); }
