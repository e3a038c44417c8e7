/*
 * Checks how worlds are sorted, listed, chosen and connected to at login. The first test calls
 * SortWorlds alone on a small table, while WorldListTest opens the list dialog over filled-in
 * servers and calls its methods directly. The last test logs in to a loopback server that is kept
 * silent for a while, so client and server are moved on in turn by Until, Step and Frame.
 */
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/login/WorldOrder.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/cltClientConfig.h"
#include "game/login/cltClientLoginMgr.h"
#include "tests/NumberedTexts.h"
#include "tests/client/OnlineClient.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIListBox.h"

#include <gtest/gtest.h>

#include <future>
#include <numeric>

TEST(WorldOrder, PutsWhatThePlayerLooksForFirst)
{
    // The third number sorts upwards, so Quiet (0) comes before Busy (2) and Full (4). Ranked goes
    // first in spite of its 3 because of its 120; the 1 of Quiet too is not enough for that.
    const WorldRecord worlds[] = { MakeWorld(1, u"Full", 4), MakeWorld(2, u"Quiet", 0), MakeWorld(3, u"Busy", 2),
        MakeWorld(4, u"Ranked", 3, 120), MakeWorld(5, u"Quiet too", 0, 1) };
    const struct
    {
        int32_t lastUsed;
        std::u16string_view recommended;
        std::vector<int32_t> order; // places in the table above
    } cases[] = {
        { -1, u"", { 3, 1, 4, 2, 0 } },
        { 1, u"", { 3, 0, 1, 4, 2 } },
        { -1, u"BUSY", { 3, 2, 1, 4, 0 } },
        { 1, u"Busy", { 3, 2, 0, 1, 4 } },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.lastUsed);
        std::vector<int32_t> order(std::size(worlds));
        // SortWorlds rearranges these places, 0 to 4, and the table itself stays as it is.
        std::iota(order.begin(), order.end(), 0);
        SortWorlds(order, worlds, { c.lastUsed, c.recommended });
        EXPECT_EQ(order, c.order);
    }
}

namespace
{
    struct WorldListTest : testing::Test
    {
        WorldListTest()
        {
            FillServers(client);
            client.InstallLayout<CFSelectWorldListDlg>();
            client.OpenDialog(CFSelectWorldListDlg::kId);
            dialog = client.GetDialog<CFSelectWorldListDlg>();
            dialog->Show();
            list = static_cast<CDUIListBox*>(dialog->FindControlByName(u"listbox_SEVERLIST"));
        }

        std::u16string_view Cell(int32_t row, int32_t column) const { return list->GetItemText(row, column); }

        UiClient client;
        CFSelectWorldListDlg* dialog;
        CDUIListBox* list;
    };
}

TEST_F(WorldListTest, OffersOpenWorldsWithTheirState)
{
    ASSERT_EQ(list->GetCount(), 2); // the third is hidden
    EXPECT_EQ(Cell(0, 2), u"South");
    EXPECT_EQ(list->GetItem(0)->columns[3].color, 0xFFFBAF5Du);
    // The count is given by name, here in small letters, and appears in row 1 once a frame has
    // run.
    dialog->SetCharCount(u"north", 3);
    client.Frame();
    EXPECT_EQ(Cell(1, 4), u" x3");

    // Authority 100 uncovers the hidden world, which the test looks for after an explicit Refresh.
    client.SetAuthority(100);
    dialog->Refresh();
    EXPECT_EQ(list->GetCount(), 3);
}

TEST_F(WorldListTest, EntersOnlyWhereThereIsRoom)
{
    const struct
    {
        int32_t world, characters;
        bool entered;
    } cases[] = {
        { 2, 0, false }, // crowded, and nobody of the player's lives there
        { 3, 0, false }, // hidden
        { 9, 0, false }, // unknown
        { 2, 1, true },
        { 1, 0, true },
    };
    // World 2 is tried twice: it refuses a player without characters there and lets him in as soon
    // as he has one.
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.world);
        // Without this, the world entered in one case would still count as chosen in the next.
        dialog->ClearChosen();
        dialog->SetCharCount(u"South", c.characters);
        dialog->ConnectToWorld(c.world);
        EXPECT_EQ(dialog->IsWorldChosen(), c.entered);
        EXPECT_EQ(client.GetLoginMgr().GetChosenWorld().id == c.world, c.entered);
    }
}

TEST_F(WorldListTest, RemembersTheLastWorldForTheNextStart)
{
    dialog->ConnectToWorld(1);
    // A second config object reads what was stored, so the test fails if ConnectToWorld merely
    // keeps the choice in memory.
    cltClientConfig atNextStart;
    atNextStart.Load();
    EXPECT_EQ(atNextStart.selectedWorldList, 1u);
}

TEST(SlowServer, IsWaitedForAndLeavesThePlayerWhereHeIs)
{
    for (const bool isPatient : { true, false })
    {
        SCOPED_TRACE(isPatient);
        // Declared before the client and server so that it outlives them, because the server's
        // task waits on it.
        std::promise<void> end; // of the server's silence
        OnlineClientOf<UiClient> online;
        UiClient& client = online.client;
        InstallNumberedTexts(client.folder);
        client.InstallLayout<CFSelectWorldListDlg>();
        client.InstallLayout<CFMsgBoxDlg>();
        ASSERT_TRUE(online.LogIn());
        ASSERT_TRUE(client.GetDialog<CFSelectWorldListDlg>(true));
        // Keeps the server busy until the promise is fulfilled. The limit of ten seconds lets the
        // server go on even if an assertion ends the test early.
        online.server.Do([&](LoopbackServer&) { end.get_future().wait_for(std::chrono::seconds(10)); });
        online.Login().SelectWorldById(kServerId);
        ASSERT_TRUE(client.EnterGameServer());
        ASSERT_TRUE(online.Until([&] { return online.Login().GetState() == kLoginGameConnected; }));
        client.Frame(3000);
        online.Step();
        client.Frame();
        const auto* const box = client.GetDialog<CFMsgBoxDlg>();
        ASSERT_TRUE(box && box->IsVisible()) << "he reads that he waits";
        if (!isPatient)
            client.AnswerQuestion(false);
        // The server is released in both runs. For the player who gave up, its late answer must
        // not connect him after all.
        end.set_value();
        // The impatient run expects that nothing happens and so spends its whole wait, which is
        // why it is short.
        EXPECT_EQ(online.Until([&] { return client.IsGameConnected(); }, isPatient ? 10'000 : 300), isPatient);
        client.Frame();
        online.Step();
        EXPECT_EQ(online.Login().GetState(), uint32_t(isPatient ? kLoginGameConnected : kLoginIdle));
        EXPECT_FALSE(client.GetDialog<CFMsgBoxDlg>() && client.GetDialog<CFMsgBoxDlg>()->IsVisible());
    }
}
