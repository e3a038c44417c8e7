// Towers and invasions: who is led where, and only where a way is open.
#include "net/records/Contests.h"

#include "dialogs/event/CFTowerDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/world/cltTowerInfo.h"
#include "net/GameMsg.h"
#include "present/managers/cltHistoryInvasionInfo.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIListBox.h"

using namespace demo;

namespace
{
    // Every test here starts with the own character already set up in kOwnSlot. The tests then
    // play the server: they hand finished records to the client, or straight to the invasion
    // object, and look at the window's rows or at what was sent.
    class ContestsTest : public ItemWindowTest<>
    {
    protected:
        ContestsTest()
        {
            constexpr std::string_view parts[] = { "Layouts", "Invasions" };
            EXPECT_TRUE(WriteDemoParts(parts));
            FindOwnChar()->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
        }
    };
}

TEST_F(ContestsTest, FeaturedTowersStandFirst)
{
    client.Receive(GAMEMSG_RESPONSE_TOWER_INFO, TowerRecord{ .key = 1, .maxUses = 3 });
    // The featured tower arrives second and has the higher key, so neither arrival nor key order
    // could put it into row 0.
    client.Receive(GAMEMSG_RESPONSE_TOWER_INFO, TowerRecord{ .key = 2, .maxUses = 1, .isFeatured = 1 });
    ASSERT_TRUE(GetTowerInfo().Find(2));
    EXPECT_FALSE(GetTowerInfo().Find(3));
    Open(CFTowerDlg::kId);
    const auto* const rows = Find<CDUIListBox>(*window, u"listbox_towerlist");
    ASSERT_EQ(rows->GetCount(), 2);
    EXPECT_EQ(rows->GetItem(0)->columns[1].userValue, 2);
    // The window is open already, so the third row has to come from the message itself.
    client.Receive(GAMEMSG_RESPONSE_TOWER_INFO, TowerRecord{ .key = 3 });
    EXPECT_EQ(rows->GetCount(), 3);
    client.Receive(GAMEMSG_RESPONSE_TOWER_CONFIG, { 0 });
    EXPECT_FALSE(client.GetDialog<CFTowerDlg>()) << "all are closed";
}

TEST_F(ContestsTest, OnlyAnOpenInvasionIsJoined)
{
    InvasionTimes times;
    // Both invasions are planned but only number 0 is open; number 1 opens in 2099. Being planned
    // is therefore not enough to be let in.
    times.isPlanned[0] = times.isPlanned[1] = times.isOpen[0] = 1;
    times.opens[1] = { .year = 2099, .month = 1, .day = 1 };
    cltHistoryInvasionInfo invasions;
    ASSERT_TRUE(invasions.GetInfo(0));
    invasions.UpdateState(cltMsg(GAMEMSG_RESPONSE_HISTORYINVASIONTIMEINFO, sizeof times, &times));
    // The refused one goes first, while nothing has been sent, so an empty list proves the refusal
    // and the single message afterwards belongs to number 0.
    invasions.Warp(1);
    EXPECT_TRUE(client.sent.empty());
    invasions.Warp(0);
    EXPECT_EQ(client.sent.size(), 1U);
}
