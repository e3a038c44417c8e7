// The battleground's match: red (0) and blue (1) carry each other's flags home.
#include "game/battlefield/cltBattleGroundIndunCommon.h"
#include "tests/TestFolder.h"
#include "tests/game/ModelWorld.h"

#include <gtest/gtest.h>

namespace
{
    // These are places in the match's object list, not the ids of the table. The map names ids 1,
    // 99, 2, 3 and 4; 99 is unknown and skipped, so id 3, the blue goal, becomes object 2.
    enum Objects : int32_t
    {
        kRedFlag,
        kRedGoal,
        kBlueGoal,
        kSpeed,
    };
    enum Players : int32_t
    {
        kRed = 71,
        kBlue = 72,
    };

    class BattleGround : public testing::Test
    {
    protected:
        BattleGround()
        {
            // The shoes belong to team -1, which is neither side, and come back after 5.0. The
            // flag is of the ACQUIRE sort and has to be picked up, while a ZONE works when
            // somebody walks in.
            folder.InstallWide(u"NBattleGround\\BG_Object_Info.ndt",
                u"// made by hand\r\n<data>"
                u"\r\nid\tname\tuse\tkind\tmodel\tteam\trespawn\tacquire\tvalue\ttime\ttext\tfile\tlast\r\n"
                u"1\tred flag\tACQUIRE\tFLAG\t10\t0\t0\t3\t0\t0\t0\tflag.nif\t0\r\n"
                u"2\tred goal\tZONE\tFLAG_GOAL\t11\t0\t0\t0\t0\t0\t0\t\t0\r\n"
                u"3\tblue goal\tZONE\tFLAG_GOAL\t11\t1\t0\t0\t0\t0\t0\t\t0\r\n"
                u"4\tshoes\tZONE\tSPEEDUP\t12\t-1\t5.0\t0\t150\t10\t0\t\t0\r\n"
                u"<end>\r\n");
            folder.InstallWide(u"NBattleGround\\MapData\\Sample1.ndt",
                u"// made by hand\r\n<data>\r\nid\tx\ty\r\n1\t10\t10\r\n99\t1\t1\r\n2\t10\t12\r\n3\t90\t12\r\n4\t50\t50\r\n<end>"
                u"\r\n");
            // The match was built with this object while it was still empty. The kinds have to be
            // loaded before Start, which lays out the map's objects by them.
            kinds.Load();
            match.AddMember({ .character = kRed, .team = 0 });
            match.AddMember({ .character = kBlue, .team = 1 });
            EXPECT_TRUE(match.Start());
        }

        TestFolder folder;
        ModelWorld world;
        cltBattleGroundObjectManagerCommon kinds;
        cltBattleGroundIndunCommon match{ 5, kinds };
    };
}

TEST_F(BattleGround, GoesFromStateToStateOnly)
{
    // The fixture has started the match already, and a second start is refused.
    EXPECT_FALSE(match.Start()) << "once";
    match.Update(4);
    EXPECT_EQ(match.GetCountdown(), 6);
    EXPECT_TRUE(match.StartFight());
    EXPECT_FALSE(match.StartFight());
    // Once the fight has begun, Update adds to the fight time and leaves the countdown where it
    // stood.
    match.Update(4);
    EXPECT_EQ(match.GetCountdown(), 6);
    EXPECT_EQ(match.GetFightTime(), 4);
    EXPECT_TRUE(match.End());
    EXPECT_FALSE(match.End());
    // Ending the match also removes its objects, so a place in the list means nothing afterwards.
    EXPECT_TRUE(match.GetObjects().empty());
}

TEST_F(BattleGround, AFlagIsTakenHome)
{
    ASSERT_EQ(match.GetObjects().size(), 4U) << "unknown kinds are left out";
    EXPECT_EQ(match.FindObjectAt({ 90, 12 }), kBlueGoal);
    EXPECT_EQ(match.GetOfferedAction(kBlue, kRedFlag, true), kBGNoAction) << "nobody fights yet";
    match.StartFight();
    EXPECT_EQ(match.GetOfferedAction(kBlue, kRedFlag, true), kBGNoAction) << "the server has not put it up";
    // A flag starts out disabled and is offered only after this action, whereas the shoes can be
    // used as soon as the fight starts.
    EXPECT_TRUE(match.ApplyAction(kRedFlag, -1, kBGEnable));

    EXPECT_EQ(match.GetOfferedAction(kRed, kRedFlag, true), kBGNoAction) << "his own";
    EXPECT_EQ(match.GetOfferedAction(kBlue, kRedFlag, false), kBGNoAction) << "he only walks there";
    EXPECT_EQ(match.GetOfferedAction(kBlue, kRedFlag, true), kBGTake);
    EXPECT_EQ(match.GetOfferedAction(99, kRedFlag, true), kBGNoAction) << "a stranger";
    EXPECT_EQ(match.GetOfferedAction(kBlue, kBlueGoal, false), kBGNoAction) << "with empty hands";

    // GetOfferedAction only says what a player could do. The state changes here, and the goal
    // offers a delivery only to somebody who holds a flag.
    EXPECT_TRUE(match.ApplyAction(kRedFlag, kBlue, kBGTake));
    EXPECT_TRUE(match.IsHolding(kBlue));
    EXPECT_EQ(match.GetOfferedAction(kBlue, kRedGoal, false), kBGNoAction) << "the others' goal";
    EXPECT_EQ(match.GetOfferedAction(kBlue, kBlueGoal, false), kBGDeliver);
    EXPECT_TRUE(match.ApplyAction(kBlueGoal, kBlue, kBGDeliver));
    // A delivery is worth 10, both to the carrier's team and to his own points.
    EXPECT_EQ(match.GetScore(1), 10);
    EXPECT_EQ(match.GetScore(0), 0);
    EXPECT_EQ(match.GetMembers()[1].captures, 1);
    EXPECT_EQ(match.GetMembers()[1].points, 10);
}

TEST_F(BattleGround, AZoneComesBack)
{
    match.StartFight();
    EXPECT_EQ(match.GetOfferedAction(kRed, kSpeed, false), kBGUseZone);
    // An action that does not fit the object is refused and changes nothing, so the zone can still
    // be used on the next line.
    EXPECT_FALSE(match.ApplyAction(kSpeed, kRed, kBGTake));
    EXPECT_TRUE(match.ApplyAction(kSpeed, kRed, kBGUseZone));
    EXPECT_EQ(match.GetOfferedAction(kBlue, kSpeed, false), kBGNoAction);
    // 4.9 is just short of the 5.0 in the table; another 0.2 makes 5.1 and brings the zone back.
    match.Update(4.9f);
    EXPECT_FALSE(match.GetObject(kSpeed)->IsEnabled());
    match.Update(0.2f);
    EXPECT_EQ(match.GetOfferedAction(kBlue, kSpeed, false), kBGUseZone);
}

TEST_F(BattleGround, WhoIsToldOfAnewIsInItOnce)
{
    const BattleGroundMember told[] = { { .character = kRed, .team = 1 } };
    // KeepMembers only drops those who are not in the list. It does not take over the team given
    // there, so red stays in team 0.
    match.KeepMembers(told);
    EXPECT_EQ(match.GetTeamOf(kBlue), -1);
    EXPECT_EQ(match.GetTeamOf(kRed), 0) << "until he is told of";
    // Adding a character who is already a member replaces his entry instead of making a second
    // one.
    match.AddMember(told[0]);
    EXPECT_EQ(match.GetMembers().size(), 1U);
    EXPECT_EQ(match.GetTeamOf(kRed), 1);
}
