#include "messenger/MessengerEvents.h"

using Maker = std::unique_ptr<CQYEvent> (*)();

template <class... Events>
static Maker FindMaker(uint32_t code)
{
    Maker maker = nullptr;
    const auto match = [&]<class Event>(std::type_identity<Event>)
    {
        if (Event::kCode == code)
            maker = []() -> std::unique_ptr<CQYEvent> { return std::make_unique<Event>(); };
    };
    (match(std::type_identity<Events>()), ...);
    return maker;
}

std::unique_ptr<CQYEvent> CreateMessengerEvent(uint32_t code)
{
    const Maker maker = FindMaker<CQYMessengerReplyEvent, CQYMsgConnectionClosedEvent, CQYRefreshEvent, CQYSpecialEvent,
        CQYRequestNewFriendEvent, CQYServerMessageEvent, CQYCustomMessageEvent, CQYNoteInstantMsgEvent,
        CQYRefreshMessageEvent, CQYFindUserReplyEvent, CQYInviteVirtualUserEvent, CQYUserInfoEvent,
        CQYGuildOnlineInfoEvent, CQYRealFriendInfoChangedEvent, CQYVirtualFriendInfoChangedEvent,
        CQYFriendInfoChangedEvent, CQYNotifyEvent, CQYGuildOnlineInfoExEvent, CQYGuildChatMessageEvent,
        CQYCustomNotifyEvent, CQYNoteInfoEvent, CQYAuthConnectionClosedEvent, CQYCRChatRoomCreatedEvent,
        CQYCRChatRoomEstablishedEvent, CQYCRChatRoomErrorEvent, CQYCRChatRoomMemberEvent, CQYCRChatRoomInfoEvent,
        CQYCRChatRoomMessageReceivedEvent, CQYCRChatRoomCreatedExEvent, CQYCRChatRoomEstablishedExEvent,
        CQYCRChatRoomInfoExEvent, CQYGSSessionCreatedEvent, CQYGSSessionEstablishedEvent, CQYGSSessionFailedEvent,
        CQYGSSessionClosedEvent, CQYGSSessionInfoChangedEvent, CQYGSNewMemberJoinedEvent, CQYGSMemberLeavedEvent,
        CQYGSMemberInfoChangedEvent, CQYGSSessionInfoEvent, CQYGSInviteRejectedEvent, CQYCSChatMessageReceivedEvent,
        CQYCSMultiChatCreatedEvent, CQYFUSFileUploadEventReceivedEvent, CQYFDSFileDownloadEventReceivedEvent,
        CQYWSWhiteBoardMsgReceivedEvent, CQYWSWhiteBoardAckReceivedEvent, CQYWSAssocSerialKeyEvent,
        CQYAttendanceEventEvent, CQYChannelErrorEvent, CQYChannelCreatedEvent, CQYChannelEstablishedEvent,
        CQYChannelInfoEvent, CQYChannelMemberInfoEvent, CQYChannelMemberInfoListEvent, CQYChannelMessageEvent,
        CQYLogReportSyncEvent>(code);
    return maker ? maker() : nullptr;
}

std::unique_ptr<CQYEvent> DecodeMessengerEvent(uint32_t code, std::span<const std::byte> frame)
{
    std::unique_ptr<CQYEvent> event = CreateMessengerEvent(code);
    CQYStreamBuffer buffer;
    if (event && buffer.AttachFrame(frame))
        event->DecodeRecord(buffer);
    return event;
}
