/*
 * Plays a battle for the tour by reading the client's figures and clicking like a player.
 * FightToTheEnd loops while a battle runs: it waits until FindActor and FindEnemy both find
 * someone, then lets Act choose a skill or a plain blow and click the enemy. What is selected and
 * whose turn it is are read afresh from the battle manager each round. StrengthenSquad is apart
 * from this: it changes the squad on the server's side.
 */
#include "demo/tour/Fight.h"

#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/world/Fighting.h"
#include "dialogs/battle/BattleCommandMenu.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltOrderManager.h"
#include "game/cltClient.h"
#include "present/cltBattleCharManager.h"

namespace demo
{
    bool IsFighting() { return pclClient->GetBattleManager().IsRunning(); }

    void StrengthenSquad(int32_t level)
    {
        AskServer(
            [level](GamePeer& player)
            {
                // Places without a kind are empty and stay so. Life is set along with the level,
                // so a wounded member is also healed to the new maximum.
                for (Fighter& member : BattlesOf(player).squad)
                    if (member.kind)
                    {
                        member.level = level;
                        member.life = MaxLife(level);
                    }
            });
    }

    // The selected one is the player's, and can act.
    static const cltBattleChar* FindActor()
    {
        const cltBattleCharManager& figures = pclClient->GetBattleChars();
        const cltBattleChar* const selected = figures.GetBattleChar(figures.GetSelected());
        // The selection is tested before the figure is looked into, because 0 stands for nobody
        // selected.
        const bool ready = figures.GetSelected() && selected->GetOwner() == kOwnSlot && selected->CanAct();
        return ready && pclClient->GetBattleManager().IsOwnTeamTurn() ? selected : nullptr;
    }

    static const cltBattleChar* FindEnemy()
    {
        const cltBattleCharManager& figures = pclClient->GetBattleChars();
        // Starts at 1, as 0 means no figure. The lowest number wins, so successive clicks keep to
        // one enemy until he falls.
        for (FigureId i{ 1 }; i.value < cltBattleCharManager::kChars; i.value++)
            if (figures.IsActive(i) && figures.GetBattleChar(i)->GetOwner() != kOwnSlot &&
                figures.GetBattleChar(i)->GetLife() > 0)
                return figures.GetBattleChar(i);
        return nullptr;
    }

    static bool IsAgainstEnemies(const cltBattleMsgRecord& skill)
    {
        constexpr int32_t kLastEnemyTarget = 14;
        const OrderRow* const order = pclClient->GetOrderManager().GetOrder(skill.order);
        const MagicAttribute* const magic =
            order ? pclClient->GetMagicManager().GetAttribute(order->magic, 0) : nullptr;
        // Targets up to and including 14 count as hostile: 14 passes, 15 does not. A skill without
        // an order or without magic is refused too, and Act then strikes.
        return magic && magic->target <= kLastEnemyTarget;
    }

    bool ClickEnemy()
    {
        const cltBattleChar* const enemy = FindEnemy();
        const Rect place = enemy ? enemy->GetScreenRect() : Rect();
        const Point middle = { (place.left + place.right) / 2, (place.top + place.bottom) / 2 };
        if (enemy && !IsCovered(middle)) // the village's panel closes a moment after a fight has begun
            ClickAt(middle);
        // Tells whether an enemy stands, not whether he was clicked: true is returned even when
        // something covers him and the click is left out.
        return enemy;
    }

    // Casts the first skill when it is ready and hurts, else strikes.
    static Script Act(const cltBattleChar& actor, const char* pictures, int32_t& taken)
    {
        constexpr int32_t kFirstSkill = 5, kMaxPictures = 40;
        const BattleCommandMenu* const menu = FindBattleMenu();
        // Commands are counted from 0 but the buttons from 1, so command 5 belongs to button_cmd6.
        // Without a menu there is no skill, and the plain blow remains.
        const cltBattleMsgRecord* const skill = menu ? menu->GetCommand(actor.GetSquadSlot(), kFirstSkill) : nullptr;
        if (skill && skill->usable && IsAgainstEnemies(*skill))
        {
            ClickControl(menu->GetDialogId(), u"button_cmd6");
            co_await Wait(300);
        }
        // The same click serves both cases: it picks the target of a chosen skill, or strikes when
        // none was chosen.
        ClickEnemy();
        // Five pauses of 350 give the action 1750 to play out, with or without pictures. The count
        // is the caller's and runs on over the turns, so names go from 01 to 40 and then no more
        // are taken.
        for (int32_t i = 0; i < 5; i++)
        {
            co_await Wait(350);
            if (pictures && taken < kMaxPictures)
                SavePicture(Format("%s-%02d", pictures, ++taken).c_str());
        }
    }

    Script FightToTheEnd(const char* pictures)
    {
        int32_t taken = 0;
        while (IsFighting())
        {
            // The end of the battle also ends this wait; otherwise the loop would hang after the
            // last enemy fell.
            co_await Until("the squad's turn", [] { return !IsFighting() || (FindActor() && FindEnemy()); });
            // The battle may have ended during the wait, so the actor is looked up again, and null
            // just leads to the next round.
            if (const cltBattleChar* const actor = IsFighting() ? FindActor() : nullptr)
                co_await Act(*actor, pictures, taken);
            co_await Wait(200);
        }
    }
}
