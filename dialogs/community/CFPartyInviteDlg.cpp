#include "dialogs/community/CFPartyInviteDlg.h"

#include "dialogs/community/PartyModes.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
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

void CFPartyInviteDlg::OnCreate()
{
    constexpr int32_t left = 720, top = 66;
    SetScaledPosition(*this, left, top);
    KeepOnScreen();
}

void CFPartyInviteDlg::OnCreateInvite(CharId charId, const char16_t* name, uint8_t newMode)
{
    party = 0;
    inviter = charId;
    mode = newMode;
    ShowQuestion(name, mode);
}

void CFPartyInviteDlg::OnInvite(const char16_t* name, CharId charId, int32_t newParty, uint8_t partyMode)
{
    if (newParty < 1)
        return;
    party = newParty;
    inviter = charId;
    mode = 0;
    ShowQuestion(name, partyMode);
}

void CFPartyInviteDlg::ShowQuestion(const char16_t* name, int32_t shownMode)
{
    if (!IsPartyMode(shownMode))
        return;
    text->SetText(MessageBoxText(357).With(u"leader", name, u"mode", PartyModeName(shownMode).Get()));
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
