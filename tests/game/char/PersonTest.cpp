/*
 * Checks the records kept of a person and of his character at their limits: how many titles,
 * magics and cooldowns fit, when buffs end and which orders are taken. The fixture sets the
 * highest level, the date and the clock, because buffs end by the date and cooldowns by the clock.
 * Neither moves by itself; a test sets them to let time pass. Each test has a fresh person and the
 * character in slot 6 of a new manager.
 */
#include "core/Lifetime.h"
#include "game/battle/MagicAttribute.h"
#include "game/char/LevelTables.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonCounterTable.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltStatusPictureTable.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

#include <vector>

class Person : public testing::Test
{
protected:
    Person()
    {
        world.SetMaxLevel(200);
        world.SetCurDateTime(PackedTime::Make(25, 6, 1, 12));
        world.SetClock(100'000);
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
    cltPersonInfoChild person;
    // The manager is made and handed to world within this initialiser, so world must stay declared
    // above it: members are built in the order of their declaration.
    cltCharClient& character = *(world.pclCharManager = MakeOwned<cltCharManager>())->GetUserChar({ 6 });
};

TEST_F(Person, StartsAsAnEmptyRecord)
{
    for (int32_t place = 0; place < cltPersonInfo::kPlaces; place++)
    {
        const cltSolInfo& sol = *person.GetSol(place);
        EXPECT_TRUE(!sol.IsUsed() && sol.GetLevel() == 1 && sol.GetLife() == 14 && sol.GetMana() == 11) << place;
    }
    EXPECT_EQ(std::u16string_view(person.GetName()), u"NOPERSONNAME");
    EXPECT_EQ(person.GetSol(12), nullptr);
}

TEST_F(Person, BuffsEndWithTheirDate)
{
    cltBuffInfo& buffs = person.GetBuffs();
    const int32_t kind = BUFF_PCROOMTITLE;
    EXPECT_FALSE(person.HasBuff(kind));
    // It is 12:00, so an end at 13:00 leaves one hour.
    buffs.SetBuffEntry(kind, { kind, PackedTime::Make(25, 6, 1, 13), 0 });
    EXPECT_TRUE(person.HasBuff(kind));
    EXPECT_EQ(buffs.GetRemaining(*world.GetCurDateTime(), kind), GameHours(1));
    // A suspended buff still has its time. With true as the last argument the suspension counts
    // and the buff is not active; with false only the date is looked at.
    buffs.SetBuffEntry(kind, { kind, PackedTime::Make(25, 6, 1, 13), BuffEntry::Suspended });
    EXPECT_FALSE(buffs.IsActiveAt(*world.GetCurDateTime(), kind, true));
    EXPECT_TRUE(buffs.IsActiveAt(*world.GetCurDateTime(), kind, false));
    buffs.SetBuffEntry(kind, { kind, PackedTime::Make(25, 6, 1, 11), 0 });
    EXPECT_FALSE(person.HasBuff(kind));
}

TEST_F(Person, KeepsTwentyFavouriteTitles)
{
    uint32_t word;
    for (int32_t title = 0; title < 20; title++)
        EXPECT_EQ(person.GetTitles().SetFavorite(title, true, word), 0);
    // The twenty-first title gives -1 for want of room. Title 448 gives -2 although the list is
    // still full, so the number is checked before the room. Taking one away works on a full list
    // and leaves 19.
    EXPECT_EQ(person.GetTitles().SetFavorite(20, true, word), -1);
    EXPECT_EQ(person.GetTitles().SetFavorite(448, true, word), -2);
    EXPECT_EQ(person.GetTitles().SetFavorite(3, false, word), 0);
    EXPECT_EQ(person.GetTitles().CountFavorites(), 19);

    cltSolTalismanSlots& talismans = person.GetTalismans();
    // The numbers lie at the edges of what a kind allows: kind 2 takes 15 but not 14 or 105, kind
    // 4 takes 89 but not 90.
    for (const auto& [kind, index, taken] :
        { std::tuple(2, 14, false), { 2, 15, true }, { 2, 105, false }, { 4, 89, true }, { 4, 90, false } })
        EXPECT_EQ(talismans.SetEntry(1, 0, cltSolTalismanSlots::MakeEntry(kind, index)), taken) << kind << ' ' << index;
}

TEST_F(Person, OrdersForHigherLevelsServeLowerOnes)
{
    const struct
    {
        // Level 30 gets all six orders, which just fill the array below. At 101 the first three
        // drop out and at 150 one is left. Level 0 and level 201, above the highest level of 200,
        // get none.
        int16_t level;
        std::vector<int16_t> orders;
    } cases[] = { { 0, {} }, { 30, { 20001, 20002, 20003, 20073, 25557, 26756 } }, { 101, { 20073, 25557, 26756 } },
        { 150, { 26756 } }, { 201, {} } };
    for (const auto& c : cases)
    {
        person.GetMaster().SetLevel(c.level);
        int16_t orders[6];
        const int32_t count = person.GetRecommendedItems(orders);
        EXPECT_EQ(std::vector(orders, orders + count), c.orders) << c.level;
    }
}

TEST_F(Person, FifteenMagicsLieOnAMember)
{
    MagicAttribute magic;
    // One more than there is room for: the magic with id 1 is pushed out and the others move up,
    // so the sixteenth lies at 14, the last of the fifteen places.
    for (int32_t i = 1; i <= 16; i++)
    {
        magic.magic = i;
        AppliedMagic applied;
        applied.id = int16_t(i);
        person.AddAppliedMagic(2, applied, magic);
    }
    EXPECT_EQ(person.FindAppliedMagic(2, 1, 0), -1) << "the oldest gave way";
    EXPECT_EQ(person.FindAppliedMagic(2, 16, 0), 14);
    EXPECT_TRUE(person.RemoveAppliedMagic(2, 2));
    EXPECT_FALSE(person.RemoveAppliedMagic(2, 2));
}

TEST_F(Person, LevelsFollowTheServersTable)
{
    // Nine tables of 200 levels, with two numbers for each level; only the first number is filled
    // here. Data of another size is refused, as the first 100 bytes show.
    std::vector<int64_t> rows(9 * 200 * 2);
    for (int64_t level = 0; level < 200; level++)
        rows[size_t(level) * 2] = level * 1000; // table 0
    EXPECT_FALSE(SetLevelUpTable(std::as_bytes(std::span(rows)).first(100)));
    ASSERT_TRUE(SetLevelUpTable(std::as_bytes(std::span(rows))));
    EXPECT_EQ(GetLevelUpExp(0, 50), 50'000);
    // Level 0 is read as level 1. Table 9 is one past the last and gives 0.
    EXPECT_EQ(GetLevelUpExp(0, 0), 1000);
    EXPECT_EQ(GetLevelUpExp(9, 50), 0);
    // 50,500 lies between the 50,000 of level 50 and the 51,000 of level 51, so the lower level
    // counts.
    EXPECT_EQ(GetLevelFromExp(0, 50'500), 50);
    Lives::End(LivesFor::Connection);
    EXPECT_EQ(GetLevelUpExp(0, 50), 0) << "each server tells its own";
}

TEST_F(Person, CharactersWaitForWhatTheyUse)
{
    EXPECT_EQ(character.AddCooldown(77), 0);
    world.SetClock(100'400);
    EXPECT_FALSE(character.IsCooldownOver(77, 100)) << "half a second at least";
    world.SetClock(100'500);
    EXPECT_TRUE(character.IsCooldownOver(77, 100));
    // The wait for 77 is over and its place can be used again, so ten kinds get the places 0 to 9
    // and the eleventh gets none.
    for (int32_t kind = 1; kind <= 10; kind++)
        EXPECT_EQ(character.AddCooldown(kind), kind - 1);
    EXPECT_EQ(character.AddCooldown(11), -1);

    EXPECT_EQ(character.GetTypeValue(3), 10);
    EXPECT_EQ(character.GetTypeValue(10), 0);
    // A buff from source 29 keeps out kind 28 as long as it runs, but not kind 32.
    character.GetTimedBuff(0)->source = 29;
    character.GetTimedBuff(0)->kind = 14;
    character.GetTimedBuff(0)->endless = true;
    EXPECT_FALSE(character.CanAddBuffKind(28));
    EXPECT_TRUE(character.CanAddBuffKind(32));

    character.GetTimedBuff(0)->endless = false;
    character.GetTimedBuff(0)->value1 = 5;
    character.GetTimedBuff(0)->end = PackedTime::Make(27, 1, 2, 10, 0);
    // Minutes count from 9:00, so 59 is 9:59 and 61 is 10:01, on both sides of the end at 10:00.
    // Before it the value 5 counts and kind 28 is kept out; after it neither holds, though the
    // entry was not removed.
    for (const auto& [minute, left] : { std::pair(59, 5), { 61, 0 } })
    {
        world.SetCurDateTime(PackedTime::Make(27, 1, 2, 9 + minute / 60, minute % 60));
        EXPECT_EQ(character.SumBuffValue1(14), left);
        EXPECT_EQ(character.CanAddBuffKind(28), left == 0);
    }
}

TEST_F(Person, DyingTakesNoOtherOrder)
{
    cltOrderData order;
    const auto give = [&](OrderKind kind, uint8_t flag)
    {
        order.Set(kind, flag);
        return character.SetPendingOrder(order);
    };
    EXPECT_TRUE(give(OrderKind::Move, 0));
    EXPECT_FALSE(give(OrderKind::Stop, 1)) << "the move waits";
    // Death is taken even while the move waits, and from then on a new move is refused.
    EXPECT_TRUE(give(OrderKind::Die, 0));
    EXPECT_FALSE(give(OrderKind::Move, 0));
}

TEST(PersonCounters, HaveNamesAndGroups)
{
    EXPECT_EQ(cltPersonCounterTable::FindCounterByName(u"MONSTERTEACH"), 66);
    EXPECT_EQ(cltPersonCounterTable::FindCounterByName(u""), 67);
    EXPECT_EQ(cltPersonCounterTable::FindCounterByGroup(4), 18);
    EXPECT_EQ(cltPersonCounterTable::GetCounterGroup(67), 12);
    // Words are joined by a plus sign and blanks around them do not matter. The two known words
    // give one bit each, 128 and 1, and ODD adds nothing.
    EXPECT_EQ(ParseStatusBehaviour(u"NOATTACK+ MIRROR+ODD"), 129u);
}
