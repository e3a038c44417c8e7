// The player's friends, and news of those whom he knows.
#include "client/msg/ClientMsgMap.h"
#include "core/OrEmpty.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFFriendAddAcceptDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClientConfig.h"
#include "game/common/NFriendList_Client.h"
#include "net/records/Friends.h"

static FriendKey KeyOf(const FriendKeyRecord& record) { return { record.server, record.personId }; }

void cltClient::DoMsg_GAMEMSG_RESPONSE_FRIENDADD(const cltMsg& msg)
{
    const auto request = msg.Body<FriendAsks>();
    if (auto* const dialog = request ? GetOrOpenDialog<CFFriendAddAcceptDlg>() : nullptr)
        dialog->QueueRequest(*request);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_FRIENDADD);

void cltClient::DoMsg_GAMEMSG_RESPONSE_FRIENDADDACCEPT(const cltMsg& msg)
{
    const auto added = msg.Body<FriendRecord>();
    if (!added)
        return;
    OrEmpty(GetFriendList()).Add(*added);
    RefreshDialog<CFCommunityListDlg>();
    ShowLine(NotifyText(431).WithValues(FieldText(added->name)));
}
ON_GAMEMSG(GAMEMSG_RESPONSE_FRIENDADDACCEPT);

void cltClient::DoMsg_GAMEMSG_RESPONSE_FRIENDLIST(const cltMsg& msg)
{
    NFriendList_Client& friends = OrEmpty(GetFriendList());
    friends.Clear();
    for (const FriendRecord& record : msg.Records<FriendRecord>(0, NFriendList_Client::kMaxFriends))
    {
        if (record.key == FriendKey())
            break;
        friends.Add(record);
    }
    RefreshDialog<CFCommunityListDlg>();
}
ON_GAMEMSG(GAMEMSG_RESPONSE_FRIENDLIST);

void cltClient::DoMsg_GAMEMSG_RESPONSE_FRIENDDEL(const cltMsg& msg)
{
    const auto key = msg.Body<FriendKeyRecord>();
    const FriendRecord* const one = key ? OrEmpty(GetFriendList()).FindByKey(KeyOf(*key)) : nullptr;
    if (!one)
        return;
    ShowNotice(MessageBoxText(470), MessageBoxText(16).WithValues(FieldText(one->name)));
    OrEmpty(GetFriendList()).Remove(KeyOf(*key));
    RefreshDialog<CFCommunityListDlg>();
}
ON_GAMEMSG(GAMEMSG_RESPONSE_FRIENDDEL);

void cltClient::DoMsg_GAMEMSG_RESPONSE_FRIENDSTATUS(const cltMsg& msg)
{
    const auto status = msg.Body<FriendStatus>();
    FriendRecord* const one = status ? OrEmpty(GetFriendList()).FindByKey(KeyOf(status->key)) : nullptr;
    if (!one)
        return;
    one->online = status->online;
    one->level = status->level;
    RefreshDialog<CFCommunityListDlg>();
}
ON_GAMEMSG(GAMEMSG_RESPONSE_FRIENDSTATUS);

void cltClient::DoMsg_GAMEMSG_RESPONSE_FRIENDMEMO(const cltMsg& msg)
{
    constexpr int32_t memoStart = 56, longest = 64;
    const auto key = msg.Body<FriendKeyRecord>();
    FriendRecord* const one = key ? OrEmpty(GetFriendList()).FindByKey(KeyOf(*key)) : nullptr;
    if (!one)
        return;
    CopyText(one->text, std::size(one->text), FieldText(msg.Records<char16_t>(memoStart, longest)));
    RefreshDialog<CFCommunityListDlg>();
    ShowLine(NotifyText(1992));
}
ON_GAMEMSG(GAMEMSG_RESPONSE_FRIENDMEMO);

// --- News of whom the player knows -----------------------------------------------------------------------------------

void cltClient::DoMsg_GAMEMSG_RESPONSE_NOTICETOFRIEND(const cltMsg& msg)
{
    constexpr int16_t sound = 709;
    const auto news = msg.Body<FriendNews>();
    const cltPersonInfoChild* const self = FindOwnPerson();
    const bool comesOrGoes = news && news->kind != FriendNews::Item && news->kind != FriendNews::LevelUp;
    if (!news || !self || news->personId == self->GetPersonId() || (comesOrGoes && !GetClientConfig().userLoginLogout))
        return;
    const FriendRecord* const one = OrEmpty(GetFriendList()).FindByKey(KeyOf(news->key));
    const std::u16string name(one ? FieldText(one->name) : std::u16string_view());
    const std::u16string words(FieldText(news->text));
    std::u16string text;
    if (news->kind == FriendNews::Item)
        text = NotifyText(1914).With(u"charname", words.c_str(), u"itemname", ItemName(news->item).c_str());
    else if (!one)
        return;
    else if (news->kind == FriendNews::Greeting)
        text = NotifyText(10).With(u"name", name.c_str(), u"$level", news->level, u"greeding", words.c_str());
    else if (news->kind == FriendNews::LevelUp)
        text = NotifyText(403).With(u"friend", name.c_str(), u"$level", news->level);
    else if (news->kind == FriendNews::Logout)
        text = NotifyText(444).WithValues(name);
    if (text.empty())
        return;
    QueueEffectSound(sound);
    AddNews(text);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_NOTICETOFRIEND);
