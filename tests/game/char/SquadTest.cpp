#include "game/char/cltPersonInfoChild.h"

#include "core/Format.h"
#include "demo/DemoPart.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltPItemInfo.h"
#include "net/records/AllCharInfo.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;

enum ItemNumber : int16_t
{
    kSword = 101,
    kBow = 104,
    kJerkin = 152,
    kPotion = 201,
    kBread = 221,
    kOre = 301,
};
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
        for (int32_t i = 0; i < 9; i++)
        {
            SquadRecord& member = squad.squad[i];
            member.value0 = 1000 + i;
            member.kind = kHeroKind;
            CopyText(member.name, 24, Format(u"Member%d", i));
            member.level = int16_t(10 + i);
            member.life = i == 4 ? 0 : 50;
            member.position = uint8_t(8 - i);
        }
        SetOwn(0, Item(kSword, 1, 8));
        SetOwn(kBag, Item(kOre, 30));
        SetOwn(kBag + 2, Item(kOre, 12));
        SetOwn(kBag + 3, Item(kBread, 5));
        SetOwn(104, Item(kPotion, 9));
        for (int32_t i = 1; i < 9; i++)
            SetMember(i, 0, Item(kBow));
        SetMember(3, kBag + 5, Item(kOre, 7));
        SetMember(6, 3, Item(kJerkin));
    }

    // To the character in the first slot.
    cltPersonInfoChild& Play(cltPersonInfoManager& persons) const
    {
        cltPersonInfoChild received;
        for (int32_t i = 0; i < 9; i++)
            EXPECT_TRUE(
                received.GetSol(i)->ReadWire(std::as_bytes(std::span(squad.squad)).subspan(size_t(i) * 976, 976)));
        cltPersonInfoChild* const person = persons.StorePerson(1, &received, true);
        EXPECT_TRUE(person->CopyAllItemLists(std::as_bytes(std::span(&items, 1))));
        return *person;
    }

    AllCharInfoPart2 squad;

private:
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
    cltPersonInfoChild& Begin()
    {
        EXPECT_TRUE(WriteDemoParts(kDemoTables));
        world.CheckEdition();
        world.Init();
        return SquadStream().Play(*world.GetPersonInfoManager());
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
    cltPersonInfoChild& person = Begin();
};

TEST_F(Squad, LoadsItsTablesWithoutAWord)
{
    std::vector<std::u16string> texts;
    for (const auto& prompt : prompts.Shown())
        texts.push_back(prompt.caption + u": " + prompt.text);
    EXPECT_THAT(texts, IsEmpty());
    EXPECT_EQ(std::u16string_view(world.GetItemManager()->GetItemName(kBread)), u"Bread");
    EXPECT_EQ(world.GetItemManager()->GetItemInfo(kSword)->GetEquipValue(2), 12);
    EXPECT_EQ(world.GetOrderManager()->FindOrderByCode(u"ORDER_ATTACK"), 30);
}

TEST_F(Squad, AnswersForItsNineMembers)
{
    const cltPersonInfoManager& persons = *world.GetPersonInfoManager();
    EXPECT_EQ(persons.GetPersonInfo(1), &person);
    EXPECT_EQ(persons.CountSquadMembers(1), 9);
    EXPECT_EQ(persons.FindFreeSquadPlace(1), -1);
    EXPECT_EQ(std::u16string_view(persons.GetSolInfo(1, 3)->GetName()), u"Member3");
    EXPECT_EQ(persons.GetSolInfo(1, 12), nullptr);
    EXPECT_EQ(person.CountAliveSquad(), 8);
    EXPECT_EQ(person.GetAverageSquadLevel(), 14);
    EXPECT_EQ(person.FindSolBySlotByte(2, false), 6);
    EXPECT_EQ(person.FindSolBySlotByte(4, true), -1) << "dead";
    EXPECT_EQ(person.FindFreePositionByte(), 255);
    EXPECT_EQ(persons.CountSquadMembers(2), 0);
    EXPECT_EQ(persons.GetReviveCost(1, 0), 450);
    EXPECT_EQ(persons.GetReviveCost(1, 9), -1);
}

TEST_F(Squad, FindsItemsWhereverTheyLie)
{
    const cltPersonInfoManager& persons = *world.GetPersonInfoManager();
    const auto at = [](int32_t place, int32_t position)
    {
        return testing::AllOf(testing::Field(&ItemSearchResult::place, place),
            testing::Field(&ItemSearchResult::position, position),
            testing::Field(&ItemSearchResult::state, ItemSearchResult::Found));
    };
    EXPECT_THAT(persons.FindItemInMaster(1, kOre), at(0, kBag));
    EXPECT_THAT(persons.FindItemInSquad(1, kOre), at(0, kBag));
    EXPECT_FALSE(persons.FindItemInMaster(1, kJerkin).IsFound());

    // On from each find, through the bag and on to the next members.
    std::vector<std::pair<int32_t, int32_t>> found;
    int32_t count = 0, total = 0;
    ItemSearchResult result = persons.FindItemInSquadFromWithCount(1, kOre, nullptr, count);
    for (; result.IsFound(); result = persons.FindItemInSquadFromWithCount(1, kOre, &result, count))
    {
        found.emplace_back(result.place, result.position);
        total += count;
    }
    EXPECT_THAT(found, ElementsAre(std::pair(0, kBag), std::pair(0, kBag + 2), std::pair(3, kBag + 5)));
    EXPECT_EQ(total, 49);
    EXPECT_EQ(person.CountMasterItems(kOre, 0), 42);

    EXPECT_THAT(persons.FindItemTypeInMaster(1, 30, -1), at(0, 104));
    EXPECT_THAT(persons.PlaceItemInSquad(1, Item(kPotion), 255), at(0, 104)) << "on top of the others";
    EXPECT_THAT(persons.PlaceItemInSquad(1, Item(kSword), 255), at(0, kBag + 1)) << "swords never stack";
    EXPECT_THAT(persons.PlaceItemInSquad(1, Item(kSword), 0), at(1, kBag));
    EXPECT_FALSE(persons.IsMasterInventoryFull(1));
    EXPECT_FALSE(persons.FindItemForUse(1, nullptr, 1, 0, 15, 5).IsFound()) << "the upper grade is 16 at least";
}

TEST_F(Squad, TakesNoKindBeyondTheTables)
{
    SquadStream stream;
    stream.squad.squad[5].kind = 8000;
    cltPersonInfoManager& persons = *world.GetPersonInfoManager();
    EXPECT_FALSE(stream.Play(persons).GetSol(5)->IsUsed());
    EXPECT_EQ(persons.FindFreeSquadPlace(1), 5);
    EXPECT_EQ(persons.StorePerson(450, &person, true), nullptr);
}

TEST_F(Squad, EquipmentCountsInDerivedValues)
{
    cltParametaBox with, without;
    cltSolInfo& master = person.GetMaster();
    with.Set(&master);
    ASSERT_TRUE(with.Action());
    const cltItem sword = std::exchange(*master.GetItemInfo()->GetRecord(0), cltItem());
    without.Set(&master);
    ASSERT_TRUE(without.Action());
    EXPECT_EQ(with.GetMaxAttack() - without.GetMaxAttack(), 19) << "12, three grades above plain";

    // A sword for later levels counts nothing, and is still there afterwards.
    *master.GetItemInfo()->GetRecord(0) = Item(102);
    master.SetLevel(4);
    with.Set(&master);
    ASSERT_TRUE(with.Action());
    EXPECT_EQ(with.itemAttackHigh, 0);
    EXPECT_EQ(master.GetItemInfo()->GetRecord(0)->unique, 102);

    master.SetKind(0);
    with.Set(&master);
    EXPECT_FALSE(with.Action());
    EXPECT_EQ(sword.unique, kSword);
}
