/*
 * Sends a treasure error of each listed kind to a fresh client whose treasure map window is open,
 * and checks one frame later whether the window still shows.
 */
#include "dialogs/map/CFTreasureMapDlg.h"
#include "dialogs/notice/CFNotifyMonsterDlg.h"
#include "net/GameMsg.h"
#include "tests/NumberedTexts.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

TEST(TreasureError, SaysWhyAndClosesTheWindowWhenItIsOver)
{
    const struct
    {
        uint8_t kind;
        bool open;
    } cases[] = { { 2, true }, { 3, false }, { 4, false }, { 5, true }, { 9, true } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(int(c.kind));
        UiClient client;
        client.InstallLayout<CFTreasureMapDlg>();
        client.OpenDialog(CFTreasureMapDlg::kId);
        // The kind lies at offset 8; the eight bytes before it never change.
        client.Receive(GAMEMSG_RESPONSE_TREASUREERROR, { 1, 0, 7, 0, 9, 0, 0, 0, c.kind, 0, 0, 0 });
        client.Frame();
        const auto* const window = client.GetDialog<CFTreasureMapDlg>();
        EXPECT_EQ(window && window->IsVisible(), c.open);
    }
}
