/*
 * Holds one friend request and shows it when its turn comes. ShowInvitation only stores it;
 * Action, run on a ten-second beat, puts up the window if it is not already shown. Accepting sends
 * the answer, refusing sends nothing, and both end in Hide, which forgets the request.
 */
#include "dialogs/community/CFFriendAddAcceptDlg.h"

#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFFriendAddAcceptDlg::Layout() const
{
    using D = CFFriendAddAcceptDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(419, u"statictext_title", kLineCentre),
        Bind<&D::text>(420, u"editbox_friendaddexplain"),
        Unnamed<CDUIButton>(421, u"button_friendaddaccept", Click<&D::Accept>),
        Unnamed<CDUIButton>(422, u"button_friendaddrefuse", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Friend/DLG_FriendAddAccept.ddf",
        .dialog = u"dialog_friendaddaccept",
        .controls = controls,
        .actionMs = 10'000,
        .hidden = true,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFFriendAddAcceptDlg, CFFriendAddAcceptDlg::kId);

void CFFriendAddAcceptDlg::ShowInvitation(const FriendAsks& request) { current = request; }

void CFFriendAddAcceptDlg::Action()
{
    if (IsMeantVisible() || !IsAsking())
        return;
    text->SetText(MessageBoxText(461).WithValues(current.name));
    Show();
}

void CFFriendAddAcceptDlg::Hide()
{
    // An empty name means that nobody asks; without this the next Action would show the same
    // request again.
    current = {};
    SetVisible(false);
}

void CFFriendAddAcceptDlg::OnFriendAdded(const FullPersonId& key)
{
    if (current.key == key)
        Hide();
}

void CFFriendAddAcceptDlg::Accept()
{
    FriendAcceptance answer{ .key = current.key };
    answer.name = current.name;
    if (current.key)
        Send(answer);
    // Comes last, because it clears the key tested above.
    Hide();
}
