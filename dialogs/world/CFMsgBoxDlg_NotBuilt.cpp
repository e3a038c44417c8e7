#include "core/NotBuilt.h"
#include "dialogs/world/CFMsgBoxDlg.h"

int32_t CFMsgBoxDlg::Open(const MsgBoxInfo&, const void*, int16_t, int32_t) { return NOT_BUILT("CFMsgBoxDlg::Open"); }
const MsgBoxInfo& CFMsgBoxDlg::GetInfo() const
{
    NOT_BUILT("CFMsgBoxDlg::GetInfo");
    static MsgBoxInfo none;
    return none;
}
void CFMsgBoxDlg::HideExtraControls() { NOT_BUILT("CFMsgBoxDlg::HideExtraControls"); }
void CFMsgBoxDlg::StartOpenTimer(int32_t) { NOT_BUILT("CFMsgBoxDlg::StartOpenTimer"); }
