// Makes things: a sword by the book, and a kit at the bench that becomes gloves.
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/Recipes.h"
#include "dialogs/item/CFNewMakeSkillInfoDlg.h"
#include "dialogs/item/CFPrivateCraft.h"
#include "dialogs/item/CFProductKitDlg.h"

using namespace demo;

// Makes the same sword in two ways: by a craft from the book, and by a kit that is packed at the
// bench and unpacked from the bag. The two helpers share the bag, so each counts the swords before
// its work and waits for one more. MakeSword goes first, and its sword is already in the count
// that PackKit takes.
static Script MakeSword()
{
    static constexpr WindowId book = CFNewMakeSkillInfoDlg::kId, work = CFPrivateCraft::kId;
    constexpr int32_t sword = 101, worn = 1;
    co_await OpenByMenu(u"button_charinfo", u"Crafts");
    co_await Wait(800);
    SavePicture("craft-book");
    const Rect crafts = PlaceOf(book, u"listbox_firstselect");
    const int32_t had = CountThings(sword);
    ClickControl(book, u"imeedit_serch");
    Type("Short sword");
    ClickControl(book, u"button_serch");
    co_await Wait(800);
    SavePicture("craft-book-sword");
    Expect(crafts.left > 0, "the book lists the crafts");
    ClickControl(book, u"button_makestart");
    co_await Agree("craft-question");
    co_await Until(
        "the work", [] { return IsOpen(work); }, 5'000);
    co_await Wait(3'000);
    SavePicture("craft-work");
    // The button that hands out the result marks the end of the work, so it is waited for before
    // the click.
    co_await Until(
        "the end of the work", [] { return IsOffered(work, u"button_getitem1"); }, 20'000);
    SavePicture("craft-done");
    ClickControl(work, u"button_getitem1");
    // As worn is 1, two swords before must become three.
    co_await Until(
        "the sword", [=] { return CountThings(sword) == had + worn; }, 5'000);
    CompareBags("after the work");
    CloseWindow(book);
    co_await Wait(500);
}

static Script PackKit()
{
    static constexpr WindowId bench = CFProductKitDlg::kId;
    constexpr int32_t kit = 22000, sword = 101;
    const int32_t had = CountThings(sword);
    co_await UseThing(kCraftTools);
    co_await Until(
        "the bench", [] { return IsOpen(bench); }, 5'000);
    CloseBag();
    co_await Wait(600);
    SavePicture("craft-bench");
    ClickControl(bench, u"button_itemchoose");
    co_await Wait(300);
    // One click fills in one material, so it takes two, with a pause for the bench to follow.
    for (int32_t material = 0; material < 2; material++) // iron ore, then wood
    {
        ClickControl(bench, u"button_autoinput");
        co_await Wait(300);
    }
    SavePicture("craft-bench-materials");
    ClickControl(bench, u"button_PackKit");
    // Exactly one kit is awaited, so he must have none at the start.
    co_await Until(
        "the kit", [] { return CountThings(kit) == 1; }, 15'000);
    // The bag was closed above and has to be open again for the picture of the kit.
    co_await OpenBag();
    SavePicture("craft-kit");
    co_await UseThing(kit);
    co_await Agree("craft-unpacking");
    co_await Until(
        "the sword", [=] { return CountThings(sword) == had + 1; }, 5'000);
    SavePicture("craft-unpacked");
    CompareBags("after unpacking");
    CloseBag();
}

SCRIPT(craft)
{
    co_await GoToVillage();
    co_await Wait(1500);
    co_await MakeSword();
    co_await PackKit();
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
