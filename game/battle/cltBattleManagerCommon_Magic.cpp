// Carrying out a magic where no server does it: whom it reaches, what it changes and what it costs.
#include "base/NProfiler.h"
#include "core/Random.h"
#include "game/battle/AttackArea.h"
#include "game/battle/BattleActions.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltBattleGage.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/dungeon/cltPopStageBuffTable.h"
#include "game/item/EquipmentSums.h"
#include "net/GameMsg.h"
#include "net/records/Battle.h"

#include <algorithm>
#include <initializer_list>

namespace
{
    constexpr int32_t kLightning = 701, kMasterSkills = 2; // who fights by the latter rules has every skill alike

    constexpr bool IsAny(int32_t magic, std::initializer_list<int32_t> magics)
    {
        return std::ranges::count(magics, magic) > 0;
    }

    // One member of a character, with everything looked up once at construction. The bool has to
    // be tested before sol is used. It vouches for sol and person, but not for character, which is
    // looked up separately.
    struct Fighter
    {
        Fighter(CharId charId, int32_t slot)
            : charId(charId), slot(slot), character(FindCharacterById(charId)), person(FindPersonById(charId)),
              sol(person ? person->GetSol(slot) : nullptr)
        {
        }
        explicit operator bool() const { return sol && sol->IsUsed(); }
        bool operator==(const Fighter& other) const { return charId == other.charId && slot == other.slot; }

        CharId charId;
        int32_t slot;
        cltCharClient* character;
        cltPersonInfoChild* person;
        cltSolInfo* sol;
    };

    // The grade is clamped to 0..9, and the type of the member selects the variant. An empty entry
    // counts as none, so callers need to test for null alone.
    const MagicAttribute* FindMagic(int32_t magic, int32_t grade, const cltSolInfo& sol)
    {
        const MagicAttribute* const found =
            pclLogic->GetMagicManager().GetAttribute(magic, std::clamp(grade, 0, 9), sol.GetMemberType());
        return found && !found->IsEmpty() ? found : nullptr;
    }

    bool IsActive(const MagicAttribute& magic) { return magic.activation == 1 || magic.activation == 5; }
    bool IsGaugeSkill(const MagicAttribute& magic) { return magic.flags & MagicAttribute::GaugeSkill; }
    // A second magic of 812 or 814 is not carried out after the first one.
    bool HasFollower(const MagicAttribute& magic)
    {
        return magic.secondMagic > 0 && !IsAny(magic.secondMagic, { 812, 814 });
    }

    // One cast, from the checks to the bill. Execute collects the targets and calls Reach for
    // each; Reach checks the single target and settles the power; Work changes the target. The
    // object lives for one cast, because applied and damage carry over from one target to the
    // next.
    class MagicCast
    {
    public:
        MagicCast(cltBattleRoomInfo& room, const Fighter& caster, ActionKey source)
            : room(room), caster(caster), source(source)
        {
        }
        bool Execute(int32_t kind, int32_t grade, int32_t level, const Fighter& target, int32_t order);

    private:
        bool Reach(const Fighter& target, int32_t kind, int32_t grade, int32_t level, int32_t percent);
        void Work(const Fighter& target, MagicAttribute magic, int32_t power, int32_t percent);
        void Substitute(const Fighter& target, MagicAttribute& magic, int32_t& power);
        void End(const Fighter& target, int32_t kind);
        void Change(const Fighter& target, const MagicAttribute& magic, AppliedMagic& applied);
        int32_t ChangeOf(const Fighter& target, const MagicAttribute& magic, int32_t pair, int32_t power) const;
        void ChangeLife(const Fighter& target, const MagicAttribute& magic, int32_t power, int32_t percent);
        void ReturnDamage(const Fighter& target);
        void Pay(const MagicAttribute& magic, int32_t level, const Fighter& target);

        // Every action of the cast bears the same source key, by which the client holds it back
        // and finds it again.
        cltBattleActionInfo Action(const Fighter& of, int16_t kind, const StatusFlags& mask = {}) const
        {
            return { of.charId, int16_t(of.slot), source, kind, mask };
        }

        cltBattleRoomInfo& room;
        const Fighter caster;
        const ActionKey source;
        const cltHeroSpecializationTable& heroes = pclLogic->GetHeroSpecialization();
        // Set by the first successful Reach. It keeps the cost in value74 from being taken twice,
        // and the report passes it on.
        bool applied = false; // somebody has taken it
        int32_t damage = 0;   // that the last one took
    };
}

// --- The decision ----------------------------------------------------------------------------------------------------

bool cltBattleManagerCommon::Decide_Magic(
    CharId casterChar, int32_t casterSlot, CharId targetChar, int32_t targetSlot, int32_t order, ActionKey source)
{
    PROFILE("cltBattleManagerCommon::Decide_Magic");
    constexpr int32_t kSwapSides = 813, kMasterGrade = 5;
    const Fighter caster(casterChar, casterSlot), target(targetChar, targetSlot);
    const OrderRow* const row = pclLogic->GetOrderManager().GetOrder(order);
    cltBattleRoomInfo* const room = caster.character ? GetRoom(caster.character->GetBattleRoomIndex()) : nullptr;
    // Without a character the room is null too, so this test also covers a missing
    // caster.character.
    if (!caster || !target || !room || !row || row->magic < 1)
        return false;

    int32_t kind = row->magic, level = 1;
    // A gauge skill is not learned like other magics and stays at level 1. Any other has to be
    // learned, and the bonus for sub skills comes on top.
    if (!pclLogic->GetBattleGageSkillManager().IsGageSkill(kind))
    {
        level = GetMagicLevel(*caster.sol, kind);
        if (level < 1)
            return false;
        level += pclLogic->GetHeroSpecialization().GetSubSkillBonus(caster.sol);
    }
    // The type of the target decides this. Grade and level then come from fixed rules instead of
    // the caster: a learned level 7 with a levelBase of 3 becomes 3.
    const bool alike = target.sol->GetMemberType() == kMasterSkills;
    const int32_t grade = alike ? kMasterGrade : caster.sol->GetGrade();
    const MagicAttribute* const magic = FindMagic(kind, grade, *caster.sol);
    if (!magic || !IsActive(*magic))
        return false;
    if (alike)
        level = std::max(magic->levelBase, 1);
    // Against the other team the second magic takes its place, with the grade and level already
    // worked out for the first.
    if (kind == kSwapSides && !room->IsSameTeam(casterChar, targetChar))
        kind = magic->secondMagic;
    return MagicCast(*room, caster, source).Execute(kind, grade, level, target, order);
}

// --- Carrying it out -------------------------------------------------------------------------------------------------

bool MagicCast::Execute(int32_t kind, int32_t grade, int32_t level, const Fighter& target, int32_t order)
{
    constexpr int32_t kTurnsOfMagic = 2;
    const MagicAttribute* const magic = FindMagic(kind, grade, *caster.sol);
    const SkillId skill = pclLogic->GetMagicManager().GetStore().GetSkillIndex(kind);
    cltServerResponseValue reason;
    // Every refusal comes before the magic count, mana or gauge is touched, so a cast that is
    // turned down costs nothing.
    if (!magic || !FindSkillRecord(skill) ||
        !caster.character->CanMagicInBattle(
            caster.slot, target.charId, uint8_t(target.slot), kind, level, reason, false, false) ||
        (IsGaugeSkill(*magic) && caster.character->GetBattleGage().current < kFullGage))
        return false;
    if (IsActive(*magic))
        room.AddMagicCount(room.GetCharTeam(caster.charId), kTurnsOfMagic);

    constexpr int32_t kPiercingShot = 793;
    // For this one magic the hero table has a say in the area; the others use their grid as it
    // stands.
    const int32_t area = kind == kPiercingShot ? heroes.GetShbowSub170Value(caster.sol, magic->grid) : magic->grid;
    std::vector<std::pair<int32_t, int32_t>> reached; // a magic that follows collects targets of its own
    CollectAreaTargets(area, target.person, target.slot, caster.slot, nullptr, kind);
    for (int32_t slot = 0, percent = 0; PopAreaTarget(slot, percent);)
        reached.emplace_back(slot, percent);
    for (const auto& [slot, percent] : reached)
    {
        const Fighter one(target.charId, slot);
        // A target that cannot be reached does not stop the cast for the rest.
        if (!Reach(one, kind, grade, level, percent))
            continue;
        // Only the chosen target gives damage back, not its neighbours. This has to come before
        // the magic that follows, whose Reach may overwrite damage.
        if (one == target)
            ReturnDamage(target);
        // What follows works on those whom the first magic has reached, with the same grade, level
        // and share.
        if (HasFollower(*magic))
            Reach(one, magic->secondMagic, grade, level, percent);
    }
    // The opposite of what Work does for kActAgain, which sets this byte to 0. Gauge skills and
    // the magics listed leave it as it is.
    if (!IsGaugeSkill(*magic) && !IsAny(kind, { 0, kLightning, 790, 845, 953, 1046 }))
        caster.person->SetSolStatusByte(caster.slot, 1);
    // Paid after all targets, so that the checks in Reach still see the mana and the gauge as they
    // were before the cast.
    Pay(*magic, level, target);

    const BattleOrderInfo report{ .kind = kBattleMagic,
        .charId = caster.charId,
        .sol = int16_t(caster.slot),
        .targetChar = target.charId,
        .targetSol = int16_t(target.slot),
        .valueB = applied,
        .key = { source.number, source.a, source.b },
        .valueC = order };
    // The report takes the way of a server's answer, through the client's own message handler.
    // Order 0 sends none.
    if (order)
        pclClient->CallMsgMapHandler(cltMsg(GAMEMSG_RESPONSE_BATTLEORDER, report));
    // The cast has been carried out and paid for, even if nobody took it; that is what applied
    // tells.
    return true;
}

void MagicCast::Pay(const MagicAttribute& magic, int32_t level, const Fighter& target)
{
    constexpr int32_t kSparesMana = 52, kGainOfMagic = 300;
    constexpr int16_t kGaugeGrows = 27, kGaugeIsEmpty = 28;
    cltCharCommon& character = *caster.character;
    // The chance, in percent, to pay no mana. For a special type a bonus counts a fifth: 50
    // becomes 10. Characters with ids above kPlayers have no such chance and pay each time.
    const int32_t spared = character.GetEquipBonus(caster.slot, kSparesMana) / (caster.sol->IsSpecialType() ? 5 : 1);
    if (caster.charId.value > cltCharManager::kPlayers || RandomBelow(100) >= spared)
    {
        const int32_t cost = magic.GetManaCost(level) - heroes.GetAttackTypePenalty(caster.sol, magic.magic) -
                             heroes.GetStfSubSum(caster.sol);
        // Discounts can make the magic free but give no mana back: a price of 40 less 45 counts as
        // 0. Mana does not fall below 0 either.
        caster.sol->SetMana(std::max(caster.sol->GetMana() - std::max(cost, 0), 0));
    }

    if (IsGaugeSkill(magic))
    {
        // Clears the running total along with the fill, so that the next filling begins from
        // nothing.
        character.GetBattleGage() = {};
        cltBattleActionInfo action = Action(caster, kGaugeIsEmpty);
        SetActionValue(action, 0, pclLogic->GetBattleGageSkillManager().FindIdByMagic(magic.magic));
        room.QueueAction(action);
    }
    else if (const int32_t gain = ComputeGageGain(character, kGainOfMagic, target.character->GetLevel()); gain > 0)
    {
        AddGage(character, gain);
        cltBattleActionInfo action = Action(caster, kGaugeGrows);
        SetActionValue(action, 0, gain);
        room.QueueAction(action);
    }
}

// Applies one magic to one target. The caster is checked again each time, since damage given back
// during this same cast may have changed his life.
bool MagicCast::Reach(const Fighter& target, int32_t kind, int32_t grade, int32_t level, int32_t percent)
{
    constexpr int32_t kLevelOfStage = 14;
    const cltKindInfo* const casterKind = caster.sol->GetKindInfo();
    if (!target || !casterKind || caster.sol->GetLife() < 1)
        return false;
    // For these kinds the stage sets the grade, and the one passed in is dropped. Bosses are asked
    // for separately.
    if (casterKind->HasAtbFlag(KindFlag::POP))
        grade = pclLogic->GetPopStageBuff().GetStageValue(
            kLevelOfStage, caster.character, casterKind->HasAtbFlag(KindFlag::BOSS));
    const MagicAttribute* const magic = FindMagic(kind, grade, *caster.sol);
    cltServerResponseValue reason;
    if (!magic || !caster.character->CanMagicInBattle(
                      caster.slot, target.charId, uint8_t(target.slot), kind, level, reason, applied, true))
        return false;

    // Other learned skills strengthen an active magic, but neither a gauge skill nor a caster
    // under the master rules.
    int32_t power = level;
    if (IsActive(*magic) && caster.sol->GetMemberType() != kMasterSkills && !IsGaugeSkill(*magic))
        power += SumSkillLevels(*caster.sol);
    // The limit holds back what the skills add, never the level itself. With level 5 and power 17,
    // a maxLevel of 10 gives 10, and one of 3 gives 5.
    if (magic->maxLevel > 0)
        power = std::min(power, std::max(magic->maxLevel, level));
    // Taken once for the whole cast, with the first target reached. That is why applied may not be
    // set before this block.
    if (!applied && magic->value74 > 0 && !IsGaugeSkill(*magic) && kind != kLightning)
    {
        caster.person->AddStatusCount(caster.slot, -magic->value74, false);
        room.SendSolMarks(caster.charId);
    }
    applied = true;
    Work(target, *magic, power, percent);
    return true;
}

// The magic comes by value because Substitute may exchange it. Old effects are ended first, then
// states and looks are queued, and the change of values and life comes last.
void MagicCast::Work(const Fighter& target, MagicAttribute magic, int32_t power, int32_t percent)
{
    constexpr int32_t kActAgain = 476;
    constexpr int16_t kActed = 8, kSeen = 13;
    // Keeps the number of the magic as it was cast. The lists below go by this one even after
    // Substitute, while states, looks and changes follow the exchanged magic.
    const int32_t kind = magic.magic;
    const cltKindInfo* const kindInfo = target.sol->GetKindInfo();
    // The four listed magics also work on the fallen, but not on bosses. All others need a living
    // target.
    if (IsAny(kind, { 72, 535, 621, 664 }) ? !kindInfo || kindInfo->HasAtbFlag(KindFlag::BOSS)
                                           : target.sol->GetLife() < 1)
        return;
    // The same magic does not add up: its earlier effect is taken back before the new one is
    // applied.
    End(target, kind);
    if (kind == kActAgain)
    {
        // Nobody can give himself another action; the rest of the magic is skipped as well.
        if (caster == target)
            return;
        target.person->SetSolStatusByte(target.slot, 0);
        room.QueueAction(Action(target, kActed));
    }
    if (IsAny(kind, { 99, 708, 721, 783, 1058, 1097 }))
        for (const int32_t blessing : { 62, 283, 1042, 412 })
            End(target, blessing);
    Substitute(target, magic, power);
    if (IsAny(kind, { 24, 25, 62, 253, 283, 412, 454, 507, 783, 814, 835, 844, 865, 908, 964, 1042, 1058 }))
        End(target, kLightning);
    // A full list loses its first entry, so that there is room for the magic added below.
    if (const auto& effects = target.person->GetAppliedMagic(target.slot)->GetEntries();
        effects.size() >= cltSolMagicList::kMax)
        End(target, effects.front().magic.magic);

    const CMagicAttribute& store = pclLogic->GetMagicManager().GetStore();
    // A hero's roll can ward off the states; the remaining effects still take place.
    if (const StatusFlags states = store.GetStatusFlags(magic.magic);
        !states.IsEmpty() && !heroes.RollGtrDef150(target.sol))
        room.QueueStatusSet(Action(target, 0, states));
    if (const MagicAnimationSet* const looks = store.GetEffectSet(magic.magic, false);
        looks && std::ranges::any_of(looks->effects, [](int16_t effect) { return effect >= 0; }))
    {
        cltBattleActionInfo action = Action(target, kSeen);
        SetActionValue(action, 0, *looks);
        room.QueueAction(action);
    }
    if (IsAny(kind, { 23, 257, 261, 412, 476, 535, 1058 }))
    {
        target.person->GetSolStatus(target.slot)->stunTurns = 0;
        room.QueueStatusCleared(Action(target, 0, StatusFlags::Bit(STATUS_SYNCOPE)));
    }
    // Change writes into this entry what it adds to each value. AddAppliedMagic has to come after
    // it, since End later subtracts the stored amounts.
    AppliedMagic lasting{ .level = power };
    Change(target, magic, lasting);
    ChangeLife(target, magic, power, percent);
    target.person->AddAppliedMagic(target.slot, lasting, magic);
    // A magic of kind 0 leaves the earlier mark standing.
    if (magic.kind > 0)
        target.sol->GetRecord().lightningKind = magic.kind;
    room.RefreshBattleSol(target.charId, target.slot);
}

// A state of the target can turn the magic into another one. It is used up by that.
void MagicCast::Substitute(const Fighter& target, MagicAttribute& magic, int32_t& power)
{
    // The first link whose state the target has and whose replacement exists decides; later ones
    // are not looked at.
    for (const MagicLink& link : pclLogic->GetMagicManager().GetStore().GetMagicLinks())
    {
        const int32_t at =
            link.incoming == magic.magic ? target.person->FindAppliedMagic(target.slot, link.status, 0) : -1;
        if (at < 0)
            continue;
        // A copy, because End removes the entry from the list while its level and grade are still
        // needed.
        const AppliedMagic held = target.person->GetAppliedMagic(target.slot)->GetEntries()[size_t(at)];
        End(target, link.status);
        // The weaker of the two sets the grade, as it does the power below: a state of grade 4 met
        // by a magic of grade 7 gives 4. The variant is chosen by the target's type here, not the
        // caster's.
        const MagicAttribute* const other =
            FindMagic(link.replacement, std::min(held.magic.grade, magic.grade), *target.sol);
        if (!other)
            continue;
        room.SetLastMagicChange(caster.charId, target.charId, magic.magic, link.status, link.replacement);
        // Work has ended only the magic that was cast, so an earlier effect of the replacement
        // must go here, or it would count twice.
        End(target, link.replacement);
        power = std::min(power, held.level);
        magic = *other;
        return;
    }
}

// Takes back a lasting magic: its entry, the values it changed and its states. It does nothing
// when the target does not have it, so callers need not ask first.
void MagicCast::End(const Fighter& target, int32_t kind)
{
    const int32_t at = target.person->FindAppliedMagic(target.slot, kind, 0);
    if (at < 0)
        return;
    // Copied before the removal, as the stored changes are subtracted afterwards. An attack raised
    // by 30 goes down by exactly 30, whatever the caster's bonuses are by now.
    const AppliedMagic ended = target.person->GetAppliedMagic(target.slot)->GetEntries()[size_t(at)];
    target.person->RemoveAppliedMagic(target.slot, kind);
    for (int32_t pair = 0; pair < MagicAttribute::kPairs; pair++)
        *target.sol->GetRecord().GetBattleStat(pair) -= ended.changes[pair];
    if (const StatusFlags states = pclLogic->GetMagicManager().GetStore().GetStatusFlags(kind); !states.IsEmpty())
        room.QueueStatusCleared(Action(target, 0, states));
}

// Values change at once, and as long as the magic lasts.
void MagicCast::Change(const Fighter& target, const MagicAttribute& magic, AppliedMagic& lasting)
{
    for (int32_t pair = 0; pair < MagicAttribute::kPairs; pair++)
    {
        lasting.changes[pair] = ChangeOf(target, magic, pair, lasting.level);
        *target.sol->GetRecord().GetBattleStat(pair) += lasting.changes[pair];
    }
}

// What heroes add to it by their special skills: who casts it, and whom it reaches.
int32_t MagicCast::ChangeOf(const Fighter& target, const MagicAttribute& magic, int32_t pair, int32_t power) const
{
    enum Pair
    {
        kIntelligence = 3,
        kAttack = 4,
        kMagicDefence = 6,
        kCritical = 7,
        kHitRate = 8,
    };
    constexpr int32_t kShare = 19, kFollowsBlow = 3, kFollowsBlow2 = 4;
    const MagicGrowth& growth = magic.growth[pair];
    // A value that the magic does not touch gets no bonus either.
    if (!growth.base && !growth.step)
        return 0;
    // The hit rate gets the share from equipment, but none of the hero bonuses.
    const bool isPlain = pair == kHitRate;
    // The first four values grow with the level of the person's master, the others with that of
    // the casting member. The sum is kept in 64 bits until the clamp at the end.
    int64_t change = magic.GetGrowth(
        pair, power, pair <= kIntelligence ? caster.person->GetMaster().GetLevel() : caster.sol->GetLevel());
    if (pair == kMagicDefence)
        change += heroes.GetCanDef150Bonus(target.sol, change);
    if (!isPlain)
    {
        change += heroes.GetStfDef150Bonus(target.sol, change);
        change += heroes.GetStfSubBonus(caster.sol, change);
    }
    const int32_t share = caster.character->GetEquipBonus(caster.slot, kShare);
    // Each step builds on the result of the one before, so their order matters. A share of 50
    // turns 200 into 300, but into 210 for a special type.
    change += change * share / (caster.sol->IsSpecialType() ? 1000 : 100);
    if (pair == kAttack)
        change += heroes.GetAxeAtk140Bonus(caster.sol, magic.magic);
    if (pair == kAttack || pair == kMagicDefence)
        change += heroes.GetGtrSub140Bonus(caster.sol, magic.magic, change, pair == kMagicDefence);
    // Magic defence has had this bonus further up, so no value gets it twice.
    if (pair >= kCritical && !isPlain)
        change += heroes.GetCanDef150Bonus(target.sol, change);
    if (!isPlain && (magic.activation == kFollowsBlow || magic.activation == kFollowsBlow2))
        change += heroes.GetAtk170Bonus(caster.sol, change);
    // Rolled for each value separately, so one cast may raise some of them and not others.
    if (!isPlain && heroes.RollStfGtrAtk160(caster.sol))
        change += change * 20 / 100;
    return int32_t(std::clamp<int64_t>(change, INT32_MIN, INT32_MAX));
}

// Life changes when the magic is seen to hit.
void MagicCast::ChangeLife(const Fighter& target, const MagicAttribute& magic, int32_t power, int32_t percent)
{
    constexpr int32_t kShare = 19, kShown = 1;
    constexpr size_t kLifeAfterwards = 4, kShownAt = 12;
    // The target's box supplies the highest life it can have, the caster's the intelligence that
    // the power depends on.
    cltParametaBox box, own;
    box.Set(target.sol);
    box.Action();
    own.Set(caster.sol);
    own.Action();
    // The same power heals the own team and harms the other.
    int64_t change = (room.IsSameTeam(caster.charId, target.charId) ? 1 : -1) *
                     int64_t(magic.GetPowerValue(power, own.shownInt, 100, caster.character->GetLevel()));
    const int32_t share = caster.character->GetEquipBonus(caster.slot, kShare);
    change += change * share / (caster.sol->IsSpecialType() ? 1000 : 100);
    // The share that falls to this place of the area: -200 at 50 percent becomes -100.
    change = change * percent / 100;
    // Healing counts as 0. The full blow is noted, even beyond the life that was left, and before
    // the return below, so that no older value remains.
    damage = int32_t(std::clamp<int64_t>(-change, 0, INT32_MAX));
    if (change == 0)
        return;
    // Changes already queued are not yet in GetLife. Without them, two hits in a row would both
    // start from the same life.
    const int32_t now =
        target.sol->GetLife() + pclLogic->GetBattleManager().SumPendingLifeChange(target.charId, target.slot);
    // Life above the maximum is not cut down. With 900 life, 200 of damage pending, a maximum of
    // 1000 and 500 healed, now is 700, after is 1000 and the action carries 300.
    const auto after = int32_t(std::clamp<int64_t>(now + change, 0, std::max(box.maxLife, now)));
    cltBattleActionInfo action = Action(target, int16_t(kLifeChange));
    SetActionValue(action, 0, after - now);
    SetActionValue(action, kLifeAfterwards, after);
    SetActionValue(action, kShownAt, kShown);
    room.QueueAction(action);
}

// Some heroes give a part of it back, but kill nobody by that.
void MagicCast::ReturnDamage(const Fighter& target)
{
    constexpr int16_t kReturned = 25;
    if (damage < 1 || caster.sol->GetLife() <= 1 || target.sol->GetKind() == caster.sol->GetKind() ||
        !heroes.RollSprDef150(target.sol))
        return;
    // At least 1 life stays: with 40 left, a return of 60 takes 39.
    const int32_t lost = std::min(heroes.GetSprDef150Bonus(target.sol, damage), caster.sol->GetLife() - 1);
    if (lost < 1)
        return;
    // Here life changes at once and the action reports it, whereas ChangeLife merely queues the
    // change.
    caster.sol->SetLife(caster.sol->GetLife() - lost);
    cltBattleActionInfo action = Action(caster, kReturned);
    SetActionValue(action, 0, -lost);
    room.QueueAction(action);
}
