/*
 * Runs a battle between two squads by turns, changing the fighters and telling the client of each
 * step. GiveTurn opens a side's turn and numbers it; the player's orders come in through Carry,
 * while the enemies, or a side that fights alone, act through ActByThemselves. Both ways lead to
 * the same deeds, which announce an order under a key and then pass their damage to ChangeLife
 * under that key. Nothing here passes the turn on by itself: EndTurn must be called with the
 * current number. The result is not stored but worked out from who is alive and whether the player
 * fled.
 */
#include "demo/server/Fight.h"

#include "core/Format.h"
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/OtherPlayers.h"
#include "demo/world/Barrow.h"
#include "demo/world/Fighting.h"
#include "demo/world/MapWays.h"
#include "demo/world/Packs.h"
#include "game/battle/BattleActions.h"
#include "game/char/StatusFlags.h"
#include "net/GameMsg.h"
#include "net/records/SpecialDrop.h"

#include <algorithm>

static constexpr int16_t kManaChange = 2, kActed = 8, kStateBegins = 11, kStateEnds = 12; // kinds of changes
static constexpr int32_t kSkillLevel = 1, kMeadow = 1;

// The fighter starts with the full life and mana of his level. He has room for five skills and the
// length of the list is not checked, so no more than five may be given.
Fighter MakeFighter(int32_t kind, int32_t level, uint8_t position, std::initializer_list<int16_t> skills)
{
    Fighter fighter{
        .kind = kind, .level = level, .life = demo::MaxLife(level), .mana = demo::MaxMana(level), .position = position
    };
    std::ranges::transform(skills, fighter.skills,
        [](int16_t skill) {
            return SolSkillSlot{ SkillId{ skill }, 1, 1 };
        });
    return fighter;
}

// Those who rest are not alive in this sense, so a squad with nobody but resting members is
// beaten.
static int32_t CountAlive(const Squad& squad) { return int32_t(std::ranges::count_if(squad, &Fighter::IsAlive)); }

// An enemy of level 3 brings 35. Foxes that were summoned to the enemies count like the rest, at
// 25 for level 2.
int32_t Fight::GetPrize() const
{
    int32_t prize = 0;
    for (const Fighter& enemy : enemies)
        prize += enemy.IsAlive() ? 0 : 10 * enemy.level + 5;
    return prize;
}

// An empty squad is beaten by the first test, so front() is not reached without a member.
bool Fight::IsBeaten(const Squad& squad) const
{
    return CountAlive(squad) == 0 || (kind == kLeagueFight && !squad.front().IsAlive());
}

// The order decides: flight goes before all else, and if both squads were down it would be a loss.
Fight::Result Fight::GetResult() const
{
    return fled ? kFled : IsBeaten(*sides[0].squad) ? kLost : IsBeaten(enemies) ? kWon : kGoesOn;
}

bool Fight::IsWatchedBy(const GamePeer& player) const { return sides[0].charId != player.GetConfig().charUnique; }

// Null for a slot outside the squad; the side must be 0 or 1. The pointer does not outlast a
// Summon on that side, which can make the vector move its fighters.
Fighter* Fight::Find(Place place)
{
    Squad& squad = *sides[place.side].squad;
    return place.slot >= 0 && place.slot < int32_t(squad.size()) ? &squad[size_t(place.slot)] : nullptr;
}

// An unknown id is first taken for side 1 and then turned down by the comparison below. out is
// written even when the answer is false.
bool Fight::FindPlace(CharId charId, int32_t slot, Place& out)
{
    out = { charId == sides[0].charId ? 0 : 1, slot };
    return sides[out.side].charId == charId && Find(out);
}

// --- What the client is told -----------------------------------------------------------------------------------------

static BattleSolRecord DescribeFighter(const Fighter& fighter)
{
    BattleSolRecord record;
    record.kind = int16_t(fighter.kind);
    record.level = uint8_t(fighter.level);
    record.life = fighter.life;
    record.mana = fighter.mana;
    record.position = fighter.position;
    return record;
}

void Fight::Describe(GamePeer& player) const
{
    BattleRoomRecord room;
    room.observer = IsWatchedBy(player);
    room.battleKind = kind;
    room.mapType = player.map == demo::kBarrowMapNumber ? demo::kBarrowBattleMap
                   : player.map == demo::kTrainingMap   ? demo::kHallBattleMap
                                                        : kMeadow;
    // A stage changes the kind of room that the client sees, while the fight's own kind, by which
    // IsBeaten goes, stays as it is.
    if (stage)
    {
        constexpr int32_t stages = 22, firstSeries = 1;
        room.battleKind = stages;
        room.settings[0] = firstSeries;
        room.settings[1] = stage;
    }
    for (int32_t side = 0; side < 2; side++)
    {
        BattleMemberRecord& member = room.members[side];
        member.charId = sides[side].charId;
        member.team = side;
        for (size_t slot = 0; slot < sides[side].squad->size(); slot++)
        {
            const Fighter& fighter = (*sides[side].squad)[slot];
            // A resting member leaves an empty record in his place, so the slots behind him keep
            // the numbers that later messages use.
            if (!fighter.rests)
                member.squad[slot] = DescribeFighter(fighter);
        }
    }
    player.Send(GAMEMSG_RESPONSE_BATTLEROOMINFO, room);
}

void TellChange(
    GamePeer& player, CharId charId, int32_t slot, BattleActionKey key, int16_t kind, int32_t value, int32_t second)
{
    cltBattleActionInfo change;
    change.charId = charId;
    change.sol = int16_t(slot);
    change.key = { key.number, key.a, key.b };
    change.kind = kind;
    SetActionValue(change, 0, value);
    SetActionValue(change, 4, second);
    player.Send(GAMEMSG_RESPONSE_CHARINFO, change);
}

static void TellState(
    GamePeer& player, CharId charId, int32_t slot, BattleActionKey key, int16_t kind, const char16_t* state)
{
    cltBattleActionInfo change;
    change.charId = charId;
    change.sol = int16_t(slot);
    change.key = { key.number, key.a, key.b };
    change.kind = kind;
    change.mask = FindStatusFlags(state);
    player.Send(GAMEMSG_RESPONSE_CHARINFO, change);
}

// Call this before the changes that belong to the deed and give both the same key. Deeds that
// bring no change of life, such as a move, pass an empty key.
void Fight::Announce(
    GamePeer& player, int16_t kind, Place actor, Place target, BattleActionKey key, int32_t value, int32_t level)
{
    BattleOrderInfo order;
    order.kind = kind;
    order.charId = sides[actor.side].charId;
    order.sol = int16_t(actor.slot);
    order.targetChar = sides[target.side].charId;
    order.targetSol = int16_t(target.slot);
    order.key = key;
    order.valueA = 1;
    order.valueC = value;
    order.valueD = level;
    player.Send(GAMEMSG_RESPONSE_BATTLEORDER, order);
}

// Who leads a pack has a potion.
static void GiveLuck(GamePeer& player, CharId charId)
{
    constexpr int32_t potion = 201, stars = 1;
    GamePeer::Bag bag = player.bag;
    if (!PutInto(bag, MakeThing(potion)))
        return;
    SetBag(player, bag, kGiven);
    player.Send(GAMEMSG_RESPONSE_SPECIALDROPEFFECT, SpecialDrop{ .kind = stars, .item = potion, .charId = { charId } });
}

// The place must exist, as it is not tested. The hit tells the whole blow and the life change what
// it really took: a blow of 50 against a life of 30 is told as 50, then as -30 with 0 left.
void Fight::ChangeLife(GamePeer& player, Place place, BattleActionKey key, int32_t change, int16_t flags)
{
    Fighter& target = *Find(place);
    const int32_t before = target.life;
    target.life = std::clamp(target.life + change, 0, demo::MaxLife(target.level));
    const CharId charId = sides[place.side].charId;
    TellChange(player, charId, place.slot, key, kHit, -change, flags);
    if (target.life != before)
        TellChange(player, charId, place.slot, key, kLifeChange, target.life - before, target.life);
    // Further blows on someone already down end here, so he is counted among the fallen once.
    if (before == 0 || target.life > 0)
        return;
    facts[place.side].fallen++;
    const bool isPack = kind == kUsualFight && !FindOtherPlayer(charId); // not a duel
    // The luck is only noted now; EndTurn hands it out. Slot 0 of the enemies is the leader, and
    // somebody who merely watches gets nothing.
    if (place.side == 1 && place.slot == 0 && isPack && !IsWatchedBy(player))
        leaderFell = true;
}

// --- Turns -----------------------------------------------------------------------------------------------------------

void Fight::GiveTurn(GamePeer& player, int32_t side)
{
    constexpr int32_t kSeconds = 60;
    // This must come before turnSide changes, since it ends the states of the side whose turn is
    // over.
    EndStates(player, turnSide);
    turnSide = side;
    BattleTurnInfo info{ .team = int16_t(side), .number = int16_t(++turn), .toAct = {}, .seconds = kSeconds };
    for (size_t slot = 0; slot < sides[side].squad->size(); slot++)
    {
        Fighter& fighter = (*sides[side].squad)[slot];
        fighter.acted = !fighter.IsAlive();
        fighter.onGuard = false;
        // One bit for each slot that can act: if slots 0 and 2 can and slot 1 has fallen, the mask
        // is 5. The fallen and the resting were marked as having acted just above.
        info.toAct[side] |= uint16_t(!fighter.acted << slot);
    }
    player.Send(GAMEMSG_RESPONSE_BATTLEROOMTURNINFO, info);
    // The turn is told first, so that the deeds of this side reach the client inside it. Their
    // turn stays open afterwards until EndTurn.
    if (side == 1 || BattlesOf(player).fightsAlone || IsWatchedBy(player))
        ActByThemselves(player, side);
}

void Fight::EndTurn(GamePeer& player, int32_t number)
{
    if (std::exchange(leaderFell, false)) // by now everybody has seen it
        GiveLuck(player, sides[1].charId);
    // A number that is not the current one is a late or repeated report and moves nothing. A
    // finished fight gets no further turn.
    if (number == turn && GetResult() == kGoesOn)
        GiveTurn(player, 1 - turnSide);
}

void Fight::SetActed(GamePeer& player, Place place)
{
    Find(place)->acted = true;
    TellChange(player, sides[place.side].charId, place.slot, {}, kActed, 1);
}

// Those with spells cast them. The others strike, except in a watched fight, where they try their
// first skill and strike if Cast refuses.
void Fight::ActByThemselves(GamePeer& player, int32_t side)
{
    const Squad& others = *sides[1 - side].squad;
    // The length is read anew on each round because a spell can add a fox. The fox comes marked as
    // having acted, so it is skipped in this turn. Targets are gathered again for each fighter, as
    // the one before may have felled somebody.
    for (int32_t slot = 0; slot < int32_t(sides[side].squad->size()); slot++)
    {
        std::vector<int32_t> targets;
        for (int32_t other = 0; other < int32_t(others.size()); other++)
            if (others[size_t(other)].IsAlive())
                targets.push_back(other);
        // Not to be used after CastSpell, whose Summon may move the squad. SetActed below
        // therefore looks the fighter up again by his place.
        const Fighter& fighter = *Find({ side, slot });
        if (!fighter.IsAlive() || fighter.acted)
            continue;
        if (!targets.empty())
        {
            const Place target{ 1 - side, targets[size_t(RandomBelow(int32_t(targets.size())))] };
            const auto skill =
                std::ranges::find(demo::GetSkills(), fighter.skills[0].skill.value, &demo::Skill::number);
            if (!fighter.spells.empty())
                CastSpell(player, { side, slot }, target);
            else if (!IsWatchedBy(player) || skill == demo::GetSkills().end() ||
                     !Cast(player, { side, slot }, target, skill->order))
                Strike(player, { side, slot }, target);
        }
        SetActed(player, { side, slot });
    }
}

void Fight::FightOnAlone(GamePeer& player)
{
    if (turnSide == 0 && GetResult() == kGoesOn)
        ActByThemselves(player, 0);
}

// --- Deeds -----------------------------------------------------------------------------------------------------------

void Fight::Strike(GamePeer& player, Place actor, Place target)
{
    // One throw decides both: below 12 is a miss, 85 and above is critical, and what lies between
    // is a plain blow.
    constexpr int32_t kMisses = 12, kCritical = 15; // of a hundred
    const BattleActionKey key{ ++lastAction, 0, 0 };
    const Fighter& attacker = *Find(actor);
    const int32_t min = demo::MinDamage(attacker.level), max = demo::MaxDamage(attacker.level);
    const int32_t luck = RandomBelow(100);
    int32_t damage = luck < kMisses ? 0 : min + RandomBelow(max - min + 1);
    const bool critical = luck >= 100 - kCritical;
    // Doubling comes before halving, so a critical 21 against a guard stays 21, while a plain 21
    // becomes 10, rounded down.
    damage = (critical ? damage * 2 : damage) / (Find(target)->onGuard ? 2 : 1);
    Announce(player, kBattleAttack, actor, target, key);
    facts[actor.side].damage += damage;
    ChangeLife(player, target, key, -damage, int16_t(critical ? kHitCritical : 0));
}

// False means that nothing was spent or told, so Carry can drop the order and ActByThemselves can
// strike instead. The gauge's skill is sorted out first because it needs neither mana nor a place
// among the caster's skills.
bool Fight::Cast(GamePeer& player, Place actor, Place target, int32_t order)
{
    if (order == demo::GetGaugeSkill().order)
        return CastGaugeSkill(player, actor, target);
    const auto skill = std::ranges::find(demo::GetSkills(), order, &demo::Skill::order);
    Fighter& caster = *Find(actor);
    // The end of the list is tested before skill is used. A healing skill must be aimed at the
    // caster's own side and a harmful one at the other, and the fallen cannot be healed.
    if (skill == demo::GetSkills().end() ||
        !std::ranges::count(caster.skills, ShortSkillId(SkillId{ skill->number }), &SolSkillSlot::skill) ||
        caster.mana < skill->magic.mana || skill->heals != (actor.side == target.side) || !Find(target)->IsAlive())
        return false;
    const BattleActionKey key{ ++lastAction, 0, 0 };
    caster.mana -= skill->magic.mana;
    Announce(player, kBattleMagic, actor, target, key, order, kSkillLevel);
    facts[actor.side].magics++;
    (skill->heals ? facts[actor.side].recovery : facts[actor.side].magicDamage) += skill->magic.power;
    TellChange(player, sides[actor.side].charId, actor.slot, {}, kManaChange, -skill->magic.mana);
    ChangeLife(player, target, key, skill->heals ? skill->magic.power : -skill->magic.power, 0);
    return true;
}

// It falls on all who stand there.
bool Fight::CastGaugeSkill(GamePeer& player, Place actor, Place target)
{
    // The whole gauge, 100 percent in hundredths. It is emptied only after the tests below, so a
    // refused cast keeps it.
    constexpr int32_t full = 10'000;
    const demo::Skill& skill = demo::GetGaugeSkill();
    if (!IsGaugeFull(player) || actor.side == target.side || !Find(target)->IsAlive())
        return false;
    ChargeGauge(player, -full);
    const BattleActionKey key{ ++lastAction, 0, 0 };
    Announce(player, kBattleMagic, actor, target, key, skill.order, kSkillLevel);
    for (int32_t slot = 0; slot < int32_t(sides[target.side].squad->size()); slot++)
        if (Find({ target.side, slot })->IsAlive())
            ChangeLife(player, { target.side, slot }, key, -skill.magic.power, 0);
    return true;
}

// The next one that he knows; it takes no mana.
void Fight::CastSpell(GamePeer& player, Place actor, Place target)
{
    // He must have at least one spell, or the remainder below would divide by zero;
    // ActByThemselves sees to that. With three spells the counter gives 0, 1, 2 and then 0 again.
    Fighter& caster = *Find(actor);
    const demo::Spell& spell = demo::FindSpell(caster.spells[caster.cast++ % caster.spells.size()]);
    const BattleActionKey key{ ++lastAction, 0, 0 };
    Announce(player, kBattleMagic, actor, target, key, spell.skill.order, kSkillLevel);
    facts[actor.side].magics++;
    for (int32_t slot = 0; slot < int32_t(sides[target.side].squad->size()); slot++)
    {
        Fighter& met = *Find({ target.side, slot });
        if (!met.IsAlive() || (slot != target.slot && !spell.reachesAll))
            continue;
        // The blows go on even if he falls on the way. Three of 20 against a life of 30 are told
        // as three hits, but life changes by -20, then -10, then not at all.
        for (int32_t blow = 0; blow < spell.blows; blow++) // the next ones wait for what brings them
            ChangeLife(player, { target.side, slot }, key, -spell.skill.magic.power, blow ? kHitHeld : int16_t(0));
        if (!met.IsAlive() || FindStatusFlags(spell.state).IsEmpty())
            continue;
        met.state = spell.state;
        TellState(player, sides[target.side].charId, slot, key, kStateBegins, met.state);
    }
    // Kept for last: when the squad grows its fighters may move in memory, and caster would no
    // longer be valid.
    if (spell.summons)
        Summon(player, actor.side);
}

// A fox comes to his side, while there is room.
void Fight::Summon(GamePeer& player, int32_t side)
{
    constexpr int32_t level = 2;
    constexpr size_t room = 6;
    Squad& squad = *sides[side].squad;
    uint8_t place = 0;
    // Finds the lowest position that nobody has: with 0, 1 and 3 taken it is 2. Fallen members
    // keep their positions and also count towards the room of six.
    while (std::ranges::count(squad, place, &Fighter::position))
        place++;
    if (squad.size() >= room)
        return;
    squad.push_back(MakeFighter(demo::kFoxKind, level, place));
    // It has no part in the turn under way; GiveTurn frees it when its side is next. Being added
    // at the end, it shifts nobody's slot.
    squad.back().acted = true;
    player.Send(GAMEMSG_RESPONSE_BATTLEONESOLINFO,
        BattleSolChange{ sides[side].charId, int32_t(squad.size()) - 1, DescribeFighter(squad.back()) });
}

// They last until the turn of whom they have met is over.
void Fight::EndStates(GamePeer& player, int32_t side)
{
    for (int32_t slot = 0; slot < int32_t(sides[side].squad->size()); slot++)
        if (const char16_t* const state = std::exchange(Find({ side, slot })->state, nullptr))
            TellState(player, sides[side].charId, slot, {}, kStateEnds, state);
}

void Fight::Move(GamePeer& player, Place actor, int32_t position)
{
    facts[actor.side].moves++;
    Fighter& mover = *Find(actor);
    Squad& squad = *sides[actor.side].squad;
    const auto there = std::ranges::find(squad, uint8_t(position), &Fighter::position);
    if (there != squad.end()) // they change places
    {
        // The other one takes the mover's old position, so this must happen before the mover's own
        // is overwritten. That keeps two from sharing a place.
        there->position = mover.position;
        Announce(player, kBattleMove, { actor.side, int32_t(there - squad.begin()) }, actor, {}, there->position);
    }
    mover.position = uint8_t(position);
    Announce(player, kBattleMove, actor, actor, {}, position);
}

// Takes orders for side 0 alone, in its own turn and from a living fighter. In the switch, return
// drops an order at no cost, while break means that it was carried out and uses up his turn.
void Fight::Carry(GamePeer& player, const BattleOrderRequest& order)
{
    constexpr int32_t kPositions = 9, kEscapes = 70; // of a hundred
    Place actor, target;
    if (turnSide != 0 || GetResult() != kGoesOn || order.charId != sides[0].charId ||
        !FindPlace(order.charId, order.sol, actor) || !Find(actor)->IsAlive())
        return;
    // The gauge's skill may be fired even by someone who has acted.
    const bool fromGauge = order.kind == kBattleMagic && order.value == demo::GetGaugeSkill().order;
    if (Find(actor)->acted && !fromGauge)
        return;
    const bool hasTarget = FindPlace(order.targetChar, order.targetSol, target);
    const bool atEnemy = hasTarget && target.side == 1;
    switch (order.kind)
    {
        case kBattleAttack:
            if (!atEnemy || !Find(target)->IsAlive())
                return;
            Strike(player, actor, target);
            break;
        case kBattleMagic:
            if (!hasTarget || !Cast(player, actor, target, order.value))
                return;
            break;
        case kBattleMove:
            if (order.value < 0 || order.value >= kPositions || order.value == Find(actor)->position)
                return;
            Move(player, actor, order.value);
            break;
        case kBattleTake:
            // The mark is set in the last test, so it is reached only for a fallen enemy, and each
            // can be taken from once.
            if (!atEnemy || Find(target)->IsAlive() || std::exchange(Find(target)->taken, true))
                return;
            Announce(player, kBattleTake, actor, target, {});
            break;
        case kBattleDefend: Find(actor)->onGuard = true; break;
        // A failed flight still costs the turn. Once it succeeds, GetResult says so and later
        // orders are dropped.
        case kBattleFlee: fled = RandomBelow(100) < kEscapes; break;
        default: return;
    }
    if (!fromGauge) // that takes nobody's turn
    {
        // Six deeds fill an empty gauge: five give 8'500 and the sixth passes 10'000.
        constexpr int32_t charge = 1'700;
        SetActed(player, actor);
        ChargeGauge(player, charge);
    }
    // With nobody left to fight, all have done what they could: the client ends the turn when the last blow is seen.
    for (int32_t slot = 0; GetResult() == kWon && slot < int32_t(sides[0].squad->size()); slot++)
        if (const Fighter* const member = Find({ 0, slot }); member->IsAlive() && !member->acted)
            SetActed(player, { 0, slot });
}
