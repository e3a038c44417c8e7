// What the server tells about the player's person: kept where the windows read it, and told.
#include "base/Lzf.h"
#include "base/NDate.h"
#include "core/Utf.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltKindCodeTable.h"
#include "game/char/cltKindInfoSet.h"
#include "game/common/cltCharItemInfo.h"
#include "game/event/cltMapBufEventInfo.h"
#include "game/item/MonsterItemGroup.h"
#include "game/item/cltItemManagerClient.h"
#include "game/league/FriendTeam.h"
#include "game/world/cltMapManager.h"
#include "net/GameMsg.h"
#include "net/records/BonusTime.h"
#include "net/records/Chat.h"
#include "net/records/FriendTeam.h"
#include "net/records/IndunNews.h"
#include "net/records/Mentoring.h"
#include "net/records/Mercenaries.h"
#include "net/records/PersonState.h"
#include "net/records/Talismans.h"
#include "net/records/Travel.h"
#include "present/cltClientBonusTimeManager.h"
#include "tests/NumberedTexts.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
    // The type deduced for T sets the length of the message: Value{ c.result } sends one byte,
    // Value{ 60 } four. Where eight are wanted, T has to be written out.
    template <class T>
    struct Value // a message that is one value
    {
        T value;
    };

    class NewsClient : public UiClient
    {
    public:
        // The messages on bonus hours, friend teams and map events store what they bring in these
        // three, so they must exist before any is received.
        NewsClient()
        {
            pclBonusTime = MakeOwned<cltClientBonusTimeManager>();
            pclFriendTeam = MakeOwned<FriendTeam>();
            pclMapBuffEvents = MakeOwned<cltMapBufEventInfo>();
        }
    };

    struct PersonNews : testing::Test
    {
        // Runs when client and model are already built. The folder is removed first; the other way
        // round, the removal would also take whatever the numbered texts put there. The id 77 is
        // what marks news as the player's own further down.
        PersonNews()
        {
            std::filesystem::remove_all(client.folder.user / "LANG" / ToUtf8(GetTextLanguage()) / "TextMgr");
            InstallNumberedTexts(client.folder);
            Self().SetPersonId({ 77 });
        }

        // Returns the first line only, or an empty string if there is none. A second line would go
        // unnoticed here.
        template <class... Body>
        std::string Line(uint16_t type, const Body&... body) // that the message brings over the game
        {
            client.GetTextMotion() = {};
            client.Receive(type, body...);
            return client.GetTextMotion().GetLineCount() ? ToUtf8(client.GetTextMotion().GetLine(0)) : "";
        }
        cltPersonInfoChild& Self() { return *client.GetPersonInfoManager().GetPersonInfo(kOwnSlot); }

        NewsClient client;
        SmallModel model{ client };
    };
}

TEST_F(PersonNews, MentorsComeAndGo)
{
    // All cases run on one client, so each starts from the state that the last one left. 0 and 5
    // leave the player listed, 1 takes him off the list, and 11 keeps him off without a word.
    const struct
    {
        uint8_t result;
        std::string_view line;
        bool listed;
    } cases[] = { { 0, "Notify 3700", true }, { 5, "Notify 3705", true }, { 1, "Notify 3701", false },
        { 11, "", false } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(int(c.result));
        EXPECT_EQ(Line(GAMEMSG_RESPONSE_PERSON_MENTOR_RESULT, Value{ c.result }), c.line);
        EXPECT_EQ(Self().GetMentor().isListed, c.listed);
    }
    // The pair brings a progress of 40; the later message carries only the new number, and 60
    // replaces it.
    MentorPair pair{ .personId = { 5 }, .progress = 40 };
    pair.partner = u"Ann";
    client.Receive(GAMEMSG_RESPONSE_PERSON_MENTOR_INFO, pair);
    EXPECT_EQ(Self().GetMentor().partner.value, 5);
    client.Receive(GAMEMSG_RESPONSE_PERSON_MENTOR_CLEAR_QUEST, Value{ 60 });
    EXPECT_EQ(Self().GetMentor().progress, 60);
}

TEST_F(PersonNews, ATalismanHasOneWearer)
{
    // A talisman is named by where it lies: the kind of place in the high byte, the index in the
    // low one. The shift binds before the bar, so these are the indexes 15 and 16 among the
    // carried ones.
    constexpr int16_t first = cltSolTalismanSlots::Carried << 8 | 15, second = first + 1;
    const auto worn = [&](int32_t place) { return Self().GetTalismans().GetEntry(place, 0); };
    client.Receive(GAMEMSG_RESPONSE_PERSON_TALISMAN_SET, TalismanChange{ first, 0, 0 });
    client.Receive(GAMEMSG_RESPONSE_PERSON_TALISMAN_SET, TalismanChange{ second, 1, 0 });
    EXPECT_EQ(worn(0), first);
    EXPECT_EQ(worn(1), second);
    TalismanList exchanged;
    // Unused entries have to say kEmpty themselves, so the list is filled with it before the two
    // that count are set.
    std::ranges::fill(std::span(exchanged.entries[0], 27), cltSolTalismanSlots::kEmpty);
    exchanged.entries[0][0] = second;
    exchanged.entries[1][0] = first;
    // One message swaps both wearers. Compared one by one with the old state, each talisman would
    // still be worn by the other; the list has to be taken as a whole for both to arrive.
    client.Receive(GAMEMSG_RESPONSE_PERSON_TALISMAN_INFO_ALL, exchanged);
    EXPECT_EQ(worn(0), second);
    EXPECT_EQ(worn(1), first);
    client.Receive(GAMEMSG_RESPONSE_PERSON_TALISMAN_UNSET, TalismanChange{ second, 0, 0 });
    EXPECT_EQ(worn(0), cltSolTalismanSlots::kEmpty);
    // Place 9 does not exist, so the message must change nothing: the talisman stays with its
    // wearer at place 1 instead of being taken off first.
    client.Receive(GAMEMSG_RESPONSE_PERSON_TALISMAN_SET, TalismanChange{ first, 9, 0 }); // nobody's place
    EXPECT_EQ(worn(1), first);
}

TEST_F(PersonNews, FriendsSupportEachOther)
{
    // The count goes ahead of the entries. The id 4 comes twice, and its first value, 10, is kept
    // while the 20 is dropped, which leaves two of three.
    struct
    {
        int32_t count = 3;
        FriendTeam::Support supports[3] = { { 4, 10 }, { 4, 20 }, { 5, 30 } };
    } support;
    client.Receive(GAMEMSG_RESPONSE_FRIEND_TEAM_SUPPORT, support);
    const FriendTeam& team = client.GetFriendTeam();
    ASSERT_EQ(team.supports.size(), 2u) << "each is given once";
    EXPECT_EQ(team.supports[0].value, 10);
    // The body still holds three entries. Reading has to end with the body whatever the count
    // says, and the result is the same two.
    support.count = 30'000; // more than there are
    client.Receive(GAMEMSG_RESPONSE_FRIEND_TEAM_SUPPORT, support);
    EXPECT_EQ(team.supports.size(), 2u);
    // T is written out because 500 alone would be an int and send four bytes instead of eight.
    EXPECT_EQ(Line(GAMEMSG_RESPONSE_FRIEND_TEAM_ACC_EXP_USE, Value<int64_t>{ 500 }), "Notify 3348");
    // The number sent is itself the number of the text that is shown.
    EXPECT_EQ(Line(GAMEMSG_RESPONSE_FRIEND_TEAM_MAKE, Value{ 3333 }), "Notify 3333");
}

TEST_F(PersonNews, MapsStrengthenDuringEvents)
{
#pragma pack(push, 1)
    // One event as it is sent, 96 bytes: the times start at offset 8, the four values at 24, the
    // sub-values at 44, and the last number lies at 92. The names of the unused fields give their
    // offsets.
    struct Event
    {
        int32_t key = 0, unused4 = 0;
        int64_t start = 0, end = 0;
        int32_t values[4] = { 1, 2, 3, 4 };
        int32_t unused40 = 0, subValues[3][4] = { { 101 }, { 102 }, { 103 } }, last = 104;
    };
#pragma pack(pop)
    client.SetServerTime({ .year = 2026, .month = 5, .day = 20, .hour = 12 });
    const int64_t now = DateToTime(client.GetServerTime());
    constexpr int32_t map = 1;
    // Events are matched by the map's key and not by its number, so the key is looked up first.
    const int32_t key = client.GetMapManager().GetBuffEventKey(map);
    // Both events are for this map, but the first ended before now. Its values are the default 1
    // to 4, so reading 5 to 8 shows that the second was chosen. The other 98 entries stay at their
    // defaults.
    Event events[100] = { { key, 0, now - 20, now - 10 }, { key, 0, now - 10, now + 10, { 5, 6, 7, 8 } } };
    client.Receive(GAMEMSG_RESPONSE_MAPBUFEVENT, std::to_array(events));
    cltMapBufEventInfo& active = client.GetMapBuffEvents();
    EXPECT_EQ(active.GetSubValue(0), -1) << "not asked yet";
    // FindActive does more than answer: it picks the event that the getters then read. Before the
    // first call a sub-value is -1. Sub-values 0 to 2 come from the three rows, and 3 is the
    // number behind them.
    ASSERT_TRUE(active.FindActive(map));
    EXPECT_EQ(active.GetValueA(), 5);
    EXPECT_EQ(active.GetValueD(), 8);
    EXPECT_EQ(active.GetSubValue(1), 102);
    EXPECT_EQ(active.GetSubValue(3), 104);
    // A day later the event is over. The search fails and also clears what the last one found, so
    // that value A falls back to 0.
    client.SetServerTime({ .year = 2026, .month = 5, .day = 21 });
    EXPECT_FALSE(active.FindActive(map));
    EXPECT_EQ(active.GetValueA(), 0);
}

TEST_F(PersonNews, BonusHoursRun)
{
    cltClientBonusTimeManager& bonus = client.GetBonusTime();
    BonusTimes times;
    times.count = 1;
    times.entries[0] = { .kind = 0, .noticeMinutes = 1, .hours = { 12, 20 }, .percent = 50, .length = 2 };
    // The special bonus runs from the clock at which its message arrives: 1,000 milliseconds from
    // 5,000. At 5,400 there are 600 left; at 9,000 the difference would be -3,000, and 0 is
    // returned.
    times.special = { .on = 1, .milliseconds = 1000 };
    client.SetClock(5000);
    client.Receive(GAMEMSG_RESPONSE_BONUSTIMEINFO, times);
    EXPECT_FALSE(bonus.IsRunning());
    client.SetClock(5400);
    EXPECT_EQ(bonus.GetSpecialRemaining(), 600);
    client.SetClock(9000);
    EXPECT_EQ(bonus.GetSpecialRemaining(), 0);
    // The entry has had its hours and percent from the start, but only this flag makes the bonus
    // run.
    times.entries[0].running = 1;
    client.Receive(GAMEMSG_RESPONSE_BONUSTIMEINFOONE, times.entries[0]);
    EXPECT_TRUE(bonus.IsRunning());
    // A kind outside the table has to be ignored. The running entry of kind 0 must not be touched
    // by it.
    times.entries[0].kind = 23; // there is none
    client.Receive(GAMEMSG_RESPONSE_BONUSTIMEINFOONE, times.entries[0]);
    EXPECT_TRUE(bonus.IsRunning());
}

TEST_F(PersonNews, NewsReachTheirAudience)
{
    // The senders used below: 5 is the teacher, 6 the partner, 8 a friend, 9 a stranger and 77 the
    // player himself.
    Self().GetTeacher().Set({ 5 }, u"Ann");
    Self().GetPartner().Set({ 6 }, u"Ben");
    cltPersonName cora;
    cora.Set({ 8 }, u"Cora");
    Self().SetAcquaintances({ cora });
    // The audience is a set of bits, and news are heard if the sender stands in one of the named
    // relations to the player. 5 as teacher is heard under kTeaching but not under kPartner; 9 is
    // heard only under kEverybody. The player's own news need no bit at all.
    const struct
    {
        int32_t from;
        uint8_t audience;
        bool heard;
    } cases[] = {
        { 5, ChatNews::kTeaching, true }, { 5, ChatNews::kPartner, false }, { 6, ChatNews::kPartner, true },
        { 8, ChatNews::kFriends, true }, { 8, ChatNews::kTeaching, false },
        { 9, ChatNews::kTeaching | ChatNews::kPartner, false }, { 9, ChatNews::kEverybody, true },
        { 77, 0, true }, // his own
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(testing::Message() << c.from << " to " << int(c.audience));
        const ChatNews news{ .news = 2, .personId = { c.from }, .audience = c.audience };
        EXPECT_EQ(Line(GAMEMSG_RESPONSE_CHATMSG, news), c.heard ? "Notify 2037" : "");
    }
}

TEST_F(PersonNews, ValuesArriveAtTheirPlace)
{
    // Five thousand million does not fit into 32 bits, so a narrower field anywhere on the way
    // would show here.
    client.Receive(GAMEMSG_RESPONSE_PERSON_BANK, BankState{ .money = 5'000'000'000 });
    EXPECT_EQ(Self().GetBankMoney(), 5'000'000'000);
    client.Receive(GAMEMSG_RESPONSE_SETPERSONEVENTINFO, PersonEvent{ .event = 27, .values = { 1, 2, 3 } });
    EXPECT_EQ(Self().GetEventRecord(27)->values[2], 3);
    // Nothing is checked for event 28 itself; the messages after it still have to arrive.
    client.Receive(GAMEMSG_RESPONSE_SETPERSONEVENTINFO, PersonEvent{ .event = 28 });
    // The kind in the message picks the counter: 2 is the one for fishing.
    client.Receive(GAMEMSG_RESPONSE_BONUSPOINT, PointChange{ .kind = 2, .points = 40 });
    EXPECT_EQ(Self().GetPointCounter(cltPersonInfo::Fishing), 40);
    client.Receive(GAMEMSG_RESPONSE_SETEXTRAINVENINFO, ExtraBagRent{ 1, 100, 24 });
    EXPECT_EQ(Self().GetExtraBagPeriod(1)->hours, 24);
}

TEST_F(PersonNews, KindsAreMarked)
{
    // Sends the table as the server does, 100 rows packed with LZF. The buffer is cut to the
    // packed size, because the message's length tells the client where the packed bytes end.
    const auto tell = [&](std::vector<cltKindCodeTable::Row> rows)
    {
        rows.resize(100); // the others have no kind
        std::vector<std::byte> packed(2010);
        packed.resize(LzfCompress(std::as_bytes(std::span(rows)), packed));
        client.DispatchServerMsg(
            cltMsg(GAMEMSG_RESPONSE_MONSTER_ATTRIBUTE_INFO, int32_t(packed.size()), packed.data()), 1);
    };
    // The pair 21 and 6 comes twice with different values, and a lookup returns the first row. The
    // 97 rows added as filler are zeros, yet asking for 0 and 0 must not find them.
    tell({ { 21, 6, { 1 } }, { 21, 6, { 2 } }, { 22, 7 } });
    EXPECT_TRUE(client.HasKindCode(21, 6));
    EXPECT_FALSE(client.HasKindCode(21, 7));
    EXPECT_FALSE(client.HasKindCode(0, 0));
    cltKindCodeTable::Row row;
    ASSERT_TRUE(client.GetPairTable().Find(21, 6, row));
    EXPECT_EQ(row.values[0], 1) << "the first one counts";
    tell({ { 22, 7 } });
    EXPECT_FALSE(client.HasKindCode(21, 6)) << "the new table takes the old one's place";
    // In LZF these bytes begin a reference to earlier output, and there is none yet. The table has
    // to be unpacked in full before it replaces the old one, or the row for 22 and 7 would be
    // lost.
    client.Receive(GAMEMSG_RESPONSE_MONSTER_ATTRIBUTE_INFO, { 0xFF, 0xFF });
    EXPECT_TRUE(client.HasKindCode(22, 7)) << "what cannot be unpacked changes nothing";
}

// Their sender may know a column less or more than this client does.
TEST_F(PersonNews, PackedTablesComeInAnyLength)
{
    cltCharClient& self = *client.GetCharManager().GetChar(kOwnSlot);
    // The first message below begins with the same 7 that is given here as the character's id.
    self.Init(kOwnSlot, { .unique = { 7 } }, 1, {}, true);
    client.GetCharManager().AddChar(self);
    // Builds a body of zeros with a few bytes set, packs it and sends it. A failed ASSERT leaves
    // only this lambda, so the checks that follow still run and fail as well.
    const auto tell = [&](uint16_t type, size_t length, std::initializer_list<std::pair<size_t, uint8_t>> bytes)
    {
        std::vector<std::byte> plain(length), packed(length);
        for (const auto& [place, byte] : bytes)
            plain[place] = std::byte(byte);
        packed.resize(LzfCompress(plain, packed));
        ASSERT_FALSE(packed.empty());
        client.DispatchServerMsg(cltMsg(type, int32_t(packed.size()), packed.data()), 1);
    };
    client.GetKindInfoSet().GetItemProbabilitySet(2); // whoever asks first makes the client send for them
    client.GetItemManager().GetGroupItemProbability(76);
    uint8_t round = 1;
    // The exact length, then longer by 1 and 100 bytes, then shorter by 1 and 50. What is cut off
    // at the end was zero anyway, so the values read must be the same.
    for (const int32_t more : { 0, 1, 100, -1, -50 })
    {
        // Counts from 2 to 6, one for each length. A message that was ignored would leave the
        // number of the round before, and the checks would notice.
        ++round;
        // Behind a head of 4 bytes lie records of 976 bytes; this fills the one at index 1, with
        // the level at its offset 68. The items start at 11,720 with 56 bytes each, so slot 3 lies
        // at 11,888, its kind first and its count two bytes on.
        tell(GAMEMSG_RESPONSE_PERSON_IP, size_t(34'960 + more),
            { { 0, 7 }, { 4 + 976 + 8, 2 }, { 4 + 976 + 68, round }, { 11'720 + 3 * 56, 101 },
                { 11'720 + 3 * 56 + 2, round } });
        EXPECT_EQ(Self().GetSol(1)->GetLevel(), round) << more;
        EXPECT_EQ(model.Slot(3).unique, 101) << more;
        EXPECT_EQ(model.Slot(3).count, round) << more;

        // 250 records of 604 bytes behind the head. The head's 1 and the record's index 1 together
        // give set 2; the rate lies 4 bytes behind the item's kind.
        tell(GAMEMSG_RESPONSE_KINDITEMPROBABILITYSET, size_t(4 + 250 * 604 + more),
            { { 0, 1 }, { 4 + 604, 201 }, { 4 + 604 + 4, round } });
        const cltCharItemInfo* const drops = client.GetKindInfoSet().GetItemProbabilitySet(2);
        ASSERT_TRUE(drops);
        EXPECT_EQ(drops->items[0].rate, round) << more;

        // Here the head's 75 and index 1 give group 76. The name has two bytes to a character, so
        // the round becomes its second one. The 'A' is needed: with a zero in front the name would
        // be empty and index 1 beyond its end.
        tell(GAMEMSG_RESPONSE_GROUPITEMPROBABILITY, size_t(4 + 75 * 4960 + more),
            { { 0, 75 }, { 4 + 4960, 'A' }, { 4 + 4960 + 2, round } });
        const MonsterItemGroup* const group = client.GetItemManager().GetGroupItemProbability(76);
        ASSERT_TRUE(group);
        EXPECT_EQ(std::u16string_view(group->name)[1], round) << more;
    }
    // These bodies are packed by hand. A first byte n below 32 means that n + 1 plain bytes
    // follow: 3 brings the four bytes of the number 1, 4 brings one byte too many, and 0 brings a
    // single byte, with the rest taken as zero.
    const auto enable = [&](std::initializer_list<uint8_t> packed)
    {
        client.Receive(GAMEMSG_RESPONSE_FRIEND_TEAM_ENABLE, packed);
        return client.GetFriendTeam().enabled;
    };
    EXPECT_EQ(enable({ 3, 1, 0, 0, 0 }), 1); // a run of four bytes
    EXPECT_EQ(enable({ 4, 2, 0, 0, 0, 9 }), 2);
    EXPECT_EQ(enable({ 0, 3 }), 3);
}

TEST_F(PersonNews, TheNextFoeIsAnnounced)
{
    EXPECT_EQ(Line(GAMEMSG_RESPONSE_NEXTMONINFO, NextMonster{ 1, 5000, 3 }), "Notify 1011");
    EXPECT_EQ(Line(GAMEMSG_RESPONSE_NEXTMONINFO, NextMonster{ 7998, 5000, 3 }), "") << "nobody knows that kind";
}

TEST_F(PersonNews, TheServerShowsTheWayToSomebody)
{
    cltCharClient& self = *client.GetCharManager().GetChar(kOwnSlot);
    self.Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
    client.GetCharManager().AddChar(self);
    // This only notes whom to follow and asks the server for the place. Walking starts when the
    // answer comes.
    self.RequestMoveToChar({ 5 });
    EXPECT_FALSE(self.IsAutoMoving()) << "he does not know where to yet";
    // Four numbers of 32 bits, lowest byte first: person 5, then 2, 30 and 40, the same as the
    // TourToChar further down.
    client.Receive(GAMEMSG_RESPONSE_TOURDESTCHAR, { 5, 0, 0, 0, 2, 0, 0, 0, 30, 0, 0, 0, 40, 0, 0, 0 });
    EXPECT_TRUE(self.IsAutoMoving());
    // An answer of zeros means that there is no way to him. It stops the walk under way and also
    // forgets the target.
    EXPECT_EQ(Line(GAMEMSG_RESPONSE_TOURDESTCHAR, TourToChar{}), "Notify 701");
    EXPECT_FALSE(self.IsAutoMoving());
    EXPECT_FALSE(self.GetFollowTarget());

    self.RequestMoveToChar({ 5 });
    // Walking by himself gives up the pursuit, so the answer that comes late must not set him
    // moving again.
    self.BeginWalk();
    client.Receive(GAMEMSG_RESPONSE_TOURDESTCHAR, TourToChar{ { 5 }, { 2, 30, 40 } });
    EXPECT_FALSE(self.IsAutoMoving()) << "he follows nobody any more";
}

TEST_F(PersonNews, WhatIsCountedIsTold)
{
    constexpr uint8_t quests = 14;
    cltCharClient& self = *client.GetCharManager().GetChar(kOwnSlot);
    self.Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
    client.GetCharManager().AddChar(self);
    // The message names the character by the id 1 that Init gave him. A count of 1 out of 2 is
    // told, while 0 stays silent.
    const auto tell = [&](int32_t value)
    {
        return Line(GAMEMSG_RESPONSE_PERSONCOUNT,
            PersonCount{ .head = { .charId = CharId{ 1 }, .kind = quests }, .value = value, .max = 2 });
    };
    EXPECT_EQ(tell(1), "Notify 1153");
    EXPECT_EQ(tell(0), "") << "a new day begins without a word";
}

TEST_F(PersonNews, SmallNewsAreTold)
{
    // The bodies are raw bytes, since their lengths differ even within one type. For the first, 44
    // and 1 make 1 * 256 + 44 = 300, the number of the text. A repair is told only for 0, neither
    // for 1 nor for 0xFFFF.
    const struct
    {
        uint16_t type;
        std::vector<uint8_t> body;
        std::string_view line;
    } cases[] = {
        { GAMEMSG_RESPONSE_NOTIFYACONGEVENT, { 44, 1, 0, 0 }, "Notify 300" },
        { GAMEMSG_RESPONSE_DIE_MYGENERAL, { 0 }, "Notify 360" },
        { GAMEMSG_RESPONSE_COUPONADD, { 1, 0, 'A', 0 }, "Notify 1965" },
        { GAMEMSG_RESPONSE_COUPONADD, { 2 }, "Notify 1969" },
        { GAMEMSG_RESPONSE_CANCLESKILLMASTERREPAIR, { 0, 0 }, "Notify 1233" },
        { GAMEMSG_RESPONSE_CANCLESKILLMASTERREPAIR, { 1, 0 }, "" },
        { GAMEMSG_RESPONSE_CANCLESKILLMASTERREPAIR, { 0xFF, 0xFF }, "" },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.type);
        // Emptied for each case, or a silent message would seem to say the line of the one before.
        client.GetTextMotion() = {};
        client.DispatchServerMsg(cltMsg(c.type, int32_t(c.body.size()), c.body.data()), 1);
        const cltTextMotion& lines = client.GetTextMotion();
        EXPECT_EQ(lines.GetLineCount() ? ToUtf8(lines.GetLine(0)) : "", c.line);
    }
}

TEST_F(PersonNews, BattlesAreCounted)
{
    // The four bytes are one number, lowest byte first. It is read back through FindOwnChar, from
    // the player's own character.
    client.Receive(GAMEMSG_RESPONSE_FASTHUNTINCBATTLECOUNT, { 27, 0, 0, 0 });
    EXPECT_EQ(FindOwnChar()->GetBattleCounter(), 27);
}
