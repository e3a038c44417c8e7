// May a squad member attack, cast, move or take in a turn battle? Client and server ask the same questions; a refusal
// says why, so that the player can be told.
#include "base/NProfiler.h"
#include "game/battle/AttackArea.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharCommon.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/community/NationTable.h"
#include "game/event/CFishManager.h"
#include "game/item/cltPItemInfo.h"
#include "game/world/cltMapCommon.h"

#include <algorithm>

namespace
{
    // Each code goes into result.code, with a detail such as a state's text or a kind's number
    // beside it. Checks that fail on plain nonsense, such as a missing member, return false
    // without a code and leave result untouched.
    enum Refusal : int32_t
    {
        kNothingToSummon = 447,
        kFallenIsShielded = 448,
        kHasActed = 449,
        kOwnState = 450, // of an attack; of a magic: the lightning forbids it
        kTargetState = 451,
        kStateForbidsMagic = 452,
        kLifeIsFull = 453,
        kKindRefuses = 454,
        kStateRefusesMagic = 455,
        kTooLittleMana = 456,
        kTooFewMarks = 457,
        kNotAsHeIs = 458, // too much life, too little, or too little active power
        kShielded = 459,
        kNotForHim = 461,
        kFallenRefuses = 469,
        kWrongPlace = 470,
    };

    constexpr StatusFlags kOutOfPlay = StatusFlags::Bit(STATUS_NONACTIVE);
    constexpr StatusFlags kStunned = StatusFlags::Bit(STATUS_SYNCOPE), kBuried = StatusFlags::Bit(STATUS_BURROW);
    // Three magics that break the general rules below: 454 takes its reach from the target's side,
    // 813 has its own tests for state and full life, and 621 may reach a fallen friend.
    constexpr int32_t kPurge = 454, kSwapSides = 813, kReachesTheDead = 621;

    // Returns false so that a check can end in "allowed || Refuse(...)": the code is written only
    // when the test before it has failed.
    bool Refuse(cltServerResponseValue& result, int32_t code, int32_t value = 0)
    {
        result = { code, value, 0, 0 };
        return false;
    }

    // Null when there is no such room, so callers test the pointer before they ask it anything.
    const cltBattleRoomInfo* RoomOf(const cltCharCommon& character)
    {
        return pclLogic->GetBattleManager().GetRoom(character.GetBattleRoomIndex());
    }

    // The first of the member's states that behaves so; null: none does.
    const StatusPicture* FindState(const cltPersonInfoChild& person, int32_t place, uint32_t behaviour)
    {
        // The array is not initialised; the search below stops at count, so the unused entries are
        // not read.
        const StatusPicture* pictures[365];
        const int32_t count = pclLogic->GetCharManager().GetStatusPictures().FindStatusEntriesByFlags(
            person.GetSolStatus(place)->flags, pictures, int32_t(std::size(pictures)));
        // behaviour is a set of bits, and one shared bit is enough for a match.
        const auto found = std::find_if(
            pictures, pictures + count, [&](const StatusPicture* picture) { return picture->behaviour & behaviour; });
        return found == pictures + count ? nullptr : *found;
    }

    bool IsInState(const cltPersonInfoChild& person, int32_t place, const StatusFlags& states)
    {
        return person.GetSolStatus(place)->flags.Meets(states);
    }

    // Asks for a single entry, as one text is enough to tell the player; 0 stands for no matching
    // picture.
    int32_t TextOfState(const StatusFlags& state)
    {
        const StatusPicture* picture = nullptr;
        return pclLogic->GetCharManager().GetStatusPictures().FindStatusEntriesByFlags(state, &picture, 1) > 0
                   ? picture->text
                   : 0;
    }

    // Reach 0 is stopped by anyone in front, reach 1 by two in a row, reach 2 by nobody.
    bool IsShielded(const cltPersonInfoChild& person, int32_t place, int32_t reach)
    {
        // Positions run in rows of three with the lowest in front. For position 7 the rows ahead
        // are 4 and 1; position 1 has nobody ahead, because the test against 3 * rows keeps the
        // subtraction from going below zero.
        const int32_t position = person.GetSol(place)->GetPositionByte();
        const auto stands = [&](int32_t rows)
        { return position >= 3 * rows && person.FindSolBySlotByte(uint8_t(position - 3 * rows), true) >= 0; };
        // With 4 taken and 1 empty, position 7 is shielded from reach 0 but not from reach 1.
        // Reach 1 needs both rows filled, so it can be stopped only for positions 6 to 8.
        return reach == 0 ? stands(1) || stands(2) : reach == 1 && stands(1) && stands(2);
    }

    // The box is filled and worked out anew on each call, so it reflects the member as he is now.
    // Set has to come before Action, and the values are read after both.
    cltParametaBox ValuesOf(cltSolInfo& member)
    {
        cltParametaBox values;
        values.Set(&member);
        values.Action();
        return values;
    }

    // The row depends on the member's grade and type as well as on the magic. An empty row is
    // reported as null too, so callers need just one test.
    const MagicAttribute* FindMagic(int32_t magic, const cltSolInfo& member)
    {
        const MagicAttribute* const found =
            pclLogic->GetMagicManager().GetAttribute(magic, member.GetGrade(), member.GetMemberType());
        return found && !found->IsEmpty() ? found : nullptr;
    }

    // Activations 1 and 5 are held to the tests for having acted, for the magic gauge and for the
    // count of marks; other activations pass these by.
    bool IsUsedActively(const MagicAttribute& magic) { return magic.activation == 1 || magic.activation == 5; }
}

bool cltCharCommon::TestBattleRoomFlag() const
{
    return values.BattleRoomIndex >= 0 && status.Test(CharState::BattleIsOpen);
}

// Both fight in the war of guilds, on sides that are each other's enemies.
bool cltCharCommon::IsAtWarWith(const cltCharCommon& other) const
{
    return status.Test(cltCharStatus::GuildWar) && other.status.Test(cltCharStatus::GuildWar) &&
           pclClient->GetNationTable().IsAtWar(GetGuildKey(), other.GetGuildKey());
}

// Being listed in the room is not enough: the person must also be found, since the checks go on to
// read his members.
bool cltCharCommon::CanTargetPerson(CharId targetUnique)
{
    const cltBattleRoomInfo* const room = RoomOf(*this);
    return room && room->IsParticipant(targetUnique) && FindPersonById(targetUnique);
}

// --- Attacks ---------------------------------------------------------------------------------------------------------

bool cltCharCommon::CanAttackInBattle(
    int32_t place, CharId targetUnique, uint8_t targetPlace, cltServerResponseValue& result, bool anyPosition, bool)
{
    const cltBattleRoomInfo* const room = RoomOf(*this);
    const cltSolInfo* const member = person ? person->GetSol(place) : nullptr;
    const cltPersonInfoChild* const other = FindPersonById(targetUnique);
    const cltSolInfo* const target = other ? other->GetSol(targetPlace) : nullptr;
    // The pointers come first in this chain, because the later tests read through them. None of
    // these failures sets a code.
    if (!room || !member || !member->IsUsed() || member->GetLife() < 1 || !target || !target->IsUsed() ||
        target->GetLife() < 1 || !CanTargetPerson(targetUnique) || room->IsSameTeam(GetCharUnique(), targetUnique) ||
        IsInState(*other, targetPlace, kOutOfPlay))
        return false;
    // The order of the tests decides which reason the player hears: having acted comes before the
    // member's own state, and that before the target's.
    if (person->GetSolStatusByte(place) == 1)
        return Refuse(result, kHasActed);
    if (const StatusPicture* const state = FindState(*person, place, StatusPicture::NoAttack))
        return Refuse(result, kOwnState, state->text);
    if (const StatusPicture* const state = FindState(*other, targetPlace, StatusPicture::NoBeAttack))
        return Refuse(result, kTargetState, state->text);
    const AttackTypeInfo* const type = FindAttackTypeOf(member);
    // A member without an attack type counts as reach 0, which anyone in front can stop.
    // anyPosition skips the formation test altogether.
    return anyPosition || !IsShielded(*other, targetPlace, type ? type->reach : 0) || Refuse(result, kFallenIsShielded);
}

// Taking what a fallen enemy leaves.
bool cltCharCommon::CanActOnFallenEnemy(
    int32_t place, CharId targetUnique, uint8_t targetPlace, cltServerResponseValue& result)
{
    constexpr int32_t kNothingIsTaken = 24;
    const cltBattleRoomInfo* const room = RoomOf(*this);
    const cltSolInfo* const member = person ? person->GetSol(place) : nullptr;
    const cltPersonInfoChild* const other = FindPersonById(targetUnique);
    const cltSolInfo* const target = other ? other->GetSol(targetPlace) : nullptr;
    // The reverse of an attack: the target must have no life left, while the member needs life and
    // must be neither stunned nor buried.
    if (!room || !member || !member->IsUsed() || member->GetLife() < 1 || !target || !target->IsUsed() ||
        target->GetLife() > 0 || room->GetBattleKind() == kNothingIsTaken || !room->IsParticipant(targetUnique) ||
        room->IsSameTeam(GetCharUnique(), targetUnique) || IsInState(*person, place, kStunned) ||
        IsInState(*person, place, kBuried) || IsInState(*other, targetPlace, kOutOfPlay))
        return false;
    // A fallen enemy whose kind has a linked kind cannot be taken from, wherever he lies.
    if (target->GetKindInfo() && target->GetKindInfo()->GetFirstLinkedKind() > 0)
        return Refuse(result, kFallenRefuses);
    // The reach is fixed at 0 whatever the member's weapon, so one man standing in front is enough
    // to prevent it.
    return !IsShielded(*other, targetPlace, 0) || Refuse(result, kFallenIsShielded);
}

bool cltCharCommon::CanMoveToPosition(int32_t place, uint8_t position)
{
    constexpr uint8_t kPositions = 9;
    const cltSolInfo* const member = person ? person->GetSol(place) : nullptr;
    // Moving to the position he already holds is refused as well, and so is a member who has
    // acted.
    if (!member || !member->IsUsed() || member->GetLife() < 1 || position >= kPositions ||
        IsInState(*person, place, kStunned) || IsInState(*person, place, kBuried) ||
        person->GetSolStatusByte(place) == 1 || member->GetPositionByte() == position)
        return false;
    // A living member on the wanted position is no obstacle; one without life blocks it. A
    // negative index means that the position is free.
    const int32_t there = person->FindSolBySlotByte(position, false);
    return there < 0 || person->GetSol(there)->GetLife() > 0;
}

// --- Magic -----------------------------------------------------------------------------------------------------------

// The lightning heroes' storms follow one another.
static bool MayUseLightning(const cltPersonInfoChild& person, int32_t place, const cltSolInfo& member, int32_t magic)
{
    constexpr int32_t kLightning = 701;
    const cltKindInfo* const kind = member.GetKindInfo();
    // The limits bind only members of these kinds who carry a whip and have a row for the
    // lightning; for others this is null and the magic is allowed.
    const MagicAttribute* const lightning =
        kind && IsKestroKind(kind->GetKind()) && kind->GetWeaponType() == WeaponType::Whip
            ? FindMagic(kLightning, member)
            : nullptr;
    if (!lightning)
        return true;
    const auto is = [&](const char16_t* key) { return magic == FindMagicIndex(key); };
    // While the record carries the lightning's kind, MAGIC_LIGHTNINGADVENT may not be cast again,
    // but the field and the storm are open.
    if (member.GetRecord().lightningKind == lightning->kind)
        return !is(u"MAGIC_LIGHTNINGADVENT");
    // Without it the two others are refused, and the opening magic needs enough marks: with
    // value74 at 3, a count of 2 is refused and 3 is enough. Magics outside these three pass in
    // both cases.
    return !is(u"MAGIC_LIGHTNINGFILD") && !is(u"MAGIC_LIGHTNINGSTORM") &&
           (!is(u"MAGIC_LIGHTNINGADVENT") || person.GetSolStatus(place)->count >= lightning->value74);
}

// The caster's half of the question, asked without a target. CanMagicInBattle calls it first and
// relies on what it has proved: the member is there and the magic has a row for him.
bool cltCharCommon::CanMagicInBattle_Self(
    int32_t place, int32_t magicKind, int32_t level, cltServerResponseValue& result, bool skipCost)
{
    PROFILE("cltCharCommon::CanMagicInBattle_Self");
    constexpr int32_t kLastStand = 873, kTakesItem = 51, kAtAnyLife = 584, kFreesFromLife = 65;
    cltSolInfo* const member = person ? person->GetSol(place) : nullptr;
    if (values.BattleRoomIndex < 0 || level < 1 || !member || !member->IsUsed() || member->GetLife() < 1)
        return false;
    const MagicAttribute* const magic = FindMagic(magicKind, *member);
    if (!magic)
        return false;
    // A gauge skill passes by the tests for forbidding states, for having acted and for marks and
    // mana; the limits on life and magicGauge still bind it.
    const bool gauge = magic->flags & MagicAttribute::GaugeSkill, active = IsUsedActively(*magic);
    const cltSolStatus& state = *person->GetSolStatus(place);
    if (!gauge)
    {
        if (const StatusPicture* const forbids = FindState(*person, place, StatusPicture::NoMagic))
            return Refuse(result, kStateForbidsMagic, forbids->text);
        if (active && state.acted == 1)
            return Refuse(result, kHasActed);
    }
    // Either limit being set is enough to enter. The last stand is let off its life limits only
    // when the cost is skipped too.
    if ((magic->lifeMax || magic->lifeMin) && !(magicKind == kLastStand && skipCost))
    {
        // A member freed by his equipment is allowed at once, so none of the tests further down is
        // run for him.
        if (magicKind == kAtAnyLife && !member->IsSpecialType() && member->GetMana() > 0 &&
            GetEquipBonus(place, kFreesFromLife) > 0)
            return true;
        // Held in 64 bits so that a large life times a percentage has room before the division by
        // 100.
        const int64_t max = ValuesOf(*member).maxLife;
        const int32_t bonus = pclLogic->GetHeroSpecialization().GetHeroSpecMagicBonus(member, magicKind);
        // The limits are percentages of the greatest life, and the hero's bonus widens only the
        // upper one. With lifeMax 30, bonus 10 and a greatest life of 2000, the caster is refused
        // above 800; with lifeMin 50 he is refused below 1000.
        if ((magic->lifeMax > 0 && member->GetLife() > (magic->lifeMax + bonus) * max / 100) ||
            (magic->lifeMin > 0 && member->GetLife() < magic->lifeMin * max / 100))
            return Refuse(result, kNotAsHeIs);
    }
    // Tested even when skipCost is set, unlike the marks and the mana below.
    if (active && magic->value83 > 0 && state.magicGauge < magic->value83)
        return Refuse(result, kNotAsHeIs);
    // Only the answer matters here; the helper's kind that comes back in item is dropped.
    // CheckMagicItem may already have written the refusal.
    if (int32_t item = 0; magicKind == kTakesItem && !CheckMagicItem(place, item, result))
        return false;
    if (!skipCost && !gauge)
    {
        if (active && state.count < magic->value74)
            return Refuse(result, kTooFewMarks);
        if (member->GetMana() < magic->GetManaCost(level))
            return Refuse(result, kTooLittleMana);
    }
    return MayUseLightning(*person, place, *member, magicKind) || Refuse(result, kOwnState);
}

namespace
{
    // The facts of one cast, gathered by CanMagicInBattle. It holds references, so it must not
    // outlive the objects it was built from.
    struct MagicTarget
    {
        int32_t magic;
        const MagicAttribute& attribute;
        const cltPersonInfoChild& person;
        cltSolInfo& member;
        int32_t place, casterPlace;
        // self means that the target belongs to the caster's own squad, not that he is the caster;
        // for that the two places must be equal as well. self always implies sameSide.
        bool self, sameSide, alive;
        const AttackTypeInfo* attackType; // null: none
    };

    // Whom the magic's target rule lets in. Rules 2 to 11 name a weapon each.
    bool FitsTargetRule(const MagicTarget& target, cltServerResponseValue& result)
    {
        // The unnumbered names count on from 12, so kSelf is 15 and kFriendlyNoSelfHero is 25. A
        // name put in between would shift those after it away from the values in the magic's row.
        enum
        {
            kEnemy = 1,
            kEnemyMelee = 12,
            kEnemyRange,
            kEnemyExceptHero,
            kSelf,
            kFriendly,
            kFriendlyRange,
            kFriendlyMelee,
            kHeal,
            kAll,
            kDeadAlly,
            kStunnedAlly,
            kEnemyHero,
            kFriendlyNoSelf,
            kFriendlyNoSelfHero,
        };
        const bool enemy = !target.sameSide && target.alive, ally = target.sameSide && target.alive;
        // Both ends are included. A target without an attack type fits no class, so every rule
        // that asks for one refuses him.
        const auto weaponClass = [&](int32_t low, int32_t high)
        { return target.attackType && target.attackType->rangeClass >= low && target.attackType->rangeClass <= high; };
        const cltKindInfo* const kind = target.member.GetKindInfo();
        const auto isFull = [&] { return target.member.GetLife() >= ValuesOf(target.member).maxLife; };

        switch (const int32_t rule = target.attribute.target)
        {
            case kEnemy: return enemy;
            case kEnemyMelee: return enemy && weaponClass(1, 1);
            case kEnemyRange: return enemy && weaponClass(2, 3);
            case kEnemyExceptHero: return enemy && kind && !kind->HasAtbFlag(KindFlag::HERO | KindFlag::BOSS);
            // Any living member of the caster's own squad will do, not just the caster.
            case kSelf: return target.self && target.alive;
            case kFriendly: return target.sameSide && (target.alive || target.magic == kReachesTheDead);
            case kFriendlyRange: return ally && weaponClass(2, 2);
            case kFriendlyMelee: return ally && weaponClass(1, 1);
            case kHeal:
                // An enemy is let in only if he is a devil or a ghost, and his life is not
                // compared with its maximum; a friend must have life missing.
                if (!target.sameSide) // healing harms some
                    return enemy && kind &&
                           (kind->GetSynType() == SynType::Devil || kind->GetSynType() == SynType::Ghost);
                return ally && (!isFull() || Refuse(result, kLifeIsFull));
            case kAll:
                if (target.magic == kSwapSides && target.sameSide && isFull())
                    return Refuse(result, kLifeIsFull);
                return target.alive;
            case kDeadAlly: return target.sameSide && !target.alive;
            case kStunnedAlly: return ally && !IsInState(target.person, target.place, kOutOfPlay);
            case kEnemyHero:
                return enemy && kind && (kind->HasAtbFlag(KindFlag::HERO) || !kind->HasAtbFlag(KindFlag::BOSS));
            // Places are numbered within each squad, so an ally's member at place 2 is not the
            // caster at place 2. That is why self is tested together with the place.
            case kFriendlyNoSelf: return ally && !(target.self && target.place == target.casterPlace);
            case kFriendlyNoSelfHero:
                return ally && target.place != 0 && !(target.self && target.place == target.casterPlace);
            default:
                // Rule 2 reads entry 0 of the table and rule 11 entry 9. The bounds on rule come
                // first and keep the index within these ten entries.
                return rule > kEnemy && rule < kEnemyMelee && enemy && target.attackType &&
                       target.attackType->weaponType == kTargetWeapons[rule - 2];
        }
    }
}

bool cltCharCommon::CanMagicInBattle(int32_t place, CharId targetUnique, uint8_t targetPlace, int32_t magicKind,
    int32_t level, cltServerResponseValue& result, bool skipCost, bool skipFormation)
{
    PROFILE("cltCharCommon::CanMagicInBattle");
    constexpr int32_t kSilences[] = { 1, 284, 307, 398 }, kSubMagic = 3;
    const cltBattleRoomInfo* const room = RoomOf(*this);
    if (!room || !CanMagicInBattle_Self(place, magicKind, level, result, skipCost))
        return false;

    const bool self = targetUnique == GetCharUnique();
    const cltOrderManager& orders = pclLogic->GetOrderManager();
    const OrderRow* const order = orders.GetOrder(orders.FindOrderIndex(magicKind));
    // Such an order works on the caster alone, so the target must be his own place, and the tests
    // of the target below are not needed. The row counts only if it names this very magic.
    if (order && order->magic == magicKind && order->targetMode == 0)
        return self && targetPlace == place;

    cltPersonInfoChild* const other = FindPersonById(targetUnique);
    cltSolInfo* const target = other ? other->GetSol(targetPlace) : nullptr;
    if (!target || !target->IsUsed())
        return false;
    if (IsInState(*other, targetPlace, kOutOfPlay))
        return Refuse(result, kStateRefusesMagic, TextOfState(kOutOfPlay));

    // Safe to dereference: CanMagicInBattle_Self has just found this row for the same magic and
    // member.
    const MagicAttribute& magic = *FindMagic(magicKind, *person->GetSol(place));
    const bool sameSide = self || room->IsSameTeam(GetCharUnique(), targetUnique);
    const cltKindInfo* const kind = target->GetKindInfo();
    // A kind flagged NOSILENCE refuses these four magics, and the detail is then the kind's number
    // instead of a text. Gauge skills are exempt.
    if (!(magic.flags & MagicAttribute::GaugeSkill) && std::ranges::count(kSilences, magicKind))
    {
        if (!kind)
            return false;
        if (kind->HasAtbFlag(KindFlag::NOSILENCE))
            return Refuse(result, kKindRefuses, target->GetKind());
    }
    // Swapping sides ignores a refusing state on an enemy, but respects it on a friend.
    if (!IsSpecialBattleMagic(magicKind) && !(magicKind == kSwapSides && !sameSide))
        if (const StatusPicture* const refuses = FindState(*other, targetPlace, StatusPicture::NoBeMagic))
            return Refuse(result, kStateRefusesMagic, refuses->text);

    // With activation 3 a fallen target counts as alive, so the rules for the living admit him and
    // the rule for dead allies does not.
    const MagicTarget facts{ magicKind, magic, *other, *target, targetPlace, place, self, sameSide,
        target->GetLife() >= 1 || magic.activation == kSubMagic, FindAttackTypeOf(target) };
    // When FitsTargetRule has given the more exact reason of full life, it is kept; otherwise the
    // general one is written here.
    if (!FitsTargetRule(facts, result))
        return result.code != kLifeIsFull && Refuse(result, kNotForHim);
    // The purge passes every line on the caster's own side, as reach 2 is never stopped; against
    // an enemy, two in a row stop it.
    const int32_t reach = magicKind == kPurge ? (sameSide ? 2 : 1) : magic.reach;
    return skipFormation || !IsShielded(*other, targetPlace, reach) || Refuse(result, kShielded);
}

// What the member holds in his second hand can call a helper: the value is the helper's kind.
bool cltCharCommon::CheckMagicItem(int32_t place, int32_t& value, cltServerResponseValue& result)
{
    constexpr int32_t kNothingHeld = 9433;
    const cltSolInfo* const member = person ? person->GetSol(place) : nullptr;
    if (values.BattleRoomIndex < 0 || !member || !member->HasCharItem())
        return false;
    const cltItemInfo* const held = FindItemInfo(*member->GetItemInfo()->GetRecord(1));
    value = held ? held->GetSummonKind() : 0;
    // FindHelperPlace fills this in, but here it only matters whether a place was found.
    uint8_t free;
    return value > 0 ? person->FindHelperPlace(place, value, free, result)
                     : Refuse(result, kNothingToSummon, kNothingHeld);
}

bool cltCharCommon::CheckSpecialMapMagic(cltServerResponseValue& result) const
{
    constexpr int32_t kNotHere = 3844, kNotOnThisSpot = 3846;
    if (!IsOnSpecialMap())
        return Refuse(result, kWrongPlace, kNotHere);
    // Both refusals share one code and differ in the text. On a special map the character must
    // also stand on a shore cell; without a map he is refused as well.
    return (map && map->CellHasAttribute(GetMapX(), GetMapY(), CFishManager::kShore)) ||
           Refuse(result, kWrongPlace, kNotOnThisSpot);
}
