// Shoots penalties on the green: applies, waits for an opponent, and chooses a corner each time, until the coin or a
// better foot has decided.
#include "core/Format.h"
#include "demo/server/Wishes.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/event/CFEventTournamentApplyDlg.h"
#include "dialogs/event/CFEventTournamentTableDlg.h"
#include "game/cltClient.h"
#include "present/managers/cltEventTournamentManager.h"

using namespace demo;

// A plain function, so that it serves both as Until's condition and as the loop's test.
static bool IsInMatch() { return pclClient->GetEventTournaments().IsInMatch(cltEventTournamentManager::kShootOut); }

SCRIPT(penalties)
{
    co_await GoToVillage();
    co_await Wait(2000);
    AskServer([](GamePeer& player) { Grant(player, u"penalties"); });
    co_await Until("the form", [] { return IsOpen(CFEventTournamentApplyDlg::kId); });
    co_await Wait(1500);
    SavePicture("penalties-open");
    ClickControl(CFEventTournamentApplyDlg::kId, u"button_apply");
    // The answer is known by the button for giving up, which must be visible and enabled in the
    // open window.
    co_await Until("the answer", [] { return IsOffered(CFEventTournamentApplyDlg::kId, u"button_giveup"); });
    co_await Wait(500);
    SavePicture("penalties-applied");
    co_await Until("the table", [] { return IsOpen(CFEventTournamentTableDlg::kId); });
    co_await Wait(500);
    SavePicture("penalties-table");
    co_await Until("the pitch", IsInMatch);
    // The match itself ends the loop; moment counts its half seconds on the game's clock.
    for (int32_t moment = 0; IsInMatch(); moment++)
    {
        constexpr int32_t pictures = 60;
        co_await Wait(500);
        // Only the first 60 moments, about thirty seconds, are saved, as penalties-00 to
        // penalties-59; the play goes on without pictures.
        if (moment < pictures)
            SavePicture(Format("penalties-%02d", moment).c_str());
        // Presses at moments 3, 7, 11 and so on, which is once in two seconds.
        if (moment % 4 == 3)
            PressSpace();
    }
    co_await Wait(1500);
    SavePicture("penalties-over");
    // A failure here is noted and fails the tour, but does not stop the script.
    Expect(IsInVillage(), "the hero stands in the village again");
}
