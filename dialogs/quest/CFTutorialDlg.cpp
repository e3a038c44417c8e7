/*
 * Shows tutorial hints in two dialogs built from the same dialog file, both placed by PlaceHint.
 * The first has a text and up to two pictures: SetHintType sets the text and hides what the hint
 * does not need, and Action, every 500 ms, shows the pictures and alternates their frames. The
 * second has a single line of text and no timer work.
 */
#include "dialogs/quest/CFTutorialDlg.h"

#include "dialogs/quest/CFTutorialMsgDlg.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

void PlaceHint(CDialogInterface& dialog)
{
    constexpr int32_t kTop = 150;
    dialog.SetPosition(0, kTop);
    dialog.SetOptionFlag(DLG_OPTION_MSG_OFF | DLG_OPTION_PRERENDER, true);
}

const DialogLayout& CFTutorialDlg::Layout() const
{
    using D = CFTutorialDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::message>(13701, u"colorstatic_main", kLineCentre, kNoMouse),
        Bind<&D::keyboard>(13702, u"imagestatic_keyboard", kNoMouse),
        Bind<&D::mouse>(13703, u"imagestatic_mouse", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Tutorial/DLG_Tutorial.ddf",
        .dialog = u"dialog_tutorial",
        .controls = controls,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFTutorialDlg, CFTutorialDlg::kId);

void CFTutorialDlg::OnCreate()
{
    constexpr float kLeft = 0.1f, kRight = 0.7f, kBottom = 0.4f;
    // Must come first: the sums below subtract the dialog's position, because controls are placed
    // relative to it.
    PlaceHint(*this);
    const Size screen = ui::ScreenSize();
    // Puts the lower edge of the keyboard at 40 % of the screen height. With a screen 1000 high, a
    // picture 60 high and the dialog at 150, top is 400 - 60 - 150 = 190. The mouse shares this
    // top, whatever its own height.
    const int32_t top = int32_t(float(screen.height) * kBottom) - keyboard->GetHeight() - GetY();
    keyboard->SetLocation(int32_t(float(screen.width) * kLeft) - GetX(), top);
    mouse->SetLocation(int32_t(float(screen.width) * kRight) - GetX(), top);
}

void CFTutorialDlg::SetHintType(int32_t type)
{
    constexpr int32_t kFirstText = 5385, kTypes = 5, kNoPictures = 2, kBothPictures = 4;
    // An unknown type leaves the present hint standing.
    if (type < 0 || type >= kTypes)
        return;
    hint = type;
    message->SetText(InterfaceText(kFirstText + type).Get());
    // Pictures are only hidden here. Those that the hint needs appear with the next Action,
    // through ShowFrame.
    if (type != kBothPictures)
        keyboard->SetVisible(false);
    if (type == kNoPictures)
        mouse->SetVisible(false);
}

// Two frames in a row of the picture.
void CFTutorialDlg::ShowFrame(CDUIImageStatic& picture, int32_t frame)
{
    // The control's own size is the size of a frame. Frames count along the rows, two in each:
    // frame 3 starts at left = width, top = height.
    const int32_t width = picture.GetWidth(), height = picture.GetHeight();
    const int32_t left = frame % 2 * width, top = frame / 2 * height;
    picture.SetTextureRect({ left, top, left + width, top + height });
    picture.SetVisible(true);
}

void CFTutorialDlg::Action()
{
    constexpr int32_t kNoPictures = 2, kBothPictures = 4;
    // With both pictures the keyboard alternates between frames 0 and 3, the mouse between 0 and
    // 2. Types 0, 1 and 3 move the mouse alone, between 1 and 0.
    if (hint == kBothPictures)
    {
        ShowFrame(*keyboard, blinks ? 0 : 3);
        ShowFrame(*mouse, blinks ? 0 : 2);
    }
    else if (hint != kNoPictures)
        ShowFrame(*mouse, blinks ? 1 : 0);
    blinks = !blinks;
}

// --- One line alone ---

const DialogLayout& CFTutorialMsgDlg::Layout() const
{
    using D = CFTutorialMsgDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::message>(13711, u"colorstatic_main", kLineCentre, kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Tutorial/DLG_Tutorial.ddf",
        .dialog = u"dialog_tutorial",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFTutorialMsgDlg, CFTutorialMsgDlg::kId);

void CFTutorialMsgDlg::OnCreate() { PlaceHint(*this); }

void CFTutorialMsgDlg::ShowText(int32_t text)
{
    // 0 neither changes the line nor opens the dialog.
    if (!text)
        return;
    message->SetText(InterfaceText(text).Get());
    Show();
}
