// The player's friends, and news of those whom he knows.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFFriendAddAcceptDlg.h"
#include "game/PlayerNews.h"
#include "game/char/HomeServers.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClientConfig.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/NGuildManager_Client.h"
#include "net/records/Friends.h"
#include "present/CResidentLoginDraw.h"

#include <algorithm>
#include <array>

static void RefreshFriendPage() // the others keep the player's place
{
    if (auto* const community = pclClient->GetDialog<CFCommunityListDlg>())
        community->RefreshFriends();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIENDADD)
{
    const auto request = msg.Body<FriendAsks>();
    // A request without a name is dropped, since the invitation would have nobody to show.
    if (request && !request->name.empty())
        InvitationDlg::Invite<CFFriendAddAcceptDlg>(*request);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIENDADDACCEPT)
{
    const auto added = msg.Body<FriendRecord>();
    if (!added)
        return;
    // The list comes first: the friend page refreshed below shows what the list holds. The open
    // question is told the key so that it can tell whether it was about this friend.
    GetFriendList().Add(*added);
    if (auto* const question = GetDialog<CFFriendAddAcceptDlg>())
        question->OnFriendAdded(added->key);
    RefreshFriendPage();
    ShowLine(NotifyText(431).WithValues(added->name));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIENDLIST)
{
    NFriendList_Client& friends = GetFriendList();
    friends.Clear();
    for (const FriendRecord& record : msg.Records<FriendRecord>(0, NFriendList_Client::kMaxFriends))
    {
        // The list is rebuilt from nothing, and the first record with an empty key marks its end.
        // Records behind it are not read.
        if (record.key == FullPersonId())
            break;
        friends.Add(record);
    }
    RefreshFriendPage();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIENDDEL)
{
    const auto key = msg.Body<FullPersonId>();
    const FriendRecord* const one = key ? GetFriendList().FindByKey(*key) : nullptr;
    if (!one)
        return;
    // The notice must come before the removal: one points to the friend's record, which is not to
    // be used once Remove has run.
    ShowNotice(MessageBoxText(470), MessageBoxText(16).WithValues(one->name));
    GetFriendList().Remove(*key);
    RefreshFriendPage();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIENDSTATUS)
{
    const auto status = msg.Body<FriendStatus>();
    FriendRecord* const one = status ? GetFriendList().FindByKey(status->key) : nullptr;
    if (!one)
        return;
    // The smaller of the two numbers is taken as online and the larger as level, so it does not
    // matter in which field each arrives. A level field of 1 and an online field of 37 give online
    // 1 and level 37.
    one->online = std::min(status->level, status->online);
    one->level = std::max(status->level, status->online);
    RefreshFriendPage();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FRIENDMEMO)
{
    // The memo starts at byte 56 of the same body whose beginning is the key, and is read as up to
    // 64 characters.
    constexpr int32_t memoStart = 56, longest = 64;
    const auto key = msg.Body<FullPersonId>();
    FriendRecord* const one = key ? GetFriendList().FindByKey(*key) : nullptr;
    if (!one)
        return;
    one->text = FieldText(msg.Records<char16_t>(memoStart, longest));
    RefreshFriendPage();
    ShowLine(NotifyText(1992));
}

// --- News of whom the player knows -----------------------------------------------------------------------------------

namespace
{
    // The values are indices into the tables of TextOf, so their order must match there. Those
    // tables have five places, and kStranger, being 5, lies just past the end: strangers must be
    // sorted out before TextOf is called.
    enum Relation : int32_t
    {
        kFriend,
        kTeacher,
        kPupil,
        kGuildMember,
        kPartner,
        kStranger,
    };

    struct Known
    {
        Relation relation = kStranger;
        std::u16string name;
    };

    // The order of the tests decides when somebody is known in more than one way. A friend who is
    // in the guild too is announced as a friend, and a partner in the same guild as a guild
    // member.
    Known FindKnown(const FriendNews& news, cltPersonInfoChild& self)
    {
        constexpr int32_t pupils = 10;
        if (const FriendRecord* const one = pclClient->GetFriendList().FindByKey(news.key))
            return { kFriend, std::u16string(one->name) };
        // Acquaintances are looked up for a level gained and for nothing else. They count as
        // friends from then on and get the friends' text.
        if (const cltPersonName* const one =
                news.kind == FriendNews::LevelUp ? self.FindAcquaintance(news.personId) : nullptr)
            return { kFriend, one->name };
        if (self.GetTeacher().id == news.personId)
            return { kTeacher, self.GetTeacher().name };
        // The teacher, the pupils and the partner are compared by person id alone, whereas friends
        // and guild members are found by their full key.
        for (int32_t i = 0; i < pupils; i++)
            if (self.GetAliasRecord(i)->id == news.personId)
                return { kPupil, self.GetAlias(i) };
        if (NGuildUnit* const guild = FindOwnGuild())
            if (const GuildMember* const member = guild->FindMember(news.key))
                return { kGuildMember, std::u16string(member->name) };
        if (self.GetPartner().id == news.personId)
            return { kPartner, self.GetPartner().name };
        // The defaults of Known make this a stranger without a name.
        return {};
    }

    std::u16string TextOf(const FriendNews& news, const Known& known)
    {
        // Each table has one text for each relation, in the order of the enum: a pupil, 2, who
        // leaves gets 446.
        constexpr int32_t greetings[] = { 10, 57, 58, 246, 473 }, levels[] = { 403, 470, 471, 407, 472 },
                          goodbyes[] = { 444, 445, 446, 447, 448 };
        const std::u16string words(news.text);
        switch (news.kind)
        {
            case FriendNews::Greeting:
                return NotifyText(greetings[known.relation])
                    .With(u"name", known.name, u"$level", news.level, u"greeding", words);
            case FriendNews::LevelUp:
            {
                const TextId text = NotifyText(levels[known.relation]);
                // The texts for friends and guild members have named places to fill, each with a
                // name of its own. The remaining ones take name and level by position, so the
                // order of the values matters there.
                return known.relation == kFriend        ? text.With(u"friend", known.name, u"$level", news.level)
                       : known.relation == kGuildMember ? text.With(u"guildmember", known.name, u"$level", news.level)
                                                        : text.WithValues(known.name, news.level);
            }
            case FriendNews::Logout: return NotifyText(goodbyes[known.relation]).WithValues(known.name);
            // Another kind yields an empty text, which the caller takes as nothing to announce.
            default: return {};
        }
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NOTICETOFRIEND)
{
    constexpr int16_t sound = 709;
    constexpr int32_t plain = 0, ofItem = 2;
    const auto news = msg.Body<FriendNews>();
    cltPersonInfoChild* const self = FindOwnPerson();
    // News about the player himself is dropped, compared by server and person together.
    if (!news || !self || IsOwnPerson({ news->key.GetServer(), news->personId }))
        return;
    std::u16string text;
    // News of an item needs neither a known person nor the player's setting, so it is tested
    // first. The rest stops if he has switched such news off. A stranger who logs out only
    // refreshes the friend page; the text stays empty.
    if (news->kind == FriendNews::Item)
        text = NotifyText(1914).With(u"charname", news->text, u"itemname", ItemName({ news->item }));
    else if (!GetClientConfig().userLoginLogout)
        return;
    else if (const Known known = FindKnown(*news, *self); known.relation != kStranger)
        text = TextOf(*news, known);
    else if (news->kind == FriendNews::Logout)
        RefreshFriendPage();
    // The sound belongs to the announcement, so both are left out when no text was made.
    if (text.empty())
        return;
    QueueEffectSound(sound);
    GetResidentLogin().Add(text.c_str(), news->personId.value, CResidentLoginDraw::kPersonId,
        news->kind == FriendNews::Item ? ofItem : plain, news->key.GetServer());
}
