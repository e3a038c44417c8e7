/*
 * Shows a notice about a dungeon in one of three fixed looks and lets the successful ones go by
 * themselves. ShowNotice turns the type into a look, a constant record of picture, size and
 * positions, and applies it to the shared controls before the window becomes visible. It then
 * leaves the start time in shownSince, or 0 for a notice that has to be closed by hand. Action
 * reads that field and closes the window once the time is up.
 */
#include "dialogs/dungeon/CFIndunNotifyDlg.h"

#include "game/cltClient.h"
#include "game/common/Language.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"

const DialogLayout& CFIndunNotifyDlg::Layout() const
{
    using D = CFIndunNotifyDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(6067, u"statictext_explain", kNoMouse),
        Bind<&D::rewards>(6068, u"statictext_explain2", kNoMouse),
        Bind<&D::explanation>(6069, u"statictext_explain3", kNoMouse),
        Bind<&D::time>(6070, u"statictext_time", kLineCentre),
        Bind<&D::close>(6071, u"button_close", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI\\Data\\GuildIndunNotify\\DLG_GuildIndunNotify.ddf",
        .dialog = u"dialog_guildindunnotify",
        .controls = controls,
        .actionMs = 300 };
    return layout;
}
REGISTER_DIALOG(CFIndunNotifyDlg, CFIndunNotifyDlg::kId);

namespace
{
    struct NoticeLook
    {
        const char16_t* picture;
        Size size;
        Point title;
        Color titleColour;
        Point close;
        Rect rewards; // empty: there are none
        Point time;
        bool staysOpen;
    };
    constexpr Color kWhite = 0xFFFFFFFF, kGreen = 0xFF54FF00;
    constexpr NoticeLook kSuccessLook = { u"Success", { 458, 242 }, {}, kWhite, {}, { 19, 176, 441, 226 }, {}, false };
    constexpr NoticeLook kClearLook = { u"Clear", { 476, 530 }, { 24, 68 }, kGreen, { 175, 236 }, { 96, 140, 362, 225 },
        { 18, 117 }, true };
    constexpr NoticeLook kFailLook = { u"Fail", { 458, 242 }, { 18, 85 }, kWhite, { 170, 206 }, {}, {}, true };

    // A null text hides the control and leaves its old text in place, so a text from an earlier
    // notice can't be seen.
    void ShowText(CDUIColorStatic& control, const char16_t* text, Color colour)
    {
        control.SetVisible(text);
        control.SetTextColor(colour);
        if (text)
            control.SetText(text, DT_CENTER);
    }
}

void CFIndunNotifyDlg::ShowNotice(int32_t type, const char16_t* first, const char16_t* second, const char16_t* third)
{
    // Types 0 and 7 share the success look and 8 has its own. Any other number, 1 as well as an
    // unknown one, ends in the look of failure.
    const bool isSuccess = type == kSuccess || type == kShortSuccess;
    const NoticeLook& look = isSuccess ? kSuccessLook : type == kClear ? kClearLook : kFailLook;
    SetBackgroundTexture(
        LanguagePath(Format(u"DUI/Interface/GuildIndunNotify_458x242_00_000_%s.tga", look.picture).c_str()).c_str());
    SetLocationAndSize(GetX(), GetY(), look.size.width, look.size.height);
    if (look.title.x)
        title->SetLocation(look.title.x, look.title.y);
    ShowText(*title, first, look.titleColour);
    const Rect& place = look.rewards;
    rewards->SetLocationAndSize(place.left, place.top, place.Width(), place.Height());
    // The second text needs a look with a rectangle for it. The failure look has an empty one, so
    // a second text given with type 1 is dropped, as it is with type 7.
    ShowText(*rewards, place.right > 0 && type != kShortSuccess ? second : nullptr, look.titleColour);
    explanation->SetVisible(type == kClear);
    time->SetVisible(type == kClear && third);
    time->SetLocation(look.time.x, look.time.y);
    time->SetText(third);
    close->SetVisible(look.staysOpen);
    if (look.staysOpen)
        close->SetLocation(look.close.x, look.close.y);
    if (CDUIButton* const corner = GetTitleButton(kCloseButton))
        corner->SetVisible(false);
    // 0 switches the timer in Action off, which is why looks with a close button store it instead
    // of the clock.
    shownSince = look.staysOpen ? 0 : pclClient->GetClock();
    CentreOnScreen();
    SetVisible(true);
}

void CFIndunNotifyDlg::Action()
{
    constexpr uint32_t shown = 5000;
    // The test is strict and made only when Action runs, so the notice goes at the first call
    // after more than 5000 have passed.
    if (shownSince && pclClient->GetClock() - shownSince > shown)
        CloseDialog();
}
