/*
 * Shows a message with a mercenary's figure beside it and closes by itself. SetMessage restarts
 * the time and Action, called at intervals, checks it.
 */
#include "dialogs/notice/CFGeneralNotify.h"

#include "game/char/Lookups.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/UiHost.h"

const DialogLayout& CFGeneralNotify::Layout() const
{
    using D = CFGeneralNotify;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2610, u"statictext_title", DT_LEFT),
        Bind<&D::figure>(2611, u"statictext_anibg"),
        Unnamed<CDUIButton>(2613, u"button_confirm", Click<&D::CloseDialog>),
        Bind<&D::notice>(2614, u"editbox_notice"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/GeneralNotify/DLG_GeneralNotify.ddf",
        .dialog = u"dialog_tgeneralnotify",
        .controls = controls,
        .actionMs = 500,
    };
    return layout;
}
REGISTER_DIALOG(CFGeneralNotify, CFGeneralNotify::kId);

void CFGeneralNotify::SetMessage(int32_t kind, const char16_t* text)
{
    shownAt = ui::Clock();
    notice->SetText(text);
    SetVisible(true);
    // For an unknown kind the text still appears, and the view is left untouched.
    if (FindKindInfo(kind))
        view.Show(*figure, kind, nullptr, kShowAll);
}

void CFGeneralNotify::Action()
{
    constexpr uint32_t stay = 10'000;
    // Closes once more than 10,000 has passed on the client clock since the latest message; a time
    // of 0 means there was none.
    if (shownAt && ui::Clock() - shownAt > stay)
        CloseDialog();
}
