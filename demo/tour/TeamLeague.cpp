// An experienced hero forms a team for the league, invites a friend and fights a match.
#include "core/WindowIds.h"
#include "demo/server/Wishes.h"
#include "demo/tour/Field.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/league/CFBFTeamLeagueApplyDlg.h"
#include "dialogs/league/CFBFTeamLeagueMatchListDlg.h"
#include "dialogs/league/CFBFTeamLeagueRewardBoardDlg.h"
#include "dialogs/league/CFBFTeamLeagueRoominfoBaseDlg.h"
#include "dialogs/league/CFBFTeamLeagueSelectSolDlg.h"
#include "dialogs/league/CFBFTeamLeagueShowApplySolDlg.h"
#include "dialogs/league/CFBFTeamLeagueVsDlg.h"
#include "dialogs/league/CFBFTeamSelectUserMode.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/cltClient.h"
#include "net/GameMsg.h"
#include "net/records/BattleField.h"
#include "net/records/SolHall.h"

using namespace demo;

// The lambda copies `dialog`, because the returned Pause is awaited after this function has ended
// and its parameter is gone. The limit of 30'000 is wider than the 5'000 that other scripts give a
// window.
static Pause Opened(WindowId dialog, const char* what)
{
    return Until(
        what, [=] { return IsOpen(dialog); }, 30'000);
}

// Expects the league's apply window to be open and ends with the team's room and the invitation
// still on the screen. Each click is followed by a wait for the window it opens, and then by a
// short rest, so that the next click meets a finished layout.
static Script FormTeam()
{
    static constexpr WindowId invitation = kBFTeamPartyInviteWindow;
    ClickControl(CFBFTeamLeagueApplyDlg::kId, u"button_apply");
    co_await Opened(CFBFTeamSelectUserMode::kId, "the sizes of teams");
    co_await Wait(300);
    SavePicture("team-sizes");
    ClickControl(CFBFTeamSelectUserMode::kId, u"button_apply");
    co_await Opened(CFBFTeamLeagueShowApplySolDlg::kId, "who goes along");
    co_await Wait(300);
    ClickControl(CFBFTeamLeagueShowApplySolDlg::kId, u"button_sol_0");
    co_await Opened(CFBFTeamLeagueSelectSolDlg::kId, "the squad");
    co_await Wait(300);
    SavePicture("team-mercenaries");
    // The script has the server send this page of its own accord; no click here asks for it. Only
    // the first place of page 1 is filled in, and the wait that follows gives the client time to
    // take the message in before the picture.
    AskServer(
        [](GamePeer& player)
        {
            HallLeaguePageNews news{ .page = 1 };
            news.places[0] = { .kind = 11, .level = 12 };
            player.Send(GAMEMSG_RESPONSE_TGAMEMSG, news);
        });
    co_await Wait(800);
    SavePicture("team-hall");
    // The button belongs to the window from which the squad was opened, not to the squad's own
    // window.
    ClickControl(CFBFTeamLeagueShowApplySolDlg::kId, u"button_ok");
    co_await Opened(CFBFTeamLeagueRoominfoBaseDlg::kId, "the team");
    // The invitation is opened directly through the client, without a click on any button, and
    // created first if there is none yet.
    pclClient->GetOrOpenDialog(invitation)->Show();
    co_await Wait(300);
    const Rect box = PlaceOf(invitation, u"editbox_charname");
    // Typed text needs a place to go, so the edit box is clicked first: 20 to the right of its
    // left edge and halfway down. A box from top 100 to bottom 120 is hit at 110.
    ClickAt({ box.left + 20, (box.top + box.bottom) / 2 });
    Type("Mira");
    ClickControl(invitation, u"button_invate");
    co_await Wait(800);
    SavePicture("team-room");
}

// The windows come in a fixed order: apply window, room, list of matches, opponents, fight,
// reward. The apply window stays open behind the others until the opponents have been shown.
SCRIPT(teamleague)
{
    StartServer({ .level = 25 });
    co_await GoToVillage();
    co_await Wait(1500);
    AskServer([](GamePeer& player) { Grant(player, u"team league"); });
    co_await Opened(CFBFTeamLeagueApplyDlg::kId, "the team league");
    co_await Wait(800);
    SavePicture("team-open");
    co_await FormTeam();
    // The list comes because the script tells the server to send it. The click on `button_renew`
    // further down then makes the client ask by itself.
    AskServer([](GamePeer& player) { player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_MATCHLIST, TeamLeagueMatches()); });
    co_await Opened(CFBFTeamLeagueMatchListDlg::kId, "the matches");
    ClickControl(CFBFTeamLeagueMatchListDlg::kId, u"button_renew");
    co_await Wait(600);
    SavePicture("team-matches");
    // List and room are closed before the script waits for the opponents, so the picture of them
    // is taken without these two in the way.
    for (const WindowId dialog : { CFBFTeamLeagueMatchListDlg::kId, CFBFTeamLeagueRoominfoBaseDlg::kId })
        pclClient->CloseDialog(dialog);
    co_await Opened(CFBFTeamLeagueVsDlg::kId, "the opponents");
    co_await Wait(300);
    SavePicture("team-versus");
    pclClient->CloseDialog(CFBFTeamLeagueApplyDlg::kId);
    // No limit is given here, so the default of Until applies, unlike in the waits made by Opened.
    co_await Until("the match", IsFighting);
    co_await FightToTheEnd();
    co_await Opened(CFBFTeamLeagueRewardBoardDlg::kId, "the reward");
    co_await Wait(1500);
    SavePicture("team-reward");
}

// Goes from the village to a field where others fight, and returns once the menu with the way out
// is open. The onlooker script runs it twice, so it must leave nothing behind that would hinder a
// second visit.
static Script WatchMatch()
{
    static constexpr WindowId kList = CFBFTeamLeagueMatchListDlg::kId;
    constexpr int32_t kRowHeight = 24;
    AskServer([](GamePeer& player) { player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_MATCHLIST, TeamLeagueMatches()); });
    co_await Opened(kList, "the matches");
    ClickControl(kList, u"button_renew");
    co_await Wait(800);
    const Rect list = PlaceOf(kList, u"listbox_fight");
    // Skips one band of 24 and hits the middle of the next: 24 + 12 is 36 below the top of the
    // list.
    ClickAt({ (list.left + list.right) / 2, list.top + kRowHeight + kRowHeight / 2 });
    co_await Wait(300);
    ClickControl(kList, u"button_observe");
    co_await Until("the field where others fight", IsOnField);
    co_await Opened(CFBattleFieldCommandMenuDlg::kId, "the way out");
}

// Looks at three buttons of the command menu: `button_menu13` must be offered, `button_menu11` and
// `button_upgrade` must not. Only these three are examined, so a new order on another button needs
// a check of its own here.
static bool MayOnlyLeave()
{
    static constexpr WindowId kMenu = CFBattleFieldCommandMenuDlg::kId;
    return IsOffered(kMenu, u"button_menu13") && !IsOffered(kMenu, u"button_menu11") &&
           !IsOffered(kMenu, u"button_upgrade");
}

// Others fight on a battlefield. Whoever looks on can leave when he likes, and orders nobody.
SCRIPT(onlooker)
{
    StartServer({ .level = 25 });
    co_await GoToVillage();
    co_await Wait(1500);
    co_await WatchMatch();
    co_await Wait(3000);
    SavePicture("onlooker-field");
    Expect(MayOnlyLeave(), "he may leave, and nothing else");
    Expect(!IsOpen(CFBFTeamLeagueMatchListDlg::kId), "the list of matches is out of the way");
    const cltBFOBJUnit* hut = nullptr;
    // Every object is visited and the last one with hit points left wins; without any, `hut` stays
    // null and the check after the clicks reports it.
    FieldRoom().ForEachObject([&](const cltBFOBJUnit& object) { hut = object.GetHp() > 0 ? &object : hut; });
    Point at;
    // Needs both an object and a place for it on the screen, which FindOnScreen writes to `at`.
    // The left and the right click are tried in turn, and the menu is checked again after each,
    // since selecting a building is what could bring up orders.
    if (hut && FindOnScreen(hut->GetCentreCell(), at))
        for (const auto& click : { ClickAt, RightClickAt })
        {
            click(at);
            co_await Wait(500);
            Expect(MayOnlyLeave(), "a building of those who fight is not his");
        }
    Expect(hut, "a building stands there");
    SavePicture("onlooker-hut");
    ClickControl(CFBattleFieldCommandMenuDlg::kId, u"button_menu13");
    co_await Agree("onlooker-leaves");
    // Both are asked for, so that the wait does not end between the field's disappearance and the
    // village's arrival.
    co_await Until("the road", [] { return !IsOnField() && IsInVillage(); });
    co_await Wait(1500);
    SavePicture("onlooker-back");

    // The second visit lasts until the match itself ends; nothing is clicked on the field, and the
    // limit is therefore raised to 600'000.
    co_await WatchMatch();
    co_await Until(
        "the end of the match", [] { return !IsOnField() && IsInVillage(); }, 600'000);
    co_await Wait(1500);
    SavePicture("onlooker-end");
    // Counted at the very end, so that both visits and the clicks on the building are covered.
    for (const uint16_t order : { kRequestBFOrder, kRequestBFObjectAction })
        Expect(GetServer().CountReceived(order) == 0, "he has ordered nobody");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
