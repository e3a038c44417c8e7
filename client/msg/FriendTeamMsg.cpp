// News of the player's team of friends.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFFriendTeamBaseDlg.h"
#include "dialogs/community/CFFriendTeamInviteDlg.h"
#include "dialogs/community/CFFriendTeamLeaderDlg.h"
#include "dialogs/community/CFFriendTeamMemberDlg.h"
#include "dialogs/community/FriendTeamSteps.h"
#include "dialogs/event/CFTicketDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/league/FriendTeam.h"
#include "net/UnpackedBody.h"
#include "net/records/FriendTeam.h"
#include "present/CResidentLoginDraw.h"

// The four windows show different standings in the team, so at most one of them is to be open. The
// callers use this just before they open the one that fits.
static void CloseAllBut(WindowId shown)
{
    for (const WindowId dialog : { CFFriendTeamBaseDlg::kId, CFFriendTeamInviteDlg::kId, CFFriendTeamMemberDlg::kId,
             CFFriendTeamLeaderDlg::kId })
        if (dialog != shown)
            pclClient->CloseDialog(dialog);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIEND_TEAM_LIST)
{
    constexpr int32_t leadersLevel = 50;
    const auto head = msg.Body<FriendTeamHead>();
    if (!head)
        return;
    // The status is stored before any window is chosen, so it holds even if none can be opened.
    GetFriendTeam().status = head->status;
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (head->status == FriendTeam::kLeader)
    {
        CloseAllBut(CFFriendTeamLeaderDlg::kId);
        std::vector<FriendTeamMember> members;
        // The members follow directly behind the head, and the head says how many there are. They
        // are gathered in a vector because SetMembers takes a pointer and a count.
        for (const FriendTeamMember member : msg.Records<FriendTeamMember>(sizeof *head, head->count))
            members.push_back(member);
        if (auto* const dialog = GetOrOpenDialog<CFFriendTeamLeaderDlg>())
            dialog->SetMembers(members.data(), int32_t(members.size()));
    }
    else if (head->status == FriendTeam::kMember)
    {
        CloseAllBut(CFFriendTeamMemberDlg::kId);
        if (auto* const dialog = GetOrOpenDialog<CFFriendTeamMemberDlg>())
            dialog->ShowTeam(false);
    }
    else if (self && self->GetLevel() >= leadersLevel)
    {
        // Who is neither leader nor member gets the base window from level 50 on. Below that, or
        // while the player's own person is not known, it is the invitation.
        CloseAllBut(CFFriendTeamBaseDlg::kId);
        if (auto* const dialog = GetOrOpenDialog<CFFriendTeamBaseDlg>())
            dialog->ShowTeam(false);
    }
    else
    {
        CloseAllBut(CFFriendTeamInviteDlg::kId);
        if (auto* const invitation = GetOrOpenDialog<CFFriendTeamInviteDlg>()) // he may join one
            invitation->Show();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_TICKET_LIST)
{
    const auto head = msg.Body<TicketsHead>();
    auto* const dialog = head ? GetDialog<CFTicketDlg>() : nullptr;
    if (!dialog)
        return;
    std::vector<TicketRecord> tickets;
    // The same layout as the list of members: a head with the count, then the records right behind
    // it.
    for (const TicketRecord ticket : msg.Records<TicketRecord>(sizeof *head, head->count))
        tickets.push_back(ticket);
    dialog->SetTickets(tickets.data(), int32_t(tickets.size()));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIEND_TEAM_ACC_EXP_GET)
{
    const auto experience = msg.Body<FriendTeamExperience>();
    auto* const dialog = GetDialog<CFFriendTeamLeaderDlg>();
    if (experience && dialog)
        dialog->SetExperience(experience->gathered, experience->needed);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIEND_TEAM_ACC_EXP_USE)
{
    if (const auto used = msg.Body<int64_t>())
        ShowLine(NotifyText(3348).WithValues(*used));
}

// What prevents it, as a text of the notices; 0: nothing did.
ON_GAMEMSG(GAMEMSG_RESPONSE_FRIEND_TEAM_MAKE)
{
    const auto refusal = msg.Body<int32_t>();
    if (!refusal)
        return;
    // A positive number is itself the text to show, and the handler ends there. Anything else
    // passes as success.
    if (*refusal > 0)
        return ShowLine(NotifyText(*refusal), kLineRed);
    RefreshDialog<CFFriendTeamInviteDlg>();
    AskForTeam(); // he belongs to one now: its window takes the place of this
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIEND_TEAM_RELEASE)
{
    // Values of two different fields stand together here: kEnded, kRefused and kRefusedToo are
    // kinds, kReleased and kGraduated are results. That is why 4 may occur twice; each must be
    // compared with its own field.
    enum
    {
        kEnded = 3,
        kRefused = 4,
        kRefusedToo = 5,
        kReleased = 2,
        kGraduated = 4,
    };
    const auto answer = msg.Body<FriendTeamAnswer>();
    if (!answer)
        return;
    // The invitation is closed for each answer, whatever its kind and result.
    CloseDialog(CFFriendTeamInviteDlg::kId);
    // Graduation is the one case that keeps the leader's window, so it returns before the close at
    // the end. A visible window is only refreshed; a hidden one is shown.
    if (answer->kind == kEnded && answer->result == kGraduated)
    {
        ShowBox(InterfaceText(6570), MessageBoxText(1479));
        if (auto* const dialog = GetOrOpenDialog<CFFriendTeamLeaderDlg>())
            dialog->IsVisible() ? dialog->Refresh() : dialog->ShowTeam(true);
        return;
    }
    if (answer->kind == kEnded && answer->result == kReleased)
        ShowLine(NotifyText(3349));
    else if (answer->kind == kEnded && (answer->result == 1 || answer->result == 3))
    {
        // Results 1 and 3 also close the member's window, which the other branches leave open.
        ShowBox(InterfaceText(6449), MessageBoxText(1472));
        CloseDialog(CFFriendTeamMemberDlg::kId);
    }
    else if (answer->kind == kRefused || answer->kind == kRefusedToo)
        ShowLine(NotifyText(3335));
    // All answers but graduation end here, refusals among them.
    CloseDialog(CFFriendTeamLeaderDlg::kId);
}

// --- Kept for the dialogs ---

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIEND_TEAM_PERSON_STATUS)
{
    // Only the stored status changes here. Unlike the list message, this one neither opens nor
    // closes a window.
    if (const auto status = msg.Body<int32_t>())
        GetFriendTeam().status = *status;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIEND_TEAM_SUPPORT)
{
    const auto count = msg.Body<int32_t>();
    if (!count)
        return;
    // The old entries go only once the count has been read, so a message without one leaves them
    // in place. The new ones start right behind the count.
    GetFriendTeam().supports.clear();
    for (const FriendTeam::Support support : msg.Records<FriendTeam::Support>(sizeof *count, *count))
        GetFriendTeam().AddSupport(support);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIEND_TEAM_LEADERINFO)
{
    const auto leader = msg.Body<FriendTeamLeader>();
    if (!leader)
        return;
    auto& kept = GetFriendTeam().leader;
    // The notices further down compare their person with this id to tell the leader from a member,
    // so it has to be kept current.
    kept.personId = leader->personId;
    kept.level = leader->level;
    // The copy is given the size of the target, which bounds it by the kept field and not by the
    // message's.
    CopyText(kept.name, std::size(kept.name), leader->name);
    RefreshDialog<CFFriendTeamMemberDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIEND_TEAM_ENABLE)
{
    // This body is packed: it goes through UnpackedBody before the number can be read, while the
    // other handlers here read theirs directly.
    if (const auto enabled = UnpackedBody(msg).Body<int32_t>())
        GetFriendTeam().enabled = *enabled;
}

// --- Told ---

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIEND_TEAM_NOTICE)
{
    const auto notice = msg.Body<FriendTeamNotice>();
    if (!notice)
        return;
    const std::u16string_view name = notice->name;
    // This rests on the leader stored by the LEADERINFO handler, and it decides between the texts
    // for leader and member.
    const bool isLeader = notice->personId == GetFriendTeam().leader.personId;
    // Name and value are both offered to each text, and the person's id goes along with the line.
    const auto slideIn = [&](int32_t text)
    { GetResidentLogin().Add(NotifyText(text).WithValues(name, notice->value).c_str(), notice->personId.value, 1, 0); };
    switch (notice->kind)
    {
        case FriendTeamNotice::kEntered: slideIn(isLeader ? 3341 : 3340); break;
        case FriendTeamNotice::kLeft: slideIn(isLeader ? 3344 : 3343); break;
        case FriendTeamNotice::kExpelled:
        case FriendTeamNotice::kDissolved:
            // Both kinds are handled alike but for the text: 1481 for an expulsion, 1473 when the
            // team is dissolved.
            ShowBox(InterfaceText(6502),
                MessageBoxText(notice->kind == FriendTeamNotice::kExpelled ? 1481 : 1473).WithValues(name));
            RefreshDialog<CFFriendTeamLeaderDlg>();
            // The team is asked for anew only if the member's window exists; the answer then
            // chooses the window that fits the new status.
            if (GetDialog<CFFriendTeamMemberDlg>())
                AskForTeam(); // perhaps it was he
            break;
        default: break;
    }
}
