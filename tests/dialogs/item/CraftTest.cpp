// What lies ready when something is made by hand.
#include "dialogs/item/CraftMaterials.h"
#include "game/char/Lookups.h"
#include "game/item/cltItemManagerClient.h"
#include "tests/dialogs/ItemWindowTest.h"

#include <gtest/gtest.h>

#include <algorithm>

// The recipe asks for one sword, and two rounds of it are ordered: the hero has the first, and the
// second lies only with the mercenary.
TEST(CraftMaterials, AMercenaryGivesTheSecondSwordButNotForAKit)
{
    using enum SmallModel::ItemNumber;
    RecordingClient client;
    const SmallModel model(client); // whose hero has one
    cltItemInfo& potion = *client.GetItemManager().GetItemInfo({ kPotion });
    // Whatever the demo recipe asks for is emptied first, so that the sword is the only material.
    std::ranges::fill(potion.materials, cltItemInfo::Material());
    potion.materials[0] = { kSword, 1 };
    cltItem& carried = *FindOwnPerson()->GetSol(1)->GetItemInfo()->GetRecord(cltPItemInfo::kWornSlots);
    carried.SetNew(kSword);
    carried.serial = 99;

    // Each round starts with fresh materials, so the bags alone decide: Hero ends incomplete,
    // while Squad takes the second sword from member 1.
    for (const auto bags : { CraftMaterials::Bags::Hero, CraftMaterials::Bags::Squad })
    {
        CraftMaterials materials;
        materials.SetProduct(kPotion);
        // Counted in the potion's own unit, so that two rounds come out whatever one round yields.
        ASSERT_TRUE(materials.SetQuantity(2 * materials.GetUnit(), 20));
        EXPECT_EQ(materials.TakeNext(bags).text, 0);
        const CraftMaterials::Trouble second = materials.TakeNext(bags);
        EXPECT_EQ(materials.IsComplete(), bags == CraftMaterials::Bags::Squad) << second.text;
        if (materials.IsComplete())
            EXPECT_EQ(materials.GetPlaced()[1].thing.GetEntry().member, 1);
    }
}
