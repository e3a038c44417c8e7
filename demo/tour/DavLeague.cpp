// A match in the league of duels: the lobby, bans and picks, the fight, its result; then the pages, and another's
// match.
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/league/CFLOAAcceptDlg.h"
#include "dialogs/league/CFLOABanPickDlg.h"
#include "dialogs/league/CFLOALeagueInfoDlg.h"
#include "dialogs/league/CFLOAMainBGDlg.h"
#include "dialogs/league/CFLOAMatchingDlg.h"
#include "dialogs/league/CFLOAObserveDlg.h"
#include "dialogs/league/CFLOARankingListDlg.h"
#include "dialogs/league/CFLOAResultDlg.h"
#include "dialogs/league/CFLOARewardDlg.h"
#include "dialogs/league/CFLOASolDicDlg.h"
#include "dialogs/league/CFLOASolDicInfoDlg.h"
#include "dialogs/league/CFLOASwitchSolDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/cltClient.h"
#include "game/league/cltDAVCharInfo.h"
#include "game/league/cltDAVClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

using namespace demo;

// The condition copies the dialog's id, since the pause is awaited after this function has
// returned. 30 seconds is the longest the script waits for the window.
static Pause Opened(WindowId dialog, const char* what)
{
    return Until(
        what, [=] { return IsOpen(dialog); }, 30'000);
}

// Of what the list shows, the first that nobody has taken.
static bool ClickFirstFree()
{
    // The portraits' controls are numbered without gaps, from 16138 to 16238, so an index is
    // enough to find each of them.
    constexpr int32_t firstPortrait = 16138, portraits = 101;
    // While the choice isn't open this is null; the loop then does not run and the answer is
    // false.
    const auto* const screen = pclClient->GetDialog<CFLOABanPickDlg>();
    for (int32_t i = 0; screen && i < portraits; i++)
    {
        const CDUIControl* const portrait = screen->FindControl(firstPortrait + i);
        // A portrait that is hidden, or that takes no messages, can't be chosen: a click on it
        // would be lost and the turn with it.
        if (!portrait || !portrait->GetVisible() || portrait->HasOptionFlag(OBJ_OPTION_MSG_OFF))
            continue;
        // A control's place is counted from its dialog's corner, so both are added. With the
        // dialog at 100, 50 and the portrait at 30, 200 the click goes to 150, 270, which is 20
        // pixels inside the portrait.
        ClickAt({ screen->GetX() + portrait->GetX() + 20, screen->GetY() + portrait->GetY() + 20 });
        return true;
    }
    return false;
}

static bool IsToChoose()
{
    const auto& turn = pclClient->GetDAVChars().GetTurn();
    // Leans on the order of the phases: what lies from kDAVHeroPick to kDAVPick is a time to
    // choose. Outside that range the answer is false even if the turn is the player's.
    return turn.isMine && turn.phase >= kDAVHeroPick && turn.phase <= kDAVPick;
}

// The window of the places ends the choosing, so ChooseSquad's loop and its wait for a turn both
// look for it.
static bool HasPlaces() { return IsOpen(CFLOASwitchSolDlg::kId); }

// Who is slow has somebody chosen for him.
static Script ChooseSquad()
{
    // The phase last photographed. It starts at 0, so the first phase with another number gets its
    // picture.
    int32_t pictured = 0;
    while (!HasPlaces())
    {
        // Wakes for the places too: after the last pick no turn comes any more, and the wait would
        // run out.
        co_await Until(
            "the player's turn", [] { return IsToChoose() || HasPlaces(); }, 20'000);
        co_await Wait(300);
        // Kept from before the click, as the turn may pass on during the waits below; the picture
        // is named after this phase.
        const int32_t phase = pclClient->GetDAVChars().GetTurn().phase;
        // The turn may have ended during the pause, or no portrait may be free yet. Either way the
        // loop begins again, and ends if the places have opened meanwhile.
        if (!IsToChoose() || !ClickFirstFree())
            continue;
        co_await Until(
            "the button", [] { return IsOffered(CFLOABanPickDlg::kId, u"button_select") || !IsToChoose(); }, 5'000);
        co_await Wait(200);
        // When the turn has run out, the choice has been made for the player, and the button is
        // left alone.
        if (!IsToChoose())
            continue;
        // Several picks in one phase give one picture. Only the last phase is remembered, so one
        // that returns after another is photographed again, under the same name.
        if (phase != pictured)
        {
            pictured = phase;
            SavePicture(phase == kDAVHeroPick ? "dav-hero" : phase == kDAVBan ? "dav-ban" : "dav-pick");
        }
        ClickControl(CFLOABanPickDlg::kId, u"button_select");
        // Time for the turn to pass on. Without it the loop could still see the old turn and click
        // a second portrait.
        co_await Wait(500);
    }
    co_await Opened(CFLOASwitchSolDlg::kId, "the places");
    co_await Wait(500);
    ClickControl(CFLOASwitchSolDlg::kId, u"button_sol_1");
    co_await Wait(300);
    SavePicture("dav-places");
    ClickControl(CFLOASwitchSolDlg::kId, u"button_sol_5");
    co_await Wait(500);
    // The button that ends it belongs to the window of bans and picks, not to that of the places,
    // hence the other id.
    ClickControl(CFLOABanPickDlg::kId, u"button_ready");
}

static Script LookAtPages()
{
    // Each tab of the lobby with the name of its picture, in the order in which they are visited.
    constexpr struct
    {
        const char16_t* tab;
        const char* picture;
    } pages[] = { { u"button_MyInfo", "dav-record" }, { u"button_MerDic", "dav-book" },
        { u"button_Rank", "dav-ranking" }, { u"button_observe", "dav-matches" }, { u"button_help", "dav-help" } };
    for (const auto& page : pages)
    {
        ClickControl(CFLOAMainBGDlg::kId, page.tab);
        co_await Wait(1200);
        SavePicture(page.picture);
    }
    // The loop has ended on the help, so the book has to be opened again before its list can be
    // clicked.
    ClickControl(CFLOAMainBGDlg::kId, u"button_MerDic");
    co_await Wait(300);
    ClickControl(CFLOASolDicDlg::kId, u"button_selectSol");
    co_await Wait(300);
    const Rect list = PlaceOf(CFLOASolDicDlg::kId, u"colorstatic_scroll");
    // The rows are not controls with names of their own, so a point in the list is clicked: with
    // its corner at 200, 150 that is 230, 190.
    ClickAt({ list.left + 30, list.top + 40 });
    co_await Opened(CFLOASolDicInfoDlg::kId, "a mercenary's page");
    co_await Wait(500);
    ClickControl(CFLOASolDicInfoDlg::kId, u"button_skill1");
    co_await Wait(300);
    SavePicture("dav-mercenary");
    pclClient->CloseDialog(CFLOASolDicInfoDlg::kId);
    ClickControl(CFLOAMainBGDlg::kId, u"button_Rank");
    co_await Wait(300);
    ClickControl(CFLOARankingListDlg::kId, u"button_rankinfo");
    co_await Wait(500);
    SavePicture("dav-tiers");
}

static Script OpenLobby()
{
    // Runs the menu button's step directly instead of clicking it, and opens the menu first if it
    // isn't there.
    pclClient->GetOrOpenDialog<CFShortCutMenuDlg>()->RunButtonStep(kLeagueOfAllButton, true);
    co_await Opened(CFLOAMainBGDlg::kId, "the lobby");
    co_await Wait(800);
}

SCRIPT(davleague)
{
    StartServer({ .level = 25 });
    co_await GoToVillage();
    co_await Wait(1500);
    co_await OpenLobby();
    SavePicture("dav-lobby");
    ClickControl(CFLOALeagueInfoDlg::kId, u"button_GameStart");
    co_await Opened(CFLOAMatchingDlg::kId, "the search");
    co_await Wait(1500);
    SavePicture("dav-search");
    // Nothing is clicked to get an opponent: the search has the 30 seconds of Opened to find one.
    co_await Opened(CFLOAAcceptDlg::kId, "an opponent");
    co_await Wait(800);
    SavePicture("dav-opponent");
    ClickControl(CFLOAAcceptDlg::kId, u"button_ok");
    co_await Opened(CFLOABanPickDlg::kId, "the choice");
    co_await Wait(800);
    co_await ChooseSquad();
    co_await Until("the match", IsFighting);
    // IsFighting tells that there is a battle, not which kind, so that is asked separately.
    Expect(pclClient->GetDAV().IsInDAVBattle(), "it is one of the league");
    co_await FightToTheEnd("dav-fight");
    co_await Opened(CFLOAResultDlg::kId, "the result");
    co_await Wait(1500);
    SavePicture("dav-tier");
    // The same window is photographed twice, about 1.5 and 6.5 seconds after it opens, as its
    // contents change in between.
    co_await Wait(5000);
    SavePicture("dav-result");
    ClickControl(CFLOAResultDlg::kId, u"button_exit");
    // Leaving the result leads back to the lobby without OpenLobby, and LookAtPages needs it open.
    co_await Opened(CFLOAMainBGDlg::kId, "the lobby again");
    co_await Wait(800);
    co_await LookAtPages();
}

SCRIPT(davwatch)
{
    StartServer({ .level = 25 });
    co_await GoToVillage();
    co_await Wait(1500);
    co_await OpenLobby();
    ClickControl(CFLOAMainBGDlg::kId, u"button_observe");
    co_await Until(
        "the matches",
        []
        {
            // The list is null until its window is there, and may be empty for a while after that.
            // A click before the first row has come would choose nothing.
            const auto* const list = Find<CDUIListBox>(CFLOAObserveDlg::kId, u"listbox_observe");
            return list && list->GetCount() > 0;
        },
        10'000);
    co_await Wait(500);
    const Rect list = PlaceOf(CFLOAObserveDlg::kId, u"listbox_observe");
    ClickAt({ list.left + 100, list.top + 70 });
    co_await Wait(300);
    ClickControl(CFLOAObserveDlg::kId, u"button_obverse");
    co_await Until("the match", IsFighting);
    // The fight is not the player's, so the script steers nothing: it lets nine seconds of it pass
    // and does not wait for its end.
    co_await Wait(9000);
    SavePicture("dav-watched");
}
