// Has a new blade made of an old one that was strengthened often.
#include "demo/server/LoopbackServer.h"
#include "demo/server/Wishes.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/SmithThings.h"
#include "dialogs/item/CFChangeEquipDlg.h"

using namespace demo;

static constexpr WindowId kWindow = CFChangeEquipDlg::kId;

// Chooses a blade and waits before the picture, so that the window's verdict can be read from its
// button afterwards.
static Script Pick(int32_t unique, const char* picture)
{
    co_await PickInBag(kWindow, unique);
    co_await Wait(700);
    SavePicture(picture);
}

// Tries two blades that must be refused and then one that is taken, all in the same window; the
// refusals show in button_exchange not being offered.
SCRIPT(blades)
{
    constexpr int32_t knightsSword = 102;
    co_await GoToVillage();
    co_await Wait(1500);
    AskServer([](GamePeer& player) { Grant(player, u"blades"); });
    // Twelve stones in the bag are the sign that the granted things have come; the talk waits for
    // that.
    co_await Until(
        "the old blades", [] { return CountThings(kCalmStone) == 12; }, 5'000);
    co_await TalkTo(u"Tabby", kWindow);
    co_await Wait(800);
    SavePicture("blades");
    co_await Pick(knightsSword, "blades-too-low");
    Expect(!IsOffered(kWindow, u"button_exchange"), "that is a sword for beginners");
    co_await Pick(kRiverBlade, "blades-too-plain");
    Expect(!IsOffered(kWindow, u"button_exchange"), "it was never strengthened");
    co_await Pick(kKingsSword, "blades-ready");
    ClickControl(kWindow, u"button_exchange");
    // The click only brings up a question; the exchange goes on once it is agreed to.
    co_await Agree("blades-question");
    // One such blade was in the bag already, the one refused above, so the new one makes two.
    co_await Until(
        "the new blade", [] { return CountThings(kRiverBlade) == 2; }, 5'000);
    co_await Wait(700);
    SavePicture("blades-done");
    // The exchange costs ten of the twelve stones, which leaves 2.
    Expect(CountThings(kKingsSword) == 0 && CountThings(kCalmStone) == 2, "the old one and ten stones are gone");
    CompareBags("after the exchange");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
