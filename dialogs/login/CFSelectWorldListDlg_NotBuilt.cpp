#include "core/NotBuilt.h"
#include "dialogs/login/CFSelectWorldListDlg.h"

void CFSelectWorldListDlg::SetCharCount(const char16_t*, int32_t) { NOT_BUILT("CFSelectWorldListDlg::SetCharCount"); }
int32_t CFSelectWorldListDlg::FindEntry(int32_t) const { return NOT_BUILT("CFSelectWorldListDlg::FindEntry"); }
