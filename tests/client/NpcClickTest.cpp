// A click on a townsman opens what he offers.
#include "game/char/NpcClick.h"

#include "dialogs/event/CFPointRewardDlg.h"
#include "game/common/KindIndexHash.h"
#include "tests/dialogs/ItemWindowTest.h"

namespace
{
    class NpcClickTest : public ItemWindowTest<>
    {
    };
    struct Opened : CFPointRewardDlg
    {
        using CDialogInterface::GetCreateValue;
    };
}

TEST_F(NpcClickTest, TheWindowIsForWhoeverWasClickedLast)
{
    constexpr int32_t slot = 2, kinds[] = { 7001, 7002 };
    client.folder.Install(
        u"CharInfo/CharKindInfo.ndt", "[CHARKIND_INFO]\r\nKIND_POINTLEE\t7001\t0\t0\r\nKIND_PRICE\t7002\t0\t0\r\n");
    client.InstallLayout<CFPointRewardDlg>();
    LoadKindIndexes();
    for (const int32_t kind : kinds)
    {
        cltCharClient npc{ client.GetCharManager() };
        npc.Init(slot, { .unique = slot }, kind, {}, true);
        client.GetCharManager()->PlaceChar(slot, &npc);
        OnNpcClicked(slot);
        client.Frame();
        const auto* const rewards = client.GetDialog<CFPointRewardDlg>();
        ASSERT_TRUE(rewards && rewards->IsVisible());
        EXPECT_EQ((rewards->*&Opened::GetCreateValue)(), kind);
        client.GetCharManager()->PlaceChar(slot, nullptr);
    }
}
