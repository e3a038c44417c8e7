/*
 * Exercises the queue that holds battle actions until the blow that causes them is shown. Actions
 * go in through Add with a key, and Flush, ApplyWithoutKey or ApplyAll hands them to the callback,
 * which notes their values in order. Take removes a hit without applying it, and Split replaces
 * one by several. The last test covers the separate memory of recent targets.
 */
#include "game/battle/BattleActions.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

// The value fills the four bytes from offset 0, so the flags follow at offset 4.
static cltBattleActionInfo Action(int16_t kind, int32_t value, ActionKey key = {}, int16_t flags = 0)
{
    cltBattleActionInfo action;
    action.charId = CharId{ 7 };
    action.kind = kind;
    action.key = key;
    SetActionValue(action, 0, value);
    SetActionValue(action, 4, flags);
    return action;
}

class Actions : public testing::Test
{
protected:
    std::vector<int32_t> applied; // the values
    BattleActions actions{ [this](const cltBattleActionInfo& action)
        { applied.push_back(GetActionValue<int32_t>(action, 0)); } };
};

TEST_F(Actions, WaitForTheBlowThatCausesThem)
{
    constexpr ActionKey first{ 1, 0, 0 }, second{ 2, 0, 0 };
    for (const auto& [value, key] : { std::pair(10, first), { 20, second }, { 30, ActionKey() }, { 11, first } })
        actions.Add(Action(kLifeChange, value, key));
    EXPECT_EQ(actions.SumLifeChange({ 7 }, 0), 71);
    // The one without a key has nothing to wait for, so only 30 is applied; 10, 11 and 20 stay.
    actions.ApplyWithoutKey();
    EXPECT_THAT(applied, ElementsAre(30));
    actions.Flush(first);
    EXPECT_THAT(applied, ElementsAre(30, 10, 11));
    actions.Flush({});
    EXPECT_EQ(actions.GetCount(), 1u);
    actions.ApplyAll();
    EXPECT_THAT(applied, ElementsAre(30, 10, 11, 20));
}

TEST_F(Actions, HoldTheSecondBlowBack)
{
    constexpr ActionKey key{ 5, 0, 0 };
    actions.Add(Action(kHit, 1, key, kHitHeld));
    actions.Add(Action(kHit, 2, key));
    cltBattleActionInfo taken;
    ASSERT_TRUE(actions.Take(key, taken, false));
    EXPECT_EQ(GetActionValue<int32_t>(taken, 0), 2);
    // The held hit is passed over until the last argument is true, and a refused Take leaves it
    // queued.
    EXPECT_FALSE(actions.Take(key, taken, false));
    EXPECT_TRUE(actions.Take(key, taken, true));
}

TEST_F(Actions, SplitAHitIntoEqualParts)
{
    constexpr ActionKey key{ 9, 0, 0 };
    actions.Add(Action(kHit, 10, key));
    // The parts differ in the key's third number, 0 to 2. 10 / 3 gives 3 for each, and the
    // remainder of 1 is dropped.
    actions.Split(key, 3, [&](const cltBattleActionInfo& part) { actions.Add(part); });
    for (int16_t part = 0; part < 3; part++)
        actions.Flush({ 9, 0, part });
    EXPECT_THAT(applied, ElementsAre(3, 3, 3));
}

TEST_F(Actions, AreNoMoreThanTheirRoom)
{
    for (size_t i = 0; i < BattleActions::kMax; i++)
        ASSERT_TRUE(actions.Add(Action(kHit, 1)));
    EXPECT_FALSE(actions.Add(Action(kHit, 1)));
}

TEST_F(Actions, RememberTheLastTargets)
{
    for (int32_t number = 1; number <= 51; number++)
        actions.RememberTarget({ number, 0, 0 });
    // Of 51 numbers the newest eleven stay, 41 to 51.
    EXPECT_EQ(actions.GetTargetCount(), 11u);
    for (const int32_t kept : { 41, 50, 51 })
        EXPECT_TRUE(actions.IsRemembered({ kept, 0, 0 })) << kept;
    EXPECT_FALSE(actions.IsRemembered({ 40, 0, 0 }));
}
