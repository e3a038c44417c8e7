// The board of battlefields: which of them a player may open.
#include "dialogs/battlefield/CFBattleFieldBoardDlg.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "net/GameMsg.h"
#include "net/records/BattleField.h"
#include "tests/dialogs/ItemWindowTest.h"

#include <algorithm>

namespace
{
    class BattlefieldBoard : public ItemWindowTest<>
    {
    protected:
        BattlefieldBoard()
        {
            constexpr std::string_view layouts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(layouts));
        }

        // Offers a single room of the given type to a player of the given group, presses the
        // button, says yes to the question and looks for a request that carries the room's raid
        // number. The window has to be open already.
        bool Opens(int32_t type, int32_t group)
        {
            constexpr int32_t kRaid = 188;
            BFRoomPage page;
            page.rooms[0][0].map = 90;
            page.rooms[0][0].raid = kRaid;
            page.rooms[0][0].type = type;
            client.GetCharManager().GetChar(kOwnSlot)->SetRaidGroupId(group);
            client.Receive(GAMEMSG_RESPONSE_BF_PVEROOMLIST, page);
            // Drops what earlier calls sent, or an opening that succeeded before would count for
            // this one too.
            client.sent.clear();
            Click(u"button_createroom");
            client.AnswerQuestion(true);
            client.Frame();
            // The type is compared before the body is read as a number, since other messages need
            // not hold one.
            return std::ranges::any_of(client.sent,
                [](const cltMsg& msg) { return msg.GetType() == kRequestBFOpen && *msg.Body<int32_t>() == kRaid; });
        }
    };
}

TEST_F(BattlefieldBoard, SomeFieldsAreForGreatGroups)
{
    // The groups 499 and 500 stand on both sides of the limit: a field of type 5 opens from 500
    // on, while one of type 3 opens without any group.
    constexpr int32_t kUsual = 3, kForGroups = 5, kNone = -1;
    Open(CFBattleFieldBoardDlg::kId);
    EXPECT_TRUE(Opens(kUsual, kNone));
    EXPECT_FALSE(Opens(kForGroups, kNone));
    EXPECT_FALSE(Opens(kForGroups, 499)) << "a usual group";
    EXPECT_TRUE(Opens(kForGroups, 500));
}

TEST_F(BattlefieldBoard, AFieldThatWasLeftIsThereAfterAnotherOne)
{
    constexpr int32_t kLeft = 41, kOther = 42, kTeam = 1;
    cltBattleFieldRoomInfoClient& room = FieldRoom();
    BFOpen open{ .room = kLeft, .ownTeam = kTeam };
    open.def.kind = bf::Raid;
    open.def.flags = BFRoomDef::kNoMenu;
    room.Open(open);
    room.LeaveRoom();
    // Room, team and kind all differ from those of the room that was left, so a value remaining
    // from the second room would show in the checks below.
    open.room = kOther;
    open.ownTeam = 0;
    open.def.kind = bf::NormalBattle;
    room.Open(open);
    // Only after room 42 has closed is the one that was left, 41, taken up again.
    room.OnRoomClosed(kOther);
    room.TakeUpLeftRoom();
    EXPECT_EQ(room.GetRoomId(), kLeft);
    EXPECT_EQ(room.GetRoomKind(), bf::Raid);
    EXPECT_EQ(room.GetOwnTeam(), kTeam);
}
