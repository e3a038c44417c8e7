// The player's party and the invitations to others. The party's window keeps what is told here.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/community/CFPartyInviteDlg.h"
#include "dialogs/community/CFPartyModeDlg.h"
#include "dialogs/community/CFPartyNoticeDlg.h"
#include "dialogs/dungeon/CFRaidGroupInfoDlg.h"
#include "dialogs/dungeon/CFRaidGroupMemberStatusDlg.h"
#include "dialogs/event/CFPSApplyDlg.h"
#include "game/PlayerNews.h"
#include "game/char/CPartyMgr.h"
#include "game/char/cltCharClient.h"
#include "game/community/PartyNoticeList.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "net/records/PersonRequests.h"

// Hands the party's messages to the party dialog, which holds the party's state, and puts
// invitations before the player. Most changes pass through HandOn, which reads the record, calls
// the matching member of the dialog and refreshes the list of applicants. Party() opens the dialog
// where necessary, so that joining or leaving is recorded even if the window was not there. Raid
// parties and party notices live in shared objects outside the dialogs and are stored before the
// windows that show them are refreshed.
static CFPartyDlg* Party() { return pclClient->GetOrOpenDialog<CFPartyDlg>(); }

// --- Invitations -----------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_CREATEINVITE)
{
    if (const auto question = msg.Body<PartyQuestion>())
        InvitationDlg::Invite<CFPartyInviteDlg>(*question);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_INVITE)
{
    if (const auto invitation = msg.Body<PartyInvitation>())
        InvitationDlg::Invite<CFPartyInviteDlg>(*invitation);
}

// The server has found somebody whom the player could take along.
ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_PROMPT)
{
    const auto charId = msg.Body<int32_t>();
    const CFPartyDlg* const party = charId && *charId > 0 ? Party() : nullptr;
    if (!party)
        return;
    if (party->IsInParty())
    {
        // Inside a party the request goes out if his own member flag is 1; with another flag the
        // prompt ends here silently. Without a party, the dialog for founding one takes the id
        // instead.
        if (party->GetOwnMemberFlag() == 1)
            SendMsg(cltMsg(
                PartyInviteRequest::kType, PartyInviteRequest{ .charId = { *charId }, .party = party->GetPartyId() }));
    }
    else if (auto* const founding = GetOrOpenDialog<CFPartyModeDlg>())
        founding->InviteByCharId({ *charId });
}

// --- The party -------------------------------------------------------------------------------------------------------

template <class Record, auto function>
static void HandOn(const cltMsg& msg)
{
    // Record and function are template arguments, so a handler that pairs a record with a member
    // taking another type does not compile.
    const auto record = msg.Body<Record>();
    if (CFPartyDlg* const party = record ? Party() : nullptr)
        (party->*function)(*record);
    // Runs even if the record could not be read; it just shows again what is known.
    RefreshDialog<CFPSApplyDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_CREATEJOIN) { HandOn<PartyFounded, &CFPartyDlg::OnPartyCreated>(msg); }

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_JOIN) { HandOn<PartyJoined, &CFPartyDlg::OnPartyJoined>(msg); }

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_DELETE) { HandOn<int32_t, &CFPartyDlg::OnPartyDeleted>(msg); }

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_ADDUSER) { HandOn<PartyNewMember, &CFPartyDlg::OnMemberAdded>(msg); }

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_DELUSER)
{
    const auto gone = msg.Body<PartyMemberGone>();
    // Leaving and being removed by force share this handler. The message type is what tells
    // OnMemberLeft which of the two it was.
    if (CFPartyDlg* const party = gone ? Party() : nullptr)
        party->OnMemberLeft(gone->charId, msg.GetType() == GAMEMSG_RESPONSE_PARTY_FORCEDELUSER);
    RefreshDialog<CFPSApplyDlg>();
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_PARTY_FORCEDELUSER, GAMEMSG_RESPONSE_PARTY_DELUSER);

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_ALLUSER)
{
    const auto all = msg.Body<PartyMembers>();
    if (!all || all->party < 0)
        return;
    // The member block is read a second time, now as a RaidParty, from its offset within
    // PartyMembers. Taking [0] relies on the message having held a full PartyMembers, which was
    // checked above.
    const RaidParty members = msg.Records<RaidParty>(offsetof(PartyMembers, members), 1)[0];
    // In a raid group the party is filed under its group and both raid windows redraw that group.
    // Otherwise it is kept as his own party.
    if (const cltCharClient* const self = FindOwnChar(); self && self->GetRaidGroupId() >= 0)
    {
        GetRaidGroup().SetParty(all->group, members);
        if (auto* const list = GetDialog<CFRaidGroupInfoDlg>())
            list->RefreshParty(all->group);
        if (auto* const status = GetDialog<CFRaidGroupMemberStatusDlg>())
            status->RefreshParty(all->group);
    }
    else
        GetRaidGroup().KeepOwnParty(all->group, members);
    // Reads the same message once more for the party dialog, whichever branch was taken above.
    HandOn<PartyMembers, &CFPartyDlg::OnAllMembers>(msg);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_CHANGELEADER)
{
    const auto change = msg.Body<PartyLeaderChange>();
    CFPartyDlg* const party = change ? Party() : nullptr;
    if (!party)
        return;
    party->OnLeaderChanged(change->charId);
    RefreshDialog<CFPSApplyDlg>(); // who leads applies for all
    AddNews(NotifyText(1949).With(u"CharName", change->name));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_MAPPOS)
{
    const auto place = msg.Body<PartyMemberPlace>();
    // A map place does not open the window, unlike the changes of membership.
    if (auto* const party = place ? GetDialog<CFPartyDlg>() : nullptr)
        party->SetMemberMapPos(*place);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_NOTIFYEXP) { HandOn<PartyMemberState, &CFPartyDlg::OnMemberStatus>(msg); }

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTYFOLLOW)
{
    const auto following = msg.Body<PartyFollowing>();
    auto* const party = following ? GetDialog<CFPartyDlg>() : nullptr;
    // The slot counts within one party, so a value for another party than the current one is
    // dropped.
    if (party && party->GetPartyId() == following->party)
        party->SetMemberFollowValue(following->slot, following->value);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CHANGE_SEARCHMODE) { HandOn<uint8_t, &CFPartyDlg::OnSearchModeChanged>(msg); }

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDCREATEPARTY)
{
    const auto founded = msg.Body<PartyOfRaid>();
    // A negative party, leader id or level drops the whole message before the dialog sees it.
    if (founded && founded->party >= 0 && founded->leader.charId.value >= 0 && founded->leader.level >= 0)
        HandOn<PartyOfRaid, &CFPartyDlg::OnRaidPartyCreated>(msg);
}

// --- Who looks for others --------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_PARTYNOTICE_INFO)
{
    PartyNoticeList& notices = GetPartyManager().GetNotices();
    // Emptied first, since fewer notices may come than were there before.
    notices.Reset();
    const auto records = msg.Records<PartyNoticeEntry>(0, PartyNoticeList::kEntries);
    int32_t place = 0;
    // Goes from the last record to the first; the test comes before the decrement, so index 0 is
    // still visited and an empty list ends at once. Invalid records use up no place: of three
    // records with a bad middle one, records[2] gets place 0 and records[0] place 1.
    for (size_t i = records.size(); i-- > 0;) // the latest stands last
        if (const PartyNoticeEntry notice = records[i]; notice.IsValid())
            notices.Set(place++, notice);
    // Has to follow the loop, as it counts what was set there.
    notices.Recount();
    RefreshDialog<CFPartyNoticeDlg>();
}

// Somebody does not want to come along.
ON_GAMEMSG(GAMEMSG_RESPONSE_PARTY_INVITEREJECT)
{
    const std::u16string name(FieldText(msg.Records<char16_t>(0, 24)));
    if (!name.empty())
        ShowBox(MessageBoxText(264), MessageBoxText(265).WithValues(name));
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_RAIDGROUPINVITEREJECT, GAMEMSG_RESPONSE_PARTY_INVITEREJECT);

// … whom he has invited by name, while he was alone.
ON_GAMEMSG(GAMEMSG_RESPONSE_CHATORDER)
{
    struct Found
    {
        int32_t result; // 0: good
        CharId charId;
    };
    const auto found = msg.Body<Found>();
    if (found && found->result != 0)
        return ShowBox(MessageBoxText(194), std::u16string(MessageBoxText(195).Get())); // nobody of that name is here
    if (auto* const invitation = found ? GetOrOpenDialog<CFPartyModeDlg>() : nullptr)
        invitation->InviteByCharId(found->charId);
}
