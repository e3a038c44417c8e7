// The player votes for the champion, and looks at how far the nations are.
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/Wardrobe.h"
#include "dialogs/event/CFKOWCVotingSystemBaseDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"

using namespace demo;

// Casts one vote in the champion's window and checks it from both sides: a ballot is gone from the
// bag, and the candidate's button shows another text. He must own at least one ballot, since the
// wait looks for one less than before.
SCRIPT(vote)
{
    static constexpr WindowId window = CFKOWCVotingSystemBaseDlg::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    ClickControl(CFShortCutMenuDlg::kId, u"button_deze");
    co_await Until(
        "the vote", [] { return IsOpen(window); }, 5'000);
    co_await Wait(500);
    SavePicture("vote-about");
    ClickControl(window, u"button_vote");
    co_await Wait(300);
    SavePicture("vote-candidates");
    const int32_t ballots = CountThings(kBallot);
    // The button's text is kept as a whole and only compared for a change, so the check does not
    // depend on how the votes are written there.
    const std::u16string before = TextOf(window, u"button_vote1");
    ClickControl(window, u"button_vote1");
    co_await Until(
        "the vote counts", [=] { return CountThings(kBallot) == ballots - 1; }, 5'000);
    co_await Wait(300);
    Expect(TextOf(window, u"button_vote1") != before, "one vote more");
    ClickControl(window, u"button_participationstate");
    co_await Wait(300);
    SavePicture("vote-nations");
    CompareBags("after the vote");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
