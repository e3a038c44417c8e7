/*
 * Checks which movement BattleAnimation chooses for a figure and when it reports the start and the
 * blow of a swing. The choice depends on the animations that cltKindInfo holds. TakeBegin and
 * TakeHit use up what they report, so asking again gives false until something new has happened.
 */
#include "present/BattleAnimation.h"

#include "game/char/cltKindInfo.h"
#include "tests/TestFolder.h"
#include "tests/game/ModelWorld.h"

#include <gtest/gtest.h>

TEST(BattleAnimation, AFigureWithoutMovementsStrikesAndFallsAtOnce)
{
    BattleAnimation animation;
    animation.Step(1);
    EXPECT_TRUE(animation.TakeHit());
    EXPECT_GT(animation.GetLoops(), 0) << "the fight would wait for it for ever";
    animation.Step(1);
    EXPECT_FALSE(animation.TakeHit()) << "one swing, one blow";
}

TEST(BattleAnimation, TheNearestStandsInForWhatABeastCannotDo)
{
    constexpr int32_t stand = 1, walk = 5, run = 6, bite = 7, callMagic = 20, battleRun = 32, onGuard = 33;
    TestFolder folder;
    ModelWorld world;
    cltKindInfo beast;
    // The number of an action's animation is action * 10 - 9, which gives 1, 41 and 61 here. The
    // beast can therefore stand, walk and bite, and nothing else.
    for (const int32_t action : { stand, walk, bite })
        beast.AddAnimation({ .number = action * 10 - 9 });
    BattleAnimation animation;
    const auto play = [&](int32_t action, int32_t instead)
    {
        animation.PlayNearest(beast, action, instead);
        return animation.GetAction();
    };
    EXPECT_EQ(play(battleRun, run), walk) << "it slid over the ground";
    // The beast could stand, as the caller proposes, but an attack close to the wanted one goes
    // before that proposal.
    EXPECT_EQ(play(callMagic, stand), bite);
    EXPECT_EQ(play(onGuard, bite), bite);
    // The beast has neither action. The same proposal led to walking for battleRun, so the wanted
    // action also decides what stands in.
    EXPECT_EQ(play(onGuard, run), stand);
}

TEST(BattleAnimation, TheSameSwingIsSeenAnewWhenItBeginsAnew)
{
    constexpr int32_t stand = 1, bite = 7;
    TestFolder folder;
    ModelWorld world;
    cltKindInfo beast;
    beast.AddAnimation({ .number = bite * 10 - 9 });
    BattleAnimation animation;
    animation.PlayNearest(beast, bite, stand);
    EXPECT_TRUE(animation.TakeBegin());
    animation.PlayNearest(beast, bite, stand);
    EXPECT_FALSE(animation.TakeBegin()) << "it goes on";
    animation.Restart();
    EXPECT_TRUE(animation.TakeBegin()) << "the second of two bites";
}
