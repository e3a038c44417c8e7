// Gathers a team of friends by tickets.
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/community/CFFriendTeamBaseDlg.h"
#include "dialogs/community/CFFriendTeamLeaderDlg.h"
#include "dialogs/event/CFTicketDlg.h"

using namespace demo;

// The same line of the menu is chosen twice and leads to different windows: the base window before
// the tickets are made, the leader's window afterwards. That change is the proof that a team has
// come about.
static Script GatherTeam()
{
    static constexpr WindowId none = CFFriendTeamBaseDlg::kId, tickets = CFTicketDlg::kId,
                              team = CFFriendTeamLeaderDlg::kId;
    co_await OpenByMenu(u"button_community", u"Team of friends");
    co_await Until(
        "the team's window", [] { return IsOpen(none); }, 5'000);
    co_await Wait(300);
    SavePicture("teams-none");
    ClickControl(none, u"button_ticketDlg");
    co_await Until(
        "the tickets", [] { return IsOpen(tickets); }, 5'000);
    // Each ticket brings up a question, which Agree answers before the next click; otherwise the
    // question would still be open when the button is pressed again.
    for (int32_t i = 0; i < 3; i++)
    {
        ClickControl(tickets, u"button_make");
        co_await Agree();
    }
    for (const char16_t* const button : { u"button_setpublic0", u"button_setpublic1" })
    {
        ClickControl(tickets, button);
        co_await Wait(800);
    }
    SavePicture("teams-tickets");
    CloseWindow(tickets);
    // CloseWindow clicks at a place on the screen, so it is used only if the window is still
    // there; otherwise the click would land on whatever lies below.
    if (IsOpen(none))
        CloseWindow(none);
    co_await OpenByMenu(u"button_community", u"Team of friends");
    co_await Until(
        "the leader's window", [] { return IsOpen(team); }, 5'000);
    co_await Wait(500);
    SavePicture("teams-leader");
    // Member 0 is the first name in the leader's window, and clicking it selects the friend for
    // the picture.
    ClickControl(team, u"colorstatic_membername0");
    co_await Wait(500);
    SavePicture("teams-friend");
    CloseWindow(team);
}

SCRIPT(teams)
{
    StartServer({ .level = 60 });
    co_await GoToVillage();
    co_await Wait(1500);
    co_await GatherTeam();
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
