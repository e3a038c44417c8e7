/*
 * Defines ShowNotice as a body that ignores its arguments and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFIndunNotifyDlg.h"

void CFIndunNotifyDlg::ShowNotice(int32_t, const char16_t*, const char16_t*, const char16_t*)
{
    NOT_BUILT("CFIndunNotifyDlg::ShowNotice");
}
