// Trigger files: the demo's own, and what is left of a damaged one.
#include "demo/DemoPart.h"
#include "game/battlefield/cltBFTriggerItem.h"
#include "game/battlefield/cltBFTriggerManager.h"
#include "platform/File.h"
#include "tests/game/ModelWorld.h"

#include <gtest/gtest.h>

TEST(BattlefieldTriggers, AreReadAndCountTheirKills)
{
    const TestFolder folder;
    platform::ScriptedPrompts prompts;
    EXPECT_TRUE(WriteDemoParts(kDemoTables));
    ModelWorld world;
    world.CheckEdition();
    world.Init();
    cltBFTriggerManager triggers;
    EXPECT_FALSE(triggers.LoadTriggerFile(77)) << "there is none";
    ASSERT_TRUE(triggers.LoadTriggerFile(1));
    ASSERT_EQ(triggers.GetGroups().size(), 1U);
    ASSERT_TRUE(triggers.FindArea(1));
    EXPECT_EQ(triggers.FindArea(1)->GetCentre(), (Point{ 48, 58 }));

    const cltBFTriggerItem& wolves = *triggers.FindGroup(1)->GetCondition(0);
    EXPECT_EQ(wolves.GetType(), kBFMonsterKills);
    EXPECT_EQ(wolves.GetText(kParamCharKind), u"WOLFF1");
    EXPECT_EQ(wolves.GetNumber(kParamCount), 5);
    constexpr int32_t kWolf = 302, kFox = 301;
    EXPECT_EQ(wolves.GetCharKindIndex(), kWolf);
    triggers.OnUnitKilled(kWolf);
    triggers.OnUnitKilled(kFox);
    EXPECT_EQ(wolves.GetKillCount(), 1);

    const auto file = platform::ReadFile(u"NBattleField/TriggerData/1.trg");
    const std::span<const std::byte> bytes = std::as_bytes(std::span(*file));
    for (size_t size = 0; size < bytes.size(); size++)
        ASSERT_FALSE(triggers.Read(bytes.first(size))) << size;
    EXPECT_EQ(triggers.GetGroups().size(), 1U) << "what was there stays";
}
