// What a fighter does, step by step.
#include "base/NamedText.h"
#include "core/Random.h"
#include "engine/world/NCharManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/AttackArea.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltSmokeManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/KindVoices.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/world/cltEffectManager.h"
#include "net/records/Battle.h"
#include "present/HintLine.h"
#include "present/TBalloonManager.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "present/cltItemHelpManager.h"
#include "present/cltSoundInfoManager.h"
#include "present/cltTutorialManager.h"

#include <algorithm>
#include <cmath>

// These numbers choose animations, so they must match those that the kinds' animations are stored
// under. 0 is left free: ChooseOtherAction returns it for none.
enum BattleAction : int32_t
{
    kStand = 1,
    kBattleStand = 3,
    kRun = 6,
    kAttack = 7,
    kMagic = 9,
    kHeavilyHit = 13,
    kDie = 14,
    kTired = 15,
    kEvades = 31,
    kBattleRun = 32,
    kHelpless = 33,
};

// The key under which the battle manager keeps what an order brings about. It is made from the
// order itself, so it has to be taken before Finish or Die replaces current.
static ActionKey KeyOf(const cltOrderData& order) { return { order.target.id, order.target.x, order.target.y }; }

static cltBattleManagerClient& Battle() { return pclLogic->GetBattleManager(); }
static cltBattleCharManager& Figures() { return pclClient->GetBattleChars(); }

// --- Orders ----------------------------------------------------------------------------------------------------------

bool cltBattleChar::QueueOrder(const cltOrderData& order)
{
    constexpr size_t kMax = 5;
    // A refused order is not kept, and the caller learns it only from the result. Stop is taken
    // only into an empty queue, so it cannot line up behind a deed; Stop2 is not held back like
    // this.
    if (queue.size() >= kMax || (order.kind == OrderKind::Stop && !queue.empty()))
        return false;
    queue.push_back(order);
    return true;
}

// Not the one that he shows already; 0: there is no other.
int32_t cltBattleChar::ChooseOtherAction(std::initializer_list<int32_t> actions, int32_t shown) const
{
    std::vector<int32_t> others;
    // Only animations that this figure really has are offered, so a result other than 0 also means
    // that shownKind is there.
    for (const int32_t action : actions)
        if (action != shown && shownKind && shownKind->GetAnimations().GetAniIndex(action) > 0)
            others.push_back(action);
    return others.empty() ? 0 : others[size_t(RandomBelow(int32_t(others.size())))];
}

void cltBattleChar::TakeNextOrder()
{
    // At most one order is taken per call, and none during an errand or while he dies. A move does
    // not set busy here, so a later order can replace it on the way.
    if (busy || queue.empty())
        return;
    const cltOrderData order = queue.front();
    queue.pop_front();
    const bool free =
        current.kind == OrderKind::Wait || current.kind == OrderKind::BeHit || current.kind == OrderKind::Evade;
    switch (order.kind)
    {
        case OrderKind::Stop:
        case OrderKind::Stop2:
        case OrderKind::Order37: Finish(); break;
        case OrderKind::Move:
        {
            const int32_t cell = order.Parameter<int16_t>(0);
            current = order;
            // For a monster the two numbers are the place itself. For a squad member the first is
            // a cell of the formation, and the battle manager knows where that cell lies.
            if (squadSlot < 0) // a monster runs to the place itself
                home = { float(cell), float(order.Parameter<int16_t>(2)) };
            else
            {
                GetSol()->SetPositionByte(uint8_t(cell));
                Battle().GetSlotPosition(formation, cell, &home.x, &home.y);
            }
            StartWalk(home.x, home.y);
            // What waits for the move happens as he sets out, not when he arrives.
            Battle().FlushPendingActions(KeyOf(order));
            break;
        }
        case OrderKind::Rush:
            // Home stays as it was, here and in the step aside, so StepWaiting brings a squad
            // member back once he waits again.
            current = order;
            StartWalk(order.Parameter<float>(4), order.Parameter<float>(8));
            break;
        case OrderKind::Order31: // a step aside
            current = order;
            StartWalk(place.x + RandomBetween(-5, 5), place.y + (facingSide == 1 ? 2.f : -2.f));
            break;
        case OrderKind::Attack:
            current = order;
            // A count of 0 still means one attack.
            repeats = std::max<int32_t>(order.Parameter<uint8_t>(2), 1);
            BeginErrand(Step::Approach, { order.Parameter<int16_t>(0) });
            break;
        case OrderKind::Magic:
        case OrderKind::MagicAgain:
            current = order;
            repeats = 1;
            // MagicAgain leaves out the balloon and the casting and goes straight to the approach.
            BeginErrand(
                order.kind == OrderKind::Magic ? Step::Announce : Step::Approach, { order.Parameter<int16_t>(2) });
            break;
        case OrderKind::ActOnFallen:
            current = order;
            repeats = 1;
            BeginErrand(Step::Approach, { order.Parameter<int16_t>(0) });
            break;
        case OrderKind::BeHit:
        case OrderKind::Evade:
        {
            const int32_t shown = animation.GetAction();
            // Who shows 11 gets 12 or 13, whichever his kind has; who is heavily hit gets nothing
            // new. A dodge passes 0 as the shown action and so may follow another dodge.
            const int32_t next = order.kind == OrderKind::Evade ? ChooseOtherAction({ kEvades }, 0)
                                 : shown == kHeavilyHit         ? 0
                                                                : ChooseOtherAction({ 11, 12, kHeavilyHit }, shown);
            // Without this a blow would break off a walk. The reaction is then dropped, not put
            // back into the queue.
            if (!free || GetLife() < 1 || !next)
                break; // he goes on with what he shows
            current = order;
            idleAction = next;
            // Emptied so that StepReaction starts the action from its beginning, even when it is
            // the one just shown.
            animation = {};
            break;
        }
        default: break;
    }
}

void cltBattleChar::Finish()
{
    // The queue, home and place are left alone, so the next order can start from where he stands.
    current.Init();
    step = Step::None;
    busy = walking = false;
}

bool cltBattleChar::IsIdle() const
{
    // Walking back home while waiting still counts as idle, since neither walking nor the place is
    // asked. A dying figure does not count until StepDying clears busy.
    return !busy && queue.empty() &&
           (current.kind == OrderKind::Wait || current.kind == OrderKind::Die || current.kind == OrderKind::Dead);
}

bool cltBattleChar::CanAct() const
{
    const cltPersonInfoChild* const person = GetPerson();
    const auto* const character = FindCharacter(owner);
    const cltBattleRoomInfo* const room = Battle().GetRoom(0);
    // A monster fails at the first test, which also keeps its negative slot away from the status
    // calls behind it. The status byte 1 marks a member who has acted already.
    return squadSlot >= 0 && person && character && GetLife() > 0 && room->IsCharTurn(character->GetCharUnique()) &&
           person->GetSolStatusByte(squadSlot) != 1 && !person->GetSolStatus(squadSlot)->flags.Has(STATUS_SYNCOPE) &&
           TestKindAttr(uint64_t(KindFlag::ATTACK));
}

// --- Waiting, walking, falling ---------------------------------------------------------------------------------------

void cltBattleChar::StepWaiting()
{
    constexpr float kAway = 0.5f;
    // Monsters stay where they are: the way back to home is for squad members only.
    if (squadSlot < 0)
        return Play(kBattleStand);
    if (const int32_t now = GetSol()->GetPositionByte(); std::exchange(formationPlace, now) != now)
        Battle().GetSlotPosition(formation, now, &home.x, &home.y); // he changed it without an order
    if (std::hypot(place.x - home.x, place.y - home.y) > kAway)
    {
        // The walk is started only for a new goal. StartWalk sets the clock back, so starting it
        // at each step would leave no time to move in.
        if (!walking || walkTarget.x != home.x || walkTarget.y != home.y)
            StartWalk(home.x, home.y);
        return StepWalk();
    }
    FaceEnemies();
    const bool helpless = GetPerson()->GetSolStatus(squadSlot)->flags.Has(STATUS_SYNCOPE);
    const bool tired = GetLife() < values.maxLife / 3;
    // Helplessness goes before tiredness. With a maxLife of 90 he looks tired below 30.
    Play(helpless ? kHelpless : tired ? kTired : kBattleStand, kBattleStand);
}

void cltBattleChar::StartWalk(float x, float y)
{
    walkTarget = { x, y };
    walking = true;
    // The time that he stood still must not count towards his first step.
    lastStep = pclLogic->GetClock();
}

void cltBattleChar::StepWalk()
{
    constexpr uint32_t kLongest = 100;
    constexpr float kStepTime = 160, kTurnTime = 300, kPi = 3.14f, kFacing = 0.2f;
    if (!walking)
        return;
    // A long pause counts as 100 ms, so he does not leap after a stall. 40 ms give a reach of 0.25
    // and 100 ms give 0.625, each times the speed factor.
    const auto time = float(std::min(pclLogic->GetClock() - lastStep, kLongest));
    lastStep = pclLogic->GetClock();
    const float reach = std::min(time / kStepTime, 1.f) * Battle().GetSpeedFactor();
    const NiPoint2 way{ walkTarget.x - place.x, walkTarget.y - place.y };
    const float distance = way.Length();
    // Almost at the goal the direction means nothing, so he keeps the one he has.
    const float goal = distance > 0.01f ? WrapAngle(std::atan2(-way.x, -way.y)) : yaw;
    const float before = yaw;
    // Close to the goal he turns at once, as a slow turn could lead him around it.
    if (distance > 1)
        TurnYawToward(before, goal, time * kPi / kTurnTime, yaw);
    else
        yaw = goal;
    // The half turn is added before wrapping and taken off afterwards, so angles on both sides of
    // a full turn count as near. A difference of 6.2 becomes 9.34, wraps to about 3.06 and ends at
    // -0.08: he faces the goal.
    const bool facing = std::abs(WrapAngle(yaw - goal + kPi) - kPi) < kFacing;
    const float stride = facing ? reach : reach / 3;
    // The last step lands exactly on the goal instead of passing it. It also catches a distance of
    // 0, by which the other branch would divide.
    if (distance <= stride)
    {
        place = walkTarget;
        walking = false;
    }
    else
        place = { place.x + way.x / distance * stride, place.y + way.y / distance * stride };
    Play(kBattleRun, kRun);
}

void cltBattleChar::BringBlows()
{
    if (const ActionKey key = KeyOf(current); !key.IsNone())
        Battle().IssueTargetOrders(key, {}, true);
}

void cltBattleChar::StepReaction(int32_t action)
{
    // If the action cannot be played he goes back to waiting, otherwise he would hang in the
    // reaction. One full loop ends it as well.
    if (animation.GetAction() != action && !animation.Play(*shownKind, action))
        return Finish();
    if (animation.GetLoops() > 0)
        Finish();
}

// What waits for an order's blows happens now; those of a split one have keys of their own.
static void FlushBlows(const cltOrderData& order)
{
    constexpr int16_t kMostBlows = 10;
    ActionKey key = KeyOf(order);
    if (key == ActionKey())
        return;
    // Strike puts the number of the round into b, so an attack of two rounds waits under b 0 and
    // 1. A number with nothing waiting is simply tried too.
    for (key.b = 0; key.b < kMostBlows; key.b++)
        Battle().FlushPendingActions(key);
}

void cltBattleChar::SettleOrders()
{
    FlushBlows(current);
    // The queue is emptied before the walk through it, so an order that arrives during the
    // flushing does not disturb the loop.
    for (const cltOrderData& order : std::exchange(queue, {}))
        FlushBlows(order);
}

void cltBattleChar::Die()
{
    // Must come first: it takes the keys from current and the queue, and current is overwritten
    // next.
    SettleOrders();
    current.Set(OrderKind::Die, 0);
    step = Step::None;
    // No order is taken from the queue until StepDying has shown the fall.
    busy = true;
    walking = false;
    animation = {};
    PlayKindSound(kindvoice::kDies);
}

void cltBattleChar::StepDying()
{
    constexpr int32_t kAttackEnds = 3;
    Play(kDie);
    // All that follows belongs to the end of the fall, once the animation has run through. From
    // then on he is Dead and no longer busy.
    if (animation.GetLoops() == 0)
        return;
    current.Set(OrderKind::Dead, 0);
    busy = false;
    if (owner == kOwnSlot && squadSlot == 0)
        pclClient->GetSoundInfo().PlayMusic(cltSoundInfoManager::kDefeatMusic);
    if (owner == kOwnSlot && squadSlot > 0)
        ShowItemHelp(kHelpFallen, 0);
    // The hint is asked for at every fall, with -1 for a figure that is not the player's own.
    if (const cltPersonInfoChild* const self = FindOwnPerson())
        ShowHintOfFall(owner == kOwnSlot ? squadSlot : -1, self->GetMaster().GetLevel());
    pclClient->GetTutorial().CheckTrigger(kAttackEnds);
}

// --- There, the deed, and back ---------------------------------------------------------------------------------------

void cltBattleChar::BeginErrand(Step first, FigureId newTarget)
{
    step = first;
    target = newTarget;
    done = blows = 0;
    busy = true;
    if (Figures().IsActive(target))
        return;
    // Blows that wait for this order would otherwise never come, as there will be no deed to
    // release them.
    Battle().FlushPendingActions(KeyOf(current)); // it has gone meanwhile
    Finish();
}

bool cltBattleChar::IsInReach() const
{
    constexpr float kArmsLength = 1.5f;
    const bool magic = current.kind == OrderKind::Magic || current.kind == OrderKind::MagicAgain;
    if (magic && pclLogic->GetMagicManager().GetStore().IsRangeMagic(current.Parameter<int16_t>(0)))
        return true;
    const cltBattleChar& aim = *Figures().GetBattleChar(target);
    const float range =
        current.kind == OrderKind::Attack && values.attackRange > 0 ? float(values.attackRange) : kArmsLength;
    // The larger of the two distances counts, not the straight line: with a range of 4, a target 4
    // across and 3 along is in reach. Who aims at himself always is.
    return &aim == this || std::max(std::abs(aim.place.x - place.x), std::abs(aim.place.y - place.y)) <= range;
}

static void ShowMagic(Char3DKey caster, const MagicAnimationSet* magic)
{
    const WorldScope scope(kBattleWorld);
    PlayMagicEffects(caster, magic);
}

void cltBattleChar::StepErrand()
{
    const auto& magics = pclLogic->GetMagicManager();
    // On the way back the target no longer matters. TakeFallen removes its own target, so that
    // errand usually leaves Act through here.
    if (!Figures().IsActive(target) && step != Step::Return)
    {
        FlushBlows(current);
        return GoHome();
    }
    switch (step)
    {
        case Step::Announce:
        {
            const int32_t magic = current.Parameter<int16_t>(0);
            // Sides go by odd and even formations: 0 and 2 belong together, 1 stands against them.
            const bool ally = Figures().GetBattleChar(target)->formation % 2 == formation % 2;
            char16_t text[256];
            const OrderRow* const order =
                pclLogic->GetOrderManager().GetOrder(pclLogic->GetOrderManager().FindOrderIndex(magic));
            const SkillRecord* const skill =
                pclLogic->GetSkillManager().GetSkill(magics.GetStore().GetSkillIndex(magic));
            // A missing row costs only the balloon; the magic goes on.
            if (skill && order)
            {
                FormatNamedText(text, GetText_TextmgrNPC(ally ? 1024 : 1023), u"enemyname",
                    Figures().GetBattleChar(target)->GetName(), u"skillname", skill->name);
                pclClient->GetBalloons().ShowBalloon(owner, squadSlot, text);
            }
            const MagicAnimationSet* const cast = magics.GetStore().GetAnimationSet1(magic);
            // Approach is the way on for a magic without a casting animation, or when the figure
            // cannot play it.
            step = Step::Approach;
            if (cast && cast->animation > 0 && animation.Play(*shownKind, cast->animation))
            {
                animation.Restart();
                step = Step::Cast;
            }
            break;
        }
        case Step::Cast:
            // One step may pass several hits of the animation, and each is shown.
            while (animation.TakeHit())
                ShowMagic(handle, magics.GetStore().GetAnimationSet1(current.Parameter<int16_t>(0)));
            if (animation.GetLoops() > 0)
                step = Step::Approach;
            break;
        case Step::Approach:
            if (IsInReach())
                BeginAct();
            else
            {
                const NiPoint2 aim = Figures().GetBattleChar(target)->place;
                // The goal is fixed when the walk starts. If the target moves, he first ends this
                // walk and then sets out for the new place, unless he comes into reach before.
                if (!walking)
                    StartWalk(aim.x, aim.y);
                StepWalk();
            }
            break;
        case Step::Act: StepAct(); break;
        default:
            StepWalk();
            if (!walking)
                Finish();
    }
}

bool cltBattleChar::StrikesHandToHand() const
{
    const AttackTypeInfo* const type = pclLogic->GetAttackTypeInfoManager().GetAttackTypeInfo(values.attackType);
    return current.kind == OrderKind::Attack && type && type->rangeClass == AttackTypeInfo::Melee;
}

// Who strikes from afar is looked at now and then only.
bool cltBattleChar::IsShotDue() const
{
    constexpr uint32_t pause = 15'000;
    static uint32_t last = 0; // of them all
    if (StrikesHandToHand())
        return true;
    const uint32_t now = pclLogic->GetClock();
    // The pause is shared by all figures: after a shot at 20000, a bowman at 30000 gets none and
    // one at 35001 does. Hand-to-hand attacks neither wait for it nor start it.
    if (last && now - last <= pause)
        return false;
    // 0 means that there has been no shot yet, so a clock of 0 is stored as 1.
    last = std::max(now, 1u);
    return true;
}

void cltBattleChar::BeginAct()
{
    const cltBattleChar& aim = *Figures().GetBattleChar(target);
    const cltKindInfo& kind = *GetKindInfo();
    step = Step::Act;
    walking = false;
    if (&aim != this)
        FaceTo(aim.place.x, aim.place.y);
    if (IsShotDue())
        Figures().StartCameraShot(Figures().FindBattleChar(owner, squadSlot), target);
    int32_t action = kAttack;
    if (current.kind == OrderKind::Attack)
    {
        // Not the same swing twice, when there are several.
        std::vector<int32_t> swings;
        // With swings 7 and 8 and 7 used last, only 8 is left. A single swing may repeat, and a
        // kind without any falls back to kAttack.
        for (int32_t i = 0; i < kind.GetAttackActionCount(); i++)
            if (kind.GetAttackAction(i) != lastAttack || kind.GetAttackActionCount() == 1)
                swings.push_back(kind.GetAttackAction(i));
        if (!swings.empty())
            action = swings[size_t(RandomBelow(int32_t(swings.size())))];
        lastAttack = action;
    }
    else if (current.kind == OrderKind::ActOnFallen)
        action = kBattleStand;
    else
    {
        const MagicAnimationSet* const set =
            pclLogic->GetMagicManager().GetStore().GetAnimationSet2(current.Parameter<int16_t>(0));
        action = set && set->animation > 0 ? int32_t(set->animation) : int32_t(kMagic);
        constexpr int32_t kOfMercenaries[] = { 10, 74 }, kOfHeroes = 9;
        if (std::ranges::count(kOfMercenaries, action) && kind.HasAtbFlag(KindFlag::HERO) &&
            !IsKestroKind(kind.GetKind()) && !IsSuperHeroBowKind(kind.GetKind()))
            action = kOfHeroes;
    }
    Play(action, kAttack);
    // StepAct waits for the end of a loop, so every round has to start from the beginning. done is
    // not reset here, because it counts the rounds.
    animation.Restart();
    blows = 0;
}

void cltBattleChar::StepAct()
{
    while (animation.TakeHit())
    {
        // An attack strikes at each hit of its animation. Magic and the act on a fallen one happen
        // at the first hit only, however many follow.
        if (current.kind == OrderKind::Attack)
            Strike(blows);
        else if (blows == 0)
            current.kind == OrderKind::ActOnFallen ? TakeFallen() : CastMagic();
        blows++;
    }
    if (animation.GetLoops() == 0)
        return;
    // With repeats 2, the first round raises done to 1 and begins again, the second raises it to 2
    // and he goes home. The count is raised only for attacks.
    if (current.kind == OrderKind::Attack && ++done < repeats)
        return BeginAct();
    GoHome();
}

void cltBattleChar::GoHome()
{
    constexpr float kAway = 0.5f;
    // This and the camera test below need current, which Finish resets.
    Battle().RememberTarget(KeyOf(current)); // what comes now has nobody to wait for
    if (StrikesHandToHand() && Figures().KeepsCamera(Figures().FindBattleChar(owner, squadSlot)))
        Figures().EndCameraHoldSoon(); // nothing is on its way that would be worth a look
    step = Step::Return;
    if (std::hypot(place.x - home.x, place.y - home.y) < kAway)
        return Finish();
    StartWalk(home.x, home.y);
}

void cltBattleChar::Strike(int32_t number)
{
    const ActionKey key = KeyOf(current);
    const AttackTypeInfo* const type = pclLogic->GetAttackTypeInfoManager().GetAttackTypeInfo(values.attackType);
    // Split once, before the first blow uses a part. With repeats 3 the rounds then use b 0, 1 and
    // 2, and several hits in one round share the same part.
    if (repeats > 1 && done == 0 && number == 0)
        Battle().SplitPendingAction(key, repeats);
    ActionKey part = key;
    part.b = int16_t(done);

    if (type && type->rangeClass != AttackTypeInfo::Melee && type->bullet > 0)
    {
        NiPoint3 from, to;
        GetWorldPosition(from);
        Figures().GetBattleChar(target)->GetWorldPosition(to);
        // The key travels with the bullet. Only if none could be fired are the orders given at
        // once, so that the blow is not lost.
        if (pclLogic->GetBulletManager().Fire(type->bullet, part, Figures().FindBattleChar(owner, squadSlot).value,
                from, target.value, to, 100, 0, 0))
            return;
    }
    Battle().IssueTargetOrders(part, target, false);
}

// On whom it is seen. Where it reaches a few, each shows it for himself; what reaches a whole side is one great
// picture.
std::vector<FigureId> cltBattleChar::FindMagicTargets() const
{
    const cltBattleChar& aim = *Figures().GetBattleChar(target);
    const cltSolInfo* const caster = GetSol();
    const MagicAttribute* const magic = pclLogic->GetMagicManager().GetAttribute(
        current.Parameter<int16_t>(0), caster->GetGrade(), caster->GetMemberType());
    std::vector<FigureId> figures{ target };
    constexpr AttackGrid kOfFew[] = { kGridCross, kGridTwo, kGridSides, kGridColumn, kGridLine };
    const bool anyNeighbours = magic && magic->grid == kGridCrossRandom;
    // Monsters have no squad slots to search around, so the picture is shown on the target alone.
    if (aim.squadSlot < 0 || current.kind == OrderKind::MagicAgain || !magic ||
        (!anyNeighbours && !std::ranges::count(kOfFew, magic->grid)))
        return figures;
    CollectAreaTargets(anyNeighbours ? int32_t(kGridCross) : magic->grid, aim.GetPerson(), aim.squadSlot, squadSlot,
        nullptr, magic->magic);
    for (int32_t slot = 0, percent = 0; PopAreaTarget(slot, percent);)
        if (const FigureId figure = Figures().FindBattleChar(aim.owner, slot); figure && figure != target)
            figures.push_back(figure);
    constexpr size_t kTargetAndTwo = 3;
    // The target stands at 0 and is never drawn. From five figures one of 1 to 4 goes, then one of
    // 1 to 3, until the target and two others are left.
    while (anyNeighbours && figures.size() > kTargetAndTwo)
        figures.erase(figures.begin() + 1 + RandomBelow(int32_t(figures.size()) - 1));
    return figures;
}

void cltBattleChar::CastMagic()
{
    constexpr int32_t kMagicCast = 7;
    const ActionKey key = KeyOf(current);
    CMagicMgr& magics = pclLogic->GetMagicManager();
    ShowMagic(handle, magics.GetStore().GetAnimationSet2(current.Parameter<int16_t>(0)));
    bool shown = false;
    const FigureId self = Figures().FindBattleChar(owner, squadSlot);
    for (const FigureId figure : FindMagicTargets())
    {
        const MagicStartInfo start{ .magic = current.Parameter<int16_t>(0),
            .grade = GetSol()->GetGrade(),
            .battleType = GetSol()->GetMemberType(),
            .caster = self.value,
            .target = figure.value,
            .key = key };
        const int32_t object = magics.CreateMagic(start, false, false);
        // Only the first magic that comes into being holds the camera, and only if the running
        // shot is the caster's own.
        if (object >= 0 && !shown && Figures().KeepsCamera(self))
            magics.SetMagicParams(object, self, target, 1); // the camera stays until the magic has been seen
        shown = object >= 0 || shown;
    }
    // Without a picture nothing would bring the effect later, so the orders are given now.
    if (!shown)
        Battle().IssueTargetOrders(key, target, false);
    if (owner == kOwnSlot)
        pclClient->GetTutorial().CheckTrigger(kMagicCast);
}

void cltBattleChar::TakeFallen()
{
    constexpr int32_t kTaken = 4;
    const cltBattleChar& fallen = *Figures().GetBattleChar(target);
    const int32_t slot = squadSlot;
    PlayKindSound(kindvoice::kTakesTreasure);
    // Only the player's own member sends the request; for others the taking is merely shown here.
    if (owner == kOwnSlot)
        pclClient->SendMsg(cltMsg(kRequestActOnFallen, sizeof slot, &slot));
    // Before the removal, as the smoke is asked for by the number of a figure that must still be
    // there.
    pclLogic->GetSmokeManager().SpawnDeathSmokes(target.value, kBattleWorld);
    if (cltSolInfo* const sol = fallen.GetSol())
        sol->SetKind(0);
    Figures().RemoveBattleChar(target);
    if (owner == kOwnSlot)
        pclClient->GetTutorial().CheckTrigger(kTaken);
}
