#include "present/BattleAnimation.h"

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
