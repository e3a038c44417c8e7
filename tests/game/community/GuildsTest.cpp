/*
 * Checks the client's records of guilds, friends and nations, mostly at their limits: full lists,
 * names without a terminator, unknown ids and the hours around a war. The Guilds fixture writes
 * two small level tables and loads them, and its world supplies the clock that the war hours and
 * the nation fee depend on. The lists are built afresh in each test.
 */
#include "demo/TableText.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationTable.h"
#include "tests/game/ModelWorld.h"

#include <gtest/gtest.h>

class Guilds : public testing::Test
{
protected:
    Guilds()
    {
        std::u16string levels;
        // One row more than is used: level 121 is in the file, yet its experience must read as 0,
        // so 120 is the highest level.
        for (int32_t level = 1; level <= 121; level++)
            levels += Format(u"%d\t%d\t0\t0\t0\t%d\r\n", level, level * 1000, level * 2);
        demo::SaveRows(u"LevelUpTable/LevelUpExpGuild.ndt", u"-", levels);
        demo::SaveRows(u"LevelUpTable/GuildPerson.ndt", u"-", u"1\t20\r\n10\t30\r\n20\t50\r\n");
        LoadGuildLevels();
    }

    static GuildMember Member(int32_t id, std::u16string_view name, uint8_t rank = 0)
    {
        GuildMember member;
        member.who = { 0, { id } };
        member.rank = rank;
        member.name = name;
        return member;
    }

    TestFolder folder;
    ModelWorld world;
};

TEST_F(Guilds, LevelsSayHowManyMayJoin)
{
    EXPECT_EQ(GetGuildLevelExp(120), 120'000);
    EXPECT_EQ(GetGuildLevelExp(121), 0);
    EXPECT_EQ(GetGuildLevelPoints(7), 14);
    EXPECT_EQ(GetGuildMemberLimit(10), 30);
    // A level between two rows gets 0, while one past the last row keeps the last limit, as level
    // 25 does with 50.
    EXPECT_EQ(GetGuildMemberLimit(15), 0);
    EXPECT_EQ(GetGuildMemberLimit(25), 50);
}

TEST_F(Guilds, MembersComeAndGo)
{
    NGuildUnit guild;
    EXPECT_TRUE(guild.AddMember(Member(5, u"Ada", 9)));
    EXPECT_FALSE(guild.AddMember(Member(5, u"Ada", 8))) << "known: only brought up to date";
    EXPECT_EQ(guild.FindMember(u"Ada")->rank, 8);
    EXPECT_EQ(std::u16string(guild.GetMasterName()), u"");
    // Ada and these 99 make 100, which fills the guild. The next one is refused until somebody
    // leaves.
    for (int32_t id = 100; id < 199; id++)
        EXPECT_TRUE(guild.AddMember(Member(id, u"x")));
    EXPECT_FALSE(guild.AddMember(Member(200, u"one too many")));
    // A member is known by server and id together, so the same id from server 3 matches nobody.
    EXPECT_FALSE(guild.RemoveMember({ 3, { 150 } })) << "of another server";
    EXPECT_TRUE(guild.RemoveMember({ 0, { 150 } }));
    EXPECT_TRUE(guild.AddMember(Member(200, u"Ben")));
}

TEST_F(Guilds, ANameThatFillsItsFieldEndsThere)
{
    const std::u16string longest(24, u'x');
    // All 24 characters are filled and no terminator follows, so a search must stop at the end of
    // the field.
    std::array<char16_t, 24> field;
    field.fill(u'x');
    GuildMember member = Member(5, u"");
    member.name = std::bit_cast<TextField<24>>(field);
    NGuildUnit guild;
    guild.AddMember(member);
    // The second call takes the path for a member already known, which must cope with such a name
    // as well.
    guild.AddMember(member);
    EXPECT_TRUE(guild.FindMember(longest.c_str()));
    FriendRecord record;
    record.name = member.name;
    NFriendList_Client friends;
    friends.Add(record);
    EXPECT_TRUE(friends.FindByName(longest.c_str()));
}

TEST_F(Guilds, TheOldestDaysAreForgotten)
{
    NGuildUnit guild;
    for (int32_t day = 1; day <= 31; day++)
        guild.AddActivity(day, 10);
    // Replaces the 10 points of day 31 and does not add to them. The recent sum covers 15 days, 17
    // to 31: 14 * 10 + 15 = 155.
    guild.UpdateActivity(31, 15);
    EXPECT_EQ(guild.GetActivity(1), 0);
    EXPECT_EQ(guild.GetActivity(31), 15);
    EXPECT_EQ(guild.GetRecentPoints(31), 155);
    NGuildUnit::Activity days[NGuildUnit::kRecentDays];
    int32_t sum;
    guild.GetRecentActivity(days, sum, 31);
    // The days come out oldest first, so the newest is at index 14.
    EXPECT_EQ(days[14].points, 15);
    EXPECT_EQ(days[0].day, 17);
    EXPECT_EQ(sum, 155);
}

TEST_F(Guilds, BuffsBelongToKnownGuilds)
{
    constexpr GuildId kGuild{ 12 };
    NGuildManager_Client guilds;
    GuildRecord record;
    // A record without an id is refused.
    EXPECT_FALSE(guilds.AddGuild(record));
    record.id = kGuild;
    GuildBuff buff;
    buff.level = 3;
    // The guild is not known yet, so this buff is dropped, and it does not appear later when the
    // guild is added.
    guilds.SetGuildBuff(kGuild, buff);
    EXPECT_FALSE(guilds.GetGuildBuff(kGuild, 0, buff));
    EXPECT_TRUE(guilds.AddGuild(record));
    EXPECT_FALSE(guilds.AddGuild(record));
    guilds.SetGuildBuff(kGuild, buff);
    EXPECT_TRUE(guilds.GetGuildBuff(kGuild, 0, buff));
    EXPECT_FALSE(guilds.GetGuildBuff(kGuild, 1, buff));
    EXPECT_TRUE(guilds.RemoveGuild(kGuild));
    EXPECT_FALSE(guilds.GetGuildBuff(kGuild, 0, buff));
}

TEST_F(Guilds, NationsAtWar)
{
    constexpr NationId oak{ 4 }, elm{ 9 }, ash{ 10 };
    NationTable nations;
    nations.SetNation({ oak, TextField<20>(u"Oak"), ash, { elm } }, 0);
    nations.SetNation({ elm, TextField<20>(u"Elm") }, 99);
    // Indexes end at 99, so Ash is not stored and cannot be found by name.
    nations.SetNation({ ash, TextField<20>(u"Ash") }, 100);
    EXPECT_EQ(nations.FindIdByName(u"Elm"), elm);
    EXPECT_FALSE(nations.FindIdByName(u"Ash"));
    EXPECT_TRUE(nations.IsAtWar(oak));
    EXPECT_TRUE(nations.IsAtWar(oak, elm));
    EXPECT_FALSE(nations.IsAtWar(oak, oak));
    // Elm was Oak's only enemy, and ending that relation ends the war between them.
    nations.ChangeRelation(oak, elm, false);
    EXPECT_FALSE(nations.IsAtWar(oak, elm));

    nations.SetWarHours(20, 2);
    const auto at = [&](uint16_t weekday, uint16_t hour)
    {
        // The clock must be set before the questions, since both read the server's time.
        world.SetServerTime({ 2012, 6, weekday, 2, hour, 0, 0, 0 });
        return nations.IsWarTime() ? "war" : nations.IsBeforeWar() ? "before" : "peace";
    };
    EXPECT_STREQ(at(3, 20), "peace");
    EXPECT_STREQ(at(5, 20), "before");
    EXPECT_STREQ(at(6, 18), "before");
    // The hour just before the war counts neither as war nor as the time before it.
    EXPECT_STREQ(at(6, 19), "peace");
    EXPECT_STREQ(at(6, 22), "war");

    const auto feeOfYear = [&](uint32_t year)
    {
        world.SetCurDateTime(PackedTime::Make(year, 1, 1, 0));
        return GetNationFee();
    };
    EXPECT_EQ(feeOfYear(50), 3'000'000);
    // The fee grows by a tenth each year from year 50: 3,000,000 * 1.1 * 1.1 = 3,630,000. By year
    // 90 that would pass 135 million, so the upper limit of 100 million applies.
    EXPECT_EQ(feeOfYear(52), 3'630'000);
    EXPECT_EQ(feeOfYear(90), 100'000'000);
}

TEST(NFriendList, HoldsAHundred)
{
    NFriendList_Client friends;
    // The keys alternate between servers 0 and 1, fifty on each, so one removal from server 1
    // leaves 49 there and room for one more friend.
    for (int32_t i = 0; i < 100; i++)
        EXPECT_TRUE(friends.Add({ { i % 2, { i / 2 } } }));
    EXPECT_FALSE(friends.Add({ { 5, { 5 } } }));
    EXPECT_EQ(friends.Remove({ 1, { 7 } }), 1);
    EXPECT_TRUE(friends.Add({ { 5, { 5 } }, TextField<24>(u"Ada") }));
    EXPECT_EQ(friends.CountOnServer(1), 49);
    EXPECT_EQ(friends.FindByName(u"Ada")->key.GetServer(), 5);
}
