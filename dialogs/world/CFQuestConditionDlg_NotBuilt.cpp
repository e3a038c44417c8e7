/*
 * Every method passes its qualified name to NOT_BUILT and uses none of its arguments.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFQuestConditionDlg.h"

void CFQuestConditionDlg::RebuildAll() { NOT_BUILT("CFQuestConditionDlg::RebuildAll"); }
void CFQuestConditionDlg::UpdateQuest(int32_t) { NOT_BUILT("CFQuestConditionDlg::UpdateQuest"); }
void CFQuestConditionDlg::RequestGuidelineRedraw() { NOT_BUILT("CFQuestConditionDlg::RequestGuidelineRedraw"); }
// The result of NOT_BUILT is returned as int32_t here and as bool below, so the macro has to stay
// an expression.
int32_t CFQuestConditionDlg::GetBottom() const { return NOT_BUILT("CFQuestConditionDlg::GetBottom"); }
bool CFQuestConditionDlg::IsListVisible() const { return NOT_BUILT("CFQuestConditionDlg::IsListVisible"); }
void CFQuestConditionDlg::MoveToGoal(int32_t, int32_t) { NOT_BUILT("CFQuestConditionDlg::MoveToGoal"); }
void CFQuestConditionDlg::MoveToSelectedGoal() { NOT_BUILT("CFQuestConditionDlg::MoveToSelectedGoal"); }
