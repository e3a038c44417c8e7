/*
 * Answers Open with NOT_BUILT's result and looks at none of its arguments.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CMsgBox_ItemViewDlg.h"

int32_t CMsgBox_ItemViewDlg::Open(const MsgBoxInfo&, const void*, int16_t, int32_t)
{
    return NOT_BUILT("CMsgBox_ItemViewDlg::Open");
}
