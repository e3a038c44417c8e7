/*
 * Gives the six methods of FPersuasionDlg bodies that only call NOT_BUILT with the method's name.
 * The parameters have no names because nothing reads them, and no state is kept.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/FPersuasionDlg.h"

void FPersuasionDlg::SetLayout(int32_t) { NOT_BUILT("FPersuasionDlg::SetLayout"); }
void FPersuasionDlg::SetNpc(int32_t, int32_t, int32_t) { NOT_BUILT("FPersuasionDlg::SetNpc"); }
void FPersuasionDlg::SetText(const char16_t*) { NOT_BUILT("FPersuasionDlg::SetText"); }
void FPersuasionDlg::SetMission(const char16_t*, const char16_t*, const char16_t*)
{
    NOT_BUILT("FPersuasionDlg::SetMission");
}
void FPersuasionDlg::SetCleared() { NOT_BUILT("FPersuasionDlg::SetCleared"); }
void FPersuasionDlg::ResetLayout() { NOT_BUILT("FPersuasionDlg::ResetLayout"); }
