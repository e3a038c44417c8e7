/*
 * Checks villages, limits, the arithmetic of structures and the answers of a server against small
 * tables that the tests write themselves. The fixture saves the village tables first and then
 * loads a village manager into the world, so a test starts with villages 3 and 7. The limit
 * manager reads its tables while it is constructed, so they are saved before it, and it switches
 * villages off in the manager that the world holds.
 */
#include "demo/TableText.h"
#include "game/common/Language.h"
#include "game/common/cltLimitManager.h"
#include "game/town/cltBaterPostManager.h"
#include "game/town/cltCityHallManager.h"
#include "game/town/cltVillageManager.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

using testing::SizeIs;

class Towns : public testing::Test
{
protected:
    Towns()
    {
        demo::SaveRows(u"Village/VillageInfo.ndt", u"village\tremark\tname\tnation\tused\ta\tb\tc\td\te",
            u"7\t-\t1\tCHINA\tTRUE\tTRUE\t0\tFALSE\t0\t0\r\n3\t-\t1\tELSEWHERE\tTRUE\tFALSE\t1\tTRUE\t8\t9\r\n"
            u"5\t-\t1\tKOREA\ttrue\tFALSE\t0\tFALSE\t0\t0\r\n");
        // Village 99 has no row in the first table, so loading has to get past a need that belongs
        // to no village.
        demo::SaveRows(
            u"Village/VillageNeedStrInfo.ndt", u"village\tremark\tstructure", u"7\t-\tBANK\r\n99\t-\tBANK\r\n");
        world.pclVillageManager = MakeOwned<cltVillageManager>();
        world.pclVillageManager->LoadVillage();
    }

    // Members are built in this order before the constructor's body writes a file, and destroyed
    // in reverse, so the folder outlives the world.
    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
};

TEST_F(Towns, VillagesAreFoundByNumberAndPlace)
{
    cltVillageManager& villages = *world.pclVillageManager;
    // Row 7 comes first in the file, yet place 0 gives 3, the lower number.
    EXPECT_EQ(villages.GetVillageUniqueAt(0), 3);
    EXPECT_EQ(villages.GetVillageInfo(5), nullptr) << "TRUE must be written in capitals";
    // CHINA reads as 2. The unknown word ELSEWHERE reads as 0 and does not cost village 3 its row.
    EXPECT_EQ(villages.GetVillageInfo(7)->GetNation(), 2);
    EXPECT_EQ(villages.GetVillageInfo(3)->GetNation(), 0);
    EXPECT_EQ(villages.GetVillageInfo(3)->GetValueE(), 9);
    EXPECT_EQ(villages.GetVillageName(-5), nullptr);
    EXPECT_TRUE(villages.IsStructureNeeded(7, STRUCTURE_BANK));
    EXPECT_FALSE(villages.IsStructureNeeded(7, STRUCTURE_MARKET));
    EXPECT_FALSE(villages.IsStructureNeeded(5, STRUCTURE_BANK));

    EXPECT_EQ(villages.FindNearestVillage(20, 0, 0), 1) << "none lies there";
    villages.SetVillagePosition(7, 20, 1, 100, 100);
    villages.SetVillagePosition(3, 20, 2, 50, 100);
    EXPECT_EQ(villages.FindNearestVillage(20, 90, 90), 7);
    // From 75, 100 both villages are 25 away, one at x 100 and one at x 50; the tie goes to 3,
    // although it was placed later.
    EXPECT_EQ(villages.FindNearestVillage(20, 75, 100), 3) << "as near as the other";
}

TEST_F(Towns, AKindOfStructureStandsOnce)
{
    cltVillageInfo& village = *world.pclVillageManager->GetVillageInfo(7);
    EXPECT_TRUE(village.PlaceSite(STRUCTURE_BANK, 4));
    // A site is refused for either of two reasons: the kind already stands elsewhere in the
    // village, as here, or the site is taken, as in the next line. Once site 4 is cleared, the
    // bank may go to 5.
    EXPECT_FALSE(village.PlaceSite(STRUCTURE_BANK, 5));
    EXPECT_FALSE(village.PlaceSite(STRUCTURE_MARKET, 4));
    EXPECT_FALSE(village.PlaceSite(STRUCTURE_MARKET, 9));
    EXPECT_TRUE(village.RemoveSite(4));
    EXPECT_FALSE(village.RemoveSite(4));
    EXPECT_TRUE(village.PlaceSite(STRUCTURE_BANK, 5));

    EXPECT_EQ(village.GetRandomListed(), nullptr);
    // With a single entry that has a kind, the random choice has one possible result, which makes
    // it testable.
    village.GetListed()[20].kind = 6;
    EXPECT_EQ(village.GetRandomListed()->kind, 6);

    village.GetDevelopment() = { 0, 0, { 1, 1, 1, 1, 1 } };
    EXPECT_EQ(village.GetVillagePoint(), 100);
    village.GetDevelopment() = { 10'000, 0, { 50, 50, 200, 0, -7 } };
    EXPECT_EQ(village.GetVillagePoint(), 40);
}

TEST_F(Towns, LimitsSwitchFeaturesAndVillages)
{
    // Called with Quest, it writes LimitInfo/QuestLimitInfo.ndt at the place that LanguagePath
    // gives.
    const auto save = [](const char16_t* name, std::u16string_view rows)
    { demo::SaveRows(LanguagePath((u"LimitInfo/" + std::u16string(name) + u"LimitInfo.ndt").c_str()), u"-", rows); };
    SetLanguageCode(2);
    // These tables get no rows; the test later expects that loading shows no prompt.
    for (const auto* empty : { u"Char", u"Item", u"Map", u"Gate", u"SolSkin" })
        save(empty, u"");
    // Both rows switch a village off, but the SERVER row does not bind this side: village 7 is
    // disabled and 3 stays enabled.
    save(u"Village", u"7\t-\tCLIENT\t0\t-1\r\n3\t-\tSERVER\t0\t0\r\n");
    // FISH is for the SERVER and stays 0 here. MENTOR comes twice and its later row, 0, wins. The
    // last name is no known system and passes without a prompt.
    save(u"System",
        u"HOUSING\t-\tCLIENT\t1\r\nFISH\t-\tSERVER\t1\r\nMENTOR\t-\tALL\t1\r\nMENTOR\t-\tALL\t0\r\nnone\t-\tALL\t1\r\n");
    save(u"Quest", u"OLD\t1\t55\tQUEST_UNIQUE_REPLACE\tTRUE\t-\r\nOFF\t1\t56\tQUEST_UNIQUE_REPLACE\tFALSE\t-\r\n");
    save(u"Strength", u"10\t-\tALL\t1\t1\r\n11\t-\tItemStr\t1\t1\r\n");
    save(u"Craft", u"10\t-\tGuild\t1\r\n");
    demo::SaveRows(LanguagePath(u"LimitInfo/ItemUseMapLimitInfo.ndt"), u"-", u"0\t12\t-\t77\t-\r\n");

    const cltLimitManager limits;
    EXPECT_THAT(prompts.Shown(), SizeIs(0));
    EXPECT_EQ(limits.GetSystemLimit(LIMIT_HOUSING), 1);
    EXPECT_EQ(limits.GetSystemLimit(LIMIT_FISH), 0);
    EXPECT_EQ(limits.GetSystemLimit(LIMIT_MENTOR), 0);
    EXPECT_EQ(limits.GetSystemLimit(60), 0);
    EXPECT_FALSE(world.pclVillageManager->GetVillageInfo(7)->IsEnabled());
    EXPECT_TRUE(world.pclVillageManager->GetVillageInfo(3)->IsEnabled());
    EXPECT_TRUE(limits.IsQuestReplaced(55));
    EXPECT_FALSE(limits.IsQuestReplaced(56));
    // The key is found without regard to letter case, and the result is the row's place counted
    // from 0.
    EXPECT_EQ(limits.FindQuestLimit(u"off"), 1);
    // ALL covers kind 6 as well, while the ItemStr row for 11 covers kind 1 and not kind 2.
    EXPECT_TRUE(limits.IsStrengthLimited(10, 6));
    EXPECT_TRUE(limits.IsStrengthLimited(11, 1));
    EXPECT_FALSE(limits.IsStrengthLimited(11, 2));
    EXPECT_TRUE(limits.IsItemUseLimited(12, 77));
    EXPECT_FALSE(limits.IsItemUseLimited(13, 77));
}

TEST_F(Towns, StructuresReckon)
{
    EXPECT_EQ(GetGuildTax(0), 900);
    EXPECT_EQ(GetGuildTax(29), 5200);
    // The tax leaps between 29 and 30. It also does not go on rising past 120: 121 falls back to
    // 13,000.
    EXPECT_EQ(GetGuildTax(30), 12'600);
    EXPECT_EQ(GetGuildTax(120), 239'000);
    EXPECT_EQ(GetGuildTax(121), 13'000);
    EXPECT_FALSE(cltCityHallManager::IsConstructionAllowed(1140));
    EXPECT_TRUE(cltCityHallManager::IsConstructionAllowed(1141));

    const auto exchange = cltBaterPostManager::CalcExchangeCount;
    // The last two numbers are multiplied and divided by the first, rounding down: 3 * 4 / 10 = 1
    // and 7 * 3 / 10 = 2. A result of 0, as from 3 * 3 / 10, becomes -1, and so do a divisor of 0
    // and a product too large for 64 bits.
    EXPECT_EQ(exchange(10, 3, 4), 1);
    EXPECT_EQ(exchange(10, 3, 3), -1);
    EXPECT_EQ(exchange(10, 7, 3), 2);
    EXPECT_EQ(exchange(0, 7, 3), -1);
    EXPECT_EQ(exchange(1, INT64_MAX, 2), -1);
}

// Whoever has closed the window reads them at once, not at his next visit; what nobody knows is told and forgotten.
TEST_F(Towns, AnswersOfTheServer)
{
    cltCityHallManager hall;
    hall.SetServerRtnValue({ 221, 4220, 0, 0 });
    hall.SetServerRtnValue({ 9999, 0, 0, 0 });
    // Two answers came in but one prompt is shown, with the unknown code in its text. ASSERT ends
    // the test here if the list is empty, before its first element is read.
    ASSERT_THAT(prompts.Shown(), SizeIs(1));
    EXPECT_EQ(prompts.Shown()[0].text, u"fd972:9999");
}
