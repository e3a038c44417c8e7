// Mercenaries at home: one who lives there gets what she wishes for, some train, and one comes along. And Alfredo sends
// a worker back into the squad.
#include "demo/tour/AtHome.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/housing/CFHouseChangeSolConfirmDlg.h"
#include "dialogs/housing/CFHouseChangeSolDlg.h"
#include "dialogs/housing/CFHouseChangeSolResultInfoDlg.h"
#include "dialogs/housing/CFHouseSolDlg.h"
#include "dialogs/housing/CFHouseSolHuntChangeDlg.h"
#include "dialogs/housing/CFHouseSolHuntDlg.h"
#include "dialogs/housing/CFHouseSolHuntRemove.h"
#include "dialogs/housing/CFHouseSolTrainingDlg.h"
#include "dialogs/housing/CFHouseStewardDlg.h"
#include "dialogs/menu/CFRightMouseMonsterDlg.h"
#include "dialogs/mercenary/CFCharInfoDlg.h"
#include "dialogs/mercenary/CFSolHallEquipInven.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/managers/cltHousingCharManager.h"

using namespace demo;

// MeetLodger talks to this figure and then checks GetSolHall(0), so both have to mean the same
// mercenary.
static constexpr int32_t kLodger = cltHousingCharManager::kFirstFacilityNpc;

// It is all one conversation: the window with her equipment is closed, but the talk goes on with
// the next answer and needs no second TalkAtHome.
static Script MeetLodger()
{
    static constexpr WindowId talk = CFHouseSolDlg::kId;
    co_await TalkAtHome(kLodger, talk);
    SavePicture("lodgers-1-talk");
    co_await Answer(talk, u"what you can do");
    co_await Until(
        "what she wears", [] { return IsOpen(CFSolHallEquipInven::kId); }, 5'000);
    co_await Wait(800);
    SavePicture("lodgers-2-details");
    pclClient->CloseDialog(CFSolHallEquipInven::kId);
    co_await Answer(talk, u"wish for");
    SavePicture("lodgers-3-wish");
    co_await Answer(talk, u"take it");
    // The hall is tested for null before its level and wish are read. The level must be exactly 8,
    // not just higher than before, so a change to her first level or to what a gift teaches has to
    // be followed here.
    Expect(House().GetSolHall(0) && House().GetSolHall(0)->level == 8 && !House().GetSolHall(0)->wish.isThere,
        "the gift has taught her something");
    SavePicture("lodgers-4-gift");
    pclClient->CloseDialog(talk);
}

// Fills one place of the training party from the list that the radio button named by source shows.
// The place becomes part of the button's name, so 1 gives button_solchange1, and it also chooses
// the picture's name. Only the pointer to source is kept while the script waits, so pass a literal
// or text that outlives the call.
static Script Pick(int32_t place, const char16_t* source)
{
    static constexpr WindowId party = CFHouseSolHuntDlg::kId, choice = CFHouseSolHuntChangeDlg::kId;
    ClickControl(party, Format(u"button_solchange%d", place).c_str());
    co_await Until(
        "who can come", [=] { return IsOpen(choice); }, 5'000);
    co_await Wait(300);
    ClickControl(choice, source);
    co_await Wait(1500);
    // Takes the first one in the list; the pause before it gives the list time to change to the
    // chosen source.
    ClickControl(choice, u"imagestatic_solbg0");
    co_await Wait(400);
    SavePicture(place ? "lodgers-7-house" : "lodgers-6-squad");
    ClickControl(choice, u"button_changehuntsol");
    co_await Until(
        "the one who trains",
        [=]
        {
            // The dialog is looked up again at each check and may be null, which counts as not
            // ready yet. A kind above 0 means that the place is taken.
            const auto* const dialog = pclClient->GetDialog<CFHouseSolHuntDlg>();
            return dialog && GetSolInfoOfSquad(dialog->GetMembers(), place)->kind > 0;
        },
        5'000);
}

static Script TrainAtHome()
{
    static constexpr WindowId party = CFHouseSolHuntDlg::kId, training = CFHouseSolTrainingDlg::kId;
    co_await TalkAtHome(cltHousingCharManager::kHost, CFHouseStewardDlg::kId);
    co_await Answer(CFHouseStewardDlg::kId, u"Training");
    co_await Until(
        "the party", [=] { return IsOpen(party); }, 5'000);
    co_await Wait(500);
    SavePicture("lodgers-5-party");
    // The size before anyone trains is what both later checks start from. With 5 in the squad, the
    // first Pick must leave 4, and at the end there must be 5 again.
    const int32_t squad = FindOwnPerson()->CountSquad();
    co_await Pick(0, u"radiobutton_listsol");
    Expect(FindOwnPerson()->CountSquad() == squad - 1, "who trains is not in the squad");
    // This one comes from the house, not from the squad.
    co_await Pick(1, u"radiobutton_listhousesol");
    ClickControl(party, u"button_startsolhunt");
    co_await Until(
        "what it takes", [=] { return IsOpen(training); }, 5'000);
    co_await Wait(500);
    SavePicture("lodgers-8-needs");
    ClickControl(training, u"button_startsoltraining");
    co_await Until(
        "what they have learned", [=] { return IsOpen(training); }, 5'000);
    co_await Wait(500);
    SavePicture("lodgers-9-gains");
    ClickControl(training, u"button_startsoltraining"); // it closes now
    co_await Until(
        "the party alone", [=] { return !IsOpen(training); }, 5'000);
    // In Pick this button led to the window for choosing someone. Now that place 1 is taken, it
    // leads to the window for letting her go.
    ClickControl(party, u"button_solchange1");
    co_await Until(
        "where she can go", [] { return IsOpen(CFHouseSolHuntRemove::kId); }, 5'000);
    co_await Wait(300);
    SavePicture("lodgers-10-out");
    ClickControl(CFHouseSolHuntRemove::kId, u"button_changesol");
    // The old number is reached again, but with another mercenary: the one from the house joins,
    // while the one picked from the squad still has place 0.
    co_await Until(
        "her in the squad", [=] { return FindOwnPerson()->CountSquad() == squad; }, 5'000);
    CompareBags("after the training");
    pclClient->CloseDialog(party);
}

static Script ChangeWork()
{
    static constexpr WindowId work = CFHouseChangeSolDlg::kId, question = CFHouseChangeSolConfirmDlg::kId;
    co_await TalkTo(u"Alfredo", work);
    co_await Wait(800);
    SavePicture("lodgers-11-work");
    ClickControl(work, u"button_output");
    co_await Wait(1000);
    const Rect list = PlaceOf(work, u"listbox_changelist2");
    ClickAt({ list.left + 40, list.top + 30 });
    co_await Wait(300);
    SavePicture("lodgers-12-workers");
    ClickControl(work, u"button_change");
    co_await Until(
        "the question", [=] { return IsOpen(question); }, 5'000);
    co_await Wait(300);
    SavePicture("lodgers-13-question");
    // Counted before the change is confirmed, so that the check below sees the difference: 4
    // before must be 5 after.
    const int32_t squad = FindOwnPerson()->CountSquad();
    ClickControl(question, u"button_changeemployee");
    co_await Until(
        "who has come back", [] { return IsOpen(CFHouseChangeSolResultInfoDlg::kId); }, 5'000);
    co_await Wait(1500);
    SavePicture("lodgers-14-back");
    Expect(FindOwnPerson()->CountSquad() == squad + 1, "he is in the squad again");
}

// The lodger is met before the training, so the level that MeetLodger checks cannot have been
// raised by it.
SCRIPT(lodgers)
{
    co_await GoToVillage();
    co_await Wait(1500);
    co_await GoHome();
    co_await MeetLodger();
    co_await TrainAtHome();
}

// Alfredo is reached with TalkTo from the village, so this script never goes home.
SCRIPT(jobs)
{
    co_await GoToVillage();
    co_await Wait(1500);
    co_await ChangeWork();
}
