/*
 * Each method passes its own name to NOT_BUILT; neither the record nor a chat line is read or kept
 * here.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFLOAResultDlg.h"

void CFLOAResultDlg::SetBattleResult(const void*) { NOT_BUILT("CFLOAResultDlg::SetBattleResult"); }
void CFLOAResultDlg::AddChatLine(const char16_t*, int32_t, const char16_t*, int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFLOAResultDlg::AddChatLine");
}
void CFLOAResultDlg::CloseResult() { NOT_BUILT("CFLOAResultDlg::CloseResult"); }
