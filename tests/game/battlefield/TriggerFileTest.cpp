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

// Older tools wrote fewer fields, newer ones know more kinds; whoever is named by his place is still found there.
TEST(BattlefieldTriggers, OfOtherToolsAreRead)
{
    std::vector<std::byte> file;
    const auto put = [&](std::initializer_list<int32_t> numbers)
    {
        for (const int32_t number : numbers)
            file.insert(file.end(), reinterpret_cast<const std::byte*>(&number),
                reinterpret_cast<const std::byte*>(&number + 1));
    };
    constexpr int32_t kTurns = 19, kNewer = 90, kCamera = 13;
    put({ 0, 0, 1 });                                // map, areas, events
    put({ 7, 0, 0, 2, 1, 1 });                       // one event with two conditions and an action
    put({ kNewer, 8, kNewer, 0, 8, 11, 22 });        // nobody here knows it
    put({ kTurns, 8, kTurns, 0, 4, 3 });             // without its counter
    put({ kCamera, 8, kCamera, 0, 16, 5, 6, 7, 8 }); // with a further field
    cltBFTriggerManager triggers;
    ASSERT_TRUE(triggers.Read(file));
    const BFTriggerGroup& event = *triggers.FindGroup(7);
    EXPECT_EQ(event.GetCondition(0)->GetType(), kNewer);
    EXPECT_EQ(event.GetCondition(1)->GetNumber(kParamCount), 3);
    EXPECT_EQ(event.actions[0]->GetNumber(kParamActionTime), 7);

    std::vector<std::byte> written;
    event.GetCondition(0)->Write(written);
    EXPECT_TRUE(std::ranges::equal(written, std::span(file).subspan(36, written.size()))) << "all of it is kept";
}
