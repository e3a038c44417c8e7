// Looks at the corps, takes one of their mercenaries along, and brings him to their hall.
#include "demo/world/Corps.h"

#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/corps/CFCorpsCreate.h"
#include "dialogs/corps/CFCorpsCreateAlarmDlg.h"
#include "dialogs/corps/CFCorpsInfo.h"
#include "dialogs/corps/CFCorpsSolComposeBase.h"
#include "dialogs/corps/CFCorpsSolComposeCompose.h"
#include "dialogs/corps/CFCorpsSolDirectingCompose.h"
#include "dialogs/corps/CFCorpsSolHall.h"
#include "dialogs/corps/CFCorpsSolSelect.h"
#include "dialogs/corps/CFCorpsWaitDlg.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"

using namespace demo;

// Follows the dealings with the corps from the first choice to a first lesson: the hero picks a
// corps, takes a mercenary along, exchanges him in the hall for another, and has a lesson run. One
// window leads to the next, so the script waits for each to open before it clicks there.
// PlaceInSquad shows what the requests have done: above 0 for one who is in the squad, 0 for one
// who is not.
SCRIPT(corps)
{
    static constexpr WindowId info = CFCorpsInfo::kId, choice = CFCorpsCreate::kId, people = CFCorpsSolSelect::kId,
                              hall = CFCorpsSolHall::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await OpenByMenu(u"button_charinfo", u"Corps");
    // Both windows are needed: the first is used now, and the alarm is clicked after the first has
    // been closed.
    co_await Until(
        "the corps", [] { return IsOpen(info) && IsOpen(CFCorpsCreateAlarmDlg::kId); }, 8'000);
    co_await Wait(800);
    SavePicture("corps-info");
    ClickControl(info, u"button_MyCorpsSelect");
    co_await Agree();
    // That the button is no longer offered is the only sign waited for that the choice was taken.
    co_await Until(
        "his corps", [] { return !IsOffered(info, u"button_MyCorpsSelect"); }, 5'000);
    CloseWindow(info);

    ClickControl(CFCorpsCreateAlarmDlg::kId, u"imagestatic_text");
    co_await Until(
        "the choice", [] { return IsOpen(choice); }, 5'000);
    co_await Wait(500);
    SavePicture("corps-choice");
    ClickControl(choice, u"button_right");
    // Caught on the way, a quarter of a second after the click; the next picture comes a full
    // second later.
    co_await Wait(250);
    SavePicture("corps-turning");
    co_await Wait(1000);
    SavePicture("corps-turned");
    ClickControl(choice, u"button_accept");
    co_await Until(
        "their people", [] { return IsOpen(people); }, 5'000);
    ClickControl(people, u"imagestatic_sol1");
    co_await Wait(500);
    SavePicture("corps-people");
    ClickControl(people, u"button_accept");
    co_await Until(
        "who waits", [] { return IsOpen(CFCorpsWaitDlg::kId); }, 5'000);
    co_await Wait(1500);
    SavePicture("corps-waits");
    ClickControl(CFCorpsWaitDlg::kId, u"imagestatic_text");
    co_await Until(
        "the new companion", [] { return PlaceInSquad(148) > 0; }, 5'000);

    co_await Wait(1500);
    co_await OpenByMenu(u"button_charinfo", u"Hall of the corps");
    co_await Until(
        "the hall", [] { return IsOpen(hall); }, 5'000);
    co_await Wait(1500);
    // Selects 148 by the place he has now, so that he is the one whom button_addsol puts into the
    // hall. The wait above has shown that this place is above 0.
    pclClient->GetSquadSelection().Select(uint8_t(PlaceInSquad(148)));
    ClickControl(hall, u"imagestatic_solbg2");
    co_await Wait(300);
    SavePicture("corps-hall");
    ClickControl(hall, u"button_addsol");
    co_await Until(
        "his place in the hall", [] { return PlaceInSquad(148) == 0; }, 5'000);
    co_await Wait(1500);
    // The other slot is chosen before the pull, so that 138 comes out and not 148, who has just
    // gone in.
    ClickControl(hall, u"imagestatic_solbg1");
    ClickControl(hall, u"button_pullsol");
    co_await Until(
        "the lancer", [] { return PlaceInSquad(138) > 0; }, 5'000);
    co_await Wait(500);
    SavePicture("corps-exchanged");

    static constexpr WindowId growth = CFCorpsSolComposeBase::kId, page = CFCorpsSolComposeCompose::kId,
                              scene = CFCorpsSolDirectingCompose::kId;
    ClickControl(hall, u"button_opengrowth");
    co_await Until(
        "the lessons", [] { return IsOpen(growth); }, 5'000);
    // The hall is closed only when the lessons are open, as they are opened from it.
    CloseWindow(hall);
    // The boxes belong to the page and the run button to the window named growth, hence the two
    // ids.
    ClickControl(page, u"checkbox_Check1");
    co_await Wait(300);
    ClickControl(page, u"checkbox_Check2");
    co_await Wait(300);
    SavePicture("corps-lesson");
    ClickControl(growth, u"button_run");
    co_await Until(
        "the question", [] { return IsOpen(scene); }, 5'000);
    co_await Wait(500);
    SavePicture("corps-question");
    ClickControl(scene, u"button_OK");
    co_await Wait(2000);
    SavePicture("corps-learns");
    // The lesson takes its time; its end is told by the close button being offered.
    co_await Until(
        "what he has learned", [] { return IsOffered(scene, u"button_ResultClose"); }, 8'000);
    co_await Wait(300);
    SavePicture("corps-learned");
    ClickControl(scene, u"button_ResultClose");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
