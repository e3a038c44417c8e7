/*
 * Gives the CFNewQuestDlg methods bodies that only pass their own name to NOT_BUILT; kinds, flags
 * and texts handed in are not used.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFNewQuestDlg.h"

void CFNewQuestDlg::OpenForNpc(int32_t, int32_t, bool) { NOT_BUILT("CFNewQuestDlg::OpenForNpc"); }
void CFNewQuestDlg::Close() { NOT_BUILT("CFNewQuestDlg::Close"); }
void CFNewQuestDlg::ResetQuiz() { NOT_BUILT("CFNewQuestDlg::ResetQuiz"); }
void CFNewQuestDlg::SetNpcName(const char16_t*) { NOT_BUILT("CFNewQuestDlg::SetNpcName"); }
void CFNewQuestDlg::SetQuestTitle(const char16_t*) { NOT_BUILT("CFNewQuestDlg::SetQuestTitle"); }
