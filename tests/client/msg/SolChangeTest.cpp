// Changes of squad members, as the server tells them one by one.
#include "game/battle/BattleActions.h"
#include "tests/LogCapture.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

#include <cstring>

namespace
{
    // The character has to bear the id kHero before any change arrives, because each change names
    // its target by that id and not by kOwnSlot.
    struct SolChangeTest : testing::Test
    {
        SolChangeTest()
        {
            cltCharClient& self = *client.GetCharManager().GetChar(kOwnSlot);
            self.Init(kOwnSlot, { .unique = kHero }, 1, {}, true);
            client.GetCharManager().AddChar(self);
        }
        // Puts the value in place 0 of a fresh action record and applies it at once. Member 1 is
        // the default, the one whose record the tests watch.
        void Tell(int16_t kind, int32_t value, int16_t sol = 1)
        {
            cltBattleActionInfo change{ .charId = kHero, .sol = sol, .kind = kind };
            SetActionValue(change, 0, value);
            client.ApplyCharInfo(change);
        }

        static constexpr CharId kHero{ 7 };
        UiClient client;
        SmallModel model{ client };
    };
}

TEST_F(SolChangeTest, LifeEndsAtZero)
{
    cltSolInfo& member = *client.GetPersonInfoManager().GetSolInfo(kOwnSlot, 1);
    // The value is a difference, not the new life. A loss of 20 leaves 30, and a loss of 1000
    // after that stops at 0 instead of -970.
    Tell(kLifeChange, -20);
    EXPECT_EQ(member.GetLife(), 30);
    Tell(kLifeChange, -1000);
    EXPECT_EQ(member.GetLife(), 0);
}

TEST_F(SolChangeTest, OnlyKnownKindsChangeAnything)
{
    cltSolInfo& member = *client.GetPersonInfoManager().GetSolInfo(kOwnSlot, 1);
    const SolRecord before = member.GetRecord();
    const size_t boxes = client.prompts.Shown().size();
    for (const int16_t kind : { 13, 22, 24, 26, 31 }) // looks of a magic without a battle; those that nobody explains
        Tell(kind, 5);
    // Comparing the whole record byte by byte shows a change in any field, not just in the life.
    EXPECT_EQ(std::memcmp(&before, &member.GetRecord(), sizeof before), 0);
    EXPECT_EQ(client.prompts.Shown().size(), boxes);
    const LogCapture log;
    // Unlike the kinds above, this one must leave a trace in the log, still without a box for the
    // player.
    Tell(34, 5);
    EXPECT_EQ(client.prompts.Shown().size(), boxes);
    EXPECT_NE(log.Text().find("character change 34"), std::string::npos);
}
