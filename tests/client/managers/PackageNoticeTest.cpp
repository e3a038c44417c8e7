/*
 * Checks that notices of rare prizes wait until six seconds have gone by on the client's clock,
 * and that each call to show what is due then opens the window for just one of them.
 */
#include "dialogs/mercenary/CFNotifyCongratulationCashDlg.h"
#include "game/item/cltPackageSetManager.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

TEST(cltPackageSetManager, TellsOfRarePrizesLaterAndOneByOne)
{
    UiClient client;
    SmallModel model(client);
    client.InstallLayout<CFNotifyCongratulationCashDlg>();
    cltPackageSetManager packages;
    const auto isTold = [&]
    {
        packages.ShowDueNotice();
        const bool told = client.GetDialog(CFNotifyCongratulationCashDlg::kId);
        // Closed again, so that the next call cannot find the window of this one.
        client.CloseDialog(CFNotifyCongratulationCashDlg::kId);
        return told;
    };
    const uint32_t start = client.GetClock();
    for (const char16_t* const winner : { u"Ann", u"Ben" })
        packages.QueueNotice(&model.Slot(15), winner, 0);
    client.SetClock(start + 5999);
    EXPECT_FALSE(isTold());
    client.SetClock(start + 6000);
    EXPECT_TRUE(isTold());
    EXPECT_TRUE(isTold());
    EXPECT_FALSE(isTold());
}
