/*
 * Shows a challenge to a duel and sends the answer if the player accepts. ShowInvitation prepares
 * that answer from the challenge before the window appears, and Accept sends it unchanged and
 * closes. The cancel button and the close button both go straight to CloseDialog.
 */
#include "dialogs/pvp/CFPKAcceptDlg.h"

#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/DialogPlaces.h"

const DialogLayout& CFPKAcceptDlg::Layout() const
{
    using D = CFPKAcceptDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3674, u"statictext_title", DT_CENTER | DT_VCENTER),
        Bind<&D::message>(3675, u"editbox_message"),
        Unnamed<CDUIButton>(3676, u"button_accept", Click<&D::Accept>),
        Unnamed<CDUIButton>(3677, u"button_cancel", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PKAccept/DLG_PKAccept.ddf",
        .dialog = u"dialog_PKAccept",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFPKAcceptDlg, CFPKAcceptDlg::kId);

void CFPKAcceptDlg::ShowInvitation(const DuelChallenge& challenge)
{
    // A challenge without a valid character closes the window instead, and the answer prepared
    // earlier is not overwritten.
    if (challenge.charId.value < 1)
        return CloseDialog();
    answer = { .charId = challenge.charId, .kind = challenge.kind };
    message->SetText(MessageBoxText(55).With(u"name", challenge.name, u"$level", int32_t(challenge.level)));
    SetVisible(true);
}

void CFPKAcceptDlg::Accept()
{
    // Without a valid challenger nothing is sent, and the window stays open.
    if (answer.charId.value < 1)
        return;
    Send(answer);
    CloseDialog();
}
