/*
 * Holds SetEvents, MarkComplete and ShowReward, each of which only passes its own name to
 * NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFEventAlarmDlg.h"

void CFEventAlarmDlg::SetEvents(const PlayTimeEventManager&) { NOT_BUILT("CFEventAlarmDlg::SetEvents"); }
void CFEventAlarmDlg::MarkComplete(int32_t) { NOT_BUILT("CFEventAlarmDlg::MarkComplete"); }
void CFEventAlarmDlg::ShowReward() { NOT_BUILT("CFEventAlarmDlg::ShowReward"); }
