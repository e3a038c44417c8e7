// Duels, and combat matches in rooms.
#include "base/NamedText.h"
#include "client/msg/ClientMsgMap.h"
#include "dialogs/battle/CFBattleObserverDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/pvp/CFCombatDlg.h"
#include "dialogs/pvp/CFCombatInvitationDlg.h"
#include "dialogs/pvp/CFCombatRegisterDlg.h"
#include "dialogs/pvp/CFCombatSecretDlg.h"
#include "dialogs/pvp/CFPKAcceptDlg.h"
#include "dialogs/pvp/CFReservationObserveDlg.h"
#include "dialogs/world/CFObjWaitDlg.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "ui/MsgBoxInfo.h"

// A challenge needs a challenger: an id of 0 or less opens no invitation.
ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEJOINWAITPK)
{
    const auto challenge = msg.Body<DuelChallenge>();
    if (challenge && challenge->charId.value > 0)
        InvitationDlg::Invite<CFPKAcceptDlg>(*challenge);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_COMBAT_COMBATLIST)
{
    const auto page = msg.Body<CombatRoomPage>();
    if (auto* const rooms = GetDialog<CFCombatDlg>(); rooms && page)
        rooms->SetRoomList(*page);
}

// Sets the notice and the blinking together, so the two cannot drift apart. Without the shortcut
// menu the call does nothing and is not made up for later.
static void MarkCombat(bool on)
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
    {
        menu->SetMenuNotify(kCombatButton, on);
        menu->SetButtonBlink(kCombatButton, on);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_COMBAT_REGISTER)
{
    const auto personId = msg.Body<int32_t>();
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!personId || !self)
        return;
    // The news may concern somebody else's registration. If the player's id is 7 and the message
    // says 7, his form closes and the room list hears OnRegistered; if it says 9, the form stays
    // and the list just fetches its page again.
    const bool isOwn = *personId == self->GetPersonId().value;
    if (auto* const form = isOwn ? GetDialog<CFCombatRegisterDlg>() : nullptr)
        form->CloseWithNotice();
    if (auto* const rooms = GetDialog<CFCombatDlg>())
        isOwn ? rooms->OnRegistered() : rooms->RefreshPage();
    if (!GetBattleManager().IsRunning())
        MarkCombat(true); // who fights is not called away
}

ON_GAMEMSG(GAMEMSG_RESPONSE_COMBAT_ROOM_EMPTY) { MarkCombat(false); }

ON_GAMEMSG(GAMEMSG_RESPONSE_COMBAT_ACCEPT)
{
    constexpr int32_t seconds = 30;
    // The wait of 30 seconds starts first, then the invitation that led to it is closed; that
    // happens even if the wait dialog could not be had.
    if (auto* const wait = GetOrOpenDialog<CFObjWaitDlg>())
        wait->StartWait(seconds, 0, 1);
    CloseDialog(CFCombatInvitationDlg::kId);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_COMBAT_CANCEL)
{
    const auto result = msg.Body<int32_t>();
    if (!result)
        return;
    // Only a result above 0 ends the waiting. The room list below is told in both cases and gets
    // the outcome as true or false.
    if (*result > 0)
        CloseDialog(CFObjWaitDlg::kId); // there is nothing to wait for
    if (auto* const rooms = GetDialog<CFCombatDlg>())
        rooms->OnCancelled(*result > 0);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_COMBAT_RESULT)
{
    const auto result = msg.Body<CombatResult>();
    if (!result)
        return;
    if (auto* const rooms = GetDialog<CFCombatDlg>())
        rooms->OnResult();
    // The room list has been told by now, whoever won. The box needs both a winner and a prize
    // above 0, so a fight without either ends without a window.
    if (result->winner > 0 && result->prize > 0)
        ShowBox(MessageBoxText(745), MessageBoxText(746).With(u"$money", GroupedNumber(result->prize)));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_COMBAT_INVITATION)
{
    if (const auto room = msg.Body<CombatRoom>())
        InvitationDlg::Invite<CFCombatInvitationDlg>(*room);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_COMBAT_SECRET)
{
    const auto result = msg.Body<int32_t>();
    if (!result)
        return;
    // 1 is the one result that also closes the registration form. With another result the form
    // stays open, so the player keeps what he has entered there.
    if (auto* const form = *result == 1 ? GetDialog<CFCombatRegisterDlg>() : nullptr)
        form->CloseWithNotice();
    // The window for the secret closes whatever the result, and the room list takes input again,
    // so that a refusal does not leave it locked.
    CloseDialog(CFCombatSecretDlg::kId);
    if (auto* const rooms = GetDialog<CFCombatDlg>())
        rooms->SetInputEnabled(true);
}

// --- Watching --------------------------------------------------------------------------------------------------------

static std::u16string Opponents(TextId text, const CombatShow& show)
{
    return text.With(u"name1", show.names[0], u"name2", show.names[1]);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_COMBAT_OBSERVER)
{
    const auto show = msg.Body<CombatShow>();
    if (!show)
        return;
    // The fight's number is copied into the callback, because show is a local of this handler and
    // is gone by the time the player answers.
    AskPlayer(MessageBoxText(586), Opponents(MessageBoxText(594), *show),
        [fight = int32_t(show->fight)] { CDialogInterface::Send(GAMEMSG_REQUEST_COMBAT_BOOKINGOBSERVER, fight); });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATTLEOBSERVERPLAYERNAME)
{
    if (auto* const sides = GetDialog<CFBattleObserverDlg>())
        sides->SetPlayerName(msg);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_COMBAT_BOOKINGOBSERVER)
{
    const auto show = msg.Body<CombatShow>();
    // The names go in through the same helper as in the question, with another text. The dialog is
    // opened only when the message has a body, so a message without one leaves no empty window
    // behind.
    if (auto* const reservation = show ? GetOrOpenDialog<CFReservationObserveDlg>() : nullptr)
        reservation->SetReservation(
            Opponents(InterfaceText(1231), *show).c_str(), CFReservationObserveDlg::kCombat, int8_t(show->fight));
}
