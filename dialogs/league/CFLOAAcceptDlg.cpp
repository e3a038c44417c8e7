/*
 * Asks the player to accept a found match within 30 seconds and sends the answer to the server.
 * OnCreate notes the opening time, and Action, run every 200 ms, derives the countdown from it and
 * ends the window when time is up. Declining closes at once, while accepting only locks the
 * buttons and keeps the window waiting for the match to begin.
 */
#include "dialogs/league/CFLOAAcceptDlg.h"

#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "net/records/DAVLeague.h"
#include "platform/Window.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFLOAAcceptDlg::Layout() const
{
    using D = CFLOAAcceptDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(16659, u"imagestatic_msgbox", kNoMouse),
        Unnamed<CDUIImageStatic>(16660, u"imagestatic_type", kNoMouse),
        Unnamed<CDUIImageStatic>(16658, u"imagestatic_time", kNoMouse),
        Unnamed<CDUIStatic>(16649, u"statictext_notify2", kNoMouse),
        Bind<&D::notice>(16653, u"colorstatic_notify", kNoMouse),
        Bind<&D::ok>(16654, u"button_ok", Click<&D::Accept>),
        Bind<&D::cancel>(16655, u"button_cancel", Click<&D::Decline>),
        Bind<&D::digits>(16656, u"statictext_second0%d", From(0), kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_DAVAccept.ddf",
        .dialog = u"dialog_loaaccept",
        .controls = controls,
        .actionMs = 200,
        .beside = Beside::Nobody };
    return layout;
}
REGISTER_DIALOG(CFLOAAcceptDlg, CFLOAAcceptDlg::kId);

void CFLOAAcceptDlg::OnCreate()
{
    notice->SetFormatOverride(kLineCentre);
    // The drawn size has to be read before the window is stretched over the screen. With a screen
    // 1920 wide and a window drawn 800 wide, each control moves right by 560.
    const Size screen = ui::ScreenSize(), drawn{ GetWidth(), GetHeight() };
    for (int32_t i = 0; i < GetControlCount(); i++) // its content stays in the middle
        GetControl(i)->MoveBy((screen.width - drawn.width) / 2, (screen.height - drawn.height) / 2);
    SetLocationAndSize(0, 0, screen.width, screen.height);
    pclClient->SetFlashWindow(true);
    if (pclClient->GetMainWindow())
        pclClient->GetMainWindow()->ComeToFront();
    openedAt = pclClient->GetClock();
    ShowState();
}

void CFLOAAcceptDlg::Action()
{
    constexpr int32_t given = 30, patience = -4; // for the match to begin
    // Counted from the clock and not per call, so late or missed ticks do no harm. After 12400 ms,
    // 12 whole seconds are gone and 18 remain.
    countdown = given - int32_t((pclClient->GetClock() - openedAt) / 1000);
    ShowState();
    if (countdown > 0)
        return;
    // Without an answer, zero counts as a refusal marked as a time-out. After accepting, the count
    // runs on below zero until -4, 34 seconds after opening, and only then is the state reset at
    // the server.
    if (!hasAccepted)
        Answer(false, true);
    else if (countdown > patience)
        return;
    else
        Send(GAMEMSG_REQUEST_DAV_INITSTATE, uint8_t(0));
    CloseAccept();
}

void CFLOAAcceptDlg::ShowState()
{
    // The countdown goes negative while an accepted match is awaited, so the digits stop at 00. A
    // countdown of 18 gives 1 and 8.
    const int32_t shown = std::max(countdown, 0);
    notice->SetText(InterfaceText(hasAccepted ? 6322 : 6321).Get());
    ok->SetEnabled(!hasAccepted);
    cancel->SetEnabled(!hasAccepted);
    digits[0]->SetText(Format(u"%d", shown / 10));
    digits[1]->SetText(Format(u"%d", shown % 10));
}

void CFLOAAcceptDlg::Answer(bool accepts, bool isTimeOut)
{
    Send(GAMEMSG_REQUEST_DAV_ACCEPTBATTLEANSWER, DAVAcceptAnswer{ accepts, isTimeOut });
}

void CFLOAAcceptDlg::Accept()
{
    hasAccepted = true;
    Answer(true, false);
    ShowState();
}

void CFLOAAcceptDlg::Decline()
{
    Answer(false, false);
    CloseAccept();
}

void CFLOAAcceptDlg::CloseAccept()
{
    // Turned off before closing, since another run of Action at zero would send the refusal or the
    // reset a second time.
    SetAction(false);
    CloseDialog();
}
