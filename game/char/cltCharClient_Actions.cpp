// What characters do where they stand: wait, follow, strike, die.
#include "core/Random.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/CharActions.h"
#include "game/char/KindVoices.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltKindInfo.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/world/cltMapCommon.h"
#include "net/GameRequest.h"
#include "net/records/Battle.h"
#include "net/records/EventContents.h"

namespace
{
    // Numbers of actions, which are also compared with the animation that is shown. 7 and 3 take
    // turns in ReturnToIdle.
    enum Action : int32_t
    {
        kWait = 1,
        kRestless = 2, // in peace
        kOnGuard = 3,
        kFight = 7,
        kDie = 14,
        kTreadWater = 28,
        kTimedStateWait = 80,
        kCheers = 86,
        kIsSad = 87,
        kSaysYes = 1021,
        kSaysNo = 1022,
    };
}

// The field under his feet goes before the state of the event, but it is looked up only in an
// event of type 3 and on a loaded map. In any other event, field stays 0 and the part he has
// reached decides.
int32_t cltCharClient::FindEventAction() const
{
    using Part = EventContentsPart;
    constexpr int32_t quiz = 3;
    const EventContents& event = hero.eventContents;
    const int32_t field = event.type == quiz && map ? map->GetFieldObjectAt(GetMapX(), GetMapY()) : 0;
    return field == kYesField                                        ? kSaysYes
           : field == kNoField                                       ? kSaysNo
           : event.part == Part::kWon || event.part == Part::kWonToo ? kCheers
           : event.part == Part::kOut                                ? kIsSad
                                                                     : 0;
}

// A gesture begins with a movement, goes on with another, and ends with a third. 0: there is none, or no more.
static int32_t NextGestureAction(int32_t gesture, int32_t shown, bool isOver)
{
    // current is the sequence that the shown animation belongs to, or null when it is no part of a
    // gesture.
    const ActionSequence *const wanted = FindActionSequence(gesture), *const current = FindSequenceOf(shown);
    // The gesture is no longer wanted: its end movement is still played, and 0 comes only when
    // that has run out.
    if (!wanted)
        return !current || (shown == current->end && isOver) ? 0 : current->end;
    // Another gesture begins with its start at once, without the end of the old one. Within the
    // same gesture the start gives way to the loop when it is over, and the loop stays until the
    // gesture changes.
    return current != wanted || shown == wanted->end ? wanted->start
           : shown == wanted->start && isOver        ? wanted->loop
                                                     : shown;
}

// Chooses anew in each call what he shows while he waits, plays it one step further, and sets the
// model on its tile. What must play to its end is kept by looking at the animation already shown.
void cltCharClient::IdleAction()
{
    constexpr uint32_t shortest = 9'000, longest = 26'000; // milliseconds until who waits moves a little
    const uint32_t now = pclLogic->GetClock();
    moveClock = now;
    const auto rest = [&] { restless = { now, shortest + uint32_t(RandomBelow(int32_t(longest - shortest))) }; };

    constexpr int32_t firstAfloat = 19'500; // from here on they stand on the water
    const bool afloat = identity.unique.value >= firstAfloat && cltCharManager::IsNpc(identity.unique);
    const int32_t eventAction = FindEventAction();
    const auto nextGesture = [&](bool isOver)
    {
        // A movement for which this kind has no animation counts as no gesture, so the choice
        // below goes on to what comes next.
        const int32_t next = NextGestureAction(int32_t(status.motion), animation, isOver);
        return kindInfo->GetAnimations().GetAniIndex(next) >= 0 ? next : 0;
    };
    const int32_t gesture = nextGesture(false);
    // The first that applies wins: water goes before a battleground, that before an event, a
    // gesture before a forced animation, and plain waiting comes last.
    int32_t action = IsInWater() && !afloat                     ? kTreadWater
                     : status.Test(cltCharStatus::Battleground) ? kTimedStateWait
                     : eventAction                              ? eventAction
                     : gesture                                  ? gesture
                     : values.forcedAnimation.action            ? values.forcedAnimation.action
                                                                : kWait;
    // A restless movement that has begun must be chosen again in each call, else kWait would cut
    // it off after one step. Any other action still breaks it off. A first call without a time set
    // only sets one.
    if (action == kWait && animation == kRestless)
        action = kRestless;
    else if (!restless.IsSet())
        rest();
    else if (action == kWait && restless.HasCome(now) && kindInfo->GetAnimations().GetAniIndex(kRestless) > 0)
        action = kRestless;
    const ActionSequence* const sequence = FindSequenceOf(action);
    // Of a gesture only the loop repeats; its start and its end play once, like the restless
    // movement.
    const bool isOnce = action == kRestless || (sequence && sequence->loop != action);
    SetAnimation(kindInfo->GetAnimations().FindPlayableAction(action), isOnce);
    if (StepAnimation() != 0 && isOnce)
    {
        // Asked again now that the movement is over: a start gives the loop, an end gives 0. With
        // 0 he waits, and the next restless moment is drawn, 9 to 26 seconds from now.
        const int32_t next = action == gesture ? nextGesture(true) : 0;
        SetAnimation(next ? next : int32_t(kWait), 0);
        if (!next)
            rest();
    }
    MoveModelToTile();
}

bool cltCharClient::ReturnToIdle()
{
    // Plays actions 7 and 3 in turn, changing when one has run to its end. The order is finished
    // only when neither a battle nor a tutorial holds him.
    SetAnimation(idleAction, 1);
    if (StepAnimation() != 0)
        idleAction = idleAction == kFight ? kOnGuard : kFight;
    if (!IsInBattle() && !(status.Test(CharState::TutorialToDo)))
        FinishOrder(1);
    return true;
}

// Goes to the enemy, strikes, and asks the server for the battle.
int32_t cltCharClient::StepAttack()
{
    // The stage is kept in subOrder from call to call. He approaches until he is near, turns and
    // swings in kReach, and in kStrike plays the blow to its end before the server is asked. A
    // result of -1 ends the order, 1 goes on with it.
    enum Stage : int32_t
    {
        kReach = 2,
        kStrike = 4,
        kApproach = 5,
    };
    constexpr int32_t over = -1, goesOn = 1, usualReach = 1, timedReach = 5;
    constexpr uint32_t touchPause = 1000;
    const cltCharClient* const target =
        owner->IsCharActive(attackTarget.slot) ? owner->GetChar(attackTarget.slot) : nullptr;
    // A slot can have passed to another character since the order was given, so the unique is
    // compared too.
    if (!target || target->GetCharUnique() != attackTarget.unique || GetInHouse())
        return over;
    const bool timed = target->GetStatus().Test(cltCharStatus::Battleground);
    // On a battleground nobody fights while timer 3 runs for either of the two; the player is told
    // and the order ends.
    if (timed && ((GetEffectTimer(3) && GetEffectTimer(3)->running) ||
                     (target->GetEffectTimer(3) && target->GetEffectTimer(3)->running)))
    {
        pclClient->ShowNotifyMsg(u"", GetText_Notify(3088));
        return over;
    }

    // Counted from edge to edge: at a distance of 4 with half sizes 1 and 2 there is 1 left, which
    // is near. On a battleground up to 5 may be left.
    const int32_t size = GetHalfSize() + target->GetHalfSize();
    const bool near = GetTileDistance(target) - size <= (timed ? timedReach : usualReach);
    switch (subOrder)
    {
        case kApproach:
            if (!near)
            {
                // Set again in each step, since the target may walk on. If the walk ends with more
                // than 1 tile left between them, he gives up.
                SetDestination(target->GetMapX(), target->GetMapY());
                return StepMove(0) == 1 && GetTileDistance(target) - size > usualReach ? over : goesOn;
            }
            if (!CanAttackTarget(attackTarget.slot)) // another has been faster
                return over;
            subOrder = kReach;
            [[fallthrough]];
        case kReach:
            if (near)
            {
                FaceTile(target->GetMapX(), target->GetMapY());
                EndStep();
                StepAttackSwing();
                return goesOn;
            }
            // The target has moved out of reach: who can walk goes after it again, who cannot
            // gives up.
            if (!HasKindFlag(KindFlag::MOVE))
                return over;
            subOrder = kApproach;
            return goesOn;
        case kStrike:
        {
            SetAnimation(attackAnimation, 1);
            if (StepAnimation() == 0)
                return goesOn;
            orderLock = 0;
            const uint32_t now = pclLogic->GetClock();
            // At most one challenge a second: with the last one at 10000 he still waits at 11000
            // and asks at 11001. Until then the order goes on.
            if (now - touchClock <= touchPause)
                return goesOn;
            // HuntingModeStep reads this clock too, to learn whether the hunt came to blows.
            touchClock = now;
            const CharIdentity& him = target->identity;
            SendMsg(cltMsg(BattleChallenge::kType, BattleChallenge{ him.unique, him.serialNum, him.value }));
            return over;
        }
        default: return over;
    }
}

bool cltCharClient::SetDying()
{
    constexpr uint32_t liesFor = 2999;
    // Called again and again while he lies there. Only the call for which the base class returns
    // true ends the hero's walk and plays the cry; the animation goes on in each.
    const bool first = cltCharCommon::SetDying();
    if (first && IsOwn())
        BeginWalk();
    if (first)
    {
        deathClock = 0;
        if (const int32_t cry = kindInfo ? kindInfo->GetSoundEvent(kindvoice::kDies) : 0)
            pclLogic->QueueEffectSound(int16_t(cry));
    }
    SetAnimation(kDie, 1);
    if (StepAnimation() == 0)
        return first;
    const uint32_t now = pclLogic->GetClock();
    // The time counts from the end of the fall, not from the death. An NPC loses its model when
    // more than 2999 milliseconds have passed since; others keep lying.
    if (deathClock == 0)
        deathClock = now;
    else if (cltCharManager::IsNpc(identity.unique) && now - deathClock > liesFor)
        RemoveModel();
    return first;
}
