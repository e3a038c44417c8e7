// One step of a character's order a frame, and the animation that goes with it.
#include "base/NProfiler.h"
#include "core/Random.h"
#include "game/OddNews.h"
#include "game/PlayerNews.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharCommon.h"
#include "game/char/cltEmoManager.h"
#include "game/char/cltMessage.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/Texts.h"
#include "game/world/cltMapCommon.h"

#include <algorithm>

static constexpr uint32_t kFrameTime = 33;   // milliseconds of an animation's frame
static constexpr uint32_t kSwingPause = 999; // between two attacks
static constexpr int32_t kAttackTimeOut = 5000;
static constexpr uint32_t kNoticeColour = 0xDCDCDC;

// Action numbers, which the kind's animation table turns into entries; a negative entry means that
// the kind lacks the animation.
enum CharAnimation
{
    kUsualAttack = 7,
    kCast = 9,
    kAction = 11,
};

static uint32_t Now() { return pclLogic->GetClock(); }

// --- Taking orders ---------------------------------------------------------------------------------------------------

bool cltCharCommon::SetPendingOrder(const cltOrderData& order)
{
    // Nothing replaces a pending death. An order with flag 1, such as the stop after a finished
    // walk, gives way to a waiting order with another flag, so it cannot wipe that out.
    if (pendingOrder.kind == OrderKind::Die || (!pendingOrder.IsEmpty() && pendingOrder.flag != 1 && order.flag == 1))
        return false;
    StandUp();
    pendingOrder = order;
    return true;
}

void cltCharCommon::StandUp()
{
    if (status.motion && GetRequestedState())
        cltEmoManager::RequestState(*this, 0);
}

// His own: in a house and on a battlefield the slots' numbers are other people's.
void cltCharCommon::FinishOrder(uint8_t flag)
{
    cltOrderData stop;
    // The stop goes through SetPendingOrder and can be turned down there. Sent from a step, it is
    // taken in a later frame, because Action takes orders before it steps them.
    BuildStop(stop, flag);
    SetPendingOrder(stop);
}

int32_t cltCharCommon::QueueCommand(const CharCommand& command)
{
    // -1 means that there is no queue or that it is full. Otherwise the index of the command is
    // returned, which holds only until Action empties the queue.
    if (!commands || commands->size() >= kCommands)
        return -1;
    commands->push_back(command);
    return int32_t(commands->size()) - 1;
}

// Who has signed up for a match does not fight on the road. He is told why.
static bool MayStartFight(const cltCharStatus& status)
{
    constexpr int32_t kAwaitsMatch = 3004, kOnStages = 3238;
    const bool awaits = status.Test(cltCharStatus::BattlegroundApplied),
               onStages = status.Test(cltCharStatus::PopStage);
    if (awaits || onStages)
        ShowLine(NotifyText(awaits ? kAwaitsMatch : kOnStages));
    return !awaits && !onStages;
}

void cltCharCommon::TakePendingOrder()
{
    const OrderKind next = pendingOrder.kind;
    if (next == OrderKind::Wait)
        return;
    // These three get through a locked or inactive character; any other order stays pending and is
    // tried again next frame.
    const bool always = next == OrderKind::Die || next == OrderKind::Dead || next == OrderKind::Order37;
    if (!always && (orderLock || !owner->IsCharActive(slot)))
        return;
    // Copied first, because Init clears the pending order and the switch still needs its
    // parameters. An order refused below is therefore used up, and the current one goes on.
    const cltOrderData order = pendingOrder;
    pendingOrder.Init();
    if (order.flag == 0)
        OnOrderTaken();

    const bool canMove = HasKindFlag(KindFlag::MOVE);
    // Clears the attack target, so it has to run before BeginAttack sets a new one.
    const auto take = [&]
    {
        ResetAttackTarget();
        EndStep();
        currentOrder = order;
    };
    switch (order.kind)
    {
        case OrderKind::Stop:
        case OrderKind::Stop2:
        case OrderKind::Dead: take(); break;
        case OrderKind::Move:
        case OrderKind::MoveAndFinish:
            if (!canMove)
                break;
            take();
            SetDestination(order.Parameter<int16_t>(0), order.Parameter<int16_t>(2));
            break;
        case OrderKind::Rush:
            if (!canMove)
                break;
            take();
            SetDirectionBits(order);
            break;
        case OrderKind::Attack:
        {
            const CharSlot target = owner->GetSlotById(order.Parameter<ShortCharId>(0));
            if (slot != kOwnSlot || !CanAttackTarget(target) || !MayStartFight(status))
                break;
            take();
            subOrder = 2;
            BeginAttack(target);
            break;
        }
        case OrderKind::Follow:
            take();
            BeginAttack({ order.Parameter<int16_t>(0) });
            break;
        case OrderKind::Die:
            take();
            animationFrame = animationPlays = 0;
            break;
        // Undoes a death: the lock and the dying mark are cleared and the master gets 1 life. The
        // kind is changed after take(), which would otherwise overwrite it, and the next step
        // clears the stop.
        case OrderKind::Order37:
            orderLock = 0;
            dying = false;
            if (person)
                person->GetMaster().SetLife(1);
            take();
            currentOrder.kind = OrderKind::Stop;
            break;
        case OrderKind::Magic:
        case OrderKind::MagicAgain:
            take();
            // A cast that was cut short may have left this set, and the new one would then never
            // take effect.
            magicEvent = false;
            break;
        default: break;
    }
}

void cltCharCommon::ResetAttackTarget() { attackTarget = {}; }

bool cltCharCommon::BeginAttack(CharSlot targetSlot)
{
    const cltCharClient* const target =
        targetSlot != slot && owner->IsCharActive(targetSlot) ? owner->GetChar(targetSlot) : nullptr;
    if (!target)
        return false;
    // Id, map and position are a snapshot of this moment. When the target is the character himself
    // or inactive, the old snapshot stays and false is returned.
    attackTarget = { targetSlot, target->GetCharUnique(), target->GetMapIndex(), target->GetMapX(), target->GetMapY() };
    attackTimeOut = kAttackTimeOut;
    attackStart = Now();
    return true;
}

int32_t cltCharCommon::StepAttackSwing()
{
    // 0 means no swing yet. After a swing at 10000 a call at 10999 still waits and returns 1,
    // while one at 11000 swings and returns 0. The unsigned difference also survives a wrap of the
    // clock.
    if (lastSwing != 0 && Now() - lastSwing <= kSwingPause)
    {
        orderLock = 0;
        return 1;
    }
    lastSwing = animationStart = Now();
    animationFrame = 0;
    subOrder = 4;
    const int32_t count = kindInfo ? kindInfo->GetAttackActionCount() : 0;
    const int32_t picked = count > 0 ? kindInfo->GetAttackAction(RandomBelow(count)) : 0;
    attackAnimation = picked > 0 ? picked : kUsualAttack;
    // Renews the time-out and the target's position with each swing.
    BeginAttack(attackTarget.slot);
    return 0;
}

// --- One frame -------------------------------------------------------------------------------------------------------

int32_t cltCharCommon::Action()
{
    PROFILE("cltCharCommon::Action");

    if (commands && !commands->empty())
    {
        const std::vector<CharCommand> due = std::exchange(*commands, {}); // new ones wait for the next frame
        for (const CharCommand& command : due)
            ExecuteCharCommand(*this, command);
    }
    if (map && kind != KindIndexHash::FindIndex(u"KIND_SYSTEM"))
        inWater =
            map->CellHasAttribute(GetMapX(), GetMapY(), 0x20) || map->CellHasAttribute(GetMapX(), GetMapY(), 0x100);
    PlayActionAnimation();
    TakePendingOrder();
    TickWill();
    FrameAction();
    // A dead character is not stepped and his model is not updated; 0 tells the caller so.
    if (currentOrder.kind == OrderKind::Dead)
    {
        OnDead();
        return 0;
    }
    StepCurrentOrder();
    UpdateModel();
    UpdateEffectTimers();
    return 1;
}

void cltCharCommon::StepCurrentOrder()
{
    const auto arrive = [&] { orderLock = arrivalLock != 0; };
    // The tile is left before the step and occupied again after the switch, so a case must break
    // and not return.
    LeaveTile();
    switch (currentOrder.kind)
    {
        case OrderKind::Wait: IdleAction(); break;
        case OrderKind::Stop:
        case OrderKind::Stop2: currentOrder.Init(); break;
        case OrderKind::Move:
            if (StepMove(0) == 1)
            {
                if (slot == kOwnSlot)
                    pclLogic->GetMessage().SetMsg(
                        Format(GetText_Notify(1359), GetMapX(), GetMapY(), destinationX, destinationY).c_str(), 0,
                        kNoticeColour);
                // In battle the move order is left in place instead of being followed by a stop.
                if (!IsInBattle())
                    FinishOrder(1);
            }
            arrive();
            break;
        case OrderKind::MoveAndFinish:
            if (StepMove(1) == 1)
                FinishOrder(1);
            arrive();
            break;
        case OrderKind::Rush:
            if (ProcessMoveBits())
                FinishOrder(0);
            break;
        case OrderKind::Attack:
            orderLock = 0;
            if (StepAttack() < 0)
                FinishOrder(1);
            break;
        case OrderKind::Follow:
            orderLock = 0;
            ReturnToIdle();
            break;
        case OrderKind::Die: SetDying(); break;
        case OrderKind::Magic:
        case OrderKind::MagicAgain: StepMagicAnimation(); break;
        default: LogOddNews("order", int32_t(currentOrder.kind));
    }
    OccupyTile();
}

bool cltCharCommon::SetDying()
{
    // Set again each frame of dying, so that only the orders which ignore the lock can end it.
    // True is returned the first time only.
    orderLock = 1;
    return !std::exchange(dying, true);
}

// --- Animation -------------------------------------------------------------------------------------------------------

void cltCharCommon::SetAnimation(int32_t action, int32_t option)
{
    animation = action;
    animationOption = option;
    const int32_t number = kindInfo ? kindInfo->GetAnimations().GetAniIndex(action) : -1;
    // Asking for the running animation again does not restart it, so callers may do so every
    // frame. An animation the kind lacks leaves the old one running.
    if (number < 0 || number == animationEntry)
        return;
    animationEntry = number;
    animationFrame = animationPlays = 0;
    animationStart = Now();
}

int32_t cltCharCommon::StepAnimation()
{
    const auto* const animations = kindInfo ? &kindInfo->GetAnimations() : nullptr;
    const AniEntry* const entry = animations ? animations->FindEntry(animations->GetAniIndex(animation)) : nullptr;
    // 1 means that there is nothing left to play, either for want of frames or because a held
    // animation stands on its last one.
    if (!entry || entry->frames < 1)
        return 1;
    const bool hold = animationOption & 1;
    if (hold && animationFrame >= entry->frames - 1)
        return 1;

    const uint32_t time = Now() - animationStart;
    int32_t target = int32_t(std::min<uint32_t>(time / kFrameTime, INT32_MAX));
    const bool ended = target >= entry->frames;
    if (ended)
        target = entry->frames - 1;
    // No hit may be jumped over, however long the frame took.
    const int32_t hit = NextHitFrame(entry->hits, animationFrame);
    // At frame 2, with a hit at 5 and the time already at 9, the animation stops at 5 for this
    // call and goes on in the next, so that callers see the hit.
    if (hit > animationFrame && hit <= target)
        animationFrame = hit;
    else if (ended)
    {
        animationPlays++;
        animationFrame = hold ? target : 0;
    }
    else
        animationFrame = std::max(animationFrame, target);
    // After a wrap to frame 0 the clock starts afresh; otherwise the old time would end the next
    // round at once.
    if (animationFrame == 0 && time > kFrameTime)
        animationStart = Now();
    return 0;
}

void cltCharCommon::SetActionFlag(bool on)
{
    actionFlag = on;
    if (on && kindInfo && kindInfo->GetAnimations().GetAniIndex(kAction) >= 0)
    {
        animationFrame = 0;
        animationStart = Now();
    }
}

void cltCharCommon::PlayActionAnimation()
{
    if (!actionFlag || !kindInfo || kindInfo->GetAnimations().GetAniIndex(kAction) < 0)
        return;
    const int32_t plays = animationPlays;
    SetAnimation(kAction, 0);
    // Goes on until one full round has been counted or there is nothing to play.
    if (StepAnimation() == 0 && animationPlays <= plays)
        return;
    actionFlag = false;
    actionEnd = Now();
}

// The magic takes effect at the first hit of the animation, or at its end when it has none.
int32_t cltCharCommon::StepMagicAnimation()
{
    const auto* const animations = kindInfo ? &kindInfo->GetAnimations() : nullptr;
    SetAnimation(animations && animations->GetAniIndex(kCast) >= 0 ? kCast : kUsualAttack, 0);
    // Read after SetAnimation, which sets the count to 0 when the animation changes.
    const int32_t plays = animationPlays;
    const bool ended = StepAnimation() != 0 || animationPlays > plays;
    HitFrames hits;
    const bool hit = animations && animations->GetHitFrames(animationEntry, hits) &&
                     std::find(hits.frames, hits.frames + hits.count, animationFrame) != hits.frames + hits.count;
    // The lock outlasts the hit: the stop sent below waits until the animation has ended, so the
    // cast is played out.
    orderLock = !ended;
    // magicEvent lets the effect happen once per cast, though the hit frame may be seen in several
    // calls.
    if ((hit || ended) && !magicEvent)
    {
        magicEvent = true;
        FinishOrder(1);
    }
    if (ended)
        magicEvent = false;
    return ended;
}
