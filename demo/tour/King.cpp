// Goes down to the king whom the whole world fights, and looks how he fares; then at what fighters use, and at the shop
// in the web.
#include "core/WindowIds.h"
#include "demo/server/BattleRules.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "demo/world/Barrow.h"
#include "dialogs/dungeon/CFCommonIconDlg.h"
#include "dialogs/dungeon/CFWorldBossDamageMeter.h"
#include "dialogs/dungeon/CFWorldBossHP.h"
#include "dialogs/trade/CFBattleUseItemNew.h"
#include "dialogs/trade/CFWebInGameShopDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "platform/WebPage.h"
#include "present/TBalloonManager.h"

using namespace demo;

SCRIPT(king)
{
    static constexpr WindowId status = kPersonIndunWindow;
    co_await GoToVillage();
    co_await Wait(1500);
    // Must exist before the shop is opened, because the pages are counted: one from opening the
    // shop and one from the button make the 2 awaited below.
    const platform::RecordedWebPages pages;
    pclClient->OpenWebShop(u"https://shop.example");
    co_await Wait(800);
    SavePicture("king-web-shop");
    ClickControl(CFWebInGameShopDlg::kId, u"button_Change");
    co_await Until(
        "the page in the browser, once more", [&] { return pages.opened.size() == 2; }, 5'000);
    ClickControl(CFWebInGameShopDlg::kId, u"button_Close");

    // He starts 14 below the entrance and walks in from there, so that entering is part of the
    // tour.
    co_await BeginNear(kBarrowEntrance.x, kBarrowEntrance.y + 14);
    co_await WalkInto(kBarrowEntrance);
    co_await Until("the barrow's window", [] { return IsOpen(status); });
    co_await Wait(800);
    ClickControl(status, u"button_warp");
    co_await Until("the king's life", [] { return IsOpen(CFWorldBossHP::kId) && IsInVillage(); });
    co_await Until("who hurt him", [] { return IsOpen(CFWorldBossDamageMeter::kId); });
    co_await Wait(6000);
    Expect(IsOffered(CFCommonIconDlg::kId, u"imagestatic_icon"), "the events show");
    SavePicture("king-lives");
    ClickControl(CFWorldBossDamageMeter::kId, u"button_right");
    const Rect face = PlaceOf(CFWorldBossHP::kId, u"imagestatic_tooltip");
    // Only points and does not click: the explanation is what the next picture shows.
    PointAt({ face.left + 10, face.top + 10 });
    co_await Wait(800);
    SavePicture("king-explained");

    // The server begins this battle directly; no click of the player leads to it.
    AskServer([](GamePeer& player) { StartBattle(player, 0); });
    co_await Until("the battle", IsFighting);
    co_await Wait(4000);
    // Three values share one number: the potion in the low bits, the steps from bit 16 and what
    // was taken from bit 24. Together they make 0x010300C9, where C9 is 201.
    constexpr uint32_t potion = 201, threeSteps = 3 << 16, oneTaken = 1 << 24;
    // Written straight into the client's own data, without asking the server.
    FindOwnPerson()->GetSolStatus(0)->itemUse = potion | threeSteps | oneTaken;
    pclClient->GetBalloons().ShowItemUseDialog(1, 0, false);
    co_await Wait(500);
    Expect(IsOpen(CFBattleUseItemNew::kId), "what he uses shows over him");
    SavePicture("king-item-use");
    // Nobody closes the window: with itemUse at 0 it has to vanish by itself within the pause.
    FindOwnPerson()->GetSolStatus(0)->itemUse = 0;
    co_await Wait(300);
    Expect(!IsOpen(CFBattleUseItemNew::kId), "it is done");
    // The battle begun above is still going on and is fought out before the script ends.
    co_await FightToTheEnd();
}
