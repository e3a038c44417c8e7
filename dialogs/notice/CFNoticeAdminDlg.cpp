/*
 * Keeps one line of text centred across the width of the screen. SetMessage remembers whether
 * there is a text at all, and Show opens the window just when there is.
 */
#include "dialogs/notice/CFNoticeAdminDlg.h"

#include "ui/CDUIColorStatic.h"
#include "ui/UiHost.h"

const DialogLayout& CFNoticeAdminDlg::Layout() const
{
    using D = CFNoticeAdminDlg;
    static constexpr ControlBinding controls[] = { Bind<&D::message>(721, u"colorstatic_message") };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/NoticeAdmin/DLG_NoticeAdmin.ddf",
        .dialog = u"dialog_NoticeAdmin",
        .controls = controls,
        .until = Moment::Entry };
    return layout;
}
REGISTER_DIALOG(CFNoticeAdminDlg, CFNoticeAdminDlg::kId);

void CFNoticeAdminDlg::OnCreate() { SetPosition((ui::ScreenSize().width - GetWidth()) / 2, GetY()); }

void CFNoticeAdminDlg::Show()
{
    if (!IsVisible() && enabled)
        CDialogInterface::Show();
}

void CFNoticeAdminDlg::SetMessage(const char16_t* text)
{
    // Null and empty text count alike as no message; Show then does nothing until another text is
    // set.
    enabled = text && *text;
    if (!enabled)
        return CloseDialog();
    message->SetText(text);
}
