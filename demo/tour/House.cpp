// The hero's house: he goes home, looks round, furnishes, opens a chest, reads his letters, talks with those who work
// there, and leaves. Then to the show house, where he buys a chair.
#include "demo/tour/AtHome.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/housing/CFFunitureDlg.h"
#include "dialogs/housing/CFHouseBasicInfoDlg.h"
#include "dialogs/housing/CFHouseChestDlg.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/housing/CFHouseEmployeeManagerRoomDlg.h"
#include "dialogs/housing/CFHouseFurnitureWareHouse.h"
#include "dialogs/housing/CFHouseHoldDesignDlg.h"
#include "dialogs/housing/CFHouseMenuDlg.h"
#include "dialogs/housing/CFHouseObjRClickDlg.h"
#include "dialogs/housing/CFHousePostBoxDlg.h"
#include "dialogs/housing/CFHouseStewardDlg.h"
#include "dialogs/housing/CFPopupFurnitureRotateDlg.h"
#include "dialogs/town/CFMarketDlg.h"
#include "dialogs/town/MarketList.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/CDUIListBox.h"

#include <algorithm>
#include <functional>

using namespace demo;

// Leads the hero through his own house and then through a merchant's show house. All clicks go to
// places in the room that are worked out anew for the screen, because the camera moves with him
// and with those he talks to. ClickPastPeople is at the bottom of walking, sitting and using
// pieces: it clicks until a condition holds, and its caller then waits for the real result. Each
// step closes its windows, so that the next one has a free view of the room.
static const cltHousingCharInfo* Self() { return pclClient->GetHousingChars().GetOwnChar(); }

// Who lives there may stand in the way: he is left alone again, the camera comes back from him, and the next click goes
// a little beside him.
static Script ClickPastPeople(std::function<Point()> place, std::function<bool()> isDone)
{
    // The first try goes to the exact spot, the next four go round it, and the last is exact
    // again, in case whoever stood there has left. For a spot at 400, 300 the second click falls
    // on 414, 300.
    constexpr Point besides[] = { { 0, 0 }, { 14, 0 }, { -14, 0 }, { 0, 12 }, { 0, -12 }, { 0, 0 } };
    for (const Point beside : besides)
    {
        // Asked before the click as well, because the condition may have come true during the last
        // pause, and another click could undo it.
        if (isDone())
            break;
        // Worked out again for each try, since the camera may have moved in between.
        const Point at = place();
        ClickAt({ at.x + beside.x, at.y + beside.y });
        co_await Wait(1000);
        if (isDone())
            break;
        // A click that hit a worker has opened his window; it is closed, and the pause lets the
        // camera return.
        pclClient->CloseDialog(CFHouseEmployeeDlg::kId);
        co_await Wait(1000);
    }
}

// Comes to a tile near the given spot and returns when he stands still. He must really leave his
// tile, so a spot where he already stands will not do.
static Script WalkTo(float x, float y)
{
    const Point before = Self()->GetTile();
    const auto walks = [=] { return Self()->GetTile() != before; };
    co_await ClickPastPeople([=] { return PlaceInHouse(x, y, 1); }, walks);
    // Without this wait the next one would be over at once, as he isn't walking yet either before
    // his first step.
    co_await Until("his first step", walks, 5'000);
    co_await Until(
        "his last one", [] { return !Self()->IsWalking(); }, 10'000);
    co_await Wait(500);
}

// Puts a second chair into the room, turns it, and takes the picture off the wall. The checks are
// made once while furnishing and again after it has ended, so that a change that was only shown
// and not kept is noticed.
static Script Furnish()
{
    static constexpr WindowId design = CFHouseHoldDesignDlg::kId, turning = CFPopupFurnitureRotateDlg::kId;
    co_await ChooseAtHome(u"button_list2", design);
    SavePicture("house-4-design");
    const Rect list = PlaceOf(design, u"listview_household");
    ClickAt({ list.left + 20, list.top + 20 }); // the chair that is in store
    co_await Wait(500);
    // The piece follows the mouse, so it is first shown at its new place and only then put down by
    // the click.
    PointAt(PlaceInHouse(-130, -20, 1));
    co_await Wait(800);
    SavePicture("house-5-carried");
    ClickAt(PlaceInHouse(-130, -20, 1));
    co_await Until(
        "the turning buttons", [=] { return IsOpen(turning); }, 5'000);
    for (int32_t i = 0; i < 3; i++)
    {
        ClickControl(turning, u"button_rotateright");
        co_await Wait(200);
    }
    SavePicture("house-6-turned");
    ClickControl(turning, u"button_ok");
    co_await Wait(500);
    // Counts only chairs that stand in the room, not those in store. One stood there before, so
    // the new one makes two.
    const auto chairs = []
    {
        return std::ranges::count_if(
            House().GetSofums(), [](const SofumRecord& piece) { return piece.code == kChair && piece.isPlaced; });
    };
    Expect(chairs() == 2, "the second chair stands there");

    // The picture goes back into the store.
    RightClickAt(PieceOnScreen(kPainting));
    co_await Until(
        "the piece's menu", [] { return IsOpen(CFHouseObjRClickDlg::kId); }, 5'000);
    co_await Wait(300);
    SavePicture("house-7-menu");
    ClickControl(CFHouseObjRClickDlg::kId, u"button_use2");
    // With true, FindPiece looks for a piece that is placed; the check further down uses false to
    // find the same picture in the store.
    co_await Until(
        "the bare wall", [] { return !FindPiece(kPainting, true); }, 5'000);
    ClickControl(design, u"button_setobject");
    // Both must be over, the window and the editing itself, or the next clicks would still move
    // furniture.
    co_await Until(
        "the end of furnishing", [=] { return !IsOpen(design) && !House().GetInfo().editMode; }, 5'000);
    co_await Wait(1000);
    Expect(chairs() == 2 && FindPiece(kPainting, false), "the house stays as he left it");
    SavePicture("house-8-furnished");
}

// Clicks a piece until its window is open and takes a picture of it. The window stays open for the
// caller to close.
static Script UsePiece(HomeCode piece, WindowId window, const char* picture)
{
    const auto isOpen = [=] { return IsOpen(window); };
    co_await ClickPastPeople([=] { return PieceOnScreen(piece); }, isOpen);
    co_await Until("what the piece opens", isOpen, 5'000);
    co_await Wait(800);
    SavePicture(picture);
}

// Sits down on the settle and gets up again with clicks on the same piece.
static Script SitDown()
{
    using Pose = cltHousingCharInfo::Pose;
    const auto settle = [] { return PieceOnScreen(kSettle); };
    // Walking counts as done too: he is on his way to the seat, and a further click could disturb
    // him. The wait below then makes sure that he arrives.
    co_await ClickPastPeople(settle, [] { return Self()->IsWalking() || Self()->GetPose() == Pose::Sits; });
    co_await Until(
        "his seat", [] { return Self()->GetPose() == Pose::Sits; }, 5'000);
    co_await Wait(1800);
    SavePicture("house-3-sits");
    // Any pose but sitting ends the clicks, as getting up may take a moment; standing is awaited
    // afterwards.
    co_await ClickPastPeople(settle, [] { return Self()->GetPose() != Pose::Sits; });
    co_await Until(
        "him on his feet", [] { return Self()->GetPose() == Pose::Stands; }, 5'000);
}

// Asks the steward for advice, calls a second worker into the house and talks with the first.
static Script MeetPeople()
{
    static constexpr WindowId steward = CFHouseStewardDlg::kId, room = CFHouseEmployeeManagerRoomDlg::kId,
                              worker = CFHouseEmployeeDlg::kId;
    co_await TalkAtHome(cltHousingCharManager::kHost, steward);
    SavePicture("house-11-steward");
    ClickControl(steward, u"button_UserChoice0");
    co_await Wait(500);
    SavePicture("house-12-advice");
    pclClient->CloseDialog(steward);

    co_await ChooseAtHome(u"button_list5", room);
    SavePicture("house-13-people");
    ClickControl(room, u"button_sol1");
    co_await Wait(300);
    ClickControl(room, u"button_changewait");
    // The worker called is the second, so his figure takes the place after kFirstEmployee; the
    // first one is already there.
    co_await Until(
        "the cook", [] { return pclClient->GetHousingChars().IsSlotUsed(cltHousingCharManager::kFirstEmployee + 1); },
        5'000);
    co_await Wait(1500);
    SavePicture("house-14-cook");
    pclClient->CloseDialog(room);
    co_await TalkAtHome(cltHousingCharManager::kFirstEmployee, worker);
    SavePicture("house-15-talk");
    co_await Answer(worker, u"What can you do");
    SavePicture("house-16-skills");
    pclClient->CloseDialog(worker);
    co_await Wait(500); // the camera comes back
}

// Wenzel's show house: the market sells what stands there.
static Script BuyChair()
{
    static constexpr WindowId merchant = CFFunitureDlg::kId, market = CFMarketDlg::kId;
    // Counts what he carries, not what stands in a house. It is asked again at each look, and one
    // more than before proves the purchase.
    const auto chairs = [] { return FindOwnPerson()->CountMasterItems(kChair, 0); };
    const int32_t had = chairs();
    co_await TalkTo(u"Wenzel", merchant);
    co_await Wait(800);
    SavePicture("house-18-merchant");
    ClickControl(merchant, u"button_Entrance");
    co_await Until(
        "the show house", [] { return House().IsInside() && IsOpen(CFHouseMenuDlg::kId); }, 20'000);
    co_await Wait(3000);
    SavePicture("house-19-show");
    RightClickAt(PieceOnScreen(kChair));
    co_await Until(
        "what can be done with it", [] { return IsOpen(CFHouseObjRClickDlg::kId); }, 5'000);
    co_await Wait(300);
    SavePicture("house-20-ware");
    ClickControl(CFHouseObjRClickDlg::kId, u"button_use2");
    co_await Until(
        "the market", [=] { return IsOpen(market); }, 5'000);
    // Taken only now that the market is open, and used only while it stays so. Without such a list
    // the wait below can't succeed.
    const auto* const offers = Find<CDUIListBox>(market, u"listbox_orderlist");
    // A single row isn't proof of an offer, because the list can also hold a row marked kNoOffer.
    co_await Until(
        "the offer", [=] { return offers && offers->GetCount() == 1 && offers->GetItemUserValue(0, 0) != kNoOffer; },
        5'000);
    const Rect place = PlaceOf(market, u"listbox_orderlist");
    ClickAt({ place.left + 60, place.top + 30 });
    co_await Wait(800);
    SavePicture("house-21-market");
    ClickControl(market, u"button_buy");
    co_await Until(
        "the chair", [=] { return chairs() == had + 1; }, 5'000);
    co_await Wait(500);
    SavePicture("house-22-bought");
    pclClient->CloseDialog(market);
    // The way out of the show house has its own button, unlike the one that LeaveHouse takes by
    // itself at home.
    co_await LeaveHouse(u"button_list1");
}

SCRIPT(house)
{
    co_await GoToVillage();
    co_await Wait(1500);
    co_await GoHome();
    SavePicture("house-2-hall");
    // The walks between the steps bring him and the camera near the next piece, so that it can be
    // clicked. Their order follows the room, and a step moved elsewhere may find its piece out of
    // view.
    co_await WalkTo(-160, 40);
    co_await SitDown();
    co_await Furnish();
    co_await WalkTo(-90, 10);
    co_await WalkTo(-60, -40); // what is nearer lies behind the squad's cards
    co_await WalkTo(-60, -70);
    co_await UsePiece(kPostBox, CFHousePostBoxDlg::kId, "house-9-letters");
    pclClient->CloseDialog(CFHousePostBoxDlg::kId);
    co_await MeetPeople();
    co_await WalkTo(20, 0);
    co_await WalkTo(110, 60);
    co_await UsePiece(kChest, CFHouseChestDlg::kId, "house-10-chest");
    pclClient->CloseDialog(CFHouseChestDlg::kId);

    co_await LeaveHouse();
    SavePicture("house-17-village");
    co_await BuyChair();
}
