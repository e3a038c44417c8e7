// Meets a pack of foxes and fights them until the last one lies.
#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/pvp/CFBattleCharMenu.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"

using namespace demo;

SCRIPT(battle)
{
    co_await GoToVillage();
    co_await Wait(1500);
    GetServer().Do(
        [](LoopbackServer& server) { server.ForEachPlayer([](GamePeer& player) { StartBattle(player, 0); }); });
    co_await Until("the battle", IsFighting);
    co_await FightToTheEnd("battle");
    const cltPersonInfoChild* const person = FindOwnPerson();
    Expect(IsInVillage(), "the hero stands on the road again");
    Expect(person && !FindCharacterById({ 3501 }), "the foxes are gone");
    co_await Wait(1500);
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
    ClickControl(CFBattleCharMenu::kId, u"button_autobattle");
    co_await Wait(300);
    ClickControl(CFBattleCharMenu::kId, u"button_cameraeffect");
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
    StartServer({ .kind = archeress, .level = level });
    co_await GoToVillage();
    co_await Wait(1500);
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
    GetServer().Do(
        [](LoopbackServer& server) { server.ForEachPlayer([](GamePeer& player) { StartBattle(player, 1); }); });
    co_await Until("the battle", IsFighting);
    co_await FightToTheEnd("foxes");
    Expect(!FindCharacterById({ 3502 }), "the foxes are gone");
}
