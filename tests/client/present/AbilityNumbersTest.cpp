/*
 * Drives cltAbilityManager with a clock that the test moves, and counts the numbers that are still
 * alive. Each step advances the client's clock, ticks the frame clock and then calls Action, in
 * this order, so that Action sees the new time. The frame clock is shared, so it is reset at both
 * ends.
 */
#include "demo/DemoPart.h"
#include "engine/world/FrameClock.h"
#include "game/char/cltCharClient.h"
#include "present/cltAbilityManager.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

TEST(AbilityNumbers, EachGoesWhenItsTimeIsOver)
{
    UiClient client;
    SmallModel model(client);
    constexpr std::string_view pictures[] = { "BattlePictures" };
    ASSERT_TRUE(WriteDemoParts(pictures));
    client.GetCharManager().GetChar(kOwnSlot)->SetFreeDisplay(1);
    GetFrameClock() = FrameClock();
    GetFrameClock().Tick();

    cltAbilityManager numbers;
    const auto countAfter = [&](int32_t milliseconds)
    {
        client.clock.Advance(milliseconds);
        GetFrameClock().Tick();
        numbers.Action();
        return numbers.GetCount();
    };
    constexpr int32_t experience = 0, onlyALabel = 23;
    for (size_t count = 0; count < 4; count++)
    {
        EXPECT_EQ(countAfter(500), count);
        numbers.AddAbility(experience, 100, {}, 0, 0);
        numbers.AddAbility(experience, 0, {}, 0, 0); // nothing to tell
    }
    // The four numbers were added at 500, 1000, 1500 and 2000. Now, at 3700, the first is 3200 old
    // and gone, while the second stays at 2700. At 4700 just the last, again 2700 old, is left.
    EXPECT_EQ(countAfter(1'700), 3u);
    EXPECT_EQ(countAfter(1'000), 1u);
    numbers.AddAbility(onlyALabel, 0, {}, 0, 0);
    // The last experience number is 3700 old by now, so the one counted is the label, which is
    // kept although its value is 0.
    EXPECT_EQ(countAfter(1'000), 1u);
    EXPECT_EQ(countAfter(3'000), 0u);
    GetFrameClock() = FrameClock();
}
