// Meets a pack of foxes and fights them: each member strikes with what he has, until the last fox lies.
#include "client/cltClient.h"
#include "client/present/cltBattleCharManager.h"
#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/tour/Eyes.h"
#include "demo/tour/Hands.h"
#include "demo/tour/Tour.h"
#include "dialogs/pvp/CFBattleCharMenu.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"

using namespace demo;

static constexpr int32_t kOwnSlot = 1;

static bool IsFighting() { return pclClient->GetBattleManager()->GetBattleState() == cltBattleManagerClient::kRunning; }

// The selected one is the player's, and can act.
static const cltBattleChar* FindActor()
{
    const cltBattleCharManager& figures = *pclClient->GetBattleChars();
    const cltBattleChar* const selected = figures.GetBattleChar(figures.GetSelected());
    const bool ready = figures.GetSelected() && selected->GetOwner() == kOwnSlot && selected->CanAct();
    return ready && pclClient->GetBattleManager()->IsOwnTeamTurn() ? selected : nullptr;
}

static const cltBattleChar* FindEnemy()
{
    const cltBattleCharManager& figures = *pclClient->GetBattleChars();
    for (int32_t i = 1; i < cltBattleCharManager::kChars; i++)
        if (figures.IsActive(i) && figures.GetBattleChar(i)->GetOwner() != kOwnSlot &&
            figures.GetBattleChar(i)->GetLife() > 0)
            return figures.GetBattleChar(i);
    return nullptr;
}

// Casts the first skill when it is ready, else strikes.
static Script Act(const cltBattleChar& actor, const cltBattleChar& enemy, int32_t& picture)
{
    constexpr int32_t kFirstSkill = 5, kMostPictures = 40;
    const auto* const menu = pclClient->GetDialog<CFBattleCharMenu>();
    const cltBattleMsgRecord* const skill = menu ? menu->GetCommand(actor.GetSquadSlot(), kFirstSkill) : nullptr;
    if (skill && skill->usable)
    {
        ClickControl(CFBattleCharMenu::kId, u"button_cmd6");
        co_await Wait(300);
    }
    const Rect place = enemy.GetScreenRect();
    ClickAt({ (place.left + place.right) / 2, (place.top + place.bottom) / 2 });
    for (int32_t i = 0; i < 5 && picture < kMostPictures; i++)
    {
        co_await Wait(350);
        SavePicture(Format("battle-%02d", ++picture).c_str());
    }
}

SCRIPT(battle)
{
    co_await GoToVillage();
    co_await Wait(1500);
    GetServer().Do(
        [](LoopbackServer& server) { server.ForEachPlayer([](GamePeer& player) { StartBattle(player, 0); }); });
    co_await Until("the battle", IsFighting);
    int32_t picture = 0;
    while (IsFighting())
    {
        co_await Until("the squad's turn", [] { return !IsFighting() || (FindActor() && FindEnemy()); });
        if (const cltBattleChar* const actor = IsFighting() ? FindActor() : nullptr)
            co_await Act(*actor, *FindEnemy(), picture);
        co_await Wait(200);
    }
    const cltPersonInfoChild* const person = FindPerson(kOwnSlot);
    Expect(IsInVillage(), "the hero stands on the road again");
    Expect(person && !FindCharacterById(3501), "the foxes are gone");
    co_await Wait(1500);
    SavePicture("after-the-battle");
}
