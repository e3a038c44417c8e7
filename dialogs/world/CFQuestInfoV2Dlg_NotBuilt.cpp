/*
 * All four methods pass their own qualified names to NOT_BUILT; OpenAtStep uses neither the quest
 * nor the step it receives.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFQuestInfoV2Dlg.h"

void CFQuestInfoV2Dlg::OpenAtStep(int32_t, int32_t) { NOT_BUILT("CFQuestInfoV2Dlg::OpenAtStep"); }
void CFQuestInfoV2Dlg::BuildQuestOrder() { NOT_BUILT("CFQuestInfoV2Dlg::BuildQuestOrder"); }
void CFQuestInfoV2Dlg::RefreshQuestList() { NOT_BUILT("CFQuestInfoV2Dlg::RefreshQuestList"); }
void CFQuestInfoV2Dlg::OnQuestDataChanged() { NOT_BUILT("CFQuestInfoV2Dlg::OnQuestDataChanged"); }
