// What servers say stands where it is described, byte by byte: each message reaches the model that windows read.
#include "core/Utf.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/event/CFEventNoticeDlg.h"
#include "dialogs/event/CFPointRewardDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/battlefield/ServerFights.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/cltPostOfficeStore.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/dungeon/cltPersonIndunManagerClient.h"
#include "game/dungeon/cltRaidGroupIndunManagerClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltNPCItemInfo.h"
#include "game/item/cltPItemInfo.h"
#include "game/world/cltTowerInfo.h"
#include "game/world/cltVillageStructureSet.h"
#include "net/GameMsg.h"
#include "platform/WebPage.h"
#include "present/cltClientBonusTimeManager.h"
#include "present/cltFightGameManagerClient.h"
#include "present/cltTextMotion.h"
#include "tests/WireBytes.h"
#include "tests/client/WholeGame.h"
#include "tests/game/ModelWorld.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"

#include <gmock/gmock.h>

#include <functional>

namespace
{
    // One game serves all tests of the suite, as it is slow state to share and not made anew: what
    // a message changes is still there in the next test. So tests set up what they read, and close
    // the windows that would get in the way of others.
    struct DescribedPlaces : testing::Test
    {
        static void SetUpTestSuite() { game = std::make_unique<PlayedGame>(kDemoTables); }
        static void TearDownTestSuite() { game.reset(); }

        // One message and what the model must hold after it. The name of the case and of the value
        // are put into the failure text, since all cases fail at the same line.
        struct Case
        {
            const char* what;
            uint16_t type;
            WireBytes body;
            struct Value
            {
                const char* name;
                // A function, not a number: cases are listed before the first message is taken, so
                // a value read there would be the old one. It may also follow pointers that are
                // null until its message has come.
                std::function<int64_t()> read;
                int64_t expected;
            };
            std::vector<Value> values;
        };
        // Takes the messages in the order of the list, and reads the values of a case before the
        // next message. Later cases can therefore build on earlier ones, or overwrite them. A
        // value that is wrong does not stop the rest.
        static void Check(const std::vector<Case>& cases)
        {
            for (const Case& c : cases)
            {
                game->Take(c.type, c.body.bytes);
                for (const Case::Value& value : c.values)
                    EXPECT_EQ(value.read(), value.expected) << c.what << ": " << value.name;
            }
        }

        // Has the type of PlayedGame's number on purpose: Put without a type writes as many bytes
        // as its argument has, two for this one and four for an int32_t.
        static constexpr int16_t kHero = PlayedGame::kHero;
        static inline std::unique_ptr<PlayedGame> game;
    };
}

TEST_F(DescribedPlaces, OfTheOwnPersonAndFriends)
{
    constexpr int32_t fox = 301;
    // The comma makes the order: the game takes an empty message first, and its own person is
    // looked up after that.
    cltPersonInfoChild& self = (game->Take(0, {}), *FindOwnPerson());
    NFriendList_Client& friends = game->client->GetFriendList();
    // Both start at level 40 and online, so that each message has something to change: 12 hears
    // the one form, 13 the other.
    for (const int32_t person : { 12, 13 })
        friends.Add({ .key = { 3, { person } }, .level = 40, .online = 1 });
    // The two forms are equally long and differ in the order of the last bytes: 41, 0 puts the
    // level at byte 8, and 0, 42 puts it at byte 9.
    const auto status = [](int32_t person, uint8_t first, uint8_t second)
    { return WireBytes(10).Put<int32_t>(0, 3).Put(4, person).Put(8, first).Put(9, second); };
    // Makes a reader for one field of one friend. The person and the field are copied, since the
    // reader is called long after this has returned; the friend is looked up at each call.
    const auto read = [&](int32_t person, auto member) {
        return [&friends, person, member] { return int64_t(friends.FindByKey({ 3, { person } })->*member); };
    };
    // The message gives hours[4] at byte 24, followed by percent at 28 and length at 32, so a list
    // of hours that is one too long or too short would shift all three.
    const auto& bonus = game->client->GetBonusTime().GetHourly();
    // What a cook makes is added up: 2 at first, then 3 more make 5, and 4 more make 9. The second
    // message has its amount at byte 8 of ten, the third at byte 6 of eight.
    const auto& crafts = game->client->GetHousingManager().GetCrafts();
    // Sums of five and six billion need 64 bits. The work left has two forms of the same length:
    // one number of eight bytes at byte 4, or two of four bytes. The latter, 70 and 90, must give
    // 70; read as one number it would be 90 * 2^32 + 70. The total comes from the message that
    // starts the work and must outlast the one that tells what is left.
    Check({ { "the money in the bank", GAMEMSG_RESPONSE_BANKACCOUNT,
                WireBytes(16).Put(0, kHero).Put<uint8_t>(3, 5).Put<int64_t>(8, 6'000'000'000),
                { { "money", [&] { return self.GetBankMoney(); }, 6'000'000'000 } } },
        { "a monster for the book", GAMEMSG_RESPONSE_MONSTERINFOONE,
            WireBytes(10).Put(0, kHero).Put<uint8_t>(3, 5).Put(4, fox).Put<uint8_t>(8, 2),
            { { "known", [&] { return self.GetMonsterBook().Test(fox, 2); }, true } } },
        { "a friend goes", GAMEMSG_RESPONSE_FRIENDSTATUS, status(12, 41, 0),
            { { "level", read(12, &FriendRecord::level), 41 }, { "online", read(12, &FriendRecord::online), 0 } } },
        { "… as other servers tell it", GAMEMSG_RESPONSE_FRIENDSTATUS, status(13, 0, 42),
            { { "level", read(13, &FriendRecord::level), 42 }, { "online", read(13, &FriendRecord::online), 0 } } },
        { "whom he knows", GAMEMSG_RESPONSE_ALLCOMMUNITYINFO,
            WireBytes(19'796).Put(52, 31).Put(19'000, 32).Put(19'184, 33).Put(19'744, 34),
            { { "a friend", [&] { return self.FindAcquaintance({ 31 }) != nullptr; }, true },
                { "who taught him", [&] { return self.GetTeacher().id.value; }, 32 },
                { "a pupil", [&] { return self.GetAliasRecord(0)->id.value; }, 33 },
                { "his partner", [&] { return self.GetPartner().id.value; }, 34 } } },
        { "something is in the making", GAMEMSG_RESPONSE_TGAMEMSG,
            WireBytes(84).Put(0, 12).Put<int16_t>(4, 30).Put<int64_t>(60, 6'000'000'000).Put<uint8_t>(76, 1),
            { { "the work", [&] { return self.GetCraftJob().total; }, 6'000'000'000 } } },
        { "what is left of it", GAMEMSG_RESPONSE_TGAMEMSG, WireBytes(12).Put(0, 14).Put<int64_t>(4, 5'000'000'000),
            { { "left", [&] { return self.GetCraftJob().left; }, 5'000'000'000 },
                { "the work", [&] { return self.GetCraftJob().total; }, 6'000'000'000 } } },
        { "… as other servers tell it", GAMEMSG_RESPONSE_TGAMEMSG, WireBytes(12).Put(0, 14).Put(4, 70).Put(8, 90),
            { { "left", [&] { return self.GetCraftJob().left; }, 70 } } },
        { "it is done", GAMEMSG_RESPONSE_TGAMEMSG, WireBytes(13).Put(0, 16).Put<uint8_t>(12, 2),
            { { "state", [&] { return self.GetCraftJob().state; }, 2 } } },
        { "a cook makes something", GAMEMSG_RESPONSE_TGAMEMSG,
            WireBytes(96).Put(0, 17).Put(12, 1).Put<int16_t>(16, 30).Put<int16_t>(18, 2).Put<uint8_t>(88, 1),
            { { "so many", [&] { return crafts[1].item.count; }, 2 } } },
        { "he makes more", GAMEMSG_RESPONSE_TGAMEMSG, WireBytes(10).Put(0, 20).Put<uint8_t>(4, 1).Put<int16_t>(8, 3),
            { { "so many", [&] { return crafts[1].item.count; }, 5 } } },
        { "… as other servers tell it", GAMEMSG_RESPONSE_TGAMEMSG,
            WireBytes(8).Put(0, 20).Put<uint8_t>(4, 1).Put<int16_t>(6, 4),
            { { "so many", [&] { return crafts[1].item.count; }, 9 } } },
        { "hours with a bonus", GAMEMSG_RESPONSE_BONUSTIMEINFOONE,
            WireBytes(58).Put<int32_t>(0, 0).Put<int32_t>(24, 22).Put<int32_t>(28, 150).Put<int32_t>(32, 2),
            { { "the fifth hour", [&] { return bonus.hours[4]; }, 22 },
                { "percent", [&] { return bonus.percent; }, 150 }, { "length", [&] { return bonus.length; }, 2 } } } });
}

TEST_F(DescribedPlaces, OfGuilds)
{
    constexpr int32_t guild = 12, master = 900;
    // Asked anew at each reading, since the guild comes with the first message below and cannot be
    // relied on before it.
    const auto own = [] { return game->client->GetGuildManager().GetMyGuildInfo(); };
    const auto member = [=] { return own()->FindMember(FullPersonId{ 3, { master } }); };
    // The guild stands first and its members follow from byte 1384 on. One member is filled in,
    // and the count must come out as 1, whatever else the message says: the 31 at byte 48 must not
    // turn up there.
    WireBytes report(10'992);
    report.Put(4, guild).Text(8, u"The Lanterns").Put<int32_t>(48, 31).Put<int32_t>(52, 70).Put<int64_t>(56, 66'000);
    report.Put<int64_t>(80, 5'000'000'000).Put<int32_t>(104, 7).Put<int32_t>(108, 4).Put<int32_t>(112, 9);
    // The member begins with the two parts of his id, 3 and the person, and FindMember is asked
    // for the same pair.
    report.Put<int32_t>(1384, 3).Put(1388, master).Text(1392, u"Elin").Put<uint8_t>(1440, 9).Put<uint8_t>(1441, 1);
    // A date is year, month, day of the week and day, two bytes each. The day of the week is left
    // out here, so the day stands six bytes after the year: at 1450 for 1444.
    report.Put<uint8_t>(1442, 88).Put<uint16_t>(1444, 2026).Put<uint16_t>(1446, 5).Put<uint16_t>(1450, 17);
    report.Put<int64_t>(1464, 5'000'000'000).Put<int64_t>(1472, 300).Put<uint8_t>(10'984, 1);
    // The second message changes the member whom the first has brought, so they cannot change
    // places. His last day goes from 17 to 2, which shows that it was written again.
    Check({ { "the own guild", GAMEMSG_RESPONSE_CS_GUILDINFO, report,
                { { "level", [=] { return own()->GetLevel(); }, 70 },
                    { "exp", [=] { return own()->GetExp(); }, 66'000 }, { "mark", [=] { return own()->GetMark(); }, 7 },
                    { "first village", [=] { return own()->GetVillage(0); }, 4 },
                    { "second village", [=] { return own()->GetVillage(1); }, 9 },
                    { "members, counted anew", [=] { return own()->GetMemberCount(); }, 1 },
                    { "rank", [=] { return member()->rank; }, 9 }, { "his level", [=] { return member()->level; }, 88 },
                    { "his last day", [=] { return member()->lastLogin.day; }, 17 },
                    { "his points", [=] { return member()->amounts[0]; }, 5'000'000'000 },
                    { "his money", [=] { return member()->amounts[1]; }, 300 } } },
        { "a member goes", GAMEMSG_RESPONSE_CS_GUILDMEMBERCHANGE,
            WireBytes(40)
                .Put<uint8_t>(0, 4)
                .Put(4, guild)
                .Put<int32_t>(8, 3)
                .Put(12, master)
                .Put<uint16_t>(24, 2026)
                .Put<uint16_t>(26, 6)
                .Put<uint16_t>(30, 2),
            { { "online", [=] { return member()->online; }, 0 },
                { "his last day", [=] { return member()->lastLogin.day; }, 2 } } } });
}

TEST_F(DescribedPlaces, OfDungeons)
{
    constexpr int32_t barrow = 1, potion = 201;
    // Writes the opening of a dungeon. The result is a value of its own, although it comes from a
    // chain of calls on the local body.
    const auto opened = [](int32_t dungeon)
    {
        WireBytes body(48);
        body.Put(0, dungeon).Put(4, potion).Put<int32_t>(8, 90'000).Put<int32_t>(12, 7).Put<int32_t>(16, 2);
        return body.Put<int16_t>(20, 31).Put<int16_t>(22, 90).Put<int16_t>(24, 80).Put<int32_t>(32, 15);
    };
    const auto stay = [] { return &game->client->GetPersonIndunManager().GetStay(); };
    // A head of 16 bytes and 20 rows of 64, each with a name and, 40 bytes on, the time. The
    // second row starts at 16 + 64 = 80, and its time stands at 120.
    WireBytes ranks(16 + 20 * 64);
    ranks.Put<int32_t>(4, 1).Put<int32_t>(12, 2);
    ranks.Text(16, u"The Lanterns").Put<int32_t>(56, 412'000);
    ranks.Text(80, u"Millbrook Millers").Put<int32_t>(120, 533'000);
    // People have a shorter head and longer rows: 12 bytes and then 68 for each, with the time 48
    // bytes on. The second row starts at 80 here too, but its time stands at 128.
    WireBytes visitors(12 + 20 * 68);
    visitors.Put(0, barrow).Put<int32_t>(8, 2).Text(12, u"Joren").Put<int32_t>(60, 412'000);
    visitors.Text(80, u"Mira").Put<int32_t>(128, 533'000);
    // The second row is read, not the first: it is found just when both the head and the length of
    // a row are right.
    const auto second = [] { return &game->client->GetGuildIndunManager().GetRanks().rows[1]; };
    const auto visitor = [] { return &game->client->GetPersonIndunManager().GetRanks().rows[1]; };
    Check(
        { { "one opens", GAMEMSG_RESPONSE_PERSONINDUNOPEN, opened(barrow),
              { { "which", [=] { return stay()->key; }, barrow }, { "time", [=] { return stay()->duration; }, 90'000 },
                  { "left", [=] { return stay()->monsters.left; }, 7 },
                  { "goal", [=] { return stay()->goal; }, 15 } } },
            { "guilds by their time", GAMEMSG_RESPONSE_GUILDINDUN_RANKLIST, ranks,
                { { "second", [=] { return second()->milliseconds; }, 533'000 },
                    { "name", [=] { return second()->guild == u"Millbrook Millers"; }, true } } },
            { "people by their time", GAEMMSG_RESPONSE_PERSONINDUNGETRANKINFO, visitors,
                { { "second", [=] { return visitor()->value; }, 533'000 },
                    { "name", [=] { return visitor()->name == u"Mira"; }, true } } } });
}

TEST_F(DescribedPlaces, OfContests)
{
    const auto tower = [] { return GetTowerInfo().Find(4); };
    // Gives null as long as no league has a fight to come. The first message must therefore be the
    // one without fights: once league 6 is there, nothing would show that league 5 is passed over.
    const auto league = [] { return ServerFights::Get().FindNext(); };
    const auto bet = [] { return &game->client->GetFightGame().GetBets().bets[0]; };
    // Ten bets of 32 bytes follow a head of 8. In the first, the amount stands at 8 + 16 = 24 with
    // eight bytes, and the odds come right behind it at 32.
    WireBytes bets(8 + 10 * 32);
    bets.Put<int32_t>(8, 1).Put<int32_t>(12, 301).Put<int32_t>(16, 302).Put<int32_t>(20, 77);
    bets.Put<int64_t>(24, 5'000'000'000).Put<int32_t>(32, 250);
    // The tower's level difference is -10, so a field read without its sign would show.
    Check({ { "a tower", GAMEMSG_RESPONSE_TOWER_INFO,
                WireBytes(84).Put<int32_t>(0, 4).Put<int64_t>(16, 5'000).Put<int32_t>(24, -10).Put<int32_t>(28, 3),
                { { "fee", [=] { return tower()->fee; }, 5'000 },
                    { "level difference", [=] { return tower()->levelDifference; }, -10 },
                    { "uses", [=] { return tower()->maxUses; }, 3 } } },
        { "a league without fights", GAMEMSG_RESPONSE_BF_SERVERFIGHTOPENTIME,
            WireBytes(81).Put<int32_t>(0, 0).Put<int32_t>(4, 5).Put<int32_t>(68, 3),
            { { "is passed over", [=] { return league() != nullptr; }, false } } },
        { "one with some", GAMEMSG_RESPONSE_BF_SERVERFIGHTOPENTIME,
            WireBytes(81).Put<int32_t>(0, 2).Put<int32_t>(4, 6).Put<int32_t>(8, 1).Put<int32_t>(12, 20),
            { { "league", [=] { return league()->league; }, 6 }, { "hour", [=] { return league()->hours[0]; }, 20 } } },
        { "the player's bets", GAMEMSG_RESPONSE_FIGHTGAME_MYINFO, bets,
            { { "amount", [=] { return bet()->amount; }, 5'000'000'000 }, { "odds", [=] { return bet()->odds; }, 250 },
                { "is open", [=] { return bet()->isSettled; }, 0 } } } });
}

TEST_F(DescribedPlaces, OfTheHouse)
{
    constexpr int32_t swordsman = 101;
    cltHousingManagerClient& house = game->client->GetHousingManager();
    // Set by hand, as no message in this test brings the house itself.
    house.GetInfo().type = 0;
    const auto cook = [&] { return &house.GetEmployees()[1]; };
    WireBytes employees(20 * 480);
    // Employees have 480 bytes each. The second is filled in, so that a wrong length of a row
    // would show, and the cook is read from place 1 accordingly.
    const size_t at = 480;
    employees.Put<int64_t>(at + 24, 5'001).Put<int32_t>(at + 32, 12).Text(at + 48, u"Otto").Put<int16_t>(at + 96, 90);
    employees.Put<int16_t>(at + 112, 2)
        .Put<int16_t>(at + 114, -1)
        .Put(at + 116, swordsman)
        .Put<int32_t>(at + 132, 55'000);
    // Kinds and levels of crafts stand in two separate lists: the first level, 6, is at 192 and
    // the first kind, 9, at 208. They differ, so that a mix-up of the lists would show.
    employees.Put<int16_t>(at + 140, 2).Put<uint8_t>(at + 192, 6).Put<uint8_t>(at + 208, 9).Put<int32_t>(at + 440, 97);
    // Writes a lodger whose level stands where the caller says. His record starts at byte 8: with
    // 32 the level lies right before the name at 34, with 86 right before the wish at 88. All else
    // has the same place in both forms.
    const auto lodger = [&](size_t level)
    {
        return WireBytes(120)
            .Put<int32_t>(0, 1)
            .Put<int64_t>(8 + 16, 44)
            .Put(8 + 24, swordsman)
            .Put<int16_t>(8 + level, 17)
            .Text(8 + 34, u"Matthis")
            .Put<uint8_t>(8 + 88, 1)
            .Put<int32_t>(8 + 92, 201)
            .Put<int32_t>(8 + 96, 3);
    };
    // Used in two cases. The type is written out so that each case can take a copy of it.
    const std::function<int64_t()> lodgersLevel = [&] { return house.GetSolHall(1)->GetLevel(); };
    Check({ { "who works there", GAMEMSG_RESPONSE_HOUSINGEMPLOYINFO, employees,
                { { "level", [=] { return cook()->level; }, 12 }, { "place", [=] { return cook()->x; }, 90 },
                    { "job", [=] { return cook()->jobType; }, 2 },
                    { "look", [=] { return cook()->shownKind; }, swordsman },
                    { "energy", [=] { return cook()->GetEnergy(); }, 55'000 },
                    { "is at home", [=] { return cook()->presence; }, HouseEmployee::kActive },
                    { "his craft", [=] { return cook()->skills[0].kind; }, 9 },
                    { "how well", [=] { return cook()->skills[0].level; }, 6 },
                    { "how far he strolls", [=] { return cook()->area[2]; }, 97 } } },
        { "who lives there", GAMEMSG_RESPONSE_HOUSING_SOLHALLSETUP, lodger(32),
            { { "level", lodgersLevel, 17 }, { "wishes", [&] { return house.GetSolHall(1)->wish.isThere; }, 1 },
                { "for", [&] { return house.GetSolHall(1)->wish.item; }, 201 },
                { "how many", [&] { return house.GetSolHall(1)->wish.count; }, 3 } } },
        { "… as other servers tell it", GAMEMSG_RESPONSE_HOUSING_SOLHALLSETUP, lodger(86),
            { { "level", lodgersLevel, 17 } } } });
}

// What each says over the game, or in the notice window.
TEST_F(DescribedPlaces, OfNewsThatAreTold)
{
    constexpr int32_t ashgrove = 14, potion = 201;
    // The folder of texts is named after the language in use, so it is asked for and not written
    // down.
    const std::string language = ToUtf8(GetTextLanguage());
    // Done before the short texts are installed under the same numbers. Removing a file that is
    // not there is no error.
    for (const char* const table : { "Notify", "MessageBox" }) // the demo's own
        std::filesystem::remove(
            game->folder.user / "LANG" / language / "TextMgr" / Format("TextMgr_%s_%s.ntx", table, language));
    // Short texts let the expected words be written out in full: with Mira and 40 put in, the
    // second number's neighbour reads "Mira: 40 " and goes on with the thing.
    InstallNumberedTexts(
        game->folder, { { "Notify", 167, u"#user#: #exp#" }, { "Notify", 360, u"%d of us" },
                          { "Notify", 855, u"%s gets %s, %s, %s" }, { "MessageBox", 159, u"Here is: %s" } });
    game->Take(0, {});
    game->client->SetGameEntered(true);
    // News can go to the lines over the game or to a window; the loop below looks at both.
    game->client->OpenDialog(CFChatDlg::kId);
    // The message about a combo names this person at byte 0.
    game->client->SetClientCharUnique({ kHero });
    const cltVillageStructureSet& buildings = game->client->GetVillageStructureSet();
    // Names come from the game's own tables, so the test holds whatever they are called. The
    // message carries the same key, 3, at byte 8.
    const std::string hospital = ToUtf8(buildings.GetStructure(buildings.FindStructureIndex(3))->name);
    const std::string thing = ToUtf8(game->client->GetItemManager().GetItemName({ potion }));
    // The speaker has 10 letters, and that is the number at byte 4 of the notice. With the 118
    // behind them they make 128, or 256 bytes: the text fills its field from byte 8 right up to
    // the next one at 264, without a closing zero.
    const std::u16string speaker = u"Notify 480", longNotice(118, u'o'); // may say more than a player
    const SkillRecord& fireball = *game->client->GetSkillManager().GetSkill({ 1 });
    // The magic is what names the skill in the message. With 0 or 1, some other field might pass
    // for it.
    ASSERT_GT(fireball.GetMagic(), 1);
    const struct
    {
        uint16_t type;
        WireBytes body;
        std::string said;
    } cases[] = {
        { GAMEMSG_RESPONSE_DIE_MYGENERAL, WireBytes(4).Put<int32_t>(0, 3), "3 of us" },
        { GAMEMSG_RESPONSE_BUILDSTRUCTURE, WireBytes(12).Put(0, ashgrove).Put<int16_t>(4, 2).Put<int32_t>(8, 3),
            "Here is: " + hospital },
        { GAMEMSG_RESPONSE_FAMELEVELREWARD,
            WireBytes(112).Text(0, u"Mira").Put<int16_t>(48, 40).Put<int16_t>(56, potion).Put<int16_t>(58, 2),
            "Mira: 40 " + thing },
        { GAMEMSG_RESPONSE_COMBOMAGICINFO,
            WireBytes(116).Put<int32_t>(0, kHero).Text(56, u"The fox").Put(104, fireball.GetMagic()),
            "The fox gets " + ToUtf8(game->client->GetSkillManager().GetSkillName({ 1 })) + ", , " },
        { GAMEMSG_RESPONSE_NOTICE,
            WireBytes(266).Put<int32_t>(4, 10).Text(8, speaker + longNotice).Put<uint8_t>(264, 1), ToUtf8(longNotice) },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.type);
        // The assignment empties the lines and gives them back, so that what the last case said
        // cannot serve for this one.
        cltTextMotion& lines = game->client->GetTextMotion() = {};
        // The window may be there from an earlier case and is emptied, not closed; before its
        // first use there is none.
        if (auto* const last = game->client->GetDialog<CFNotifyMsgDlg>())
            last->ShowText(u"", u"");
        game->Take(c.type, c.body.bytes);
        // Looked up again after the message, which may have opened it.
        const auto* const notice = game->client->GetDialog<CFNotifyMsgDlg>();
        const auto* const words =
            notice ? dynamic_cast<const CDUIColorStatic*>(notice->FindControlByName(u"editbox_message")) : nullptr;
        // Lines over the game come first, then the window. Where neither says anything the text is
        // empty and the case fails, since no case expects nothing.
        EXPECT_THAT(lines.GetLineCount() ? ToUtf8(lines.GetLine(0))
                    : words              ? ToUtf8(words->GetText())
                                         : "",
            testing::HasSubstr(c.said));
    }
}

// Two ways to say on which page of how many they stand.
TEST_F(DescribedPlaces, OfRewardsForPoints)
{
    constexpr int32_t potion = 201;
    game->Take(0, {});
    game->client->OpenDialog(CFPointRewardDlg::kId);
    auto& shop = *game->client->GetDialog<CFPointRewardDlg>();
    shop.Show();
    // Where the page and the number of pages stand. The second number serves twice, as the place
    // and as the count written there, so the texts are 1/8 and 1/5 and the second round cannot
    // pass with what the first has left.
    for (const auto& [page, pages] : { std::pair<size_t, size_t>{ 4, 8 }, { 1, 5 } })
    {
        // Put writes as many bytes as its argument has, and a size_t could be wider than the
        // field.
        const int32_t count = int32_t(pages);
        // In the second form the numbers start at odd bytes. Read at byte 4, its 5 would come out
        // as 5 * 256 = 1280.
        game->Take(GAMEMSG_RESPONSE_REWARDITEMLIST,
            WireBytes(92).Put<int32_t>(page, 1).Put(pages, count).Put(12 + 4, potion).Put<int32_t>(12 + 8, 1).bytes);
        const auto* const text = dynamic_cast<const CDUIStatic*>(shop.FindControlByName(u"statictext_page"));
        EXPECT_EQ(ToUtf8(text->GetText()), Format("1/%d", count));
    }
    // The game is shared, so the window must not stay open for the next test.
    shop.CloseDialog();
}

// Who comes while there is something to read sees it once.
TEST_F(DescribedPlaces, OfEventPages)
{
    // An event page has 536 bytes. In the one message pages start at once, in the other they
    // follow 4320 bytes of something else.
    constexpr size_t page = 536, behindTimetable = 4320;
    // Fills the second of five pages and leaves the others, so the address is found just when the
    // length of a page is right. The year 9999 keeps the event from being over when the test is
    // run.
    const auto second = [](size_t first)
    {
        return WireBytes(first + 5 * page)
            .Put<int32_t>(first + page + 12, 9999) // the year in which it ends
            .Text(first + page + 24, u"https://fair.example")
            .bytes;
    };
    // Made before the first message, so that no page is opened in earnest.
    const platform::RecordedWebPages pages;
    game->Take(0, {});
    // Two logins bring the same page four times, twice in each form, and it may be opened once.
    for (int32_t login = 0; login < 2; ++login)
    {
        game->Take(GAMEMSG_RESPONSE_EVENTNOTICEUSERCONNECT, second(0));
        game->Take(GAMEMSG_RESPONSE_EVENTNOTICEDATA, second(behindTimetable));
    }
    EXPECT_THAT(pages.opened, testing::ElementsAre(u"https://fair.example"));
    game->client->CloseDialog(CFEventNoticeDlg::kId);
}

TEST_F(DescribedPlaces, OfThings)
{
    constexpr int32_t potion = 201, swordsman = 101, druggist = 20, stoneBook = 17, letter = 5;
    cltPersonInfoChild& self = (game->Take(0, {}), *FindOwnPerson());
    // There are 105 places of 56 bytes, and 100 is far back: its record starts at 984 + 100 * 56 =
    // 6584. A length wrong by a single byte would miss it by a hundred.
    const auto carried = [&] { return self.GetMaster().GetItemInfo()->GetRecord(100); };
    // Looks at the second product, whose place depends on the length of a row, 64 bytes, as well
    // as on the head of 8.
    const auto medicine = [] { return &game->client->GetNPCItemInfo().FindShop(druggist)->products[1]; };
    const auto arrived = [] { return game->client->GetPostOffice().FindPostLetter(letter, 0); };
    WireBytes hero(984 + 105 * 56);
    // The record of the person himself is put in whole at byte 8; the things he carries are
    // written field by field.
    hero.Put(0, kHero).Put<uint8_t>(4, 2).Put(8, SolRecord{ .kind = swordsman, .level = 3, .life = 50 });
    hero.Put<int16_t>(984 + 100 * 56, potion).Put<int16_t>(984 + 100 * 56 + 2, 7);
    // Twenty products of 64 bytes after a head of 8 end at 1288, where the last number stands. The
    // price lies 56 bytes into a row.
    WireBytes goods(1292);
    goods.Put(0, druggist).Put<int16_t>(8 + 64, potion).Put<int32_t>(8 + 64 + 56, 350).Put<int32_t>(1288, 3);
    // One letter of 664 bytes after a head of 8. Its own number, by which it is looked up below,
    // comes late, 632 bytes into it.
    WireBytes post(8 + 664); // without a summary
    post.Put<int16_t>(0, 1).Text(8 + 8, u"Mira").Put<int16_t>(8 + 56, potion).Put<int64_t>(8 + 112, 5'000'000'000);
    post.Put(8 + 632, letter);
    // The points stand in the last two bytes of either form: at 22 of 24, or at 24 of 26. For star
    // stones the high bytes are filled on purpose: the book is the lowest byte of 0xABCDEF11,
    // which is 17, and the count is the low part of 0xABCD0006, which is 6. Read in full, neither
    // would be found.
    Check({ { "the hero with all that he carries", GAMEMSG_RESPONSE_SOL, hero,
                { { "the last but four", [=] { return carried()->unique; }, potion },
                    { "how many", [=] { return carried()->count; }, 7 } } },
        { "what a mercenary has learned", GAMEMSG_RESPONSE_SETSOLSKILL,
            WireBytes(24).Put<int16_t>(2, 41).Put<uint8_t>(4, 3).Put<int16_t>(22, 12),
            { { "a skill", [&] { return self.GetMaster().GetRecord().skills[0].skill.value; }, 41 },
                { "points", [&] { return self.GetMaster().GetSkillPoints(); }, 12 } } },
        { "… as other servers tell it", GAMEMSG_RESPONSE_SETSOLSKILL,
            WireBytes(26).Put<int16_t>(2, 42).Put<uint8_t>(4, 3).Put<int16_t>(24, 13),
            { { "points", [&] { return self.GetMaster().GetSkillPoints(); }, 13 } } },
        { "medicine", GAMEMSG_RESPONSE_NPCSELLITEMINFO, goods,
            { { "which", [=] { return medicine()->item.unique; }, potion },
                { "price", [=] { return medicine()->price; }, 350 } } },
        { "a letter", GAMEMSG_RESPONSE_POSTOFFICE_RECVLIST, post,
            { { "what lies in it", [=] { return arrived()->item.unique; }, potion },
                { "money", [=] { return arrived()->money; }, 5'000'000'000 } } },
        { "star stones", GAMEMSG_RESPONSE_STARSTONE_DICTIONARY_UPDATE,
            WireBytes(32)
                .Put<int32_t>(0, 1)
                .Put<uint32_t>(12, 0xABCDEF00 + stoneBook)
                .Put<int32_t>(16, 2)
                .Put<int32_t>(20, 4)
                .Put<uint32_t>(28, 0xABCD0006),
            { { "in the book", [&] { return self.GetDictionary().GetCount(stoneBook, 2); }, 6 } } } });
}
