// Private chats: the windows belong to PrivateChatManager.
#include "base/OneLine.h"
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/PrivateChatManager.h"
#include "game/OddNews.h"
#include "game/PlayerNews.h"
#include "game/char/cltMessage.h"
#include "net/records/PrivateChat.h"

static std::u16string NameOf(const PrivateChatMember& member) { return std::u16string(member.name); }

// --- Whispers --------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_SECRETCHAT)
{
    const auto whisper = msg.Body<Whisper>();
    if (!whisper)
        return;
    auto& chats = GetPrivateChats();
    const PrivateChatMember& speaker = whisper->speaker;
    // A whisper carries the speaker's own id or number as its room. If the room is 500 and so is
    // the speaker's id, it is passed on as 0, a whisper; but if a window for room 500 is open, the
    // text belongs to that room. Other numbers are taken as rooms.
    const bool isWhisper =
        (whisper->room == speaker.charId.value || whisper->room == speaker.who.NumberThere().value) &&
        !chats.FindRoomWindow(whisper->room);
    chats.OnWhisper(
        speaker, OneLine(whisper->text).c_str(), isWhisper ? 0 : whisper->room, whisper->colour, whisper->level);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SECRETCHATRESULT)
{
    const auto result = msg.Body<int16_t>();
    if (!result)
        return;
    // This check keeps the index below within the three answers.
    if (*result < -1 || *result > 1)
        return LogOddNews("whisper result", *result);
    static constexpr struct
    {
        int32_t text;
        int16_t sound;
    } answers[] = { { 175, 3 }, { 176, 3 }, { 174, 4 } };
    // The result is shifted by one to start at 0: -1 gives text 175 with sound 3, and 1 gives text
    // 174 with sound 4.
    const auto& answer = answers[*result + 1];
    constexpr uint32_t grey = 0xDCDCDC;
    // The text's value is read from byte 2, right behind the result, and is at most 24 characters
    // long.
    GetMessage().SetMsg(NotifyText(answer.text).WithValues(FieldText(msg.Records<char16_t>(2, 24))).c_str(), 0, grey);
    QueueEffectSound(answer.sound);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MAKESECRETCHATCHANNEL)
{
    // The text and the greeting come from the network and are each brought to one line before a
    // window gets them.
    if (const auto channel = msg.Body<PrivateChatChannel>())
        GetPrivateChats().OpenWhisper(
            channel->partner, OneLine(channel->text).c_str(), OneLine(channel->greeting), channel->level);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SUCCESSCHATCHANNEL)
{
    constexpr int32_t colour = 2;
    const auto invitation = msg.Body<PrivateChatInvitation>();
    if (!invitation)
        return;
    // No valid id means that there is no partner to talk to; the player gets a notice and no
    // window.
    if (invitation->partner.charId.value < 1)
        return ShowNotice(MessageBoxText(194), MessageBoxText(195));
    // Room 0 makes this a whisper, as in the handler for whispers. The invitation brings no
    // colour, so a fixed one is used.
    GetPrivateChats().OnWhisper(invitation->partner, OneLine(invitation->text).c_str(), 0, colour, invitation->level,
        OneLine(invitation->greeting));
}

// --- Rooms -----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATECHATROOM_CONNECTION)
{
    if (const auto room = msg.Body<RoomOpened>())
        GetPrivateChats().OnRoomOpened(*room);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATECHATROOM_CHANGEROOMMODE)
{
    // The greeting isn't part of RoomGrown but follows it in the body, so its offset moves with
    // the size of that record.
    constexpr int32_t longestGreeting = 100;
    if (const auto room = msg.Body<RoomGrown>())
        GetPrivateChats().OnRoomConverted(room->room, room->partner, room->added,
            OneLine(FieldText(msg.Records<char16_t>(sizeof(RoomGrown), longestGreeting))).c_str());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATECHATROOM_DISCHANGEROOMMODE)
{
    if (const auto room = msg.Body<RoomMember>())
        GetPrivateChats().OnRoomModeCleared(room->room, room->member);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATECHATROOM_ADDMEMBER)
{
    const auto room = msg.Body<RoomGrown>();
    if (!room)
        return;
    // The message names both the partner and the one who was added. Either place may be empty, and
    // then it is skipped.
    for (const PrivateChatMember& member : { room->partner, room->added }) // whoever is there already stays as he is
        if (member.who)
            GetPrivateChats().OnMemberAdded(room->room, member);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATECHATROOM_DELMEMBER)
{
    if (const auto room = msg.Body<RoomMember>())
        GetPrivateChats().OnMemberRemoved(room->room, room->member);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATECHATROOM_ERROR)
{
    // The place in this table is the error number, so the order must not change. Error 0 is the
    // one about a member; see below.
    constexpr int32_t texts[] = { 1000, 1004, 997, 1003 }; // by error
    const auto error = msg.Body<RoomError>();
    // Negative numbers are ruled out first, since the cast would make them huge; after that 0 to 3
    // are left.
    if (!error || error->error < 0 || size_t(error->error) >= std::size(texts))
        return;
    const TextId text = InterfaceText(texts[error->error]);
    // Only the text for error 0 has a place for the member's name; the others are shown as they
    // are.
    GetPrivateChats().OnRoomLine(error->room, error->error ? text.Get() : text.WithValues(NameOf(error->member)));
    // With error 0 the member is also taken out of the room, after the line with his name has been
    // written.
    if (!error->error)
        GetPrivateChats().OnMemberRemoved(error->room, error->member, false);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATECHATROOM_CANTSENDMSG)
{
    // The window's number is a single byte behind the first four. If the body is too short, the
    // result is empty and nothing is written.
    const auto window = msg.Records<uint8_t>(4, 1);
    if (!window.empty())
        GetPrivateChats().AddLineToSlot(window[0], InterfaceText(996).Get());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIVATECHATROOM_CANTMAKECHATCHANNE)
{
    if (const auto partner = msg.Body<PrivateChatMember>())
        GetPrivateChats().OnPartnerLine(*partner, InterfaceText(997).Get());
}

// --- Who may not write -----------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_CONECT_CHARIC)
{
    const auto answer = msg.Body<RejectAnswer>();
    if (!answer)
        return;
    // A negative value is neither adding nor removing but a failure: 0 adds, and a positive value
    // removes.
    if (answer->remove < 0)
        return ShowNotice(MessageBoxText(194), MessageBoxText(195));
    const std::u16string name(answer->name);
    // For a removal the id comes from the list kept here, by name; for an addition it comes from
    // the answer.
    RejectChange change{ .id = answer->remove ? GetPrivateChats().FindRejectedId(name.c_str()) : answer->personId };
    change.name = name;
    // Without a positive id no request goes out, so a name that yields none changes nothing.
    if (change.id.value > 0)
        SendMsg(cltMsg(answer->remove ? RejectChange::kRemove : RejectChange::kAdd, change));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_REJECTPLAYERLIST)
{
    const auto list = msg.Body<RejectList>();
    if (!list)
        return;
    PrivateChatManager& chats = GetPrivateChats();
    const std::u16string changed(list->name);
    // The removal is done before the entries are read, so someone the server still lists is added
    // again below.
    if (list->isRemoval)
        chats.RemoveReject(changed.c_str(), chats.FindRejectedId(changed.c_str()));
    for (int32_t i = 0; i < RejectList::kPlaces; i++)
        if (list->entries[i].personId.value > 0)
            chats.AddReject({ .personId = list->entries[i].personId,
                .name = std::u16string(list->entries[i].name),
                .online = list->online[i] != 0,
                .server = list->servers[i] });
    // The list can also come without a changed name, and then it is taken over without a line.
    if (!changed.empty())
        ShowLine(NotifyText(list->isRemoval ? 1038 : 1037).With(u"id", changed.c_str()));
}
