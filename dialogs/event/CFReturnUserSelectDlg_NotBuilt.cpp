/*
 * SetPendingAnswer, whose body is a single NOT_BUILT call with its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFReturnUserSelectDlg.h"

void CFReturnUserSelectDlg::SetPendingAnswer(CDialogInterface*, const void*, int16_t, int32_t)
{
    NOT_BUILT("CFReturnUserSelectDlg::SetPendingAnswer");
}
