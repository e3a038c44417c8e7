/*
 * Both methods ignore their input and hand their own names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFQuestAlarmDlg.h"

void CFQuestAlarmDlg::Reposition() { NOT_BUILT("CFQuestAlarmDlg::Reposition"); }
void CFQuestAlarmDlg::SetQuest(const QuestAlarm&) { NOT_BUILT("CFQuestAlarmDlg::SetQuest"); }
