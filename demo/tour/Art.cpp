// Shows the connoisseur a picture.
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/TradeGoods.h"
#include "dialogs/trade/CFArtAppraiseDlg.h"

using namespace demo;

// Picks the first of the known pictures in the bag, hands it to the connoisseur, and checks that
// the bags of both sides still agree.
SCRIPT(art)
{
    static constexpr WindowId window = CFArtAppraiseDlg::kId;
    constexpr int32_t picture = kPictures[0].unique;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await TalkTo(u"Silvan", window);
    co_await Wait(800);
    SavePicture("art-connoisseur");
    co_await PickInBag(window, picture);
    SavePicture("art-picture");
    ClickControl(window, u"button_appraise_sell");
    // Waits until no such picture is left in the bag. That is the sign that the server has
    // answered, whatever the verdict was.
    co_await Until(
        "the picture's fate", [=] { return CountThings(picture) == 0; }, 5'000);
    co_await Wait(500);
    SavePicture("art-appraised");
    CompareBags("after the picture");
    // Counts over the whole run, so a fault in any earlier step shows here too.
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
