/*
 * Takes a six-digit password, typed on the keyboard or clicked on a shuffled pad, and sends it
 * with the account that the login manager holds. The edit box is the only store of the digits: the
 * pad's buttons rewrite its text, and ShowState derives the confirm button from its length.
 * Confirm picks one of two messages by service area. An error leaves the window open for another
 * try, while closing it abandons the attempt and brings the login screen back.
 */
#include "dialogs/login/CFOtpConfirmDlg.h"

#include "dialogs/login/CFLoginDlg.h"
#include "game/cltClient.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/FrontMsg.h"
#include "net/records/Login.h"
#include "net/records/OneTimePassword.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

static constexpr int32_t kLength = 6;

const DialogLayout& CFOtpConfirmDlg::Layout() const
{
    using D = CFOtpConfirmDlg;
    static constexpr const char16_t* backs[] = { u"title", u"notice2back", u"noticeback", u"otpeditback" };
    static constexpr int32_t otherPictures = 18170;
    // Title, backs and pictures take no mouse, so that clicks reach the buttons. The close button
    // goes to GiveUp, since merely closing would leave the player without a login screen.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(otherPictures, u"imagestatic_%s", Each{ backs }, kNoMouse),
        Unnamed<CDUIStatic>(18131, u"statictext_title", kLineCentre),
        Unnamed<CDUIColorStatic>(18133, u"colorstatic_notice2"),
        Bind<&D::notice>(18135, u"colorstatic_notice"),
        Bind<&D::pictures>(18137, u"imagestatic_num%d", From(0), kNoMouse),
        Unnamed<CDUIButton>(18147, u"button_num%d", Numbers{ 0, NumberPad::kKeys }, Click<&D::TypeDigit>),
        Unnamed<CDUIButton>(18157, u"button_backspace", Click<&D::TakeBack>),
        Bind<&D::number>(18159, u"editbox_otpedit", kDigits, Change<&D::ShowState>, Enter<&D::Confirm>),
        Unnamed<CDUIColorStatic>(18160, u"colorstatic_otpedittitle"),
        Bind<&D::confirm>(18161, u"button_confirm", kDisabled, Click<&D::Confirm>),
        On<&D::GiveUp>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Otp/DLG_OtpConfirm.ddf",
        .dialog = u"dialog_otpconfirm",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFOtpConfirmDlg, CFOtpConfirmDlg::kId);

void CFOtpConfirmDlg::OnCreate() { number->SetMaxLength(kLength); }

void CFOtpConfirmDlg::Show()
{
    // A second call while the window is up must not wipe the digits or move the keys under the
    // player's mouse.
    if (IsVisible())
        return;
    SetVisible(true);
    pad.Shuffle(pictures);
    notice->SetText(u"");
    number->SetText(u"");
    ShowState();
}

void CFOtpConfirmDlg::ShowState() { confirm->SetEnabled(number->GetLength() == kLength); }

// The key is the button's number, not the digit: the pad was shuffled, so only GetDigit knows what
// key 3 stands for now.
void CFOtpConfirmDlg::TypeDigit(int32_t key)
{
    if (number->GetLength() >= kLength)
        return;
    number->SetText(std::u16string(number->GetText()) + pad.GetDigit(key));
    ShowState();
}

void CFOtpConfirmDlg::TakeBack()
{
    std::u16string left = number->GetText();
    if (!left.empty())
        left.pop_back();
    number->SetText(left);
    ShowState();
}

// Without a text 7710 the code is still shown: 12 gives "otpError! ErrorCode : 12". The typed
// number stays in the box.
void CFOtpConfirmDlg::ShowError(int32_t code)
{
    const TextId text = InterfaceText(7710);
    notice->SetText(*text.OrNothing() ? text.With(u"$Errorcode", code) : Format(u"otpError! ErrorCode : %d", code));
    ShowState();
}

// The login has hidden for it.
void CFOtpConfirmDlg::GiveUp()
{
    CloseDialog();
    pclClient->GetLoginMgr().AbandonAttempt();
    if (auto* const login = pclClient->GetDialog<CFLoginDlg>())
        login->ReturnToLogin(nullptr, false);
}

// Fills the fields that both kinds of request have in common; the password goes into a text field
// of size 10.
template <class Request>
static Request MakeRequest(const std::u16string& password)
{
    const cltClientLoginMgr& login = pclClient->GetLoginMgr();
    Request request{ .provider = login.GetProviderCode() };
    request.account = login.GetAccount();
    request.password = TextField<10>(password);
    return request;
}

void CFOtpConfirmDlg::Confirm()
{
    constexpr int32_t withoutLauncher = 5; // a service area
    // Enter in the edit box comes here too, past the disabled button, so the length is tested
    // again.
    if (number->GetLength() != kLength)
        return;
    if (pclClient->GetServiceArea() != withoutLauncher)
    {
        pclClient->SendRawMsg(FrontMsg(OneTimePassword::kType, MakeRequest<OneTimePassword>(number->GetText())));
        return;
    }
    // In this area the one message also carries the login itself: the account's password and the
    // values that FillLoginRequest gathers, besides the one-time password.
    FrontLoginRequest login;
    pclClient->GetLoginMgr().FillLoginRequest(login);
    auto request = MakeRequest<OneTimePasswordWithLogin>(number->GetText());
    request.volumeSerial = login.volumeSerial;
    request.loginPassword = pclClient->GetLoginMgr().GetPassword();
    request.machineDigest = login.machineDigest;
    request.provider2 = request.provider;
    request.launchNumber = uint32_t(login.launchNumber);
    pclClient->SendRawMsg(FrontMsg(OneTimePasswordWithLogin::kType, request));
}
