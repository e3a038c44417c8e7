// The player takes his miles at the milestone, and spends some of them.
#include "core/WindowIds.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"

using namespace demo;

// Collects miles at one window and spends them at another, reading the player's own counter to see
// when the server has answered. Milena's window gives the miles, and the bag has the button that
// leads to their uses. The waits look for whole amounts, first 60 and then 30, not for
// differences, so the counter has to arrive at just these.
static int32_t Miles() { return FindOwnPerson()->GetPointCounter(cltPersonInfo::Mileage); }

SCRIPT(mileage)
{
    static constexpr WindowId milestone = kKZMileageGetWindow, uses = kKZMileageUseWindow;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await TalkTo(u"Milena", milestone);
    co_await Wait(500);
    SavePicture("mileage-stone");
    ClickControl(milestone, u"button_getpoint");
    co_await Until(
        "the miles", [] { return Miles() == 60; }, 5'000);
    CloseWindow(milestone);
    co_await Wait(500);
    co_await OpenBag();
    ClickControl(CFSolEquipInven::kId, u"button_atmileage");
    co_await Until(
        "what miles are good for", [] { return IsOpen(uses); }, 5'000);
    co_await Wait(300);
    // The use is chosen first; the second button then spends the miles on it, after a question.
    ClickControl(uses, u"button_buff2");
    co_await Wait(300);
    SavePicture("mileage-uses");
    ClickControl(uses, u"button_usepoint");
    co_await Agree();
    // 60 less the 30 that this use costs.
    co_await Until(
        "they are spent", [] { return Miles() == 30; }, 5'000);
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
