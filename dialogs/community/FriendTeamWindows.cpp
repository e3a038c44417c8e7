// The windows of those who have no team of friends yet, and of its members.
#include "core/Format.h"
#include "dialogs/community/CFFriendTeamBaseDlg.h"
#include "dialogs/community/CFFriendTeamInviteDlg.h"
#include "dialogs/community/CFFriendTeamMemberDlg.h"
#include "dialogs/community/FriendTeamSteps.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/league/FriendTeam.h"
#include "net/GameRequest.h"
#include "net/records/FriendTeam.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"

// --- Without a team --------------------------------------------------------------------------------------------------

const DialogLayout& CFFriendTeamBaseDlg::Layout() const
{
    using D = CFFriendTeamBaseDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(2, u"button_ticketDlg", Click<&D::OpenTicketWindow>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FriendTeamDlg/DLG_FriendTeamBase.ddf",
        .dialog = u"dialog_friendteambase",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFriendTeamBaseDlg, CFFriendTeamBaseDlg::kId);

void CFFriendTeamBaseDlg::ShowTeam(bool request)
{
    // A window that is already open is left alone, and no request goes out even if one was wanted.
    if (IsVisible())
        return;
    if (request)
        AskForTeam();
    SetVisible(true);
}

void CFFriendTeamBaseDlg::OpenTicketWindow() { OpenTickets(); }

// --- Joining one -----------------------------------------------------------------------------------------------------

const DialogLayout& CFFriendTeamInviteDlg::Layout() const
{
    using D = CFFriendTeamInviteDlg;
    // Enter in the edit box and the first button both lead to Join, which needs a code; the second
    // button leads to JoinAny, which needs none.
    static constexpr ControlBinding controls[] = {
        Bind<&D::code>(2, u"editbox_ticketcode", Enter<&D::Join>),
        Unnamed<CDUIButton>(3, u"button_teammake", Click<&D::Join>),
        Unnamed<CDUIButton>(4, u"button_teammake_public", Click<&D::JoinAny>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FriendTeamDlg/DLG_FriendTeamInvite.ddf",
        .dialog = u"dialog_friendteaminvite",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFriendTeamInviteDlg, CFFriendTeamInviteDlg::kId);

// Empties the box so that an earlier code does not linger.
void CFFriendTeamInviteDlg::Refresh() { code->SetText(u""); }

void CFFriendTeamInviteDlg::Join()
{
    const std::u16string typed = code->GetText();
    // The code must have exactly kTicketLength characters. One too few or too many brings notice
    // 3314, and nothing is sent.
    if (typed.size() != kTicketLength)
        return Tell(NotifyText(3314));
    FriendTeamMake request;
    request.code = typed;
    Send(GAMEMSG_REQUEST_FRIEND_TEAM_MAKE, request);
}

// The same message as in Join, but with isPublic set and no code filled in.
void CFFriendTeamInviteDlg::JoinAny() { Send(GAMEMSG_REQUEST_FRIEND_TEAM_MAKE, FriendTeamMake{ .isPublic = 1 }); }

// --- As a member -----------------------------------------------------------------------------------------------------

const DialogLayout& CFFriendTeamMemberDlg::Layout() const
{
    using D = CFFriendTeamMemberDlg;
    // The first five stand in the order of FriendAction, because Act casts the button index to it:
    // "post" is index 3, which is Letter. "release" comes after them and is for leaving, which Act
    // handles itself.
    static constexpr const char16_t* names[] = { u"party", u"warp", u"talk", u"post", u"home", u"release" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::leader>(2, u"colorstatic_leadername"),
        Bind<&D::noLeader>(3, u"colorstatic_noleadername", kHidden),
        Bind<&D::buttons>(4, u"button_member_%s", Each{ names }, Click<&D::Act>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FriendTeamDlg/DLG_FriendTeamMember.ddf",
        .dialog = u"dialog_friendteammember",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFriendTeamMemberDlg, CFFriendTeamMemberDlg::kId);

// Shows the team that the client holds at this moment; a request sent here is not waited for.
// Refresh runs before the window becomes visible, so texts from an earlier showing do not appear.
void CFFriendTeamMemberDlg::ShowTeam(bool request)
{
    if (IsVisible())
        return;
    if (request)
        AskForTeam();
    Refresh();
    SetVisible(true);
}

void CFFriendTeamMemberDlg::Refresh()
{
    const FriendTeam& team = pclClient->GetFriendTeam();
    // A level of 0 stands for having no leader. With a leader of level 72 the line reads as his
    // name followed by ", (Lv : 72)"; without one, text 6600 takes its place.
    const bool hasLeader = team.leader.level > 0;
    leader->SetText(hasLeader ? Format(u"%s, (Lv : %d)", team.leader.name, team.leader.level)
                              : std::u16string(InterfaceText(6600).Get()));
    noLeader->SetVisible(!hasLeader);
    for (size_t i = 0; i < buttons.size(); i++)
        buttons[i]->SetVisible(hasLeader || i == kLeaves);
}

// Every button but the one for leaving acts on the leader, whose number and name are read from the
// client's team at the time of the click.
void CFFriendTeamMemberDlg::Act(int32_t button)
{
    const FriendTeam& team = pclClient->GetFriendTeam();
    if (button == kLeaves)
        Leave();
    else
        ActOnFriend(*this, FriendAction(button), { .personId = team.leader.personId, .name = team.leader.name },
            FriendTeamWarp::kToLeader);
}

void CFFriendTeamMemberDlg::Leave()
{
    constexpr int32_t firstLevel = 50;
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Level 49 is turned away with notice 3333 and level 50 passes. A missing own person gets the
    // same notice.
    if (!self || self->GetLevel() < firstLevel)
        return Tell(NotifyText(3333));
    // Leaving is put as a question first, with the release request handed along; its kind says
    // that a member leaves.
    AskToSend(InterfaceText(6449), MessageBoxText(1460).Get(), GAMEMSG_REQUEST_FRIEND_TEAM_RELEASE,
        FriendTeamRelease{ .kind = FriendTeamRelease::kLeaves });
}
