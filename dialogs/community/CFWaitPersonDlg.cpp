/*
 * Shows the player's place in a queue and keeps asking for a newer one. SetWaitCount stores the
 * count and restarts the clock; Action waits for a time that grows with the queue, sends the
 * chosen world and then rests until SetWaitCount is called again or 20 seconds have passed.
 */
#include "dialogs/community/CFWaitPersonDlg.h"

#include "dialogs/login/CFSelectWorldListDlg.h"
#include "game/FrontScreens.h"
#include "game/cltClient.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/FrontMsg.h"
#include "net/records/Login.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFWaitPersonDlg::Layout() const
{
    using D = CFWaitPersonDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7143, u"statictext_title"),
        Unnamed<CDUIStatic>(7144, u"statictext_waitpersontext", kLineCentre),
        Bind<&D::place>(7145, u"statictext_waitpersonnum", kLineCentre),
        Unnamed<CDUIStatic>(7146, u"statictext_waittimetext", kHidden),
        Unnamed<CDUIStatic>(7147, u"statictext_waittime", kHidden),
        Unnamed<CDUIButton>(7148, u"button_login", Click<&D::GoBack>),
        Unnamed<CDUIButton>(7149, u"button_exit", Click<&D::Quit>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/WaitPersonDlg/DLG_WaitPerson.ddf",
        .dialog = u"dialog_waitperson",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 1, // every frame
    };
    return layout;
}
REGISTER_DIALOG(CFWaitPersonDlg, CFWaitPersonDlg::kId);

void CFWaitPersonDlg::OnCreate() { SetWaitCount(GetCreateValue()); }

void CFWaitPersonDlg::SetWaitCount(int32_t count)
{
    waiting = std::max(count, 0);
    lastNews = ui::Clock();
    isAsked = false;
    // The player stands behind those who wait: a count of 0 shows place 1, and so does a negative
    // one.
    place->SetText(InterfaceText(1495).With(u"$num", waiting + 1));
    Show();
}

void CFWaitPersonDlg::Action()
{
    constexpr uint32_t answerTime = 20'000, usual = 2'000, first = 6'000, forTen = 1'000;
    const uint32_t passed = ui::Clock() - lastNews;
    if (isAsked)
    {
        // lastNews still holds the time of the question, so the next Action mostly asks again at
        // once; from 190 people on, the usual pause is longer than 20 seconds and must run out
        // first.
        isAsked = passed <= answerTime; // else it is lost
        return;
    }
    // With 35 people the pause is 2 + 3 = 5 seconds, or 6 + 3 = 9 before the first question. With
    // 0 or 1 there is none.
    if (waiting > 1 && passed < (isFirst ? first : usual) + uint32_t(waiting / 10) * forTen)
        return;
    const auto* const worlds = pclClient->GetDialog<CFSelectWorldListDlg>(); // he has not entered it yet
    const uint16_t world = uint16_t(worlds ? worlds->GetWorldId() : pclClient->GetLoginMgr().GetChosenWorld().id);
    pclClient->SendRawMsg(FrontMsg(kFrontQueue, FrontWorldChosen{ world }));
    lastNews = ui::Clock();
    isFirst = false;
    isAsked = true;
}

void CFWaitPersonDlg::GoBack()
{
    pclClient->ReturnToFront(kLoginScreen);
    CloseDialog();
}

void CFWaitPersonDlg::Quit() { cltCommonLogic::RequestExit(true); }
