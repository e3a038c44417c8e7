// Becomes a spearman with a ticket, then a woman with other hair, and has second thoughts.
#include "demo/server/LoopbackServer.h"
#include "demo/server/Wishes.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/Grades.h"
#include "dialogs/login/CFChangeCharDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"

using namespace demo;

// Changes the hero three times in the dressing room, each time with another ticket, and checks his
// kind after each change. The steps build on each other: from swordsman to spearman, then
// spearwoman, then archer, or 1, 2, 12 and 6. Each begins with Use, which opens the room, and ends
// with a comparison of the bags. On the way it also tries what must change nothing: the same
// trade, the same looks, and a no to the question.
static constexpr WindowId kRoom{ 482 };
static constexpr int32_t kSwordsman = 1, kSpearman = 2, kSpearwoman = 12, kArcher = 6;

static int32_t OwnKind() { return FindOwnPerson()->GetMaster().GetKind(); }

// Opens the room by way of the ticket. Opening it doesn't use the ticket up, as the refusal
// further down shows.
static Script Use(int32_t ticket)
{
    co_await UseThing(ticket);
    co_await Until(
        "the dressing room", [] { return IsOpen(kRoom); }, 5'000);
    co_await Wait(1'200);
}

static Script BecomeSpearman()
{
    co_await Use(kTradeTicket);
    SavePicture("change-trade");
    ClickControl(kRoom, u"button_tabmode3");
    co_await Wait(500);
    SavePicture("change-other-page");
    ClickControl(kRoom, u"button_changechar"); // he is a swordsman already
    co_await Wait(500);
    // Looks for something that must not happen, so it can't wait for a sign; half a second has to
    // be enough for a wrong question to appear.
    Expect(!IsOpen(CFMsgBoxDlg::kId), "there is nothing to change yet");
    ClickControl(kRoom, u"button_weapon2");
    co_await Wait(800);
    SavePicture("change-spear");
    ClickControl(kRoom, u"button_changechar");
    co_await Agree("change-trade-question");
    co_await Until(
        "the spearman", [] { return OwnKind() == kSpearman; }, 5'000);
    co_await Wait(1'500);
    SavePicture("change-spearman");
    Expect(!IsOpen(kRoom), "he is back in the village");
    Expect(CountThings(kTradeTicket) == 0, "the ticket is used up");
    CompareBags("after another trade");
}

// Goes through the room twice, first to say no and then to say yes. The first part expects a
// spearman, so BecomeSpearman must have run before.
static Script BecomeWoman()
{
    co_await Use(kLooksTicket);
    SavePicture("change-looks");
    ClickControl(kRoom, u"button_changechar");
    co_await Wait(700);
    SavePicture("change-nothing");
    Expect(!IsOpen(CFMsgBoxDlg::kId), "he looks like that already");
    ClickControl(kRoom, u"button_female");
    co_await Wait(500);
    ClickControl(kRoom, u"button_charpartright1");
    co_await Wait(500);
    SavePicture("change-woman");
    ClickControl(kRoom, u"button_changechar");
    // The question is awaited by hand here, because Agree would say yes to it.
    co_await Until(
        "the question", [] { return IsOpen(CFMsgBoxDlg::kId); }, 5'000);
    co_await Wait(300);
    ClickControl(CFMsgBoxDlg::kId, u"button_Cancel");
    co_await Wait(1'000);
    SavePicture("change-second-thoughts");
    // After the no, both his kind and the ticket must be as before; the ticket is needed for the
    // second try.
    Expect(OwnKind() == kSpearman && CountThings(kLooksTicket) == 1, "who says no stays himself");

    co_await Use(kLooksTicket);
    // The room has been opened anew, so both choices are made again.
    ClickControl(kRoom, u"button_female");
    co_await Wait(300);
    ClickControl(kRoom, u"button_charpartright1");
    co_await Wait(300);
    ClickControl(kRoom, u"button_changechar");
    co_await Agree();
    co_await Until(
        "the spearwoman", [] { return OwnKind() == kSpearwoman; }, 5'000);
    co_await Wait(1'500);
    SavePicture("change-spearwoman");
    CompareBags("after other looks");
}

// Changes everything at once: trade, looks and sex. The choices are spread over pages, so
// button_next comes between them; she has to be made a man again, or the kind would not be that of
// the archer.
static Script BecomeArcher()
{
    co_await Use(kFamilyTicket);
    SavePicture("change-family");
    ClickControl(kRoom, u"button_next");
    co_await Wait(400);
    ClickControl(kRoom, u"button_weapon5");
    co_await Wait(500);
    ClickControl(kRoom, u"button_next");
    co_await Wait(400);
    ClickControl(kRoom, u"button_male");
    co_await Wait(800);
    SavePicture("change-all");
    ClickControl(kRoom, u"button_changechar");
    co_await Agree("change-family-question");
    co_await Until(
        "the archer", [] { return OwnKind() == kArcher; }, 5'000);
    co_await Wait(1'500);
    SavePicture("change-archer");
    CompareBags("after another family");
}

SCRIPT(another_hero)
{
    co_await GoToVillage();
    co_await Wait(1500);
    Expect(OwnKind() == kSwordsman, "he begins as a swordsman");
    AskServer([](GamePeer& player) { Grant(player, u"tickets"); });
    // The family ticket stands for all that were granted; its arrival starts the first change.
    co_await Until(
        "the tickets", [] { return CountThings(kFamilyTicket) == 1; }, 5'000);
    co_await BecomeSpearman();
    co_await BecomeWoman();
    co_await BecomeArcher();
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
