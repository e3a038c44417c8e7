/*
 * Turns a typed line into an action. Load pairs words with the fixed keys of kHandlers, first from
 * a language table, then from a built-in list. Run splits off the first word, looks it up, checks
 * the game master level where one is needed and hands the rest to the handler as CommandWords. A
 * handler returns true when the line is used up, or false to let it go on as chat, perhaps after
 * changing the request's channel and text.
 */
#include "dialogs/community/ChatCommands.h"

#include "base/NProfiler.h"
#include "base/ReadTable.h"
#include "core/Case.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/community/ChatChannels.h"
#include "dialogs/community/GameReports.h"
#include "dialogs/community/cltChatManager.h"
#include "dialogs/event/CFCardGachaDlg.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/GMCommandTable.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Language.h"
#include "game/community/NGuildManager_Client.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/records/ChatRequest.h"
#include "present/cltTextMotion.h"

#include <algorithm>

// --- Words ---

std::u16string CommandWords::Next()
{
    // Only blanks, or nothing, give npos; min turns that into the full length, so the word comes
    // out empty instead of the view being cut too far. Of "  bob hi" the word is "bob", and "hi"
    // is left, as the one blank behind the word goes, too.
    rest.remove_prefix(std::min(rest.find_first_not_of(u' '), rest.size()));
    const std::u16string word(rest.substr(0, rest.find(u' ')));
    rest.remove_prefix(std::min(word.size() + 1, rest.size()));
    return word;
}

std::u16string CommandWords::NextName()
{
    const std::u16string first = Next();
    if (!pclClient->HasServerAttribute(kServerSeveralServers))
        return first;
    const std::u16string second = Next();
    // A single word is no full name here and gives an empty one, though the word is used up.
    return second.empty() ? second : first + u' ' + second;
}

int32_t CommandWords::NextNumber()
{
    int32_t number = 0;
    for (const char16_t digit : Next())
        if (digit < u'0' || digit > u'9' || number > 99'999'999)
            return 0;
        else
            number = number * 10 + (digit - u'0');
    return number;
}

namespace
{
    cltCharClient* Self() { return FindOwnChar(); }
    bool IsInBattleground() { return Self() && Self()->GetStatus().Test(cltCharStatus::Battleground); }
    bool IsOwnName(std::u16string_view name) { return Self() && name == Self()->GetName(); }

    bool Tell(const std::u16string& text)
    {
        pclClient->GetTextMotion().SetLineforText(text.c_str(), kLineRed);
        return true;
    }
    bool Tell(TextId text) { return Tell(std::u16string(text.Get())); }

    template <class T>
    bool SendWithName(std::u16string_view name, T request = {})
    {
        // The name is filled in last, so callers preset just the other fields of the request. The
        // result is always true, which lets them send and end the command in one return.
        request.name = name;
        pclClient->SendMsg(cltMsg(T::kType, sizeof request, &request));
        return true;
    }

    // --- What players do ---

    // The rest of the line is said in the channel.
    template <int32_t channel>
    bool SwitchChannel(CommandWords& words, cltChatRequest& input)
    {
        // The request is still untouched here, so the line goes on as typed, with its command
        // word.
        if (channel != kChatBattleground && IsInBattleground())
            return false;
        const std::u16string rest(words.Rest());
        // The request itself is changed, and false lets it be said: a word for PARTYCHAT followed
        // by "hello" becomes "hello" with kind kChatParty.
        input.kind = channel;
        CopyText(input.text, std::size(input.text), rest);
        if (auto* const chat = pclClient->GetDialog<CFChatDlg>())
            chat->RefreshTabs(channel);
        return false;
    }

    bool ChatPrivately(CommandWords& words, cltChatRequest&)
    {
        const std::u16string name = words.NextName();
        // Without a name nobody is addressed, and the line goes on as chat.
        if (name.empty())
            return false;
        if (IsInBattleground())
            return Tell(texts::NotInHere);
        pclClient->RequestSecretChatByName(name.c_str(), std::u16string(words.Rest()).c_str());
        return true; // a refusal, too: what was meant for one must not be said to all
    }

    bool InviteToParty(CommandWords& words, cltChatRequest&)
    {
        constexpr int32_t leader = 2, deputy = 1;
        if (IsInBattleground())
            return false;
        const std::u16string name = words.NextName();
        if (name.empty())
            return true;
        if (IsOwnName(name))
            return Tell(texts::ThatIsYou);
        const auto* const party = pclClient->GetDialog<CFPartyDlg>();
        // Without a party only the name is sent; with one, its id goes along, once the right to
        // invite is checked.
        if (!party || !party->IsInParty())
            return SendWithName(name, ChatOrder{ .order = ChatOrder::InviteToParty });
        // In a raid group the role decides, and leader and deputy may invite. The member flag of
        // the party counts only outside of one.
        if (Self() && Self()->GetRaidGroupId() >= 0)
        {
            const int32_t role = pclClient->GetRaidGroup().GetOwnRole();
            if (role != leader && role != deputy)
                return Tell(texts::LeaderOnly);
        }
        else if (!party->GetOwnMemberFlag())
            return Tell(NotifyText(699));
        return SendWithName(name, PartyInviteByName{ .party = party->GetPartyId() });
    }

    bool LeaveParty(CommandWords&, cltChatRequest&)
    {
        if (IsInBattleground())
            return false;
        const auto* const party = pclClient->GetDialog<CFPartyDlg>();
        if (!party || !party->IsInParty())
            return Tell(NotifyText(700));
        const int32_t id = party->GetPartyId();
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_PARTY_LEAVE, sizeof id, &id));
        return true;
    }

    bool InviteToGuild(CommandWords& words, cltChatRequest&)
    {
        if (IsInBattleground())
            return false;
        // Takes one word even where several servers meet, unlike the party and friend commands.
        const std::u16string name = words.Next();
        const NGuildUnit* const guild = FindOwnGuild();
        if (name.empty())
            return true;
        if (IsOwnName(name))
            return Tell(texts::ThatIsYou);
        if (guild && guild->GetMemberCount() >= guild->GetMaxMembers())
            return Tell(texts::GuildIsFull.WithValues(guild->GetMaxMembers()));
        // Without a guild nothing is sent, but the line is still used up.
        return !guild || SendWithName(name, GuildInviteByName());
    }

    bool AddFriend(CommandWords& words, cltChatRequest&)
    {
        const std::u16string name = words.NextName();
        if (IsOwnName(name))
            return Tell(NotifyText(704));
        // An empty name lets the line go on as chat on a single server. With several servers it is
        // used up, since there a name of one word comes out empty, too.
        return name.empty() ? !pclClient->HasServerAttribute(kServerSeveralServers)
                            : SendWithName(name, FriendRequest());
    }

    bool RemoveFriend(CommandWords& words, cltChatRequest&)
    {
        const std::u16string name = words.NextName();
        if (IsOwnName(name))
            return Tell(NotifyText(705));
        // Treats an empty name as AddFriend does.
        return name.empty() ? !pclClient->HasServerAttribute(kServerSeveralServers)
                            : SendWithName(name, ChatOrder{ .order = ChatOrder::RemoveFriend });
    }

    bool SpeakToRaid(CommandWords& words, cltChatRequest&)
    {
        constexpr int32_t leader = 2;
        constexpr int16_t raidMaster = 21;
        if (Self() && Self()->GetRaidGroupId() >= 0 && pclClient->GetRaidGroup().GetOwnRole() == leader &&
            !words.Rest().empty())
            pclClient->GetChatManager().SendChat(raidMaster, std::u16string(words.Rest()).c_str(), 0, 0, false);
        // Used up even when nothing was sent, so that words meant for the raid do not end up in
        // the open chat.
        return true;
    }

    // --- Game masters' tools ---

    bool GoTo(CommandWords& words, cltChatRequest&)
    {
        const int32_t map = pclClient->GetMapManager().FindMapByName(words.Next().c_str());
        // Two declarators are evaluated in order, so x takes the first number. As arguments of one
        // call their order would be open.
        const int32_t x = words.NextNumber(), y = words.NextNumber();
        if (!Self())
            return false;
        // An unknown or missing map name stops a journey under way, and the line goes on as chat.
        if (map < 0)
        {
            Self()->CancelAutoMove();
            return false;
        }
        Self()->OnTourDest(map, x, y);
        return true;
    }

    bool PlaySound(CommandWords& words, cltChatRequest&)
    {
        // A missing or unreadable number queues 0.
        pclClient->QueueEffectSound(int16_t(words.NextNumber()));
        return true;
    }

    bool Profile(CommandWords&, cltChatRequest&)
    {
        SwitchProfileState(true);
        return true;
    }

    bool ShowCharNumbers(CommandWords& words, cltChatRequest&)
    {
        constexpr int32_t slots = 450;
        const std::u16string name = words.Next();
        // Looks through slots 1 to 449 and does not stop at the first match, so each character of
        // that name gets its own line.
        for (CharSlot slot{ 1 }; slot.value < slots && !name.empty(); slot.value++)
            if (const cltCharClient* const character = pclClient->GetCharManager().GetChar(slot);
                character && name == character->GetName())
                pclClient->AddChatLine(name.c_str(), character->GetCharUnique().value,
                    Format(u"%d", character->GetCharUnique().value).c_str(), kChatNormal, 0, 0, 0);
        return !name.empty();
    }

    bool WriteSceneGraph(CommandWords&, cltChatRequest&)
    {
        constexpr int32_t called = 7;
        NWorldManager* const world = GetCurrentWorldManager();
        if (world && world->DumpSceneGraph())
            pclClient->AddChatLine(u"PrintSG", 0, u"Complete! Saved to Config/SceneGraph.csv", called, 0, 0, 0);
        return true;
    }

    bool AskPackItem(CommandWords& words, cltChatRequest&)
    {
        // 0 means that no number was given, and nothing is asked. The line goes on as chat either
        // way.
        if (const int32_t item = words.NextNumber())
            pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_GMCOMMAND_PACKITEMINFO, sizeof item, &item));
        return false;
    }

    // Changes nothing: the command is known, but its line goes out as typed.
    bool SayAsChat(CommandWords&, cltChatRequest&) { return false; }
    bool CountMessages(CommandWords& words, cltChatRequest&) // the line goes out as chat, too
    {
        // A word that begins with 1 switches the count on; anything else, even no word, switches
        // it off.
        pclClient->SetMsgStatistics(words.Next().starts_with(u'1'));
        return false;
    }

    bool WriteCharacters(CommandWords&, cltChatRequest&)
    {
        WriteCharacterList();
        return true;
    }
    bool WriteKinds(CommandWords&, cltChatRequest&)
    {
        WriteKindLists();
        return true;
    }
    // Nobody says this one aloud.
    bool WriteQuests(CommandWords&, cltChatRequest& input)
    {
        if (input.gm)
            pclClient->GetQuestManager().WriteQuestInfoReport();
        return true;
    }

    bool DrawCards(CommandWords& words, cltChatRequest&)
    {
        const int32_t count = words.NextNumber();
        auto* const cards = count > 0 ? pclClient->GetDialog<CFCardGachaDlg>() : nullptr;
        if (cards)
            cards->StartAutoDraw(count);
        // False without a positive count or without the card window; the line then goes on as
        // chat.
        return cards;
    }

    // A new command needs a row here and a word for its key, from the table or from the list in
    // Load. MayUse finds the row by its function, so a function listed twice would take the rights
    // of its first row.
    constexpr struct
    {
        std::u16string_view key;
        ChatCommand run;
        bool ofGameMasters = false;
    } kHandlers[] = {
        { u"PRIVATECHAT", ChatPrivately },
        { u"NORMALCHAT", SwitchChannel<kChatNormal> },
        { u"HOUSINGCHAT", SwitchChannel<kChatHousing> },
        { u"GUILDCHAT", SwitchChannel<kChatGuild> },
        { u"PARTYCHAT", SwitchChannel<kChatParty> },
        { u"HEADCHAT", SwitchChannel<kChatAdvertise> },
        { u"GUILDFIGHTCHAT", SwitchChannel<6> },
        { u"CLASSMATECHAT", SwitchChannel<kChatClassmate> },
        { u"NATIONCHAT", SwitchChannel<kChatNation> },
        { u"CONTINENTCHAT", SwitchChannel<kChatContinent> },
        { u"BFLEAGUE", SwitchChannel<kChatLeague> },
        { u"BFLGPARTY", SwitchChannel<26> },
        { u"BGTEAM", SwitchChannel<kChatBattleground> },
        { u"PARTYINVITE", InviteToParty },
        { u"PARTYLEAVE", LeaveParty },
        { u"GUILDINVITE", InviteToGuild },
        { u"FRIENDADD", AddFriend },
        { u"FRIENDDEL", RemoveFriend },
        { u"RAIDMASTERCHAT", SpeakToRaid },
        { u"CTOUR", GoTo, true },
        { u"PS", PlaySound, true },
        { u"PROFILE", Profile, true },
        { u"CU", ShowCharNumbers, true },
        { u"PRINTSG", WriteSceneGraph, true },
        { u"CHARLOGCLIENT", WriteCharacters, true },
        { u"OUTPUTNPCINFO", WriteKinds, true },
        { u"OUTPUTQUESTINFO", WriteQuests },
        { u"CARDMACRO", DrawCards, true },
        { u"PACKINFO", AskPackItem, true },
        { u"CHECKMSG", CountMessages },
        { u"CUTSCENE", SayAsChat },
    };

    bool MayUse(ChatCommand run, std::u16string_view word)
    {
        // The search cannot fail, because Add takes every function from this table.
        const auto* const handler =
            std::ranges::find_if(kHandlers, [&](const auto& entry) { return entry.run == run; });
        return !handler->ofGameMasters ||
               (Self() && Self()->GetGmLevel() >= pclClient->GetGMCommandTable().GetRequiredLevel(word.substr(1, 16)));
    }
}

// --- The list ---

bool ChatCommands::Add(std::u16string_view word, std::u16string_view key)
{
    const auto* const handler = std::ranges::find_if(kHandlers, [&](const auto& entry) { return entry.key == key; });
    // Rows with an unknown key are passed over, and an empty word would break MayUse.
    if (handler == std::end(kHandlers) || word.empty())
        return false;
    entries.push_back({ LowerCase(word), handler->run });
    return true;
}

void ChatCommands::Load()
{
    // Emptied first, so that loading again does not double the words.
    entries.clear();
    char16_t word[256], key[256];
    const auto read = [&](const std::u16string& path)
    {
        return ReadTable(
            path, nullptr, [&] { Add(word, key); }, word, key);
    };
    // Tried only when the table of the player's language cannot be read.
    if (!read(LanguagePath(u"DUI/Data/ChatOrderInfo.ndt")))
        read(u"LANG/kor/DUI/Data/ChatOrderInfo.ndt");
    // These come after the table. Run takes the first match, so a word of the table wins over a
    // built-in one of the same spelling.
    for (const char16_t* const builtIn : { u"CTOUR", u"PS", u"PROFILE", u"CU", u"PRINTSG", u"CHARLOGCLIENT",
             u"OUTPUTNPCINFO", u"CHECKMSG", u"CARDMACRO", u"CUTSCENE", u"PACKINFO", u"OUTPUTQUESTINFO" })
        Add(std::u16string(u"/") + builtIn, builtIn);
    Add(u"/cs", u"CUTSCENE");
}

bool ChatCommands::Run(cltChatRequest& input) const
{
    // A copy, because handlers may overwrite input.text while their words still point into the
    // line.
    const std::u16string text = input.text;
    // Without a blank the whole line is the command, as find gives npos.
    const size_t length = std::min(text.find(u' '), text.size());
    const std::u16string word = LowerCase(std::u16string_view(text).substr(0, length));
    const auto entry = std::ranges::find(entries, word, &Entry::word);
    // A command that the player may not use is treated like an unknown word: it stays chat.
    if (entry == entries.end() || !MayUse(entry->run, word))
        return false;
    // Skips the blank behind the command. For "/cs" alone, length + 1 would be 4 and substr would
    // throw; min keeps it at 3, which leaves an empty rest.
    CommandWords words(std::u16string_view(text).substr(std::min(length + 1, text.size())));
    return entry->run(words, input);
}
