/*
 * Decides whether a line that arrived is shown and in what colour, then hands it to one of two
 * boxes. AddChat and AddNotice both end in AppendLine, which writes to the chat box, while
 * AddSystemLine writes to the box of notices. AddChat also remembers who spoke in a queue. A later
 * click is matched against that queue by FindClicked, on which both AskSpeaker and ShowSpeakerMenu
 * build.
 */
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/menu/CFRightMouseMiniDlg.h"
#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "game/world/cltServerList.h"
#include "present/cltTextMotion.h"
#include "present/cltWordFilter.h"
#include "ui/CDUIEditBox.h"

#include <algorithm>

namespace
{
    // The checks use >=, so a text of 99 passes where the limit is 100, and one of 100 is dropped
    // whole.
    constexpr size_t kMaxText = 100, kMaxSystemText = 256, kMaxStartText = 128, kMaxSpeaker = 30;

    // Names under which the client itself speaks.
    bool IsSystemSpeaker(std::u16string_view speaker)
    {
        // Names are compared by their characters, not by their addresses, so a speaker copied out
        // of a message matches as well.
        const char16_t* const names[] = { texts::Notice.Get(), texts::Help.Get(), GetText_Notify(480),
            GetText_TextMgr(992), GetText_TextMgr(993) };
        return std::ranges::find(names, speaker, [](const char16_t* name) { return std::u16string_view(name); }) !=
               std::end(names);
    }

    bool IsTooLong(std::u16string_view speaker, std::u16string_view text, int32_t type)
    {
        // A greeting is measured by its text alone; its speaker may have any length here.
        if (type == kChatStart)
            return text.size() >= kMaxStartText;
        return speaker.size() >= kMaxSpeaker || text.size() >= (IsSystemSpeaker(speaker) ? kMaxSystemText : kMaxText);
    }

    int32_t UsualColour(int32_t type)
    {
        // Inside a house, normal talk takes the colour of the housing channel. Without an own
        // character the channel's own colour is used.
        const cltCharClient* const self = FindOwnChar();
        return GetChatChannel(type == kChatNormal && self && self->GetInHouse() ? kChatHousing : type).colour;
    }

    // 0: nobody here hears that channel. The raid group's depends on the speaker.
    int32_t ColourOf(int32_t type, bool special)
    {
        // AddChat drops a line of colour 0 before its speaker is remembered. Types without a case
        // of their own fall through to UsualColour.
        switch (type)
        {
            case kChatNation: return IsSwitchedOff(LIMIT_NATIONINFO) ? 0 : GetChatChannel(type).colour;
            case kChatServer:
                return pclClient->HasServerAttribute(kServerSeveralServers) ? GetChatChannel(type).colour : 0;
            case kChatContinent: return special ? 40 : GetChatChannel(type).colour;
            case 22: return 27;
            case 27: return 13;
            case 28: return 39;
            default: return UsualColour(type);
        }
    }
}

int32_t CFChatDlg::RaidColour(CharId speaker, const char16_t* name)
{
    // Role 2 gives colour 6 and role 1 gives 23; everybody else gets the channel's colour.
    constexpr int32_t leader = 2, deputy = 1;
    const int32_t role = pclClient->GetRaidGroup().GetRole(speaker, name);
    return role == leader ? 6 : role == deputy ? 23 : GetChatChannel(kChatRaidGroup).colour;
}

void CFChatDlg::AddChat(const char16_t* speaker, int32_t charId, const char16_t* text, int32_t type, int32_t senderKey,
    int32_t serverId, int32_t special)
{
    // The checks run before anything is stored, so a refused line leaves no speaker behind to be
    // clicked.
    constexpr int32_t called = 7;
    if (!speaker || !text || IsTooLong(speaker, text, type))
        return;
    // Lines of type 7 pass even from somebody rejected, and so does a line whose sender key is 0,
    // as there is nobody to look up.
    if (type != called && senderKey && pclClient->GetPrivateChats().IsRejected({ serverId, { senderKey } }))
        return;
    const cltCharClient* const self = FindOwnChar();
    // During a battleground only its own channel is heard; the other types end here.
    if (self && self->GetStatus().Test(cltCharStatus::Battleground) && type != kChatBattleground)
        return;
    const int32_t colour = type == kChatRaidGroup ? RaidColour({ charId }, speaker) : ColourOf(type, special);
    if (!colour)
        return;
    // A copy, because the filter takes a writable buffer and the caller's text is const.
    std::u16string words = text;
    if (type != called || pclClient->IsGameMaster())
        cltWordFilter().IsTextAllowed(words.data());
    // At 60 the oldest speaker makes room. A click on a line older than that finds no entry, and
    // FindClicked then builds a speaker from the link itself.
    constexpr size_t max = 60;
    if (speakers.size() == max)
        speakers.pop_front();
    // Loudspeakers tell the person in place of the character.
    constexpr int32_t loudspeaker = 22, bestLoudspeaker = 28;
    // With charId 500 a loudspeaker is stored as -500, with 500 as the person's number in who. Any
    // other line keeps 500 as the character and takes the person from senderKey.
    const bool byPerson = type == loudspeaker || type == bestLoudspeaker;
    const Speaker from{ .charId = byPerson ? -charId : charId,
        .name = std::u16string(speaker).substr(0, 31),
        .who{ serverId, { byPerson ? charId : senderKey } } };
    speakers.push_back(from);
    // The link gets the same signed number as the queue entry, which is how FindClicked brings the
    // two together.
    AppendLine(type, speaker, from.charId, std::move(words), colour, serverId);
}

static std::u16string WorldNameOf(int32_t serverId)
{
    // Server 0 and a server that the list does not know both give an empty name.
    WorldRecord world;
    const bool isNamed = serverId && pclClient->GetServerList().FindServer(serverId, world);
    return isNamed ? std::u16string(world.name) : std::u16string();
}

// Where several servers meet, people are told apart by theirs.
std::u16string ServerNameOf(int32_t serverId)
{
    return pclClient->HasServerAttribute(kServerSeveralServers) ? WorldNameOf(serverId) : std::u16string();
}

// As far as a click means who has spoken.
static size_t LinkLength(int32_t type, std::u16string_view speaker, int32_t serverId)
{
    constexpr int32_t bestLoudspeaker = 28; // names the server everywhere
    const size_t server = (type == bestLoudspeaker ? WorldNameOf(serverId) : ServerNameOf(serverId)).size();
    const size_t brackets = type == kChatStart ? 2 : 3; // a greeting has none around the name
    // A name of 4 and a server of 4 characters make 4 + 4 + 3 = 11, or 10 in a greeting. Without a
    // server only brackets - 2 is added: 5, or 4 in a greeting.
    return speaker.size() + (server ? server + brackets : brackets - 2);
}

void CFChatDlg::AppendLine(
    int32_t type, const char16_t* speaker, int32_t charId, std::u16string text, int32_t colour, int32_t serverId)
{
    const bool bySystem = IsSystemSpeaker(speaker);
    if (type == kChatStart && !bySystem)
    {
        constexpr int32_t developer = 101;
        if (pclClient->GetAuthority() >= developer)
            return;
        const std::u16string server = ServerNameOf(serverId);
        // The name becomes part of the greeting's text, after the server if there is one. That is
        // why the line below is given an empty speaker.
        text = (server.empty() ? server : Format(u"[%s]", server)) + MessageBoxText(567).WithValues(speaker, text);
    }
    else if (!bySystem)
        text.resize(std::min(text.size(), kMaxText));

    ChatMessage line{ .speaker = type == kChatStart ? u"" : speaker,
        .text = text,
        .serverId = serverId,
        .kind = type,
        .colorIndex = colour };
    // A channel whose filter number is kFilters or more cannot be switched off, and its lines
    // pass.
    const int32_t filter = GetChatChannel(type).filter;
    if (filter < ChatChannel::kFilters && !channelFilters[size_t(filter)])
    {
        const cltCharClient* const self = FindOwnChar();
        // Somebody else's line ends here. The player's own is replaced by a hint, so that he
        // learns why his words do not appear.
        if (!self || std::u16string_view(self->GetName()) != speaker)
            return;
        // The player speaks where he does not listen.
        constexpr int32_t noticeColour = 12;
        line.speaker = texts::Help.Get();
        line.text = GetText_Notify(1613);
        line.colorIndex = noticeColour;
    }
    EditLink link;
    // The link starts at the first character and covers server and name. A greeting has an empty
    // speaker in the line, so the length is taken from the parameter instead. With charId 0, as
    // from AddNotice, the line has no link.
    if (charId)
        link = { true, 0, int32_t(LinkLength(type, line.speaker.empty() ? speaker : line.speaker.c_str(), serverId)),
            charId };
    chat->AppendChatMessage(line, charId ? &link : nullptr);
}

void CFChatDlg::AddSystemLine(const char16_t* speaker, const char16_t* text, int32_t kind)
{
    // Indexed by kind: kind 4 is drawn in colour 3. A kind outside 0 to 9 has no filter, so it is
    // shown, in colour 2.
    constexpr int32_t colours[kSystemKinds] = { 7, 14, 7, 14, 3, 9, 16, 16, 24, 16 };
    if (!speaker || !text || IsTooLong(speaker, text, 0))
        return;
    const bool known = kind >= 0 && kind < kSystemKinds;
    if (known && !systemFilters[size_t(kind)])
        return;
    // The text is cut at 100 characters here, though a system speaker may pass the check with up
    // to 255. AppendLine leaves such a speaker's text whole.
    notices->AppendChatMessage({ .speaker = speaker,
        .text = std::u16string(text).substr(0, kMaxText),
        .colorIndex = known ? colours[kind] : 2 });
}

void CFChatDlg::AddNotice(const char16_t* speaker, const char16_t* text, bool onScreen, bool highlighted)
{
    if (!speaker || !text || IsTooLong(speaker, text, 0))
        return;
    // Only a highlighted notice also runs across the screen. In the chat box it has colour 22
    // then, 23 if it is not on screen, and 12 if it is not highlighted.
    if (highlighted && onScreen)
        pclClient->GetTextMotion().SetLineforText(text, kLineLightGreen);
    AppendLine(kChatNotice, speaker, 0, text, !highlighted ? 12 : onScreen ? 22 : 23, 0);
}

// --- A click on who spoke ---

void CFChatDlg::AskSpeaker()
{
    // A positive number on the player's own server is asked for as a character, any other as a
    // person. FindClicked gives 0 for no link and for the player himself, and then nothing is
    // sent.
    const Speaker speaker = FindClicked();
    if (speaker.charId > 0 && !IsOtherServer(speaker.who.GetServer()))
        pclClient->RequestSecretChat(CharId{ speaker.charId }, speaker.name);
    else if (speaker.charId)
        pclClient->RequestSecretChat(speaker.who, speaker.name);
}

// Nobody for a click on the player's own name.
CFChatDlg::Speaker CFChatDlg::FindClicked() const
{
    char16_t words[64]; // his server, too, where several meet: somebody else has his number there
    int32_t id = 0;
    if (!chat->GetClickedLink(words, int32_t(std::size(words)), id))
        return {};
    const auto isHe = [&](const Speaker& each)
    {
        const std::u16string_view clicked = words;
        // The server stands before the name, hence ends_with for the name and a search for the
        // server. An empty server name is found in any text, so that test passes where servers do
        // not meet.
        return each.charId == id && clicked.ends_with(each.name) &&
               clicked.find(ServerNameOf(each.who.GetServer())) != clicked.npos;
    };
    // Searched from the newest, because a character's number may have passed to somebody else: the
    // last who spoke under it is taken.
    const auto known = std::ranges::find_if(speakers.rbegin(), speakers.rend(), isHe);
    // Without an entry the clicked words serve as the name. The person is known only from a
    // negative id: -500 gives person 500.
    Speaker speaker = known != speakers.rend()
                          ? *known
                          : Speaker{ .charId = id, .name = words, .who = FullPersonId({ id < 0 ? -id : 0 }) };
    const bool isOwn = id < 0 ? IsOwnPerson(speaker.who)
                              : !IsOtherServer(speaker.who.GetServer()) && pclClient->IsClientCharUnique({ id });
    // He may have left since, and somebody else may have got his number: who is not in sight under it is asked for as
    // the person that he is.
    const cltCharClient* const holder = id > 0 ? FindCharacterById({ id }) : nullptr;
    // A negative number makes AskSpeaker ask by person, and makes ShowSpeakerMenu pass 0 as the
    // character.
    if (id > 0 && speaker.who && !(holder && speaker.name == holder->GetName()))
        speaker.charId = -speaker.who.NumberThere().value;
    return isOwn ? Speaker() : speaker;
}

void CFChatDlg::ShowSpeakerMenu()
{
    const Speaker speaker = FindClicked();
    auto* const menu = speaker.charId ? pclClient->GetOrOpenDialog<CFRightMouseMiniDlg>() : nullptr;
    // The menu gets no negative character number; for a speaker known only as a person it has who
    // to go by.
    if (menu)
        menu->Open({ std::max(speaker.charId, 0) }, speaker.name.c_str(), speaker.who);
}
