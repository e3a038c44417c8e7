// An experienced hero measures himself with others: reads the hall of fame, looks for a match, fights in the league.
#include "demo/server/Cues.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Wishes.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/league/CFLG3ApplyDlg.h"
#include "dialogs/league/CFLG3MatchDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/pvp/CFCombatDlg.h"
#include "dialogs/pvp/CFHallofFameDlg.h"
#include "dialogs/pvp/CFPKAcceptDlg.h"
#include "game/cltClient.h"

#include <tuple>

using namespace demo;

static Script ReadHall()
{
    // The boards differ, but the search button is at the same distance from the corner of each, so
    // one point serves all three.
    constexpr Point search{ 392, 16 }; // on each board
    pclClient->GetOrOpenDialog<CFHallofFameDlg>();
    co_await Wait(800);
    // Each entry holds a tab, a tab within it and the picture's name. An empty second name means
    // that there is no inner tab; the first character is tested, since the pointer itself is never
    // null.
    for (const auto& [tab, subTab, picture] : { std::tuple{ u"button_leaguerank", u"", "hall-league" },
             { u"button_guildindunrank", u"button_personindunrank", "hall-dungeon" },
             { u"button_bfserverfightrank", u"", "hall-fame" } })
    {
        ClickControl(CFHallofFameDlg::kId, tab);
        co_await Wait(300);
        if (*subTab)
            ClickControl(CFHallofFameDlg::kId, subTab);
        co_await Wait(300);
        // Asked for anew on each round, after the tabs were clicked and had time to change the
        // board.
        const Rect board = PlaceOf(CFHallofFameDlg::kId, u"imagestatic_childpos");
        ClickAt({ board.left + search.x, board.top + search.y });
        // Each search ends in a message box. It has to be answered before the picture, or it would
        // cover the board and take the next round's clicks.
        co_await Until(
            "the question", [] { return IsOpen(CFMsgBoxDlg::kId); }, 5'000);
        ClickControl(CFMsgBoxDlg::kId, u"button_OK");
        co_await Wait(1000);
        SavePicture(picture);
    }
    pclClient->CloseDialog(CFHallofFameDlg::kId);
}

static Script LookForMatch()
{
    // Runs the menu button's action directly instead of clicking it, so this works wherever the
    // menu is on the screen.
    pclClient->GetOrOpenDialog<CFShortCutMenuDlg>()->RunButtonStep(kCombatButton, true);
    co_await Until(
        "the rooms", [] { return IsOpen(CFCombatDlg::kId); }, 5'000);
    co_await Wait(800);
    const Rect list = PlaceOf(CFCombatDlg::kId, u"listbox_combatlist");
    // 34 below the top of the list is meant to fall on a row of rooms, past the header.
    ClickAt({ list.left + 100, list.top + 34 });
    co_await Wait(500);
    SavePicture("combat-rooms");
    pclClient->CloseDialog(CFCombatDlg::kId);
}

static Script FightDuel()
{
    // The server makes another player challenge the hero; the script only has to accept.
    AskServer([](GamePeer& player) { Grant(player, u"duel", kOtherPlayers[1]); });
    co_await Until(
        "the challenge", [] { return IsOpen(CFPKAcceptDlg::kId); }, 5'000);
    co_await Wait(500);
    SavePicture("duel-challenge");
    ClickControl(CFPKAcceptDlg::kId, u"button_accept");
    // The fight may begin only when the duel really runs, and the script ends only back in the
    // village. Without the first wait FightToTheEnd could start while he is still on his way.
    co_await Until("the duel", IsFighting);
    co_await FightToTheEnd();
    co_await Until("the end of the duel", IsInVillage);
}

static Script LookAtLeague()
{
    // The server opens the league for the hero. The window comes by itself, so nothing is clicked
    // for it.
    AskServer([](GamePeer& player) { Grant(player, u"league"); });
    co_await Until(
        "the league", [] { return IsOpen(CFLG3ApplyDlg::kId); }, 5'000);
    co_await Wait(800);
    SavePicture("league-open");
    AskServer([](GamePeer& player) { BeginLeagueMatches(player); });
    // The same window goes over from applying to matches, so being open says nothing; its status
    // must be asked. The button for the table is pressed only after that.
    co_await Until(
        "the matches", [] { return pclClient->GetDialog<CFLG3ApplyDlg>()->GetStatus() == CFLG3ApplyDlg::kMatches; },
        5'000);
    co_await Wait(300);
    ClickControl(CFLG3ApplyDlg::kId, u"button_detailview");
    co_await Until(
        "the table", [] { return IsOpen(CFLG3MatchDlg::kId); }, 5'000);
    co_await Wait(1500);
    SavePicture("league-matches");
    // The table is closed before the window it was opened from, and both are gone before the duel,
    // where they would be in the way.
    pclClient->CloseDialog(CFLG3MatchDlg::kId);
    pclClient->CloseDialog(CFLG3ApplyDlg::kId);
}

SCRIPT(rivals)
{
    StartServer({ .level = 25 });
    co_await GoToVillage();
    co_await Wait(2000);
    co_await ReadHall();
    co_await LookForMatch();
    co_await LookAtLeague();
    // The duel comes last because it takes him out of the village; the parts before it only open
    // windows and close them again.
    co_await FightDuel();
    co_await Wait(1000);
    SavePicture("after-the-duel");
}
