// The private chats: which of ten windows shows whose words, and who may not write to the player.
#pragma once

#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "net/records/PrivateChat.h"

#include <array>
#include <cstdint>
#include <string>

class CFPrivateChatDlg;
struct RoomOpened;

class PrivateChatManager
{
public:
    static constexpr int32_t kWindows = 10, kRejects = 50;

    struct Reject
    {
        PersonId personId; // 0: a free place
        std::u16string name;
        bool online = false;
        int32_t server = 0;
    };

    // --- Conversations ---
    void OpenWhisper(const PrivateChatMember& partner, const char16_t* ownText, const std::u16string& greeting = {},
        int32_t level = 0); // the player begins
    void OnWhisper(const PrivateChatMember& partner, const char16_t* text, int32_t roomId, int32_t colour,
        int32_t level, const std::u16string& greeting = {});
    bool RepeatWhisper(); // to who wrote last, else to whom the player wrote; false: there was nobody
    void OnRoomOpened(const RoomOpened& room);
    void OnRoomConverted(
        int32_t roomId, const PrivateChatMember& partner, const PrivateChatMember& added, const char16_t* greeting);
    void OnRoomModeCleared(int32_t roomId, const PrivateChatMember& partner);
    void OnMemberAdded(int32_t roomId, const PrivateChatMember& member);
    void OnMemberRemoved(int32_t roomId, const PrivateChatMember& member, bool notice = true);
    void OnRoomLine(int32_t roomId, const std::u16string& text); // from the system, as the next two
    void OnPartnerLine(const PrivateChatMember& partner, const std::u16string& text);
    void AddLineToSlot(int32_t slot, const std::u16string& text);
    CFPrivateChatDlg* FindRoomWindow(int32_t roomId) const;

    // --- Whom the player does not hear ---
    bool IsRejected(const FullPersonId& who) const;
    bool IsRejected(const PrivateChatMember& member) const
    {
        return IsRejected(
            { member.shownServer ? member.shownServer : member.who.GetServer(), member.who.NumberThere() });
    }
    bool IsRejectedName(const char16_t* name, int32_t server = 0) const;
    PersonId FindRejectedId(const char16_t* name) const; // -1 when he is heard
    void AddReject(const Reject& reject);
    void RemoveReject(const char16_t* name, PersonId personId);
    void ClearRejects();
    void RequestRejectList() const;
    const std::array<Reject, kRejects>& GetRejects() const { return rejects; }

private:
    PrivateChatMember lastSender, lastReceiver; // person 0: nobody
    std::array<Reject, kRejects> rejects;
    Lives ofHero{ LivesFor::Hero, *this };
};
