/*
 * Runs the squad code over the demo world's tables: look-ups of members and items, costs, status,
 * stored members and derived values. SquadStream fills one message with nine members and another
 * with their items, and its Play hands both to the person manager. The Squad fixture writes the
 * tables, loads the world and plays one stream before each test, so the tests start from the same
 * nine members. Many expected counts, positions and levels follow from the numbers in the
 * SquadStream constructor and must change with them.
 */
#include "core/Format.h"
#include "demo/DemoPart.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/item/ItemLocation.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltPItemInfo.h"
#include "net/records/AllCharInfo.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;

// These numbers must agree with the demo item tables: the tests expect kBread to be named Bread
// and kSword to carry an equipment value of 12.
enum ItemNumber : int16_t
{
    kSword = 101,
    kBow = 104,
    kJerkin = 152,
    kPotion = 201,
    kBread = 221,
    kOre = 301,
};
// A member's slots form one row with the worn ones first, so kBag is the first slot of the bag and
// kBag + 2 the third.
static constexpr int32_t kHeroKind = 1, kBag = cltPItemInfo::kWornSlots;

static cltItem Item(int16_t unique, int16_t count = 1, uint8_t grade = cltItem::kPlainGrade)
{
    cltItem item;
    item.SetNew(unique);
    item.count = count;
    item.grade = grade;
    return item;
}

// What the server tells of a character who enters the game: nine members in one message, their items in the next.
class SquadStream
{
public:
    SquadStream()
    {
        // Place and position byte run in opposite directions, so a test can tell them apart:
        // member 6 stands at 2, and only member 4 has the same number for both. Member 4 is also
        // the one without life.
        for (int32_t i = 0; i < 9; i++)
        {
            SquadRecord& member = squad.squad[i];
            member.value0 = 1000 + i;
            member.kind = kHeroKind;
            member.name = Format(u"Member%d", i);
            member.level = int16_t(10 + i);
            member.life = i == 4 ? 0 : 50;
            member.position = uint8_t(8 - i);
        }
        SetOwn(0, Item(kSword, 1, 8));
        // The two heaps leave a gap at kBag + 1, which the tests expect as the first free slot.
        SetOwn(kBag, Item(kOre, 30));
        SetOwn(kBag + 2, Item(kOre, 12));
        SetOwn(kBag + 3, Item(kBread, 5));
        // Counted from the start of the row, not from the bag, so the potions are found at
        // position 104.
        SetOwn(104, Item(kPotion, 9));
        for (int32_t i = 1; i < 9; i++)
            SetMember(i, 0, Item(kBow));
        SetMember(3, kBag + 5, Item(kOre, 7));
        SetMember(6, 3, Item(kJerkin));
    }

    // To the character in the first slot.
    cltPersonInfoChild& Play(cltPersonInfoManager& persons) const
    {
        // Each member is read from its own 976 bytes of the message into a scratch person. The
        // items are copied only after StorePerson, into the person that it returns, because that
        // is the one the manager answers for.
        cltPersonInfoChild received;
        for (int32_t i = 0; i < 9; i++)
            EXPECT_TRUE(
                received.GetSol(i)->ReadWire(std::as_bytes(std::span(squad.squad)).subspan(size_t(i) * 976, 976)));
        cltPersonInfoChild* const person = persons.StorePerson(kOwnSlot, &received, true);
        person->CopyAllItemLists(std::as_bytes(std::span(&items, 1)));
        return *person;
    }

    // Public so that a test can change a member before Play, as the one with the unknown kind
    // does.
    AllCharInfoPart2 squad;

private:
    // Slots lie 56 bytes apart, so slot 2 starts at byte 112. The caller must give a slot inside
    // the list.
    void SetOwn(int32_t slot, const cltItem& item) { std::memcpy(items.bag + slot * 56, &item, 56); }
    void SetMember(int32_t place, int32_t slot, const cltItem& item)
    {
        std::memcpy(items.members[place] + slot * 56, &item, 56);
    }

    AllCharInfoPart3 items;
};

// The demo world's tables and the managers over them.
class Squad : public testing::Test
{
protected:
    // The tables must be on disk before Init reads them, and Init must be done before the stream
    // is played, since a member's kind is checked against the loaded tables. The stream is a
    // temporary, but the returned person belongs to the world's manager and outlives it.
    cltPersonInfoChild& Begin()
    {
        EXPECT_TRUE(WriteDemoParts(kDemoTables));
        world.CheckEdition();
        world.Init();
        return SquadStream().Play(world.GetPersonInfoManager());
    }

    // The order of these members matters: they are built from top to bottom, and person comes last
    // because its initializer calls Begin, which needs the folder, the prompts and the world.
    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
    cltPersonInfoChild& person = Begin();
};

TEST_F(Squad, LoadsItsTablesWithoutAWord)
{
    // Caption and text are joined so that a failure prints what the boxes said.
    std::vector<std::u16string> texts;
    for (const auto& prompt : prompts.Shown())
        texts.push_back(prompt.caption + u": " + prompt.text);
    EXPECT_THAT(texts, IsEmpty());
    EXPECT_EQ(world.GetItemManager().GetItemName({ kBread }), u"Bread");
    EXPECT_EQ(world.GetItemManager().GetItemInfo({ kSword })->GetEquipValue(2), 12);
    EXPECT_EQ(world.GetOrderManager().FindOrderByCode(u"ORDER_ATTACK"), 30);
}

TEST_F(Squad, AnswersForItsNineMembers)
{
    const cltPersonInfoManager& persons = world.GetPersonInfoManager();
    EXPECT_EQ(persons.GetPersonInfo(kOwnSlot), &person);
    EXPECT_EQ(persons.CountSquadMembers(kOwnSlot), 9);
    EXPECT_EQ(persons.FindFreeSquadPlace(kOwnSlot), -1);
    EXPECT_EQ(std::u16string_view(persons.GetSolInfo(kOwnSlot, 3)->GetName()), u"Member3");
    EXPECT_EQ(persons.GetSolInfo(kOwnSlot, 12), nullptr);
    EXPECT_EQ(person.CountAliveSquad(), 8);
    // Levels 10 to 18 add up to 126, and 126 / 9 = 14. Leaving out the dead member of level 14
    // would give 112 / 8, the same number.
    EXPECT_EQ(person.GetAverageSquadLevel(), 14);
    EXPECT_EQ(person.FindSolBySlotByte(2, false), 6);
    // With the flag set only the living are searched, and byte 4 belongs to the dead member 4.
    EXPECT_EQ(person.FindSolBySlotByte(4, true), -1) << "dead";
    // Bytes 0 to 8 are all in use, so the answer is 255, which stands for none.
    EXPECT_EQ(person.FindFreePositionByte(), 255);
    EXPECT_EQ(persons.CountSquadMembers({ 2 }), 0);
    EXPECT_EQ(persons.GetReviveCost(kOwnSlot, 0), 450);
    EXPECT_EQ(persons.GetReviveCost(kOwnSlot, 9), -1);
}

TEST_F(Squad, FindsItemsWhereverTheyLie)
{
    const cltPersonInfoManager& persons = world.GetPersonInfoManager();
    const auto at = [](int32_t place, int32_t position)
    {
        return testing::AllOf(testing::Field(&ItemSearchResult::place, place),
            testing::Field(&ItemSearchResult::position, position),
            testing::Field(&ItemSearchResult::state, ItemSearchResult::Found));
    };
    EXPECT_THAT(persons.FindItemInMaster(kOwnSlot, kOre), at(0, kBag));
    EXPECT_THAT(persons.FindItemInSquad(kOwnSlot, kOre), at(0, kBag));
    // Only the first member is searched here; the jerkin is worn by member 6.
    EXPECT_FALSE(persons.FindItemInMaster(kOwnSlot, kJerkin).IsFound());

    // On from each find, through the bag and on to the next members.
    std::vector<std::pair<int32_t, int32_t>> found;
    int32_t count = 0, total = 0;
    // A null start searches from the beginning, and each later call goes on behind the find it is
    // given. The count comes back for the heap just found: 30 + 12 + 7 = 49 over the squad, while
    // the first member alone has 42.
    ItemSearchResult result = persons.FindItemInSquadFromWithCount(kOwnSlot, kOre, nullptr, count);
    for (; result.IsFound(); result = persons.FindItemInSquadFromWithCount(kOwnSlot, kOre, &result, count))
    {
        found.emplace_back(result.place, result.position);
        total += count;
    }
    EXPECT_THAT(found, ElementsAre(std::pair(0, kBag), std::pair(0, kBag + 2), std::pair(3, kBag + 5)));
    EXPECT_EQ(total, 49);
    EXPECT_EQ(person.CountMasterItems(kOre, 0), 42);

    EXPECT_THAT(persons.FindItemTypeInMaster(kOwnSlot, ItemClass::Heal, -1), at(0, 104));
    EXPECT_THAT(persons.PlaceItemInSquad(kOwnSlot, Item(kPotion), 255), at(0, 104)) << "on top of the others";
    EXPECT_THAT(persons.PlaceItemInSquad(kOwnSlot, Item(kSword), 255), at(0, kBag + 1)) << "swords never stack";
    // The last argument names a member to pass over: with 0 the sword goes to the bag of member 1,
    // with 255 nobody is left out.
    EXPECT_THAT(persons.PlaceItemInSquad(kOwnSlot, Item(kSword), 0), at(1, kBag));
    EXPECT_FALSE(persons.IsMasterInventoryFull(kOwnSlot));
    EXPECT_FALSE(persons.FindItemForUse(kOwnSlot, nullptr, ItemTypeFlag::Graded, 0, 15, 5).IsFound())
        << "the upper grade is 16 at least";
}

// Every look-up over a squad that others were promised, on one stream.
TEST_F(Squad, AnswersWhatOthersAskOfIt)
{
    const cltPersonInfoManager& persons = world.GetPersonInfoManager();
    // Counts, places, levels
    EXPECT_EQ(persons.GetSquadSize(kOwnSlot), 9);
    EXPECT_EQ(person.CountSquad(), 9);
    EXPECT_EQ(person.GetLevel(), 10);
    EXPECT_EQ(std::u16string_view(person.GetSolName(5)), u"Member5");
    EXPECT_EQ(person.GetEffectiveLevel(*person.GetSol(8)), 18);
    // 126 is the sum of the nine levels, so the power must be above 9702.
    EXPECT_GT(person.GetSquadBattlePower(), 77 * 126) << "77 for each level, and what they can do";
    EXPECT_FALSE(person.IsSquadFullLife());
    EXPECT_EQ(person.GetMemberClassByte(12), -1);
    EXPECT_EQ(persons.GetMaxLevel(kHeroKind, false), 120);

    // Items
    uint8_t place = 255, container = 255;
    // The outputs, place and container included, start at values that differ from the expected
    // finds, so a look-up that returns true without filling them is noticed.
    int16_t position = -1, unique = 0;
    cltItem item;
    EXPECT_TRUE(person.FindItemInSquad(kBread, place, position));
    EXPECT_THAT(std::make_pair(int32_t(place), int32_t(position)), testing::Pair(0, kBag + 3));
    EXPECT_FALSE(person.FindItemInSquad(kJerkin, place, position)) << "worn";
    EXPECT_TRUE(person.FindFreeMasterSlot(container, position));
    EXPECT_THAT(std::make_pair(int32_t(container), int32_t(position)), testing::Pair(0, kBag + 1));
    EXPECT_EQ(persons.FindItemWithCountInSquad(kOwnSlot, Item(kOre, 30)).position, kBag);
    EXPECT_EQ(persons.FindSameItemInSol(kOwnSlot, 3, Item(kOre, 7), true, 0).position, kBag + 5);
    // With the flag set the count must be equal: the heaps of 30 and 12 both hold more than 11,
    // yet neither is taken.
    EXPECT_FALSE(persons.FindSameItemInMaster(kOwnSlot, Item(kOre, 11), true).IsFound()) << "as many";
    EXPECT_TRUE(person.GetItemRecord(ItemLocation::Make(0, 6, 3, 0), item));
    EXPECT_EQ(item.unique, kJerkin);
    EXPECT_TRUE(person.HasEquipment(6));
    EXPECT_EQ(person.GetSol(6)->GetWeaponKind(), person.GetSol(1)->GetWeaponKind());
    EXPECT_EQ(person.GetSol(0)->GetEquipmentValue(), 0) << "bare feet";
    EXPECT_FALSE(person.FindCarriedItemOfKind(kOwnSlot, 27, unique, position)) << "no paper of names";
    std::vector<cltItem> kinds;
    // The list gets an entry for each heap in the first member's bag, not one for each item
    // number.
    EXPECT_TRUE(person.CollectItemKindsOfType(ItemClass::Mineral, kinds));
    EXPECT_EQ(kinds.size(), 2u) << "two heaps of ore";

    // Costs: a place that is not there is refused, a fallen one is not healed for nothing
    EXPECT_EQ(persons.GetHealCost(kOwnSlot, 4), 400) << "level 14, fourth grade";
    EXPECT_EQ(persons.GetGradeCost(kOwnSlot, 9), 0);
    EXPECT_EQ(persons.GetSolGradeRecord(kOwnSlot, 0).item, 0) << "heroes are promoted in another way";
    EXPECT_FALSE(person.GetSol(2)->CanUseSkill({}, nullptr)) << "of no such level";
}

// What a battle needs of them.
TEST_F(Squad, KeepsTheStateOfEachMember)
{
    const StatusFlags silence = StatusFlags::Bit(STATUS_SILENCE);
    EXPECT_FALSE(person.HasSolStatus(3, silence));
    // Status is kept for each member apart, so silencing member 3 must leave member 2 as it was.
    person.SetSolStatus(3, silence, true);
    EXPECT_TRUE(person.HasSolStatus(3, silence));
    EXPECT_FALSE(person.HasSolStatus(2, silence));
    person.ClearSolStatus(3, silence, true);
    EXPECT_FALSE(person.HasSolStatus(3, silence));

    uint8_t blocked = 255;
    person.SetSolStatusByte(5, 1);
    EXPECT_EQ(person.GetSolStatusByte(5), 1);
    EXPECT_TRUE(person.CanMemberAct(4)) << "nobody waits for a dead one";
    EXPECT_TRUE(person.FindFirstBlockedMember(blocked));
    person.SetFormation(7, 3);
    EXPECT_EQ(person.GetFormation(7), 3);
    // Place 12 is beyond the nine members and reads as 0.
    EXPECT_EQ(person.GetFormation(12), 0);
}

// A mercenary who waits in the hall comes into a free place, healed.
TEST_F(Squad, CallsAStoredMember)
{
    cltPersonInfoManager& persons = world.GetPersonInfoManager();
    cltStoredSolInfo* const stored = persons.GetTableEntry(kOwnSlot, 4);
    ASSERT_NE(stored, nullptr);
    // A number without an entry gives null, so callers must check before they use the result.
    EXPECT_EQ(persons.GetTableEntry(kOwnSlot, 30), nullptr);
    stored->SetKind(102);
    stored->SetLevel(7);
    // A stored life of 0 makes the healing visible: after the call the life must equal the
    // computed maximum.
    stored->SetLife(0);
    EXPECT_FALSE(person.TakeStoredMember(5, *stored)) << "taken";
    // Reset empties the place, which makes it the only free one, and the call that was refused
    // above now succeeds.
    person.GetSol(5)->Reset();
    EXPECT_EQ(persons.FindFreeSquadPlace(kOwnSlot), 5);
    EXPECT_TRUE(person.TakeStoredMember(5, *stored));
    EXPECT_EQ(person.GetSol(5)->GetLevel(), 7);
    // The expected maximum is worked out from the new member itself, so the test need not change
    // when the tables give this kind other values.
    cltParametaBox values;
    values.Set(person.GetSol(5));
    ASSERT_TRUE(values.Action());
    EXPECT_EQ(person.GetSol(5)->GetLife(), values.maxLife);
    // The newcomer must also have a position byte of its own, by which the search among the living
    // finds it.
    EXPECT_EQ(person.FindSolBySlotByte(person.GetSol(5)->GetPositionByte(), true), 5);
}

TEST_F(Squad, TakesNoKindBeyondTheTables)
{
    SquadStream stream;
    // Play still expects ReadWire to accept this record; the member just stays unused, and its
    // place counts as free.
    stream.squad.squad[5].kind = 8000;
    cltPersonInfoManager& persons = world.GetPersonInfoManager();
    EXPECT_FALSE(stream.Play(persons).GetSol(5)->IsUsed());
    EXPECT_EQ(persons.FindFreeSquadPlace(kOwnSlot), 5);
    EXPECT_EQ(persons.StorePerson({ 450 }, &person, true), nullptr);
}

TEST_F(Squad, EquipmentCountsInDerivedValues)
{
    cltParametaBox with, without;
    cltSolInfo& master = person.GetMaster();
    // These values must be worked out while the sword is still worn, because the exchange below
    // leaves an empty item in slot 0.
    with.Set(&master);
    ASSERT_TRUE(with.Action());
    const cltItem sword = std::exchange(*master.GetItemInfo()->GetRecord(0), cltItem());
    without.Set(&master);
    ASSERT_TRUE(without.Action());
    EXPECT_EQ(with.GetMaxAttack() - without.GetMaxAttack(), 20)
        << "12, three grades above plain, and the strength that it gives";

    // A sword for later levels counts nothing, and is still there afterwards.
    *master.GetItemInfo()->GetRecord(0) = Item(102);
    // At level 4 the master is too low for item 102. Its attack must be left out of the sum
    // without the item being lost from the slot.
    master.SetLevel(4);
    with.Set(&master);
    ASSERT_TRUE(with.Action());
    EXPECT_EQ(with.itemAttackHigh, 0);
    EXPECT_EQ(master.GetItemInfo()->GetRecord(0)->unique, 102);

    // Without a valid kind Action fails, so its result must be checked before the values are read.
    master.SetKind(0);
    with.Set(&master);
    EXPECT_FALSE(with.Action());
    EXPECT_EQ(sword.unique, kSword);
}
