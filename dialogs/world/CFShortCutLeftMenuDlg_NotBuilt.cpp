#include "core/NotBuilt.h"
#include "dialogs/world/CFShortCutLeftMenuDlg.h"

void CFShortCutLeftMenuDlg::SetMenuNotify(int32_t, bool) { NOT_BUILT("CFShortCutLeftMenuDlg::SetMenuNotify"); }
bool CFShortCutLeftMenuDlg::GetButtonPos(int32_t, int32_t&, int32_t&) const
{
    return NOT_BUILT("CFShortCutLeftMenuDlg::GetButtonPos");
}
bool CFShortCutLeftMenuDlg::IsButtonShown(int32_t) const { return NOT_BUILT("CFShortCutLeftMenuDlg::IsButtonShown"); }
void CFShortCutLeftMenuDlg::SetQuizWaitCount(int32_t) { NOT_BUILT("CFShortCutLeftMenuDlg::SetQuizWaitCount"); }
void CFShortCutLeftMenuDlg::SetQuizBlink(bool) { NOT_BUILT("CFShortCutLeftMenuDlg::SetQuizBlink"); }
void CFShortCutLeftMenuDlg::RunButtonStep(int32_t, bool) { NOT_BUILT("CFShortCutLeftMenuDlg::RunButtonStep"); }
