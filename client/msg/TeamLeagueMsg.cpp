// The team league of the battlefield: its phases, the own team, matches and what they bring.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/league/CFBFTeamLeagueApplyDlg.h"
#include "dialogs/league/CFBFTeamLeagueInviteSelectDlg.h"
#include "dialogs/league/CFBFTeamLeagueMatchListDlg.h"
#include "dialogs/league/CFBFTeamLeagueRewardBoardDlg.h"
#include "dialogs/league/CFBFTeamLeagueRoominfoBaseDlg.h"
#include "dialogs/league/CFBFTeamLeagueSelectSolDlg.h"
#include "dialogs/league/CFBFTeamLeagueShowApplySolDlg.h"
#include "dialogs/league/CFBFTeamLeagueVsDlg.h"
#include "dialogs/league/CFBFTeamSelectUserMode.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/league/cltBFTeamLeagueRecords.h"
#include "net/GameRequest.h"

#include <algorithm>

// Follows the team league from application to reward. The status message marks the menu and opens
// the application form, or at the end clears everything through LeaveTeam, which a cancelled
// application uses too. Applying goes by steps the server names: choosing a mode, naming
// mercenaries, and done. The last step asks for the room, and the room's answer asks for the
// status, which sets the countdown. Mode, slots and room are kept in the player's own
// cltCharClient; matches, team names and recent results in the team league data.
static void LeaveTeam(cltCharClient& self)
{
    constexpr int32_t none = -1;
    for (const WindowId dialog :
        { CFBFTeamLeagueRoominfoBaseDlg::kId, CFBFTeamLeagueSelectSolDlg::kId, CFBFTeamLeagueShowApplySolDlg::kId })
        pclClient->CloseDialog(dialog);
    pclClient->GetTeamLeagueData().ClearMatchList();
    self.GetStatus().ClearFlags(cltCharStatus::LeagueApplied); // else he would go on talking to the league alone
    self.SetTeamLeagueMode(0);
    self.SetTeamLeagueRoom(none);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BFTEAMLEAGUE_STATUS)
{
    // Statuses from 21 on belong to the relay. The league ends with 7 and the relay with 27, and
    // both lead to the same clearing up.
    constexpr uint8_t over = 7, relayOver = 27, firstOfRelay = 21;
    const auto told = msg.Body<TeamLeagueStatus>();
    cltCharClient* const self = FindOwnChar();
    if (!told || told->status == 0 || !self)
        return;
    if (told->status == over || told->status == relayOver)
    {
        MarkMenu({ kTeamLeagueButton }, false);
        CloseDialog(CFBFTeamLeagueApplyDlg::kId);
        InvitationDlg::SendHome(CFBFTeamLeagueInviteSelectDlg::kId);
        return LeaveTeam(*self);
    }
    // Status 5 gives true and status 22 gives false. This is set before the check for mere counts,
    // so such a message updates it too.
    GetTeamLeagueData().SetOpenHere(told->status < firstOfRelay);
    // A message with counts alone updates a form that exists already. It opens nothing and does
    // not mark the menu.
    if (told->countsOnly)
    {
        if (auto* const form = GetDialog<CFBFTeamLeagueApplyDlg>())
            form->SetApplyCount(told->applicants);
        return;
    }
    MarkMenu({ kTeamLeagueButton });
    if (auto* const form = GetOrOpenDialog<CFBFTeamLeagueApplyDlg>())
    {
        form->SetStatus(*told);
        form->Show();
    }
    // The countdown goes only to a room window that exists. The room handler therefore opens its
    // window first and asks for the status afterwards.
    if (auto* const room = GetDialog<CFBFTeamLeagueRoominfoBaseDlg>())
        room->SetCountdown(told->milliseconds, told->status);
}

// --- The own team ----------------------------------------------------------------------------------------------------

static void KeepSlots(cltCharClient& self, const uint8_t (&slots)[4])
{
    // Copies all four slots, so the destination must have room for four.
    std::ranges::copy(slots, self.GetTeamLeagueSlots());
}

// The mode is read from the character and not passed in, so callers must store a new mode before
// they call this.
static void ShowMercenaries(const cltCharClient& self, int32_t joins)
{
    if (auto* const window = pclClient->GetOrOpenDialog<CFBFTeamLeagueShowApplySolDlg>())
    {
        window->SetJoinedTeam(joins);
        window->SetMode(self.GetTeamLeagueMode());
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BFTEAMLEAGUE_APPLY)
{
    const auto told = msg.Body<TeamLeagueApplied>();
    cltCharClient* const self = FindOwnChar();
    // A team number below 1 is no application, and the whole message is dropped.
    if (!told || told->team < 1 || !self)
        return;
    switch (told->step)
    {
        case TeamLeagueApplied::kChoosesMode:
            if (auto* const choice = GetOrOpenDialog<CFBFTeamSelectUserMode>())
            {
                choice->SetPlace(told->joins);
                choice->Show();
            }
            break;
        case TeamLeagueApplied::kNamesMercenaries:
            KeepSlots(*self, told->slots);
            // With kNoTeamMode the mode held so far stays. The check must come before the cast,
            // which would otherwise turn that value into a mode.
            if (told->mode != kNoTeamMode)
                self->SetTeamLeagueMode(uint8_t(told->mode));
            ShowMercenaries(*self, told->joins);
            break;
        case TeamLeagueApplied::kIsDone:
            // The answer to this opens the room window, which in turn asks for the status.
            CDialogInterface::Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_ROOMINFO, int32_t(1));
            break;
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BFTEAMLEAGUE_SETUSERMODE)
{
    const auto told = msg.Body<TeamLeagueModeNews>();
    cltCharClient* const self = FindOwnChar();
    if (!told || !self)
        return;
    // Slots and mode are both stored before ShowMercenaries, which takes the mode from the
    // character.
    KeepSlots(*self, told->slots);
    self->SetTeamLeagueMode(told->mode);
    ShowMercenaries(*self, told->joins);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BFTEAMLEAGUE_SETAPPLYSOL)
{
    const auto told = msg.Body<TeamLeagueSlots>();
    // Only the slots are kept; no window is opened or told.
    if (cltCharClient* const self = told ? FindOwnChar() : nullptr)
        KeepSlots(*self, told->slots);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BFTEAMLEAGUE_CANCLE)
{
    // The message's body is not read: its arrival alone ends the application.
    if (cltCharClient* const self = FindOwnChar())
        LeaveTeam(*self);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BFTEAMLEAGUE_ROOMINFO)
{
    const auto room = msg.Body<BFTeamRoomInfo>();
    cltCharClient* const self = FindOwnChar();
    // A negative room leaves the window and the stored room id untouched, and no status is asked
    // for.
    if (!room || room->room < 0 || !self)
        return;
    if (auto* const window = GetOrOpenDialog<CFBFTeamLeagueRoominfoBaseDlg>())
        window->SetRoomInfo(*room);
    self->SetTeamLeagueRoom(room->roomId);
    CDialogInterface::Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_STATUS, int32_t(1));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BFTEAMLEAGUE_INVITEPARTY)
{
    const auto invitation = msg.Body<TeamLeagueInvitation>();
    // Team 0 is accepted here, while the answer to an application needs a team of at least 1.
    if (invitation && invitation->team >= 0)
        InvitationDlg::Invite<CFBFTeamLeagueInviteSelectDlg>(*invitation);
}

// --- Matches ---------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_BFTEAMLEAGUE_MATCHLIST)
{
    const auto matches = msg.Body<TeamLeagueMatches>();
    if (!matches)
        return;
    // Must come before FillList, which is handed no matches and so depends on the stored ones.
    GetTeamLeagueData().SetMatchList(*matches);
    if (auto* const list = GetOrOpenDialog<CFBFTeamLeagueMatchListDlg>())
        list->FillList();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BFTEAMLEAGUE_MATCHINFO)
{
    const auto match = msg.Body<BFTeamMatchInfo>();
    if (!match)
        return;
    // The names are kept in the league data besides being shown, so they do not depend on the
    // window being there.
    GetTeamLeagueData().SetTeamNames(*match);
    if (auto* const versus = GetOrOpenDialog<CFBFTeamLeagueVsDlg>())
        versus->Fill(*match);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BFTEAMLEAGUE_REWARD)
{
    const auto reward = msg.Body<BFTeamRewardInfo>();
    if (auto* const board = reward ? GetOrOpenDialog<CFBFTeamLeagueRewardBoardDlg>() : nullptr)
        board->Fill(*reward);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BFTEAMLEAGUETOTALRECORDINFO)
{
    // The record is read here only to check it. What is kept is the message itself, and a negative
    // team leaves an earlier one in place.
    if (const auto record = msg.Body<TeamLeagueRecord>(); !record || record->team < 0)
        return;
    KeepMsg(msg);
    RefreshDialog<CFPersonalInfoDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BFTEAMLEAGUERECENTRECORDINFO)
{
    const auto results = msg.Body<TeamLeagueResults>();
    if (!results || results->team < 0)
        return;
    // The recent results are stored in the league data, unlike the total record, which stays a
    // kept message. Storing comes before the refresh so that the dialog can show them.
    GetTeamLeagueData().SetResults(*results);
    RefreshDialog<CFPersonalInfoDlg>();
}
