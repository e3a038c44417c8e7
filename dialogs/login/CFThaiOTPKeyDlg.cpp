// Asks for a one-time password on the way into the game, where the login server wants no more than that.
#include "core/Utf.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/LoginPictures.h"
#include "game/cltClient.h"
#include "net/FrontMsg.h"
#include "net/records/OneTimePassword.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDialogInterface.h"

#include <algorithm>

// The Enter key in the field and the OK button both run Confirm; the cancel button and the close
// button both run GoBack.
class CFThaiOTPKeyDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 536 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    void Confirm();
    void GoBack();

    CDUIEditBox* key;
};

const DialogLayout& CFThaiOTPKeyDlg::Layout() const
{
    using D = CFThaiOTPKeyDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::key>(7130, u"editbox_otpkey", kDigits, Enter<&D::Confirm>),
        Unnamed<CDUIButton>(7131, u"button_ok", Click<&D::Confirm>),
        Unnamed<CDUIButton>(7132, u"button_cancel", Click<&D::GoBack>),
        On<&D::GoBack>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ThaiOTPKey/DLG_ThaiOTPKey.ddf",
        .dialog = u"dialog_thaiotpkey",
        .controls = controls,
        .place = SC_CENTER_CENTER };
    return layout;
}
REGISTER_DIALOG(CFThaiOTPKeyDlg, CFThaiOTPKeyDlg::kId);

// The same length bounds the copy in Confirm, so a key of digits that fits the field is sent
// whole.
void CFThaiOTPKeyDlg::OnCreate() { key->SetMaxLength(OneTimeKey::kLength); }

void CFThaiOTPKeyDlg::Confirm()
{
    OneTimeKey request;
    // The cut is made in bytes, after the conversion to UTF-8, so the copy takes at most kLength
    // bytes whatever the field returns. A digit is one byte, so six digits fill six bytes, and the
    // rest of request.key stays as it was.
    std::ranges::copy(ToUtf8(key->GetText()).substr(0, OneTimeKey::kLength), request.key);
    // The dialog is not closed here, so it remains open after the key is sent.
    pclClient->SendRawMsg(FrontMsg(OneTimeKey::kType, request));
}

void CFThaiOTPKeyDlg::GoBack()
{
    // The login screen and its background are brought back only outside the game. In the game,
    // going back just closes the dialog.
    if (!pclClient->IsInGame())
    {
        if (auto* const login = pclClient->GetOrOpenDialog<CFLoginDlg>())
            login->ReturnToLogin(NotifyText(200).Get(), false);
        ShowLoginBackground();
    }
    CloseDialog();
}
