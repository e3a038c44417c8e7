// Meets a pack of foxes and fights them until the last one lies.
#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/Recipes.h"
#include "dialogs/battle/CFBattleCharMenu.h"
#include "dialogs/item/CFBootyItemDlg.h"
#include "dialogs/item/CFBootyLottoDlg.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"

using namespace demo;

SCRIPT(battle)
{
    co_await GoToVillage();
    co_await Wait(1500);
    // The fight is begun on the server, for each of its players and with pack 0; the client learns
    // of it later, hence the wait for IsFighting.
    GetServer().Do(
        [](LoopbackServer& server) { server.ForEachPlayer([](GamePeer& player) { StartBattle(player, 0); }); });
    co_await Until("the battle", IsFighting);
    co_await Wait(500);
    SavePicture("battle-begins");
    Expect(!IsOpen(CFMiniMapDlg::kId), "the road's map is away");
    co_await FightToTheEnd("battle");
    // Looked up after the fight, not before it, so that no pointer has to last through the battle.
    const cltPersonInfoChild* const person = FindOwnPerson();
    Expect(IsInVillage(), "the hero stands on the road again");
    // The road must no longer know the character with the id 3501, which is how the script tells
    // that the pack was beaten.
    Expect(person && !FindCharacterById({ 3501 }), "the foxes are gone");
    co_await Wait(1500);
    // The map was away during the fight and gets some time to return before it is asked for.
    Expect(IsOpen(CFMiniMapDlg::kId), "the map is back");
    SavePicture("after-the-battle");
}

// The same fight, left to itself, with the camera at whoever acts.
SCRIPT(watch)
{
    constexpr int32_t kMaxPictures = 30;
    co_await GoToVillage();
    co_await Wait(1500);
    GetServer().Do(
        [](LoopbackServer& server) { server.ForEachPlayer([](GamePeer& player) { StartBattle(player, 0); }); });
    co_await Until("the battle", IsFighting);
    co_await Wait(2000);
    // Both buttons belong to the menu of the battle, so they can be clicked only after it has
    // begun. From here on the script gives no more orders.
    ClickControl(CFBattleCharMenu::kId, u"button_autobattle");
    co_await Wait(300);
    ClickControl(CFBattleCharMenu::kId, u"button_cameraeffect");
    // The loop ends with the fight and not with the pictures: after watch-00 to watch-29 it goes
    // on counting and waiting without saving.
    for (int32_t taken = 0; IsFighting(); taken++)
    {
        co_await Wait(700);
        if (taken < kMaxPictures)
            SavePicture(Format("watch-%02d", taken).c_str());
    }
    Expect(!FindCharacterById({ 3501 }), "the foxes are gone");
}

// The same foxes, met by somebody who has come far: she shoots, from behind her people.
SCRIPT(veteran)
{
    constexpr int32_t archeress = 16, level = 130;
    // The server is started with the chosen kind and level before the village is entered, and the
    // two checks below see whether both have reached the client.
    StartServer({ .kind = archeress, .level = level });
    co_await GoToVillage();
    co_await Wait(1500);
    // The first of her squad, slot 0, is the one whose kind was chosen.
    Expect(FindOwnPerson()->GetSol(0)->GetKind() == archeress, "she is who was chosen");
    Expect(FindOwnPerson()->GetLevel() == level, "and has come as far");
    SavePicture("veteran");
    GetServer().Do(
        [](LoopbackServer& server) { server.ForEachPlayer([](GamePeer& player) { StartBattle(player, 0); }); });
    co_await Until("the battle", IsFighting);
    co_await FightToTheEnd("veteran");
    Expect(!FindCharacterById({ 3501 }), "the foxes are gone");
}

// A fight that begins while the road still fills: the pack is announced once more in the midst of it.
SCRIPT(foxes)
{
    co_await GoToVillage();
    co_await Wait(1500);
    // Pack 1 this time, so it is 3502 and not 3501 that must be gone at the end.
    GetServer().Do(
        [](LoopbackServer& server) { server.ForEachPlayer([](GamePeer& player) { StartBattle(player, 1); }); });
    co_await Until("the battle", IsFighting);
    co_await FightToTheEnd("foxes");
    Expect(!FindCharacterById({ 3502 }), "the foxes are gone");
}

// What two packs leave behind: first all of it is staked on one kind, then the rest is taken as it is.
SCRIPT(booty)
{
    // Static, so that the lambdas below can use them without a capture.
    static constexpr WindowId window = CFBootyItemDlg::kId, prize = CFBootyLottoDlg::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    // What he owns before the first fight; the checks below count from here.
    const int32_t leather = CountThings(kLeather), herbs = CountThings(kHerbs);
    // Two rounds: after pack 0 the booty is staked, after pack 1 the loop is left with the window
    // still open, and the code below it takes everything.
    for (const size_t pack : { 0, 1 })
    {
        // The pack's number is copied into the request, which therefore does not depend on the
        // loop's variable.
        AskServer([pack](GamePeer& player) { StartBattle(player, pack); });
        co_await Until("the battle", IsFighting);
        co_await FightToTheEnd();
        co_await Wait(1500);
        SavePicture(pack ? "booty-more" : "booty-left");
        ClickControl(CFShortCutMenuDlg::kId, u"button_booty");
        co_await Until("what the beaten left", [] { return IsOpen(window); });
        co_await Wait(400);
        if (pack)
            break;
        // A kind has to be chosen in the list before button_lotto stakes the booty on it.
        ClickControl(window, u"imagestatic_list_0");
        co_await Wait(300);
        SavePicture("booty-chosen");
        ClickControl(window, u"button_lotto");
        co_await Wait(2500);
        SavePicture("booty-staked");
        co_await Until("what he has won", [] { return IsOpen(prize); });
        co_await Wait(400);
        SavePicture("booty-won");
        // Winning must bring at least two pieces of leather and no herbs: with 3 and 4 before, 5
        // or more and still 4 now.
        Expect(CountThings(kLeather) > leather + 1 && CountThings(kHerbs) == herbs, "all of it is of one kind");
        // One click at the prize must close both windows, or the second round would find an old
        // one open and go on too early.
        ClickControl(prize, u"button_lotto");
        co_await Wait(300);
        Expect(!IsOpen(window) && !IsOpen(prize), "both windows are gone");
    }
    SavePicture("booty-again");
    ClickControl(window, u"button_getall");
    co_await Until("the rest", [] { return !IsOpen(window); });
    // The first round left the herbs as they were, so one more than at the start comes from this
    // pack alone.
    Expect(CountThings(kHerbs) == herbs + 1, "he has taken it as it was");
    // The button is offered only while booty waits, so it must have vanished with the last of it.
    Expect(!Find<CDUIControl>(CFShortCutMenuDlg::kId, u"button_booty")->GetVisible(), "nothing waits any more");
    SavePicture("booty-taken");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
