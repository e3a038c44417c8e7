/*
 * Carries out the way by which the player leaves. StartCountdown notes the way and the time,
 * Action renews the seconds in the title until they run out, and Leave then does the leaving. The
 * OK button skips the count and means quitting; in the game it is hidden, so that only the time or
 * Cancel decides. The questions about the provider and the return to the login screen also serve
 * the other exit windows.
 */
#include "dialogs/menu/CFExitConfirmDlg.h"

#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "game/FrontScreens.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "net/GameRequest.h"
#include "present/DlgPosStore.h"
#include "ui/CDUIButton.h"
#include "ui/UiHost.h"

#include <algorithm>

static constexpr uint8_t kFixedChoice = 0x81; // its launcher chooses world and character

bool CanReturnToLogin(uint8_t provider) { return !(provider >= 1 && provider <= 3) && provider != 78; }
bool CanChooseAgain(uint8_t provider) { return provider != kFixedChoice; }

const DialogLayout& CFExitConfirmDlg::Layout() const
{
    using D = CFExitConfirmDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(136, u"statictext_title", kLineCentre),
        Bind<&D::ok>(135, u"button_Ok", Click<&D::Confirm>),
        Bind<&D::cancel>(kCloseButton, u"button_Cancel", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/ExitDlg/DLG_ExitConfirm.ddf",
        .dialog = u"dialog_ExitConfirm",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .actionMs = 100,
        .until = Moment::Fight | Moment::Map,
    };
    return layout;
}
REGISTER_DIALOG(CFExitConfirmDlg, CFExitConfirmDlg::kId);

void CFExitConfirmDlg::OnCreate()
{
    if (pclClient->IsInGame()) // there the time decides
    {
        ok->SetVisible(false);
        // Alone now, Cancel moves to the middle: a window 300 wide and a button of 80 put it at
        // 110.
        cancel->SetLocation((GetWidth() - cancel->GetWidth()) / 2, cancel->GetY());
    }
    SetStaysActive(true);
    SetOptionFlag(DLG_OPTION_TOPDRAW, true);
    constexpr int16_t veil[] = { 0, 256, 0, 128 };
    AddFullScreenBackground(u"dui/image/slot_bg.tga", veil);
}

void CFExitConfirmDlg::StartCountdown(ExitWay chosen)
{
    // Choosing the same way again does not start the count anew; another way does.
    if (way == chosen)
        return;
    way = chosen;
    start = ui::Clock();
    // Sets the title at once instead of at the next tick.
    Action();
}

void CFExitConfirmDlg::Hide()
{
    // Forgets the way, so that the same choice made later counts from the start instead of passing
    // for one already running.
    way = ExitWay::None;
    SetVisible(false);
}

void CFExitConfirmDlg::Action()
{
    if (way == ExitWay::None)
        return;
    // Indexed by ExitWay; the zero stands for None, which has returned above.
    constexpr int32_t texts[] = { 0, 3740, 3739, 3741, 3738 };
    // The clock runs in milliseconds. After 2500 of them in a count of 10, passed is 2 and the
    // title shows 8.
    const int32_t duration = way == ExitWay::Quit ? 3 : 10, passed = int32_t((ui::Clock() - start) / 1000);
    if (passed < duration)
        return void(title->SetText(NotifyText(texts[int32_t(way)]).WithValues(duration - passed)));
    // The way is cleared before Leave runs, so a further tick finds nothing to carry out.
    Leave(std::exchange(way, ExitWay::None));
    CloseDialog();
}

void CFExitConfirmDlg::Confirm()
{
    Leave(ExitWay::Quit);
    CloseDialog();
}

// --- The ways ---

void ReturnToLoginScreen()
{
    pclClient->ReturnToFront(kLoginScreen);
    pclClient->SetDialogVisible(CFSelectCharDlg::kId, false);
    GetClientConfig().Save();
    DlgPosStore::Get().Save();
    // Only if the login window exists; none is made for this.
    if (auto* const login = pclClient->GetDialog<CFLoginDlg>())
        login->ClearAutoLogin();
}

void CFExitConfirmDlg::Leave(ExitWay chosen)
{
    // The front screens return from here, and Login saves the configuration on its way. Quit goes
    // on below, and so would None, which is why Action stops at None beforehand.
    switch (chosen)
    {
        case ExitWay::Worlds: return pclClient->ReturnToFront(kWorldsScreen);
        case ExitWay::Characters: return pclClient->ReturnToFront(kCharactersScreen);
        case ExitWay::Login: return ReturnToLoginScreen();
        default: break;
    }
    GetClientConfig().Save();
    // The server's answer is what ends the program, so without a connection, or with a silent
    // server, the program must end itself.
    if (!pclClient->IsGameConnected() || IsServerSilent())
        return cltCommonLogic::RequestExit(true);
    const cltCharClient* const self = FindOwnChar();
    // Only a notice to a player in a battle room who does not just watch; the request is sent all
    // the same.
    if (self && self->GetBattleRoomIndex() >= 0 && !pclClient->GetBattleManager().IsObserver())
        Tell(NotifyText(482));
    Send(GAMEMSG_REQUEST_HOPETOQUIT); // its answer ends the program
}
