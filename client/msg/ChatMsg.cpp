// What others say: in the chat window, over their heads, through loudspeakers and in letters.
#include "base/OneLine.h"
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/community/CFSpeakerDlg.h"
#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/community/Recommendations.h"
#include "dialogs/housing/CFHouseStewardPopupDlg.h"
#include "game/PlayerNews.h"
#include "game/char/HomeServers.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltLetterUnit.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClientConfig.h"
#include "game/common/Texts.h"
#include "game/community/NFriendList_Client.h"
#include "net/MsgBody.h"
#include "net/records/Chat.h"
#include "present/cltWordFilter.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

#include <optional>

// Turns what others say into chat lines, sounds, speech over heads and letters. A chat message is
// split into name and text and filtered; kChatKinds then decides who gets the line and with which
// sound, and only after that comes the speech over the head. News comes as a number with values:
// NewsText makes the text, without which nothing happens, and ConcernsPlayer decides whether the
// player gets it. Ordinary and premium loudspeakers share their handlers, and the message's type
// tells them apart where it matters.
static std::u16string Resolved(std::u16string_view name)
{
    char16_t text[35];
    return ResolveTextRef(text, std::size(text), std::u16string(name).c_str());
}

// --- Chat lines ---

enum class Listener
{
    Anybody,
    PartyMember,
    Battlefield,
    League, // who has applied for it
};

// One row for each kind of chat that has rules of its own. A kind without a row is plain: it gets
// its line for any listener, without a sound, and may be said over the speaker's head.
struct ChatKindRule
{
    int16_t kind;
    Listener listener;
    int16_t sound;        // when the guild's chat may sound
    bool soundOfOthers;   // … and only when another one speaks
    bool special = false; // the message's mark goes along
};

// Kind 9, for example, reaches only members of a party, with sound 15, and the player's own lines
// stay silent.
static constexpr ChatKindRule kChatKinds[] = {
    { 6, Listener::Anybody, 14, true },
    { 9, Listener::PartyMember, 15, true },
    { 11, Listener::Anybody, 14, true },
    { 12, Listener::Anybody, 0, false, true },
    { 13, Listener::Anybody, 14, true },
    { 15, Listener::Anybody, 0, false, true },
    { 16, Listener::Anybody, 16, false },
    { 18, Listener::Anybody, 0, false, true },
    { 19, Listener::Anybody, 17, false },
    { 20, Listener::Anybody, 0, false, true },
    { 21, Listener::Anybody, 17, false },
    { 23, Listener::Anybody, 0, false, true },
    { 24, Listener::Battlefield, 17, false },
    { 25, Listener::League, 17, false },
    { 26, Listener::League, 17, false },
    { 29, Listener::Anybody, 17, true },
    { 30, Listener::Anybody, 17, true },
};

static bool Hears(Listener listener)
{
    const cltCharClient* const self = FindOwnChar();
    switch (listener)
    {
        case Listener::PartyMember:
        {
            const auto* const party = pclClient->GetDialog<CFPartyDlg>();
            // The party window knows the members, so without it no party line gets through.
            return party && party->IsPartyMember(pclClient->GetClientCharUnique());
        }
        case Listener::Battlefield: return self && self->GetBattlefieldIndex() >= 0;
        case Listener::League: return self && self->GetStatus().Test(cltCharStatus::LeagueApplied);
        default: return true;
    }
}

// Ordinary talk does not come through the walls of a house, nor to who hides on a battlefield.
static bool IsOutOfHearing(int32_t kind)
{
    constexpr int32_t talk = 1;
    const cltCharClient* const self = FindOwnChar();
    // Without a character of his own nothing is shut out. A house keeps talk away by itself; on a
    // battlefield the player must be hidden as well.
    return kind == talk && self && (self->GetInHouse() || (self->GetBattlefieldIndex() >= 0 && self->IsHidden()));
}

// Who is in the same house; he need not be on the player's map.
static cltHousingCharInfo* FindInHouse(CharId charId)
{
    const cltHousingCharManager& people = pclClient->GetHousingChars();
    return charId ? people.GetChar(people.FindPersonSlot(charId)) : nullptr;
}

static bool IsHeardFrom(CharId charId) // he is here, and the player has not had enough of him
{
    // The id and the slot are tested before the person is looked up. Rejection goes by name here,
    // not by id.
    const cltPersonInfoChild* const speaker = charId && FindCharSlot(charId) ? FindPersonOf(charId) : nullptr;
    return speaker && !pclClient->GetPrivateChats().IsRejectedName(speaker->GetName());
}

static void SayAloud(const ChatText& chat, const std::u16string& text)
{
    constexpr int32_t talk = 1, called = 7, texts = 6999;
    const CharSlot slot = chat.charId ? FindCharSlot(chat.charId) : CharSlot();
    if (!slot)
        return;
    // Kind 7 can name its text by number: 250 puts text 250 over the head, while 0 or 7000 leaves
    // the sent text there.
    const bool byNumber = chat.kind == called && chat.headText >= 1 && chat.headText <= texts;
    SayOverHead(slot, byNumber ? GetText_TextMgr(chat.headText) : text, chat.kind == talk ? 0 : 2);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CHAT)
{
    const auto chat = msg.Body<ChatText>();
    // The name's length splits the string that follows, so it has to be from 0 to 23.
    if (!chat || chat->nameLength < 0 || chat->nameLength >= 24 || IsOutOfHearing(chat->kind))
        return;
    const std::u16string_view sent = chat->text;
    // Name and text come as one string: with a length of 4, AnnaHello becomes Anna and Hello.
    const std::u16string name = Resolved(sent.substr(0, size_t(chat->nameLength)));
    // A start behind the end would make substr throw; a length beyond the string gives an empty
    // line instead.
    std::u16string text = OneLine(sent.substr(std::min(sent.size(), size_t(chat->nameLength))));
    constexpr int16_t called = 7; // what the game itself says of somebody
    // Done before the first use, so that the chat window and the screen get the same text.
    if (chat->kind != called)
        cltWordFilter().IsTextAllowed(text.data()); // also over the speaker's head

    const auto rule = std::ranges::find(kChatKinds, chat->kind, &ChatKindRule::kind);
    // For a plain kind the rule is the table's end and must not be read, which is why the tests
    // below look at plain first.
    const bool plain = rule == std::end(kChatKinds);
    if (plain || Hears(rule->listener))
    {
        // Id 0 counts as the player's own here, so such a message stays silent where only others
        // sound.
        const bool own = chat->charId.value == 0 || IsClientCharUnique(chat->charId);
        if (!plain && GetClientConfig().guildChat && !(rule->soundOfOthers && own))
            QueueEffectSound(rule->sound);
        AddChatLine(name.c_str(), chat->charId.value, text.c_str(), chat->kind, chat->senderKey, chat->serverId,
            !plain && rule->special ? chat->special : 0);
    }
    // By now the chat window has its line; an absent or rejected speaker only loses the screen
    // line and the speech over his head.
    if (plain && chat->charId && !IsHeardFrom(chat->charId)) // 0: the server itself
        return;
    if (chat->onScreen == 1)
        ShowLine(text);
    constexpr int32_t inTheHouse = 23;
    // Kinds with a row aren't said over a head on the map; the one exception, 23, is spoken by the
    // figure in the house.
    if (plain)
        SayAloud(*chat, text);
    else if (cltHousingCharInfo* const speaker = chat->kind == inTheHouse ? FindInHouse(chat->charId) : nullptr)
        speaker->Say(text.c_str());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HEADCHAT)
{
    const auto head = msg.Body<HeadChat>();
    const CharSlot slot = head && head->charId ? FindCharSlot(head->charId) : CharSlot();
    // Nothing is shown over a character whose shop is open.
    if (!slot || GetClientConfig().notifyHeadChat || GetCharManager().GetChar(slot)->GetShopOpen())
        return;
    // Room for the 128 sent characters and the closing zero.
    char16_t text[129];
    CopyText(text, std::size(text), OneLine(FieldText(msg.Records<char16_t>(sizeof(HeadChat), 128))));
    cltWordFilter().IsTextAllowed(text);
    ReplaceFilteredWords(text, int32_t(std::size(text)));
    SayOverHead(slot, text, 1, true);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CHATOPTION)
{
    const auto masks = msg.Body<std::array<uint32_t, 2>>();
    auto* const chat = GetDialog<CFChatDlg>();
    if (!masks || !chat)
        return;
    chat->ApplyChatOption((*masks)[0], (*masks)[1]);
    // The player's own settings go out only once he is in the game with a character.
    if (IsInGame() && FindOwnChar())
        GetClientConfig().SendPrivacySettings();
}

// --- News of a person, told as chat ---

static std::u16string SkillName(SkillId skill) { return pclClient->GetSkillManager().GetSkillName(skill); }

// Nothing when a name in it is unknown.
static std::optional<std::u16string> NewsText(const ChatNews& news)
{
    const auto& v = news.values;
    const std::u16string_view name = news.name;
    // An empty name makes the whole news empty, so no line with a gap in it is shown. The rest are
    // further pairs of place and value.
    const auto withName = [](TextId text, const char16_t* place, const std::u16string& value, auto... rest)
    { return value.empty() ? std::nullopt : std::optional(text.With(place, value, rest...)); };
    // Called only by the cases that need it; an unknown skill gives an empty text, which withName
    // then refuses.
    const auto craft = [&]
    {
        const char16_t* const skill = cltSkillManager::GetMakeSkillName(uint8_t(v[0]));
        return std::u16string(skill ? skill : u"");
    };
    switch (news.news)
    {
        // Only the low byte is the skill: 0x0105 means skill 5.
        case 0: return withName(NotifyText(3), u"skillname", SkillName({ int32_t(v[0] & 0xFF) }), u"$skilllevel", v[1]);
        case 1:
        {
            constexpr int32_t moreSkill = 80; // a buff
            auto text = withName(NotifyText(4), u"skillname", SkillName({ int32_t(v[0] & 0xFF) }), u"$skillexp", v[1]);
            // The bonus is added only to a text that exists, for a player with that buff.
            if (const cltPersonInfoChild* const self = FindOwnPerson(); text && self && self->HasBuff(moreSkill))
                *text += InterfaceText(5599).With(u"$BONUSSKILLEXP", v[2]);
            return text;
        }
        case 2: return NotifyText(2037).With(u"$exp", v[0]);
        case 3:
            return withName(NotifyText(34), u"solname", std::u16string(name), u"skill", SkillName({ int32_t(v[0]) }),
                u"$level", v[1]);
        case 4: return NotifyText(809).WithValues(name, v[0]);
        case 5: return NotifyText(1024).With(u"$rank1", v[0], u"itemname1", name, u"$rank2", v[1], u"itemname2", name);
        case 6: return NotifyText(810).WithValues(name, v[0]);
        case 7: return NotifyText(1023).With(u"$rank1", v[0], u"itemname1", name, u"$rank2", v[1], u"itemname2", name);
        case 8: return NotifyText(816).WithValues(name, v[0], v[1]);
        case 9: return NotifyText(845).WithValues(name, v[0], v[1]);
        case 10: return NotifyText(852).WithValues(name, v[0], v[1]);
        case 11: return NotifyText(865).WithValues(ItemName({ int32_t(v[0]) }), v[1]);
        case 12: return NotifyText(864).WithValues(ItemName({ int32_t(v[0]) }), v[1]);
        case 13: return NotifyText(928).WithValues(name, v[0]);
        case 14: return NotifyText(929).Get();
        case 16: return NotifyText(1355).With(u"$gainmakeexp", v[1]);
        case 17: return withName(NotifyText(3), u"skillname", craft(), u"$skilllevel", v[1]);
        case 18: return withName(NotifyText(4), u"skillname", craft(), u"$8skillexp", v[1]);
        case 19: return withName(NotifyText(1764), u"edit_itemname", ItemName({ int32_t(v[0]), int32_t(v[1]) }));
        case 20:
            return withName(
                NotifyText(1765), u"edit_itemname", ItemName({ int32_t(v[0]), int32_t(v[1]) }), u"$eye_point", v[2]);
        case 21: return withName(NotifyText(1769), u"ItemName", ItemName({ int32_t(v[0]) }), u"$Num", v[1]);
        case 22: return NotifyText(1768).Get();
        case 23: return NotifyText(2048).With(u"$day", v[0], u"$condition1", v[1]);
        case 24: return NotifyText(2040).With(u"$rank1", v[0], u"itemname1", name);
        // A number without a text, such as 15, ends the whole message in its handler.
        default: return std::nullopt;
    }
}

static bool IsTeaching(cltPersonInfoChild& self, PersonId personId)
{
    constexpr int32_t pupils = 10;
    // Holds in both directions: the person may be the player's teacher or one of his ten pupils.
    if (self.GetTeacher().id == personId)
        return true;
    for (int32_t i = 0; i < pupils; ++i)
        if (self.GetAliasRecord(i)->id == personId)
            return true;
    return false;
}

static bool ConcernsPlayer(const ChatNews& news, cltPersonInfoChild& self)
{
    const auto* const party = pclClient->GetDialog<CFPartyDlg>();
    // A missing person id matches no friend.
    const auto isHe = [&](const auto& entry) { return news.personId && NumberHere(entry.first) == news.personId; };
    const bool isFriend =
        std::ranges::any_of(pclClient->GetFriendList().GetFriends(), isHe) || self.FindAcquaintance(news.personId);
    const auto isFor = [&](ChatNews::Audience audience) { return (news.audience & audience) != 0; };
    // One match is enough, and the player's own news reaches him whatever its audience. The
    // audience is a set of bits, so news for both party and friends reaches members of either.
    return news.personId == self.GetPersonId() || isFor(ChatNews::kEverybody) ||
           (isFor(ChatNews::kParty) && party && party->IsPartyMember(news.charId)) ||
           (isFor(ChatNews::kFriends) && isFriend) || (isFor(ChatNews::kTeaching) && IsTeaching(self, news.personId)) ||
           (isFor(ChatNews::kPartner) && self.GetPartner().id == news.personId);
}

// What somebody thinks of a piece of furniture is seen in the house.
static void ActOnFurniture(const ChatNews& news)
{
    constexpr int16_t dislikes = 19, likes = 20;
    constexpr int32_t happy = 44, discouraged = 45;
    if (news.news != dislikes && news.news != likes)
        return;
    if (cltHousingCharInfo* const guest = FindInHouse(news.charId))
        guest->PlayHousingAction(news.news == likes ? happy : discouraged,
            ItemName({ int32_t(news.values[0]), int32_t(news.values[1]) }).c_str(), int32_t(news.values[2]));
}

static int16_t SoundOfNews(int32_t news)
{
    switch (news)
    {
        case 1:
        case 2: return 13;
        case 3: return 22;
        case 6:
        case 7:
        case 12: return 3;
        case 13:
        case 14:
        case 15:
        case 16: return 0;
        // News up to 17 that is not named above gets 4, later news 0: 5 gives 4, 18 gives 0.
        default: return news <= 17 ? 4 : 0;
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CHATMSG)
{
    constexpr int32_t experience = 2, skillLevel = 3;
    const auto news = msg.Body<ChatNews>();
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!news || !self)
        return;
    const bool own = news->personId == self->GetPersonId();
    const auto text = NewsText(*news);
    if (!text)
        return;
    // Comes before the test of whom the news concerns, so the guest reacts even when the player
    // gets no line about it.
    ActOnFurniture(*news);
    if (!ConcernsPlayer(*news, *self))
        return;
    // The sound and the level effect are for the player's own news; experience is shown on the
    // screen whoever it belongs to.
    if (own)
        QueueEffectSound(SoundOfNews(news->news));
    if (cltCharClient* const character = FindOwnChar(); own && character && news->news == skillLevel)
        character->ShowSkillLevelUp();
    if (news->news == experience)
        ShowLine(*text);
    const std::u16string speaker = Resolved(news->speaker);
    // A plain message carries no ids of its speaker into the chat window.
    if (news->plain == 1)
        AddChatMessage(speaker.c_str(), text->c_str(), news->kind);
    else
        AddChatLine(
            speaker.c_str(), news->charId.value, text->c_str(), news->kind, news->personId.value, news->value8, 0);
    // Only the lowest bit counts: 3 is said over the head, 2 is not.
    if ((news->overHead & 1) && news->charId)
        SayOverHead(FindCharSlot(news->charId), *text, 0);
}

// --- Loudspeakers ---

static constexpr int32_t kSpeakerChat = 22, kPremiumSpeakerChat = 28;

ON_GAMEMSG(GAMEMSG_RESPONSE_SPEAKERADD)
{
    const auto result = msg.Body<uint8_t>();
    if (!result)
        return;
    if (*result == 1)
        ShowLine(NotifyText(1672));
    else
        ShowBox(InterfaceText(3756), InterfaceText(3757));
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_PREMIUM_SPEAKERADD, GAMEMSG_RESPONSE_SPEAKERADD);

ON_GAMEMSG(GAMEMSG_RESPONSE_SPEAKERADDDATA)
{
    const auto speech = msg.Body<SpeakerText>();
    if (!speech || speech->personId.value < 1 || speech->name.empty() || speech->text.empty() || !IsInGame())
        return;
    const bool premium = msg.GetType() == GAMEMSG_RESPONSE_PREMIUM_SPEAKERADDDATA;
    // Room for 51 characters and the closing zero.
    char16_t text[52];
    CopyText(text, std::size(text), OneLine(speech->text));
    ReplaceFilteredWords(text, int32_t(std::size(text)));
    cltWordFilter().IsTextAllowed(text);
    // The server is passed on only for premium speech; ordinary speech gets 0.
    AddChatLine(std::u16string(speech->name).c_str(), speech->personId.value, text,
        premium ? kPremiumSpeakerChat : kSpeakerChat, speech->senderKey, premium ? speech->server : 0, 0);
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_PREMIUM_SPEAKERADDDATA, GAMEMSG_RESPONSE_SPEAKERADDDATA);

ON_GAMEMSG(GAMEMSG_RESPONSE_SPEAKERNEWDATA)
{
    const auto speech = msg.Body<SpeakerText>();
    const bool premium = msg.GetType() == GAMEMSG_RESPONSE_PREMIUM_SPEAKERNEWDATA;
    // The list of rejected people holds back only ordinary loudspeakers; premium ones are shown
    // regardless. The record is tested first, as the rest reads from it.
    if (!speech || !IsInGame() || (!premium && GetPrivateChats().IsRejected({ speech->server, speech->personId })))
        return;
    if (auto* const dialog = GetOrOpenDialog<CFSpeakerDlg>())
        dialog->ShowSpeaker({ speech->server, speech->personId }, std::u16string(speech->name).c_str(),
            OneLine(speech->text).c_str(), premium ? kPremiumSpeakerChat : kSpeakerChat);
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_PREMIUM_SPEAKERNEWDATA, GAMEMSG_RESPONSE_SPEAKERNEWDATA);

// --- Letters ---

ON_GAMEMSG(GAMEMSG_RESPONSE_LETTER)
{
    constexpr int16_t fromSteward = 91, recommended = 15;
    const auto body = BodyOf(msg);
    cltLetterUnit letter;
    // The body is limited to the size of a letter, and a shorter one is passed with its own
    // length. A body that Set refuses ends here, without even the flash.
    if (!letter.Set(body.data(), int32_t(std::min<size_t>(body.size(), sizeof letter))))
        return;
    // The popup and the recommendation come only with a letter that was really added.
    if (AddLetter(&letter))
    {
        if (auto* const popup = letter.GetKind() == fromSteward ? GetOrOpenDialog<CFHouseStewardPopupDlg>() : nullptr)
        {
            popup->PushNotice(0);
            popup->Show();
        }
        if (letter.GetKind() == recommended)
        {
            if (cltPersonInfoChild* const self = FindOwnPerson())
                self->SetRecommended(1);
            RefreshDialog<CFRecommendSystemDlg>();
        }
    }
    // The window flashes even when the letter could not be added.
    SetFlashWindow(1);
}
