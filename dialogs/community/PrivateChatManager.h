// The private chats: which window shows which partner, and who is refused.
#pragma once

#include <cstdint>

class cltMsg;
struct PrivateChatMember;

class PrivateChatManager
{
public:
    void OnWhisper(
        const PrivateChatMember& partner, const char16_t* text, int32_t roomId, int32_t colour, int32_t level);
    void OnRoomOpened(const cltMsg& msg);
    void OnRoomConverted(const cltMsg& msg);
    void OnRoomModeCleared(const cltMsg& msg);
    void OnMemberAdded(const cltMsg& msg);
    void OnMemberRemoved(const cltMsg& msg);
    void OnRoomLine(const cltMsg& msg);
    bool IsRejectedName(const char16_t* name) const;
    int32_t FindRejectedId(const char16_t* name) const;
    bool IsRejectedId(int32_t personId) const;
    void ClearRejectEntries();
};
