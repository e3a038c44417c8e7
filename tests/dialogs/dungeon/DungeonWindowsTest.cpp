// What a dungeon's messages show: its window while it is open, a notice at its end, the ranks afterwards.
#include "core/WindowIds.h"
#include "demo/world/Barrow.h"
#include "dialogs/dungeon/CFIndunNotifyDlg.h"
#include "dialogs/pvp/CFHallofFameDlg.h"
#include "dialogs/pvp/RankBoards.h"
#include "game/dungeon/cltPersonIndunManagerClient.h"
#include "net/GameMsg.h"
#include "net/cltMsg.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

#include <gtest/gtest.h>

#include <vector>

namespace
{
    static constexpr WindowId kStatusWindow = kPersonIndunWindow;

    // Keeps a copy of each message instead of passing it on, so the tests can count the requests
    // and read their bodies.
    struct AskingClient : UiClient
    {
        // The comma drops the result of push_back and returns 1, so the caller takes the message
        // as sent.
        int32_t SendMsg(const cltMsg& msg) override { return sent.push_back(msg), 1; }
        std::vector<cltMsg> sent;
    };

    struct DungeonWindows : testing::Test
    {
        DungeonWindows()
        {
            constexpr std::string_view layouts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(layouts));
            client.Frame(); // the clock runs
        }
        // Opens the barrow for the given time with seven foes left, as the server would.
        void Open(int32_t milliseconds)
        {
            client.Receive(GAMEMSG_RESPONSE_PERSONINDUNOPEN, IndunOpened{ .dungeon = demo::kBarrowType,
                                                                 .item = SmallModel::kPotion,
                                                                 .milliseconds = milliseconds,
                                                                 .course{ .monsters = { 7, 0 } } });
        }
        // The window itself must be open. A control that is missing or is no static text gives an
        // empty text, so the comparison fails and the test goes on.
        std::u16string Text(WindowId dialog, const char16_t* name)
        {
            const auto* const text = dynamic_cast<CDUIStatic*>(client.GetDialog(dialog)->FindControlByName(name));
            return text ? text->GetText() : u"";
        }

        AskingClient client;
        SmallModel model{ client };
    };
}

TEST_F(DungeonWindows, TheWindowCountsTimeAndFoes)
{
    Open(90'000);
    ASSERT_TRUE(client.GetDialog(kStatusWindow) && client.GetDialog(kStatusWindow)->IsVisible());
    EXPECT_EQ(Text(kStatusWindow, u"statictext_time"), u"0 h 1 min 30 s");
    // Of the 90 seconds 31 are spent, which leaves 59, so the minute has to drop to zero as well.
    // The message about foes that follows must not set the clock back.
    client.Frame(31'000);
    client.Receive(GAMEMSG_RESPONSE_PERSONINDUNMONSTERINFO, IndunMonsterCount{ 5, 2 });
    EXPECT_EQ(client.GetPersonIndunManager().GetStay().monsters.left, 5);
    EXPECT_EQ(Text(kStatusWindow, u"statictext_time"), u"0 h 0 min 59 s");
    // No frame runs before the check: the window has to be closed by the time the message has been
    // handled.
    client.Receive(GAMEMSG_RESPONSE_PERSONINDUNCLOSE, {});
    EXPECT_FALSE(client.GetDialog(kStatusWindow));
}

TEST_F(DungeonWindows, WhoGoesInSaysWhere)
{
    Open(90'000);
    // Only the two requests below may be counted, not what opening may have sent.
    client.sent.clear();
    client.GetPersonIndunManager().RequestWarp();
    client.GetPersonIndunManager().RequestGiveUp();
    ASSERT_EQ(client.sent.size(), 2u);
    // Going in and giving up both carry the type of the dungeon as their whole body, so one check
    // serves for the two.
    for (const cltMsg& msg : client.sent)
        EXPECT_EQ(msg.Body<int32_t>(), demo::kBarrowType);
}

TEST_F(DungeonWindows, TheNoticeOfTheEndGoesByItself)
{
    Open(90'000);
    client.Receive(GAMEMSG_RESPONSE_PERSONINDUNRESULT, IndunResult{ .dungeon = demo::kBarrowType });
    auto* const notice = client.GetDialog<CFIndunNotifyDlg>();
    ASSERT_TRUE(notice && notice->IsVisible());
    // After four seconds the notice must still stand, and after six it must have gone, so its time
    // ends in between. The frame without a duration leaves room for the closing itself.
    client.Frame(4'000);
    ASSERT_TRUE(client.GetDialog<CFIndunNotifyDlg>());
    client.Frame(2'000);
    client.Frame();
    EXPECT_FALSE(client.GetDialog<CFIndunNotifyDlg>());
}

TEST_F(DungeonWindows, RanksComeTwentyAPage)
{
    // Wraps the array so that it can be sent as the body of one message, with all kEntries places
    // even though only 25 get a name.
    struct
    {
        FamePointRank ranks[RankBoard::kEntries];
    } list;
    for (int32_t i = 0; i < 25; i++)
        list.ranks[i].name = Format(u"Hero %d", i + 1);
    auto* const hall = client.GetOrOpenDialog<CFHallofFameDlg>();
    ASSERT_TRUE(hall);
    client.Receive(GAMEMSG_RESPONSE_HALLOFFAME_BFFAMEPOINTLIST, list);
    CFBattleFieldFamePointListDlg& board = *client.GetDialog<CFBattleFieldFamePointListDlg>();
    EXPECT_EQ(board.ranks->GetCount(), 20);
    // The first turn leads from heroes 1 to 20 to heroes 21 to 25. The second has to be refused;
    // otherwise the list would be empty instead of holding five rows with "Hero 21" on top.
    board.pager.Turn(+1);
    board.pager.Turn(+1); // there is no third page
    ASSERT_EQ(board.ranks->GetCount(), 5);
    EXPECT_EQ(std::u16string(board.ranks->GetItemText(0, 1)), u"Hero 21");
    EXPECT_EQ(std::u16string(board.own->GetItemText(0, 0)), u"-") << "the player is not among them";
}
