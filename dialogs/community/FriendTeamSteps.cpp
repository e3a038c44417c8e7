/*
 * Carries out the steps that the friend team windows share: acting on one friend, opening the
 * tickets and asking for the team. The friend arrives as a number and a name, and each action
 * takes the one it needs or both.
 */
#include "dialogs/community/FriendTeamSteps.h"

#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/event/CFTicketDlg.h"
#include "dialogs/menu/PopUpMenu.h"
#include "game/cltClient.h"
#include "game/community/cltPostOfficeStore.h"
#include "game/housing/cltHousingManagerClient.h"
#include "net/GameRequest.h"
#include "net/records/FriendTeam.h"
#include "ui/cltDUIManager.h"

// An action outside the enum matches no case and does nothing.
void ActOnFriend(CDialogInterface& window, FriendAction action, const TeamFriend& who, int32_t warpKind)
{
    switch (action)
    {
        case FriendAction::Party: InviteToParty({}, who.personId); break;
        case FriendAction::Warp:
            // The warp is not sent at once: the request is handed to a question that names the
            // friend.
            window.AskToSend(InterfaceText(943), MessageBoxText(544).WithValues(who.name),
                GAMEMSG_REQUEST_FRIEND_TEAM_WARP, FriendTeamWarp{ .kind = warpKind, .personId = who.personId });
            break;
        case FriendAction::Talk: pclClient->RequestSecretChat(who.personId, who.name.c_str()); break;
        case FriendAction::Letter:
            // TeamFriend holds no server, so the post office gets kHomeNotTold in its place.
            if (auto* const post = pclClient->GetOrOpenDialog<CFPostOfficeBaseDlg>())
                post->OpenForName(who.name.c_str(), kHomeNotTold);
            break;
        case FriendAction::Home: pclClient->GetHousingManager().VisitAcquaintance(who.personId); break;
    }
}

void OpenTickets()
{
    if (auto* const tickets = pclClient->GetOrOpenDialog<CFTicketDlg>())
    {
        tickets->Show();
        pclClient->GetDUIManager().ActivateDialog(tickets, false);
    }
}

void AskForTeam() { CDialogInterface::Send(GAMEMSG_REQUEST_FRIEND_TEAM_LIST, int32_t(0)); }
