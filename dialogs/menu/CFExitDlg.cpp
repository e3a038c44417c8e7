// The way out of the screens before the game.
#include "core/WindowIds.h"
#include "dialogs/menu/CFExitConfirmDlg.h"
#include "game/cltClient.h"
#include "game/common/cltUrlManager.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/FrontMsg.h"
#include "ui/CDUIButton.h"
#include "ui/CDialogInterface.h"

namespace
{
    // Offers the ways back to the earlier screens, back to the game, and out of the program. Each
    // way closes this window and hands the work on: the returns to the client or to
    // ReturnToLoginScreen, quitting to the confirmation window.
    class CFExitDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override;
        void ToWorlds() { Return(1); }
        void ToCharacters() { Return(2); }
        void ToLogin();
        void Return(int32_t mode);
        void Quit();
        void ShowEvent();

        CDUIButton *worlds, *characters, *login;
    };
}

const DialogLayout& CFExitDlg::Layout() const
{
    using D = CFExitDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::worlds>(139, u"button_SelectServer", Click<&D::ToWorlds>),
        Bind<&D::characters>(140, u"button_SelectCharacter", Click<&D::ToCharacters>),
        Bind<&D::login>(141, u"button_ReturnToLogin", Click<&D::ToLogin>),
        Unnamed<CDUIButton>(142, u"button_ReturnToGame", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(143, u"button_Exit", Click<&D::Quit>),
        Unnamed<CDUIButton>(144, u"button_event", kAnyName, Click<&D::ShowEvent>), // not every edition has it
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/ExitDlg/DLG_Exit.ddf",
        .dialog = u"dialog_Exit",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
    };
    return layout;
}
REGISTER_DIALOG(CFExitDlg, kExitWindow);

void CFExitDlg::OnCreate()
{
    constexpr int32_t charactersKnown = 10;
    const int32_t state = pclClient->GetGameState();
    const uint8_t provider = pclClient->GetLoginMgr().GetProviderCode();
    // Decided once, when the window is made. Worlds can be chosen from state 10 up to
    // kStatePlaying, characters only in kStatePlaying itself, and the provider can forbid both.
    // The way to the login screen depends on the provider alone.
    worlds->SetEnabled(state >= charactersKnown && state <= kStatePlaying && CanChooseAgain(provider));
    characters->SetEnabled(state == kStatePlaying && CanChooseAgain(provider));
    login->SetEnabled(CanReturnToLogin(provider));
}

void CFExitDlg::Return(int32_t mode)
{
    CloseDialog();
    pclClient->ReturnToFront(mode);
}

// One provider wants to know it before the connection ends.
static void TellProvider()
{
    constexpr uint16_t leaving = 13;
    constexpr uint8_t wantsToKnow = 30;
    constexpr int32_t lastFrontState = 7;
    const cltClientLoginMgr& manager = pclClient->GetLoginMgr();
    // Silent for every other provider, beyond state 7, and when the login connection is already
    // gone.
    if (manager.GetProviderCode() != wantsToKnow || pclClient->GetGameState() > lastFrontState ||
        !pclClient->IsLoginConnected())
        return;
    // The account travels in a text field of fixed size, 64.
    pclClient->SendRawMsg(FrontMsg(leaving, TextField<64>(manager.GetAccount())));
}

void CFExitDlg::ToLogin()
{
    // Has to come first: once the return has ended the login connection, nothing would be sent.
    TellProvider();
    CloseDialog();
    ReturnToLoginScreen();
}

void CFExitDlg::Quit()
{
    CloseDialog();
    // Starts no countdown, so the window that opens has no way set and waits for its OK or Cancel.
    pclClient->OpenDialog(CFExitConfirmDlg::kId);
}

void CFExitDlg::ShowEvent()
{
    pclClient->GetUrlManager().OpenUrl(kLinkEvent);
    CloseDialog();
}
