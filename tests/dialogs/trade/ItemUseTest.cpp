// What fighters use, shown over their heads.
#include "dialogs/trade/CFBattleUseItemNew.h"
#include "dialogs/trade/CFWebInGameShopDlg.h"
#include "game/common/cltUrlManager.h"
#include "platform/WebPage.h"
#include "present/TBalloonManager.h"
#include "present/cltBattleCharManager.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIImageStatic.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
    // Owns the managers for fighters, balloons and web addresses that the tests below reach
    // through the client.
    struct BattleClient : RecordingClient
    {
        BattleClient()
        {
            pclBattleChars = MakeOwned<cltBattleCharManager>();
            pclBalloons = MakeOwned<TBalloonManager>();
            pclUrlManager = MakeOwned<cltUrlManager>();
        }
    };

    class ItemUseTest : public ItemWindowTest<BattleClient>
    {
    protected:
        ItemUseTest()
        {
            client.InstallLayout<CFBattleUseItemNew>();
            client.InstallLayout<CFWebInGameShopDlg>();
            // The player's squads 0 and 1 become the active fighters 1 and 2.
            for (int32_t squad = 0; squad < 2; squad++)
            {
                client.GetBattleChars().GetBattleChar({ squad + 1 })->InitForSquadMember(kOwnSlot, squad, squad, {});
                client.GetBattleChars().SetActive({ squad + 1 }, true);
            }
        }
        // Sets what a squad is using, packed as the item in the low 16 bits, the steps above it
        // and the steps taken from bit 24 on. Use(0, 3, 1) gives kPotion | 0x01030000. Only the
        // status changes; a marker shows it after its next Action.
        void Use(int32_t squad, int32_t steps, int32_t taken, int32_t fails = 0)
        {
            cltSolStatus& status = *client.GetPersonInfoManager().GetPersonInfo(kOwnSlot)->GetSolStatus(squad);
            status.itemUse = uint32_t(SmallModel::kPotion | steps << 16 | taken << 24);
            status.fails = uint8_t(fails);
        }
        // Runs a frame first, so that markers asked for or closed before have come or gone. Gives
        // null if there is no marker of that number.
        CFBattleUseItemNew* Marker(int32_t number)
        {
            client.Frame();
            return dynamic_cast<CFBattleUseItemNew*>(client.GetDialog(CFBattleUseItemNew::kId + number));
        }
        // Tells which of the two bars are visible; name is a pattern with %d for the bar's number.
        // Marker 0 must be open.
        std::vector<bool> Bars(const char16_t* name)
        {
            std::vector<bool> shown;
            for (int32_t i = 1; i <= 2; i++)
                shown.push_back(Find<CDUIImageStatic>(*Marker(0), Format(name, i).c_str())->GetVisible());
            return shown;
        }
    };
}

TEST_F(ItemUseTest, OneMarkerForEachFighterWhoUsesSomething)
{
    TBalloonManager& balloons = client.GetBalloons();
    balloons.ShowItemUseDialog(1, 0, false);
    EXPECT_FALSE(Marker(0)) << "he uses nothing";
    Use(0, 3, 1);
    Use(1, 3, 1);
    // Squad 0 is asked for three times and still has one marker, so squad 1 gets number 1 and
    // number 2 stays free.
    for (const int32_t squad : { 0, 0, 1, 0 })
        balloons.ShowItemUseDialog(1, squad, false);
    ASSERT_TRUE(Marker(0) && Marker(1));
    EXPECT_FALSE(Marker(2));
    EXPECT_TRUE(Marker(1)->Shows(1, 1));
    EXPECT_EQ(&Marker(1)->Layout(), &CFBattleUseItemNew::LayoutOf(false)) << "only the battlefield has its own";
    balloons.Action(); // no battle runs
    EXPECT_FALSE(Marker(0) || Marker(1));
}

TEST_F(ItemUseTest, BarsTellStepsAndFailures)
{
    Use(0, 3, 1);
    client.GetBalloons().ShowItemUseDialog(1, 0, false);
    // Blue bars stand for the steps left: 3 - 1 = 2 here, and 3 - 2 = 1 further down. Red bars
    // stand for failures.
    EXPECT_THAT(Bars(u"img_bluebar%d"), ElementsAre(true, true));
    EXPECT_THAT(Bars(u"img_redbar%d"), ElementsAre(false, false));
    Use(0, 3, 2, 1);
    Marker(0)->Action();
    EXPECT_THAT(Bars(u"img_bluebar%d"), ElementsAre(true, false));
    EXPECT_THAT(Bars(u"img_redbar%d"), ElementsAre(true, false));
    Use(0, 3, 2, 3);
    // The first Action after the third failure still shows it; the second one closes the marker.
    Marker(0)->Action();
    ASSERT_TRUE(Marker(0)) << "the third failure is still seen";
    Marker(0)->Action();
    EXPECT_FALSE(Marker(0));
}

TEST_F(ItemUseTest, WebShopOpensInTheBrowserAndAgainWhenAsked)
{
    // Has to exist before the shop is opened, as it records the pages.
    const platform::RecordedWebPages pages;
    client.OpenWebShop(u"https://shop.example");
    window = client.GetDialog(CFWebInGameShopDlg::kId);
    ASSERT_TRUE(window && window->IsVisible());
    Click(u"button_Change");
    // Once from opening the shop and once from the button, with the same address.
    EXPECT_THAT(pages.opened, ElementsAre(u"https://shop.example", u"https://shop.example"));
    Click(u"button_Close");
    EXPECT_FALSE(client.GetDialog(CFWebInGameShopDlg::kId));
}
