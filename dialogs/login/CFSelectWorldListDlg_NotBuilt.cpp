/*
 * Bodies that do no work of their own: each passes its qualified name to NOT_BUILT, and those with
 * a result return what it gives. CFSelectWorldListDlg.cpp defines several of the same methods, so
 * one program cannot link both.
 */
#include "core/NotBuilt.h"
#include "dialogs/login/CFSelectWorldListDlg.h"

void CFSelectWorldListDlg::SetCharCount(const char16_t*, int32_t) { NOT_BUILT("CFSelectWorldListDlg::SetCharCount"); }
int32_t CFSelectWorldListDlg::FindEntry(int32_t) const { return NOT_BUILT("CFSelectWorldListDlg::FindEntry"); }
bool CFSelectWorldListDlg::IsWorldChosen() const { return NOT_BUILT("CFSelectWorldListDlg::IsWorldChosen"); }
void CFSelectWorldListDlg::ClearChosen() { NOT_BUILT("CFSelectWorldListDlg::ClearChosen"); }
bool CFSelectWorldListDlg::CheckWorldState(const WorldRecord&)
{
    return NOT_BUILT("CFSelectWorldListDlg::CheckWorldState");
}
void CFSelectWorldListDlg::PrepareEntry() { NOT_BUILT("CFSelectWorldListDlg::PrepareEntry"); }
