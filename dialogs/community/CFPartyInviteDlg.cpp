/*
 * Shows a party invitation and sends the player's answer. Both forms of ShowInvitation store who
 * asks and whether a party already exists, then share ShowQuestion. Accept and Refuse build their
 * records from those stored fields, so the fields must be set before the window opens.
 */
#include "dialogs/community/CFPartyInviteDlg.h"

#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/PartyModes.h"
#include "net/records/Party.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"

const DialogLayout& CFPartyInviteDlg::Layout() const
{
    using D = CFPartyInviteDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(224, u"statictext_title", kLineCentre),
        Bind<&D::text>(225, u"editbox_Party_Invite"),
        Unnamed<CDUIButton>(226, u"button_Accept", Click<&D::Accept>),
        Unnamed<CDUIButton>(227, u"button_Cancel", Click<&D::Refuse>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Party/DLG_PartyInvite.ddf",
        .dialog = u"dialog_Party_Invite",
        .controls = controls,
        .hidden = true,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFPartyInviteDlg, CFPartyInviteDlg::kId);

void CFPartyInviteDlg::ShowInvitation(const PartyQuestion& question)
{
    // Zero marks a party still to be founded, which makes Accept take the founding branch.
    party = 0;
    inviter = question.inviter;
    mode = question.mode;
    ShowQuestion(question.name, mode);
}

void CFPartyInviteDlg::ShowInvitation(const PartyInvitation& invitation)
{
    // Ids below 1 are dropped before any field changes, since Accept would read them as a founding
    // question.
    if (invitation.party < 1)
        return;
    party = invitation.party;
    inviter = invitation.inviter;
    // PartyJoin carries no mode; the invitation's own mode is only displayed.
    mode = 0;
    ShowQuestion(invitation.name, invitation.mode);
}

void CFPartyInviteDlg::ShowQuestion(std::u16string_view name, int32_t shownMode)
{
    // An unknown mode has no title to put into the text, so the window is not opened for it.
    if (!IsPartyMode(shownMode))
        return;
    text->SetText(MessageBoxText(357).With(u"leader", name, u"mode", GetKindTitleText(shownMode).Get()));
    Show();
}

void CFPartyInviteDlg::Accept()
{
    if (HasAppliedForShootOut())
        Tell(texts::NotDuringEvent);
    else if (party > 0 && inviter.value > 0)
        Send(PartyJoin{ party, inviter });
    else if (inviter.value > 0)
        Send(PartyFoundingAnswer{ .inviter = inviter, .mode = mode });
    Hide();
}

void CFPartyInviteDlg::Refuse()
{
    Send(PartyRefusal{ inviter });
    Hide();
}
