// What happens at the messenger, as its library reports it: a code, and a record that belongs to the code.
#pragma once

#include "messenger/MessengerRecords.h"

#include <memory>

// The common face of all events, whatever record they carry. Code that holds one through this type
// compares GetCode() with the kCode of an alias below, and may treat the object as that alias only
// when the two are equal, because the fields are out of reach from here.
class CQYEvent : public CQYSerializable
{
public:
    // The tag and the version are the same for all events, so they cannot tell one kind of event
    // from another. That is left to the code.
    explicit CQYEvent(uint32_t code) : CQYSerializable(QYTag("eo"), 1), code(code) {}
    uint32_t GetCode() const { return code; }

private:
    // Set once by the constructor and not among the fields that QYEvent encodes. This is why
    // DecodeMessengerEvent must be given the code beside the frame.
    uint32_t code;
};

// Ties a code to the list of field types that travels with it. The order of the types is part of
// the format: inserting, removing or swapping one changes how a frame is read. The code is part of
// the type too, so the events 0x1001 and 0x1002 remain different types although both hold a single
// uint32_t.
template <uint32_t eventCode, class... Fields>
class QYEvent : public CQYEvent
{
public:
    // Known at compile time, so it can serve as a case label without an event at hand.
    static constexpr uint32_t kCode = eventCode;

    QYEvent() : CQYEvent(eventCode) {}
    // Fields are reached by position, counted from 0: for CQYSpecialEvent, Get<0>() is the
    // uint32_t and Get<1>() the QYText<255>. An index past the last field does not compile. The
    // reference points into the event and is valid only as long as the event lives.
    template <size_t index>
    auto& Get()
    {
        return std::get<index>(fields);
    }

private:
    // Both directions hand over the same tuple, so writing and reading follow one list of types
    // and cannot drift apart.
    void EncodeFields(CQYStreamEncoder& out) const override { out(fields); }
    void DecodeFields(CQYSerializableDecoder& in) override { in(fields); }

    // The braces set numbers to zero and leave vectors and optionals empty, so an event can be
    // read before anything has been decoded into it.
    std::tuple<Fields...> fields{};
};

// The caller owns the event and gets it as the base type. Each alias below needs a code of its
// own; 0x1015 belongs to none of them.
std::unique_ptr<CQYEvent> CreateMessengerEvent(uint32_t code); // null for a code without a record
// A record that does not fit leaves the event empty.
std::unique_ptr<CQYEvent> DecodeMessengerEvent(uint32_t code, std::span<const std::byte> frame);

// --- The messenger itself ---
using CQYMessengerReplyEvent = QYEvent<0x1001, uint32_t>;
using CQYMsgConnectionClosedEvent = QYEvent<0x1002, uint32_t>;
using CQYRefreshEvent = QYEvent<0x1003, uint32_t>;
using CQYSpecialEvent = QYEvent<0x1004, uint32_t, QYText<255>>;
using CQYRequestNewFriendEvent = QYEvent<0x1005, CQYRequestNewFriendData>;
using CQYServerMessageEvent = QYEvent<0x1006, CQYMessageData>;
using CQYCustomMessageEvent = QYEvent<0x1007, CQYMessageData>;
using CQYNoteInstantMsgEvent = QYEvent<0x1008, CQYNoteInfo>;
using CQYRefreshMessageEvent = QYEvent<0x1009, uint32_t>;
using CQYFindUserReplyEvent = QYEvent<0x100A, uint32_t>;
using CQYInviteVirtualUserEvent = QYEvent<0x100B, uint64_t, uint32_t, uint32_t, uint32_t, uint32_t, uint32_t, uint32_t,
    QYText<63>, QYText<63>, QYText<255>>;
using CQYUserInfoEvent = QYEvent<0x100C, CQYRealUserInfo>;
using CQYGuildOnlineInfoEvent = QYEvent<0x100D, CQYGuildOnlineInfo>;
using CQYRealFriendInfoChangedEvent = QYEvent<0x100E, uint32_t, CQYRealFriendInfo, std::optional<CQYAvatarFullInfo>>;
using CQYVirtualFriendInfoChangedEvent = QYEvent<0x100F, uint32_t, CQYVirtualFriendInfo>;
using CQYFriendInfoChangedEvent = QYEvent<0x1010, CQYFriendInfo, std::optional<CQYAvatarFullInfo>>;
using CQYNotifyEvent = QYEvent<0x1011, uint32_t, uint32_t, uint32_t, uint64_t, uint64_t, QYText<1023>, QYText<1023>>;
using CQYGuildOnlineInfoExEvent = QYEvent<0x1012, CQYGuildOnlineInfoEx>;
using CQYGuildChatMessageEvent = QYEvent<0x1013, uint64_t, uint64_t, uint8_t, CQYChatMessage>;
using CQYCustomNotifyEvent = QYEvent<0x1014, CQYCustomNotifyData>;
using CQYNoteInfoEvent = QYEvent<0x1016, CQYNoteInfo2>;
using CQYAuthConnectionClosedEvent = QYEvent<0x1017, uint32_t>;

// --- Chat rooms ---
using CQYCRChatRoomCreatedEvent = QYEvent<0x9001, uint32_t, CQYChatRoomInfo, CQYChatRoomMemberInfo>;
using CQYCRChatRoomEstablishedEvent = QYEvent<0x9002, uint32_t, CQYChatRoomInfo, CQYChatRoomMemberInfo>;
using CQYCRChatRoomErrorEvent = QYEvent<0x9003, uint32_t, uint32_t>;
using CQYCRChatRoomMemberEvent = QYEvent<0x9004, uint32_t, uint32_t, std::vector<CQYChatRoomMemberInfo>,
    CQYChatRoomMemberInfo, CQYChatRoomMemberInfo>;
using CQYCRChatRoomInfoEvent = QYEvent<0x9005, uint32_t, CQYChatRoomInfo, CQYChatRoomMemberInfo>;
using CQYCRChatRoomMessageReceivedEvent = QYEvent<0x9006, uint32_t, CQYChatMessage, uint8_t, uint8_t>;
using CQYCRChatRoomCreatedExEvent = QYEvent<0x9007, uint32_t, CQYChatRoomInfoEx, CQYChatRoomMemberInfo>;
using CQYCRChatRoomEstablishedExEvent = QYEvent<0x9008, uint32_t, CQYChatRoomInfoEx, CQYChatRoomMemberInfo>;
using CQYCRChatRoomInfoExEvent = QYEvent<0x9009, uint32_t, CQYChatRoomInfoEx, CQYChatRoomMemberInfo>;

// --- Sessions of a game, their chats and files ---
using CQYGSSessionCreatedEvent =
    QYEvent<0xA001, uint32_t, CQYSessionInfo, std::vector<CQYSessionMemberInfo>, uint8_t, uint8_t>;
using CQYGSSessionEstablishedEvent =
    QYEvent<0xA002, uint32_t, CQYSessionInfo, std::vector<CQYSessionMemberInfo>, uint8_t>;
using CQYGSSessionFailedEvent = QYEvent<0xA003, uint32_t, CQYSessionInfo>;
using CQYGSSessionClosedEvent = QYEvent<0xA004, uint32_t, CQYSessionInfo>;
using CQYGSSessionInfoChangedEvent = QYEvent<0xA005, uint32_t, CQYSessionInfo>;
using CQYGSNewMemberJoinedEvent = QYEvent<0xA006, uint32_t, CQYSessionMemberInfo>;
using CQYGSMemberLeavedEvent = QYEvent<0xA007, uint32_t, CQYSessionMemberInfo>;
using CQYGSMemberInfoChangedEvent = QYEvent<0xA008, uint32_t, CQYSessionMemberInfo, CQYSessionMemberInfo>;
using CQYGSSessionInfoEvent = QYEvent<0xA009, uint32_t, CQYSessionInfo, std::vector<CQYSessionMemberInfo>, uint8_t>;
using CQYGSInviteRejectedEvent = QYEvent<0xA00A, uint32_t, CQYSessionInfo, QYText<63>, QYText<63>, uint32_t>;
using CQYCSChatMessageReceivedEvent = QYEvent<0xA101, uint32_t, CQYChatMessage, uint8_t>;
using CQYCSMultiChatCreatedEvent = QYEvent<0xA102, uint32_t, uint32_t>;
using CQYFUSFileUploadEventReceivedEvent = QYEvent<0xA201, uint32_t, std::vector<CQYFileEvent>>;
using CQYFDSFileDownloadEventReceivedEvent = QYEvent<0xA301, uint32_t, std::vector<CQYFileEvent>>;
using CQYWSWhiteBoardMsgReceivedEvent = QYEvent<0xA401, uint32_t, QYBlock<32768>>;
using CQYWSWhiteBoardAckReceivedEvent = QYEvent<0xA402, uint32_t, uint32_t>;
using CQYWSAssocSerialKeyEvent = QYEvent<0xA403, uint32_t, uint32_t>;

// --- The rest ---
using CQYAttendanceEventEvent = QYEvent<0xB001, uint32_t, uint32_t>;

// --- Channels ---
using CQYChannelErrorEvent = QYEvent<0xC001, uint32_t, uint32_t>;
using CQYChannelCreatedEvent = QYEvent<0xC002, uint32_t, CQYClientChannelInfo, CQYChannelMemberInfo>;
using CQYChannelEstablishedEvent = QYEvent<0xC003, uint32_t, CQYClientChannelInfo, CQYChannelMemberInfo>;
using CQYChannelInfoEvent = QYEvent<0xC004, uint32_t, CQYClientChannelInfo, CQYChannelMemberInfo>;
using CQYChannelMemberInfoEvent = QYEvent<0xC005, uint32_t, uint32_t, CQYChannelMemberInfo>;
using CQYChannelMemberInfoListEvent = QYEvent<0xC006, uint32_t, std::vector<CQYChannelMemberInfo>>;
using CQYChannelMessageEvent = QYEvent<0xC007, uint32_t, CQYChannelMessage>;
using CQYLogReportSyncEvent = QYEvent<0xD001, uint16_t>;
