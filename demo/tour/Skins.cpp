// Dresses a companion in other clothes, and has their sockets filled.
#include "demo/world/Skins.h"

#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolSkinSetDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"

using namespace demo;

static constexpr int32_t kSpearman = 102;

// His place in the squad is looked up anew at each call. The value 0 means his own look, as the
// last wait of the script expects.
static int32_t WornSkin() { return FindOwnPerson()->GetSol(PlaceInSquad(kSpearman))->GetSkin(); }

SCRIPT(skins)
{
    // Static, so that the lambdas below can name them without a capture.
    static constexpr WindowId squad = CFSolEquipInven::kId, clothes = CFSolSkinSetDlg::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await OpenBag();
    // The selection is set in the client directly, without a click. It must come before the button
    // for the clothes, which works on the chosen companion.
    pclClient->GetSquadSelection().Select(uint8_t(PlaceInSquad(kSpearman)));
    co_await Wait(500);
    SavePicture("skins-squad");
    ClickControl(squad, u"button_solskin");
    co_await Until(
        "his clothes", [] { return IsOpen(clothes); }, 5'000);
    co_await Wait(500);
    SavePicture("skins-window");
    // This one is only looked at for the picture. The next click chooses the first skin instead,
    // so that is the one which gets applied.
    ClickControl(clothes, u"listview_skin1");
    co_await Wait(800);
    SavePicture("skins-notowned");
    ClickControl(clothes, u"listview_skin0");
    co_await Wait(800);
    SavePicture("skins-preview");
    ClickControl(clothes, u"button_apply");
    // Compares with the first entry of the table, which belongs to the first place in the window.
    co_await Until(
        "the new clothes", [] { return WornSkin() == kSkins[0].kind; }, 5'000);
    co_await Wait(500);
    ClickControl(clothes, u"listview_skin0");
    ClickControl(clothes, u"button_start");
    co_await Wait(500);
    SavePicture("skins-filling");
    co_await Until(
        "the gifts", [] { return IsOpen(CFNotifyMsgDlg::kId); }, 8'000);
    co_await Wait(300);
    SavePicture("skins-gifts");
    // Put away before the next click, which goes to the window of clothes again.
    CloseWindow(CFNotifyMsgDlg::kId);
    ClickControl(clothes, u"button_reset");
    co_await Until(
        "his own look", [] { return WornSkin() == 0; }, 5'000);
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
