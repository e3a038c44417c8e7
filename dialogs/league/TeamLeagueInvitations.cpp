// Who comes into a team of the league: its members invite others, and these answer.
#include "core/WindowIds.h"
#include "dialogs/community/TypedOther.h"
#include "dialogs/league/CFBFTeamLeagueInviteSelectDlg.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "net/records/TeamLeague.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"

namespace
{
    // Being in an unnamed namespace, the class cannot be named from other files. They open it by
    // kBFTeamPartyInviteWindow, as TeamRoomPanel::Invite does, so the registration below is its
    // only way in.
    class CFBFTeamPartyInviteDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override { SetPosition(300, 150); }
        void Invite();

        CDUIEditBox* name = nullptr;
    };

    const DialogLayout& CFBFTeamPartyInviteDlg::Layout() const
    {
        using D = CFBFTeamPartyInviteDlg;
        // The button and the Enter key in the name box both run Invite, so the checks there hold
        // for either way of sending.
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIButton>(12901, u"button_invate", Click<&D::Invite>),
            Bind<&D::name>(12902, u"editbox_charname", Enter<&D::Invite>),
            Unnamed<CDUIStatic>(12903, u"statictext_title"),
            Unnamed<CDUIStatic>(12904, u"statictext_charname"),
            Unnamed<CDUIEditBox>(12905, u"editbox_explain"),
            Unnamed<CDUIButton>(12906, u"button_close", Click<&D::CloseDialog>),
            On<&D::CloseDialog>(kCloseButton),
        };
        static constexpr DialogLayout layout = { .file = u"DUI/Data/BFTeamLeague/DLG_BFTeamLeagueInvate.ddf",
            .dialog = u"dialog_bfteamleagueinvate",
            .controls = controls,
            .reopen = Reopen::Closes };
        return layout;
    }
    REGISTER_DIALOG(CFBFTeamPartyInviteDlg, kBFTeamPartyInviteWindow);

    void CFBFTeamPartyInviteDlg::Invite()
    {
        // An empty result means there is nobody to invite. The dialog then stays open with nothing
        // sent, and the player can type another name.
        const std::u16string invited = TypedOther(*name, texts::ThatIsYou);
        if (invited.empty())
            return;
        // The name travels in a field of fixed width, 24, which is part of the message's layout
        // and must not be changed on this side alone.
        Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_INVITEPARTY, TextField<24>(invited));
        CloseDialog();
    }
}

const DialogLayout& CFBFTeamLeagueInviteSelectDlg::Layout() const
{
    using D = CFBFTeamLeagueInviteSelectDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12896, u"statictext_title", kLineCentre),
        Bind<&D::text>(12897, u"editbox_Party_Invite"),
        Unnamed<CDUIButton>(12898, u"button_Accept", Click<&D::Accept>),
        Unnamed<CDUIButton>(12899, u"button_Cancel", Click<&D::Refuse>),
        On<&D::Hide>(kCloseButton),
    };
    // The dialog starts hidden, so creating it shows nothing yet; ShowInvitation makes it visible
    // once there is a team and a text to show.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BFTeamLeague/DLG_BFTeamLeagueInviteSelect.ddf",
        .dialog = u"dialog_BFTeamLeagueInviteSelect",
        .controls = controls,
        .actionMs = 7'000,
        .hidden = true,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFBFTeamLeagueInviteSelectDlg, CFBFTeamLeagueInviteSelectDlg::kId);

void CFBFTeamLeagueInviteSelectDlg::ShowInvitation(const TeamLeagueInvitation& told)
{
    // The team is kept for Answer, which has no other source for it. One field holds one
    // invitation: if a second arrives before the first is answered, it replaces both team and
    // text, and the answer goes to the later team.
    team = told.team;
    text->SetText(InterfaceText(4747).With(u"Name", told.inviter));
    SetVisible(true);
}

// Accepting and refusing send the same request and differ only in the accepts field. Nothing is
// hidden or reset here; this method does no more than send.
void CFBFTeamLeagueInviteSelectDlg::Answer(bool accepts)
{
    Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_JOINPARTY, BFTeamJoinPartyRecord{ .team = team, .accepts = accepts });
}
