/*
 * Leads each event of a private chat to the window it belongs to. A talk between two is found by
 * its partner and a room by its id; where none is found, a whisper or a newly opened room takes
 * the first free slot, while later events of a room are dropped. The windows themselves hold the
 * talks, and the manager remembers only the last sender and receiver for RepeatWhisper. The list
 * of rejected persons is asked before a whisper is shown or begun.
 */
#include "dialogs/community/PrivateChatManager.h"

#include "dialogs/community/CFPrivateChatDlg.h"
#include "dialogs/community/CFPrivateChatRejectDlg.h"
#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/records/PrivateChat.h"

#include <algorithm>

// --- Windows ---------------------------------------------------------------------------------------------------------

static CFPrivateChatDlg* GetWindow(int32_t slot)
{
    // A slot is nothing but an offset to the first window id. Null means that the slot is free.
    return dynamic_cast<CFPrivateChatDlg*>(pclClient->GetDialog(CFPrivateChatDlg::kId + slot));
}

template <class Test>
static CFPrivateChatDlg* FindWindow(Test isIt)
{
    // The lowest slot that passes the test wins; free slots are skipped before the test sees them.
    for (int32_t slot = 0; slot < PrivateChatManager::kWindows; slot++)
        if (CFPrivateChatDlg* const window = GetWindow(slot); window && isIt(*window))
            return window;
    return nullptr;
}

static CFPrivateChatDlg* FindWindowOf(const PrivateChatMember& partner)
{
    return FindWindow([&](const CFPrivateChatDlg& window) { return window.MatchesPartner(partner); });
}

// Null when all ten are open.
static CFPrivateChatDlg* OpenWindow()
{
    for (int32_t slot = 0; slot < PrivateChatManager::kWindows; slot++)
        if (!GetWindow(slot))
            return dynamic_cast<CFPrivateChatDlg*>(pclClient->GetOrOpenDialog(CFPrivateChatDlg::kId + slot));
    CDialogInterface::Tell(NotifyText(40).WithValues(PrivateChatManager::kWindows));
    return nullptr;
}

static CFPrivateChatDlg* OpenRoomWindow(int32_t roomId)
{
    // With no slot free the player is told by OpenWindow, and the refusal goes out with the room's
    // id, so callers need only check for null.
    CFPrivateChatDlg* const window = OpenWindow();
    if (!window)
        CDialogInterface::Send(RoomRefusal{ roomId });
    return window;
}

CFPrivateChatDlg* PrivateChatManager::FindRoomWindow(int32_t roomId) const
{
    // Id 0 means a talk between two, so it is answered with null before a window is compared.
    return roomId ? FindWindow([&](const CFPrivateChatDlg& window) { return window.MatchesRoom(roomId); }) : nullptr;
}

// --- Between two -----------------------------------------------------------------------------------------------------

static bool IsPlayerHimself(const PrivateChatMember& partner)
{
    // A game master is exempt and may open a window to himself.
    return !pclClient->IsGameMaster() && CFPrivateChatDlg::IsSelf(partner);
}

// What somebody wants to be greeted with stands on top of a new window; a folded one blinks for it.
static CFPrivateChatDlg* OpenWhisperWindow(
    const PrivateChatMember& partner, const std::u16string& greeting, int32_t level, bool isFolded)
{
    CFPrivateChatDlg* const window = OpenWindow();
    if (window)
    {
        // The partner is set first: folding and the greeting then work on a window that already
        // knows whom it belongs to.
        window->OpenOneToOne(partner, level);
        window->SetMini(isFolded);
    }
    if (window && !greeting.empty())
        window->AddGreeting(partner, greeting);
    return window;
}

static constexpr int32_t kFirstLineColour = 2; // of a new window, whoever says it

void PrivateChatManager::OpenWhisper(
    const PrivateChatMember& partner, const char16_t* ownText, const std::u16string& greeting, int32_t level)
{
    // Nothing is said to the player here: for a rejected person or himself the call ends silently.
    if (IsRejected(partner) || IsPlayerHimself(partner))
        return;
    CFPrivateChatDlg* window = FindWindowOf(partner);
    // An open window is kept with its talk and only learns the partner's newer data. The greeting
    // is used for a new window alone.
    if (window)
        window->RenewPartner(partner, level);
    else
        window = OpenWhisperWindow(partner, greeting, level, false);
    if (!window)
        return;
    // Remembered only once there is a window, so a failed attempt does not change whom
    // RepeatWhisper finds.
    lastReceiver = partner;
    window->BeginTyping();
    // The text may be empty, which just opens the window for typing, but it may not be null.
    if (*ownText)
        window->AddOwnLine(ownText, kFirstLineColour);
}

void PrivateChatManager::OnWhisper(const PrivateChatMember& partner, const char16_t* text, int32_t roomId,
    int32_t colour, int32_t level, const std::u16string& greeting)
{
    // A whisper needs a text or a greeting to count. Rejection also holds for what the person says
    // in a room.
    if ((!*text && greeting.empty()) || IsRejected(partner) || IsPlayerHimself(partner))
        return;
    // A room id decides alone: the line never falls back to a window between two, even when one
    // with the same partner is open.
    CFPrivateChatDlg* window = roomId ? FindRoomWindow(roomId) : FindWindowOf(partner);
    if (window && !roomId)
        window->RenewPartner(partner, level);
    if (!window && !roomId) // what was said in a room that the player has left is lost
    {
        // It comes folded, so that a stranger's words do not take the keyboard or cover the game,
        // and its first line has the fixed colour instead of the one that was sent.
        window = OpenWhisperWindow(partner, greeting, level, true);
        colour = kFirstLineColour;
    }
    if (!window)
        return;
    if (*text)
        window->AddChatLine(std::u16string(partner.name), text, false, colour);
    // Also set by a line in a room, so a repeated whisper then goes to that speaker himself.
    lastSender = partner;
}

bool PrivateChatManager::RepeatWhisper()
{
    // Who wrote last goes before whom the player wrote to, whichever of the two came later.
    const PrivateChatMember partner = lastSender.who ? lastSender : lastReceiver;
    if (!partner.who)
        return false;
    if (CFPrivateChatDlg* const window = FindWindowOf(partner))
        window->BeginTyping(); // it may know him better by now
    else
        OpenWhisper(partner, u"");
    // True says only that there was a partner; OpenWhisper may still have opened nothing, as when
    // all slots are taken.
    return true;
}

// --- Rooms -----------------------------------------------------------------------------------------------------------

void PrivateChatManager::OnRoomOpened(const RoomOpened& room)
{
    // The count is checked before it becomes the length of the span over the members, and a second
    // message for an open room would otherwise take another slot.
    if (room.count < 1 || room.count > RoomOpened::kMembers || FindRoomWindow(room.room))
        return;
    if (CFPrivateChatDlg* const window = OpenRoomWindow(room.room))
    {
        window->ReplaceMembers(room.room, { room.members, size_t(room.count) });
        window->SetMini(true);
    }
}

void PrivateChatManager::OnRoomConverted(
    int32_t roomId, const PrivateChatMember& partner, const PrivateChatMember& added, const char16_t* greeting)
{
    // The talk between the two goes on in the same window, which becomes the room. Only when it
    // has been closed is a new slot taken.
    CFPrivateChatDlg* window = FindWindowOf(partner);
    if (!window)
        window = OpenRoomWindow(roomId);
    if (window)
        window->ConvertToRoom(roomId, partner, added, greeting);
}

void PrivateChatManager::OnRoomModeCleared(int32_t roomId, const PrivateChatMember& partner)
{
    if (CFPrivateChatDlg* const window = FindRoomWindow(roomId))
        window->SetPartner(partner);
}

void PrivateChatManager::OnMemberAdded(int32_t roomId, const PrivateChatMember& member)
{
    if (CFPrivateChatDlg* const window = FindRoomWindow(roomId))
        window->AddMember(member);
}

void PrivateChatManager::OnMemberRemoved(int32_t roomId, const PrivateChatMember& member, bool notice)
{
    if (CFPrivateChatDlg* const window = FindRoomWindow(roomId))
        window->RemoveMember(member, notice);
}

void PrivateChatManager::OnRoomLine(int32_t roomId, const std::u16string& text)
{
    if (CFPrivateChatDlg* const window = FindRoomWindow(roomId))
        window->AddNotice(text);
}

void PrivateChatManager::OnPartnerLine(const PrivateChatMember& partner, const std::u16string& text)
{
    if (CFPrivateChatDlg* const window = FindWindowOf(partner))
        window->AddNotice(text);
}

void PrivateChatManager::AddLineToSlot(int32_t slot, const std::u16string& text)
{
    if (CFPrivateChatDlg* const window = slot < kWindows ? GetWindow(slot) : nullptr)
        window->AddNotice(text);
}

// --- Whom the player does not hear -----------------------------------------------------------------------------------

static void RefreshRejectWindow()
{
    auto* const window = pclClient->GetDialog<CFPrivateChatRejectDlg>();
    // A hidden window is left alone, so the list is filled again only while it can be seen.
    if (window && window->IsVisible())
        window->FillList();
}

bool PrivateChatManager::IsRejected(const FullPersonId& who) const
{
    const auto isHe = [&](const Reject& reject)
    { return reject.personId == who.NumberThere() && !AreServersApart(reject.server, who.GetServer()); };
    // An empty id is never rejected. The number alone is not enough: the servers must not be apart
    // either.
    return who && std::ranges::any_of(rejects, isHe);
}

bool PrivateChatManager::IsRejectedName(const char16_t* name, int32_t server) const
{
    // The empty name has to be stopped here, because free places have empty names and would match
    // it.
    return name && *name &&
           std::ranges::any_of(rejects,
               [&](const Reject& reject) { return reject.name == name && !AreServersApart(reject.server, server); });
}

PersonId PrivateChatManager::FindRejectedId(const char16_t* name) const
{
    // Looks at the name only, not at the server, and takes the first place that has it.
    const auto one = name && *name ? std::ranges::find(rejects, name, &Reject::name) : rejects.end();
    return one == rejects.end() ? PersonId{ -1 } : one->personId;
}

void PrivateChatManager::AddReject(const Reject& reject)
{
    // Person 0 marks a free place. The new entry is dropped silently when its id is below 1, its
    // name is empty or already rejected, or all 50 places are taken.
    const auto free = std::ranges::find(rejects, PersonId(), &Reject::personId);
    if (reject.personId.value < 1 || reject.name.empty() || IsRejectedName(reject.name.c_str()) ||
        free == rejects.end())
        return;
    *free = reject;
    RefreshRejectWindow();
}

void PrivateChatManager::RemoveReject(const char16_t* name, PersonId personId)
{
    // Both id and name must fit. The emptied place stays where it is and can be used again by
    // AddReject, so readers of the list must expect gaps.
    for (Reject& reject : rejects)
        if (reject.personId == personId && reject.name == name)
            reject = {};
    RefreshRejectWindow();
}

void PrivateChatManager::ClearRejects() { rejects = {}; }

void PrivateChatManager::RequestRejectList() const { CDialogInterface::Send(RejectListRequest()); }
