// Climbs the stages with a party.
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/event/CFPSApplyDlg.h"
#include "dialogs/event/CFPSResultDlg.h"
#include "dialogs/event/FPopStageEndAlarmDlg.h"
#include "dialogs/event/FPopStagePartyAlarmDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"

using namespace demo;

SCRIPT(stages)
{
    // Static, so that the lambdas can use it without a capture.
    static constexpr WindowId form = CFPSApplyDlg::kId;
    // The server is started with level 40 before he goes to the village, so he is there with that
    // level from the beginning.
    StartServer({ .level = 40 });
    co_await GoToVillage();
    co_await Wait(1500);
    ClickControl(CFShortCutMenuDlg::kId, u"button_popstage");
    co_await Until(
        "the form", [] { return IsOpen(form); }, 5'000);
    co_await Wait(400);
    ClickControl(form, u"button_apply");
    // The countdown's text is empty until the application has been taken, so any text in it is the
    // sign to go on.
    co_await Until(
        "the countdown", [] { return !TextOf(form, u"colorstatic_waitcount").empty(); }, 5'000);
    co_await Wait(300);
    SavePicture("stages-applied");
    co_await Until(
        "the party", [] { return IsOpen(FPopStagePartyAlarmDlg::kId); }, 15'000);
    co_await Wait(1000);
    SavePicture("stages-party");
    // Each round waits for a battle and fights it out. The battle must be over at the end of the
    // round, or the next wait would take the old one for the new.
    for (int32_t stage = 1; stage <= 3; stage++)
    {
        co_await Until("the next stage", IsFighting, 30'000);
        co_await FightToTheEnd();
        co_await Wait(1000);
        if (stage == 1)
        {
            // Clicked only if it is offered, so the script goes on to the next stage either way.
            if (IsOffered(CFShortCutLeftMenuDlg::kId, u"button_popstage"))
                ClickControl(CFShortCutLeftMenuDlg::kId, u"button_popstage");
            co_await Wait(500);
            SavePicture("stages-cleared");
        }
    }
    co_await Until(
        "the end", [] { return IsOpen(FPopStageEndAlarmDlg::kId); }, 5'000);
    SavePicture("stages-end");
    // The result does not open by itself here: the script clicks the picture in the end window and
    // then waits for it.
    ClickControl(FPopStageEndAlarmDlg::kId, u"imagestatic_back");
    co_await Until(
        "the result", [] { return IsOpen(CFPSResultDlg::kId); }, 5'000);
    co_await Wait(500);
    SavePicture("stages-result");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
