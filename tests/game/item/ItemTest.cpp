/*
 * Checks what single items do by themselves and what containers do with them: names, values by
 * grade, stacking, sockets and searches. The fixture writes the demo texts and goods, then loads
 * the text tables and the item manager that names and values are looked up in. Items are made
 * directly by Make, without the manager, so a test controls each field it depends on.
 */
#include "demo/DemoPart.h"
#include "game/common/Texts.h"
#include "game/item/EquipmentSums.h"
#include "game/item/cltItem.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltPItemInfo_Client_Master.h"
#include "game/item/cltPItemInfo_Client_SolNPC.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

// Numbers of rows in the demo parts, which name them Short sword and Red potion.
enum ItemNumber : int16_t
{
    kSword = 101,
    kPotion = 201,
};

class Items : public testing::Test
{
protected:
    Items()
    {
        constexpr std::string_view parts[] = { "Edition", "Texts", "Weapons", "Goods" };
        EXPECT_TRUE(WriteDemoParts(parts));
        world.CheckEdition();
        LoadTextTables();
        world.pclItemManager = MakeOwned<cltItemManagerClient>();
        world.pclItemManager->LoadData();
    }
    // SetNew comes first because it starts the item afresh; count and grade are laid over it.
    static cltItem Make(int16_t unique, int16_t count = 1, uint8_t grade = cltItem::kPlainGrade)
    {
        cltItem item;
        item.SetNew(unique);
        item.count = count;
        item.grade = grade;
        return item;
    }
    std::u16string FullName(const cltItem& item)
    {
        const std::u16string name = item.GetFullName();
        return name.empty() ? u"(none)" : name;
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
};

TEST_F(Items, NamesShowTheGrade)
{
    EXPECT_EQ(FullName(Make(kSword)), u"Short sword");
    // The number shown is the grade minus 5: 9 gives +4 and 3 gives -2. At 16 a word takes the
    // place of +11, and potions show no grade at all.
    EXPECT_EQ(FullName(Make(kSword, 1, 9)), u"+4 Short sword");
    EXPECT_EQ(FullName(Make(kSword, 1, 3)), u"-2 Short sword");
    EXPECT_EQ(FullName(Make(kSword, 1, 16)), u"LEGEND Short sword");
    EXPECT_EQ(FullName(Make(kPotion, 1, 9)), u"Red potion");
    EXPECT_EQ(FullName(Make(9999)), u"(none)");
}

TEST_F(Items, ValuesGrowWithTheGradeUntilItBreaks)
{
    cltItem sword = Make(kSword, 1, 16);
    // 12 * 4.3 is 51.6, and the fraction is cut off.
    EXPECT_EQ(sword.ReadEquipValue2({}, {}), 51); // of 12: 430 percent
    EXPECT_EQ(sword.ReadEquipValue2({ .mode = 1 }, {}), 21);
    EXPECT_EQ(sword.ReadEquipValue2({ .gradeCap = 3 }, {}), 19);
    // With a maximum but no durability left the sword is broken. Before this line it had no such
    // maximum and kept its value.
    sword.maxDurability = 40;
    EXPECT_TRUE(sword.IsBroken());
    EXPECT_EQ(sword.ReadEquipValue2({}, {}), 0);
}

TEST_F(Items, OnlyPlainGoodsStack)
{
    cltItem potions = Make(kPotion, 9998), sword = Make(kSword);
    // 9998 + 2 just reaches 10'000. Swords do not stack even when they are alike, but an empty
    // item takes over whatever is merged into it.
    EXPECT_TRUE(potions.Merge(Make(kPotion, 2)));
    EXPECT_EQ(potions.count, 10'000);
    EXPECT_FALSE(sword.Merge(Make(kSword)));
    cltItem nothing;
    EXPECT_TRUE(nothing.Merge(sword));
    EXPECT_EQ(nothing.unique, kSword);
}

TEST_F(Items, SocketsTakeStonesOnce)
{
    cltItem sword = Make(kSword);
    // The option holds slot 2, so the two sockets open elsewhere and filling slot 2 is refused.
    sword.slotKind[2] = 7; // an option
    sword.OpenSockets(2);
    EXPECT_EQ(sword.CountSockets(), 2);
    EXPECT_FALSE(sword.FillSocket(2, 500));
    EXPECT_TRUE(sword.FillSocket(0, 500));
    EXPECT_EQ(sword.CountFilledSockets(), 1);
    // Each hexadecimal digit is one level: 3 + 2 + 1.
    EXPECT_EQ(SumOptionLevels(0x0321), 6);
}

TEST_F(Items, LieInTheirContainers)
{
    cltPItemInfo_Client_Master bag;
    cltPItemInfo_Client_SolNPC squad;
    *bag.GetRecord(20) = Make(kPotion, 9990);
    int16_t slot = -1;
    // Slot 20 holds 9990, so 10 more fill the stack exactly and 11 would overflow it. No part of
    // the eleven is placed.
    const cltItem ten = Make(kPotion, 10), eleven = Make(kPotion, 11);
    EXPECT_TRUE(bag.FindStackSlot(true, &ten, &slot) && slot == 20);
    EXPECT_FALSE(bag.FindStackSlot(true, &eleven, &slot));
    EXPECT_EQ(bag.CountItems(kPotion), 9990);
    EXPECT_EQ(bag.FindSameItemFrom(*bag.GetRecord(20), false, -1), 20);
    // A search starting at 105, one past the last slot, finds nothing, and GetRecord gives null
    // for it.
    EXPECT_EQ(bag.FindSameItemFrom(*bag.GetRecord(20), false, 105), -1);
    EXPECT_EQ(bag.GetRecord(105), nullptr);

    *squad.GetRecord(0) = Make(kSword);
    squad.GetRecord(0)->durability = 99;
    squad.GetRecord(0)->maxDurability = 100;
    // A limit of -1 measures against the item's own maximum, so 99 of 100 already counts as below.
    EXPECT_TRUE(squad.HasWornBelowDurability(-1));
    bag.CopyFrom(&squad);
    EXPECT_EQ(bag.CountItems(kPotion), 9990) << "the other kind of container has nothing to copy";

    ItemSummary summary;
    bag.SummarizeItems(summary, kSword, -1, -1);
    // The bag holds no sword: 255 stands for no slot. The squad does have one, so this also shows
    // that CopyFrom brought nothing over.
    EXPECT_EQ(summary.firstSlot, 255);
    EXPECT_EQ(summary.count, 0);
}
