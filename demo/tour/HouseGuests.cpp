// The hero as a host and as a guest: the steward greets him, furniture is mended, there is a supper, he moves to a
// manor. Then he visits Mira and looks closely at what she has.
#include "demo/server/Bag.h"
#include "demo/server/OtherPlayers.h"
#include "demo/tour/AtHome.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/housing/CFHouseBasicInfoDlg.h"
#include "dialogs/housing/CFHouseObjRClickDlg.h"
#include "dialogs/housing/CFHouseSendHeartDlg.h"
#include "dialogs/housing/CFHouseSendHeartMsgDlg.h"
#include "dialogs/housing/CFHouseStewardDecoGoodEye.h"
#include "dialogs/housing/CFHouseStewardDecoState.h"
#include "dialogs/housing/CFHouseStewardDlg.h"
#include "dialogs/housing/CFHouseSupperNoticeDlg.h"
#include "dialogs/housing/CFHouseSupperSetDlg.h"
#include "dialogs/housing/HouseChoice.h"
#include "dialogs/housing/cltFHouseGoodEyeBoardDlg.h"
#include "dialogs/housing/cltFHouseGoodEyeDlg.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

using namespace demo;

static constexpr WindowId kSteward = CFHouseStewardDlg::kId;

// The lambda captures both numbers by value, so it doesn't depend on this call still being on the
// stack when it runs. It works on a copy of the bag and hands that to SetBag only when PutInto
// reports success; otherwise the player's bag stays as it was.
static void Give(int32_t unique, int32_t count)
{
    AskServer(
        [=](GamePeer& player)
        {
            GamePeer::Bag bag = player.bag;
            if (PutInto(bag, MakeThing(unique, count)))
                SetBag(player, bag);
        });
}

// Holds two separate conversations with the steward: one that ends in the list of what guests
// praise, and one that ends in the state of the house. Each begins with its own TalkAtHome. The
// hero must be at home, with both the settle and the bed in the house, because the check at the
// end reads them.
static Script MendFurniture()
{
    static constexpr WindowId states = CFHouseStewardDecoState::kId;
    co_await TalkAtHome(cltHousingCharManager::kHost, kSteward);
    co_await Answer(kSteward, u"What do visitors like");
    SavePicture("guests-2-praised");
    co_await Answer(kSteward, u"Show me");
    co_await Until(
        "what guests praise", [] { return IsOpen(CFHouseStewardDecoGoodEye::kId); }, 5'000);
    co_await Wait(500);
    SavePicture("guests-3-list");
    pclClient->CloseDialog(CFHouseStewardDecoGoodEye::kId);
    co_await TalkAtHome(cltHousingCharManager::kHost, kSteward);
    co_await Answer(kSteward, u"How is the house");
    co_await Answer(kSteward, u"furniture");
    co_await Until(
        "the state of the house", [=] { return IsOpen(states); }, 5'000);
    co_await Wait(500);
    SavePicture("guests-4-states");
    ClickControl(states, u"button_repairall");
    co_await Agree("guests-5-repair");
    // No condition is awaited for the repair, so this pause has to cover it before the picture and
    // the check below.
    co_await Wait(1500);
    SavePicture("guests-6-mended");
    // The bed is the measure for the settle: equal hours count as mended, so no number has to be
    // kept here.
    Expect(FindPiece(kSettle, true)->period.hours == FindPiece(kBed, true)->period.hours, "the settle is like new");
    pclClient->CloseDialog(states);
}

// Needs the feast in the bag, which the main script puts there before the hero goes home.
static Script GiveSupper()
{
    co_await UseThing(kFeast);
    co_await Agree();
    co_await Until(
        "who is asked", [] { return IsOpen(CFHouseSupperSetDlg::kId); }, 5'000);
    CloseBag();
    co_await Wait(500);
    SavePicture("guests-7-asked");
    ClickControl(CFHouseSupperSetDlg::kId, u"button_supperstart");
    co_await Until(
        "the supper", [] { return IsOpen(CFHouseSupperNoticeDlg::kId); }, 5'000);
    ClickAt(PlaceInHouse(-100, -70, 1));
    co_await Wait(4000);
    SavePicture("guests-8-table");
    // Has to be read before the click on the table. Read afterwards, it could already be the
    // changed kind, and the wait below would then look for a second change.
    const int32_t before = pclClient->GetHousingChars().GetOwnChar()->GetKind();
    // PieceOnScreen is asked only now, after the wait, so the click goes to where the table is on
    // the screen at this moment.
    ClickAt(PieceOnScreen(kSupperTable));
    co_await Until(
        "what the dish does", [=] { return pclClient->GetHousingChars().GetOwnChar()->GetKind() != before; }, 20'000);
    co_await Wait(1500);
    SavePicture("guests-9-changed");
}

static Script MoveToManor()
{
    static constexpr WindowId facts = CFHouseBasicInfoDlg::kId;
    co_await ChooseAtHome(u"button_list1", facts);
    SavePicture("guests-10-facts");
    ClickControl(facts, u"button_info2");
    co_await Wait(600);
    SavePicture("guests-11-manor");
    ClickControl(facts, u"button_cabinetlist");
    co_await Agree();
    // He is already inside a house when he agrees, so IsInside alone would hold at once. The house
    // type tells the manor from the old home.
    co_await Until(
        "the manor", [] { return House().IsInside() && House().GetHouseType() == HouseType::Mansion; }, 20'000);
    co_await Wait(4000);
    SavePicture("guests-12-moved");
}

static Script VisitMira()
{
    static constexpr WindowId board = cltFHouseGoodEyeBoardDlg::kId, study = cltFHouseGoodEyeDlg::kId;
    co_await OpenByMenu(u"button_community", u"Houses");
    co_await Until(
        "the list of houses", [=] { return IsOpen(board); }, 5'000);
    co_await Wait(800);
    SavePicture("guests-13-board");
    const Rect list = PlaceOf(board, u"listbox_list");
    // The row is hit by its distance from the corner of the list: with the corner at 200, 100 the
    // click lands at 260, 130. A changed row height or heading must be matched here.
    ClickAt({ list.left + 60, list.top + 30 });
    co_await Wait(300);
    ClickControl(board, u"button_visit");
    // Being inside is not enough, for his own house would do as well; the owner decides.
    co_await Until(
        "her house", [] { return House().IsInside() && !House().IsOwnedByPlayer(); }, 20'000);
    co_await Wait(4000);
    ClickAt(PlaceInHouse(-110, 50, 1)); // it can only be studied from near
    co_await Wait(3000);
    RightClickAt(PieceOnScreen(kPainting));
    co_await Until(
        "what can be done with it", [] { return IsOpen(CFHouseObjRClickDlg::kId); }, 5'000);
    ClickControl(CFHouseObjRClickDlg::kId, u"button_use1");
    co_await Until(
        "a closer look", [=] { return IsOpen(study); }, 5'000);
    co_await Wait(300);
    SavePicture("guests-14-study");
    ClickControl(study, u"button_ok");
    co_await Wait(2000);
    SavePicture("guests-15-found");
    pclClient->CloseDialog(study);

    // Who has come so far is asked for a word; the hero of this tour has not.
    if (auto* const thanks = pclClient->GetOrOpenDialog<CFHouseSendHeartDlg>())
        thanks->OpenFor({});
    ClickControl(CFHouseSendHeartDlg::kId, u"button_send");
    co_await Wait(600);
    // The click gives the message box the focus, which Type needs.
    ClickControl(CFHouseSendHeartMsgDlg::kId, u"imeedit_message");
    co_await Wait(300);
    Type("Lovely!");
    co_await Wait(400);
    SavePicture("guests-16-thanks");
    ClickControl(CFHouseSendHeartMsgDlg::kId, u"button_send");
    // Nobody calls LeaveHouse here: once the word is sent, the script expects to find the hero
    // back in the village.
    co_await Until(
        "the village", [] { return !House().IsInside() && IsInVillage(); }, 20'000);
    House().RequestHouseName(0, kMira.personId);
    co_await Until(
        "her houses", [] { return IsOpen(CFHouseSelectDlg::kId); }, 5'000);
    co_await Wait(1500);
    SavePicture("guests-17-houses");
}

// The steps build on each other: the things are given before he goes home, the supper uses the
// feast, and the move starts from inside the old house.
SCRIPT(guests)
{
    co_await GoToVillage();
    co_await Wait(1500);
    Give(kFeast, 1);
    Give(21293, 6);
    co_await GoHome();
    SavePicture("guests-1-greeting");
    co_await MendFurniture();
    co_await GiveSupper();
    co_await MoveToManor();
    // VisitMira begins with the menu and then waits for a house that is not his, so he leaves the
    // manor first.
    co_await LeaveHouse();
    co_await VisitMira();
}
