// Who a fighter is, and his values.
#include "game/battlefield/cltBFCharCommon.h"

#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharManagerCommon.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltStatusPictureTable.h"

#include <algorithm>
#include <cmath>
#include <cstring>

cltBFCharCommon::cltBFCharCommon(cltBFCharManagerCommon& manager) : manager(manager) {}
cltBFCharCommon::~cltBFCharCommon() = default;

cltBFMapIDManager* cltBFCharCommon::GetMap() const { return manager.GetCellMap(); }
cltBattleFieldRoomInfoCommon* cltBFCharCommon::GetRoom() const { return manager.GetRoom(); }

int32_t cltBFCharCommon::GetMotionClass(WeaponType weapon)
{
    // Indexed by the weapon's number: weapon 2 gives 8, weapon 12 gives 13. A new weapon type
    // needs its place here, or it silently gets 0.
    constexpr int32_t classes[kWeaponTypes] = { 0, 0, 8, 2, 1, 5, 4, 6, 7, 3, 0, 0, 13, 0, 0 };
    return classes[size_t(weapon)];
}

// Which shots the ground stops depends on the weapon, and whatever throws stones is stopped by nothing.
static int32_t MotionClassOf(const BFAttackTypeInfo* attack, int32_t kind, int32_t before)
{
    constexpr int32_t kThrowing = 9;
    constexpr const char16_t* kEngines[] = { u"KIND_BFTREBUCHET1", u"KIND_BFTROYFIRECAR1", u"KIND_BFTROYFIRECAR2" };
    for (const char16_t* const engine : kEngines)
        if (kind == KindIndexHash::FindIndex(engine))
            return kThrowing;
    // Reached only by kinds that are not among the engines above. Without attack data the fighter
    // keeps the class that he had.
    return attack ? cltBFCharCommon::GetMotionClass(attack->weaponType) : before;
}

// Sets the fighter up from the server's record, and may do so again for one already in use, which
// is why queues, bonuses and passengers are reset on the way. The order matters: the kind decides
// size and attack, the soldier's record feeds the values, and the buffs come on top of those.
bool cltBFCharCommon::SetCharInfo(const BFMakeChar& record)
{
    const cltKindInfo* const newKind =
        FindKindInfo(record.lookKind > 0 && record.transforms ? record.lookKind : record.kind);
    // Both checks come before the first assignment, so a refused record leaves the fighter as he
    // was.
    if (!newKind || record.squadSlot > bf::kSquad)
        return false;
    kind = newKind;
    charId = record.charId;
    owner = record.owner;
    squadSlot = record.squadSlot;
    team = record.team;
    member = record.member;
    summoned = record.summoned;
    position = BFPosition(record.x, record.y, record.layer);
    facing = record.facing;
    size = { std::clamp(kind->GetCellWidth(), 1, 10), std::clamp(kind->GetCellHeight(), 1, 10) };
    current.Init();
    second.Init();
    orders.clear();
    busy = dead = false;
    userControlled = !bf::IsServerUnit(owner);
    own = userControlled && pclLogic->IsClientCharUnique({ owner });
    // Only the player's own, unsummoned fighters are tied to his person; when the squad slot there
    // is empty, the fighter is treated like a stranger with a record of his own.
    person = own && !summoned ? FindOwnPerson() : nullptr;
    if (person && (!person->GetSol(squadSlot) || !person->GetSol(squadSlot)->IsUsed()))
        person = nullptr;

    if (person)
    {
        // Points into the person's squad, so whatever is set through sol changes the player's own
        // soldier, not a copy.
        sol = person->GetSol(squadSlot);
        manager.PrepareSquadRecord(*sol);
        // The record can lower this life but not raise it: with 80 left, a record of 100 leaves 80
        // and one of 50 gives 50. A negative one counts as 0.
        sol->SetLife(std::min(sol->GetLife(), std::max(record.life, 0)));
    }
    else
    {
        // Made anew each time, so that nothing of an earlier record remains in it.
        ownSol = std::make_unique<cltSolInfo>();
        sol = ownSol.get();
        sol->SetKind(kind->GetKind());
        sol->SetName(record.name);
        sol->SetLevel(record.level);
        sol->SetLife(record.life);
        sol->SetMana(record.mana);
        std::memcpy(&sol->GetRecord().skills, record.skills, sizeof record.skills);
        userControlled&& squadSlot == 0 ? sol->CreateMasterItemInfo() : sol->CreateSolItemInfo();
        if (const cltBattleFieldRoomInfoCommon* const room = GetRoom())
        {
            sol->GetRecord().battlefieldUnit = 1;
            sol->GetRecord().modes[0] = room->GetMode();
            sol->GetRecord().modes[1] = room->GetRoomKind();
            sol->SetMemberType(room->IsTeamLeague());
        }
        if (kind->HasAtbFlag(KindFlag::MECHANIC))
        {
            // Life and mana are written once more after the preparation, so that the record's
            // values are the ones that stand.
            manager.PrepareSquadRecord(*sol);
            sol->SetLife(record.life); // as damaged as the server says
            sol->SetMana(record.mana);
        }
    }
    // Written in both cases, since 0 must clear the look of an earlier transformation.
    sol->GetRecord().lightningKind = record.transforms ? record.lookKind : 0;
    static_assert(sizeof record.skills == sizeof SolRecord::skills && sizeof record.look == sizeof look);
    std::memcpy(&look, record.look, sizeof look);

    motionClass = MotionClassOf(GetAttackInfo(), kind->GetKind(), motionClass);
    // The first test wins: a kind that passes it gets 1 even if it would pass the second as well.
    moveClass = HasAtb(KindFlag::TRANSPORTSHIP | KindFlag::TBSAIR) ? 1
                : HasAtb(KindFlag::SHIP | KindFlag::SWIMMING)      ? 2
                                                                   : 0;
    givenGrade = record.grade;
    // RecalcParameters carries the three battlefield rates over, so they have to be wiped here, or
    // a fighter set up again would keep his former buffs.
    values.Init();
    moveBonus = rangeBonus = sightBonus = 0;
    RecalcParameters();
    // The maximum shown is not allowed to lie below the life told.
    shownMaxLife = std::max(record.maxLife, record.life);
    shownMaxMana = std::max(record.maxMana, record.mana);
    turnState = record.turnState;
    dead = record.life < 1;
    killer = -1;
    deathCause = 0;
    deathTurns = 0;
    passengers.Reset();
    inShip = record.inShip;
    ship = record.ship;
    // Ship and passenger may be told in either order: a passenger enters himself with a carrier
    // who is already there, and a carrier gathers below those who came before him.
    if (cltBFCharCommon* const carrier = inShip ? manager.GetChar(ship) : nullptr)
        carrier->passengers.Add(charId, 0);
    manager.ForEach(
        [this](const cltBFCharCommon& one)
        {
            if (one.inShip && one.ship == charId)
                passengers.Add(one.charId, 0);
        });
    // Cleared directly and not by RemoveBuildingBuff, because the rates were already wiped above
    // and there is nothing left to subtract.
    buildingBuff = nullptr;
    if (const cltBFOBJUnit* const building = GetRoom() ? GetRoom()->GetObject(team, record.building) : nullptr;
        building && building->HasFlag(bf::Buff))
        ApplyBuildingBuff(*building->GetInfo());
    // Has to follow the building's buff, which assigns its rates while these are added; the other
    // way round the team's share would be overwritten. Normal battles go without it.
    if (!GetRoom() || !GetRoom()->IsNormalBattle())
        AddBonuses(record);
    return true;
}

// What his team has attained; it comes on top of what a building gives him.
void cltBFCharCommon::AddBonuses(const BFMakeChar& record)
{
    constexpr const char* kUnaided = "KVRWHIP2";
    constexpr int32_t kLife = 2;
    if (kind->GetKind() == pclLogic->GetKindInfoSet().FindKindIndexByCode(kUnaided))
        return;
    // A rate that is not a number counts as 0; otherwise it would spread through the sums and
    // spoil the values.
    for (int32_t i = 0; i <= kLife; i++)
        AddBonusRate(i, std::isnan(record.rates[i]) ? 0 : record.rates[i]);
    // AddBonusRate fills the life of the player's own soldier up to the new maximum, so the
    // record's life has to be set again afterwards. Without a life rate that did not happen, and
    // nothing needs mending.
    if (record.rates[kLife] == 0 || std::isnan(record.rates[kLife]))
        return;
    SetLife(record.life);
    shownMaxLife = std::max(values.maxLife, record.life);
}

int32_t cltBFCharCommon::GetGrade() const { return person ? sol->GetGrade() : std::max(givenGrade, sol->GetGrade()); }

int32_t cltBFCharCommon::GetKind() const { return kind ? kind->GetKind() : 0; }
bool cltBFCharCommon::HasAtb(KindFlag flags) const { return kind && kind->HasAtbFlag(flags); }

bool cltBFCharCommon::IsMyTeam() const { return GetRoom() && GetRoom()->GetOwnTeam() == team; }

const char16_t* cltBFCharCommon::GetName() const
{
    // The soldier's own name goes first, then that of the squad slot or of the kind, and at last a
    // fixed word, so callers get neither null nor an empty name.
    if (sol && *sol->GetName())
        return sol->GetName();
    const char16_t* const name = person ? person->GetSolName(squadSlot) : FindKindName(GetKind());
    return name && *name ? name : u"NONAME";
}

void cltBFCharCommon::SetName(std::u16string_view name)
{
    // Names of the player's own soldiers are left alone, as sol is then the person's record.
    if (sol && !person)
        sol->SetName(name);
}

cltSolStatus& cltBFCharCommon::GetStatus() const
{
    // Falls back to the fighter's own status when there is no person or the person has none for
    // the slot, so the reference is valid for everyone.
    cltSolStatus* const status = person ? person->GetSolStatus(squadSlot) : nullptr;
    return status ? *status : ownStatus;
}

int32_t cltBFCharCommon::GetLife() const { return sol ? sol->GetLife() : 0; }
int32_t cltBFCharCommon::GetMana() const { return sol ? sol->GetMana() : 0; }

void cltBFCharCommon::SetLife(int32_t life)
{
    if (sol)
        sol->SetLife(std::max(life, 0));
}

void cltBFCharCommon::SetMana(int32_t mana)
{
    if (sol)
        sol->SetMana(std::max(mana, 0));
}

// --- Place -----------------------------------------------------------------------------------------------------------

bool cltBFCharCommon::CoversCell(int32_t x, int32_t y) const
{
    // The position is the corner with the lowest x and y, and the far edge is excluded: at x 4
    // with width 3 he covers 4 to 6.
    return x >= position.x && x < position.x + size.width && y >= position.y && y < position.y + size.height;
}

Point cltBFCharCommon::GetPosCenter(Point corner) const
{
    // Even sizes take the lower of the two middle cells: widths 3 and 4 both give corner + 1,
    // width 1 the corner itself. It undoes BFObjectInfo::GetCornerAround for the same size.
    return { corner.x + (size.width + 1) / 2 - 1, corner.y + (size.height + 1) / 2 - 1 };
}

void cltBFCharCommon::EnterMap()
{
    // The dead still see one cell, and a negative sight bonus cannot bring the living below that.
    // Whoever is aboard a ship is not entered at all.
    const int32_t sight = dead ? 1 : std::max(GetSightRange(), 1);
    if (cltBFMapIDManager* const map = inShip ? nullptr : GetMap())
        map->SetBFIDMap(team, sight, uint8_t(squadSlot), charId, position.x, position.y, size.width, size.height);
}

void cltBFCharCommon::LeaveMap()
{
    cltBFMapIDManager* const map = GetMap();
    // If the cell now bears another fighter's id, nothing is taken away, so that he is not wiped
    // from the map.
    if (!map || map->GetCellCharId(registeredCell.x, registeredCell.y) != charId)
        return;
    // Uses the cell and sight noted for the registration, not the present ones, since position or
    // sight bonus may have changed in the meantime.
    map->SetBFIDMap(team, registeredSight, 0, -1, registeredCell.x, registeredCell.y, size.width, size.height);
}

void cltBFCharCommon::MoveOnMap(const BFPosition& to)
{
    // He must leave before his position changes and enter after it, because EnterMap reads the new
    // one.
    LeaveMap();
    position = to;
    EnterMap();
}

// --- Ranges and values -----------------------------------------------------------------------------------------------

int32_t cltBFCharCommon::GetMoveRange() const
{
    const int32_t ofHero = sol ? sol->GetRecord().heroBuffPower[1] : 0; // what the hero gives his squad
    return kind ? std::max(kind->GetBfMoveRange() + moveBonus + ofHero, 0) : 0;
}
int32_t cltBFCharCommon::GetAttackRange() const
{
    // A negative bonus is ignored here, whereas for moving it counts down to a total of 0, and for
    // sight in full.
    return kind ? kind->GetBfAttackRange() + std::max(rangeBonus, 0) : 0;
}
int32_t cltBFCharCommon::GetMinAttackRange() const { return kind ? kind->GetBfMinAttackRange() : 0; }
int32_t cltBFCharCommon::GetSightRange() const { return kind ? kind->GetBfSightRange() + sightBonus : 0; }

void cltBFCharCommon::RecalcParameters()
{
    // These rates come from buildings and team, not from the soldier, so they are saved across
    // Init and put back before Action works the values out.
    const float attack = values.battlefieldAttackRate, defence = values.battlefieldDefenceRate,
                life = values.battlefieldLifeRate;
    values.Init();
    values.Set(sol);
    values.battlefieldAttackRate = attack;
    values.battlefieldDefenceRate = defence;
    values.battlefieldLifeRate = life;
    values.Action();
}

void cltBFCharCommon::AddBonusRate(int32_t which, float delta)
{
    constexpr float kMax = 10;
    constexpr int32_t kLife = 2;
    float* const rates[] = { &values.battlefieldAttackRate, &values.battlefieldDefenceRate,
        &values.battlefieldLifeRate };
    // A change of 0 ends here, before the recalculation and before any life is filled up.
    if (delta == 0 || which < 0 || which > kLife)
        return;
    *rates[which] = std::clamp(*rates[which] + delta, -kMax, kMax);
    // The sum is held between -10 and 10: 9.5 and 1 give 10, and taking 1 away again leaves 9, not
    // 9.5.
    RecalcParameters();
    if (which == kLife && person)
        SetLife(values.maxLife);
}

void cltBFCharCommon::ApplyBuildingBuff(const BFObjectInfo& info)
{
    // The former building's rates must come off first, while buildingBuff still points to it.
    RemoveBuildingBuff();
    // Only the address is kept, so the table entry has to outlive the buff.
    buildingBuff = &info;
    float* const rates[] = { &values.battlefieldAttackRate, &values.battlefieldDefenceRate,
        &values.battlefieldLifeRate };
    for (size_t i = 0; i < std::size(rates); i++)
        if (info.buffRates[i] > 0)
            *rates[i] = info.buffRates[i];
    RecalcParameters();
    if (info.buffLifeRate <= 0 || IsDead())
        return;
    const int32_t before = GetLife();
    // With a maximum of 200, a life of 150 and a rate of 0.5, the 100 offered are cut to 50. The
    // outer maximum keeps a life that is already above the limit from being lowered.
    SetLife(std::max(before, std::min(before + int32_t(float(GetMaxLife()) * info.buffLifeRate), GetMaxLife())));
    OnLifeGained(GetLife() - before);
}

void cltBFCharCommon::RemoveBuildingBuff()
{
    // Emptying the pointer at once makes a second call do nothing, so rates are not subtracted
    // twice.
    const BFObjectInfo* const info = std::exchange(buildingBuff, nullptr);
    if (!info)
        return;
    float* const rates[] = { &values.battlefieldAttackRate, &values.battlefieldDefenceRate,
        &values.battlefieldLifeRate };
    for (size_t i = 0; i < std::size(rates); i++)
        if (info->buffRates[i] > 0 && *rates[i] > 0)
            *rates[i] -= info->buffRates[i];
    RecalcParameters();
    // The maximum may have shrunk with the life rate, so life is cut down to it.
    SetLife(std::min(GetLife(), GetMaxLife()));
}

void cltBFCharCommon::RefreshMyCharViewScope(int32_t extraSight)
{
    // The old sight must be taken off the map before the bonus changes, and the new one is then
    // entered. The extra adds up over calls, and a negative one takes it back.
    LeaveMap();
    sightBonus += extraSight;
    EnterMap();
}

// --- How he fights ---------------------------------------------------------------------------------------------------

const BFAttackTypeInfo* cltBFCharCommon::GetAttackInfo() const
{
    return kind ? pclLogic->GetAttackTypeInfoManager().GetBFAttackTypeInfo(kind->GetBfAttackType()) : nullptr;
}

WeaponType cltBFCharCommon::GetWeaponType() const
{
    return GetAttackInfo() ? GetAttackInfo()->weaponType : WeaponType::None;
}
int32_t cltBFCharCommon::GetGridShape() const { return GetAttackInfo() ? GetAttackInfo()->grid : 0; }
int32_t cltBFCharCommon::GetRangeClass() const { return GetAttackInfo() ? GetAttackInfo()->rangeClass : 0; }
bool cltBFCharCommon::IsMelee() const
{
    // Machines do not count as melee, even when their range class says so.
    return GetRangeClass() == AttackTypeInfo::Melee && !HasAtb(KindFlag::MECHANIC);
}
bool cltBFCharCommon::NeedsEightDirections() const { return IsEightDirShape(GetGridShape()); }

int32_t cltBFCharCommon::GetWeaponClass() const
{
    constexpr int32_t classes[kWeaponTypes] = { 0, 1, 3, 1, 1, 2, 2, 2, 2, 1, 0, 0, 2, 0, 0 };
    // Without attack data he counts as a melee fighter, while a weapon type without a class of its
    // own gives 0.
    return GetAttackInfo() ? classes[size_t(GetWeaponType())] : kMeleeWeapon;
}

// True when one of his states shares at least one bit with the behaviour asked for. The text is
// that of the first such state, and is left untouched when there is none.
bool cltBFCharCommon::HasStatusBehaviour(uint32_t behaviour, int32_t* text) const
{
    const StatusFlags& flags = GetStatus().flags;
    if (flags.IsEmpty())
        return false;
    const StatusPicture* pictures[kStatusBits];
    const int32_t count =
        pclLogic->GetCharManager().GetStatusPictures().FindStatusEntriesByFlags(flags, pictures, kStatusBits);
    for (int32_t i = 0; i < count; i++)
        if (pictures[i]->behaviour & behaviour)
        {
            if (text)
                *text = pictures[i]->text;
            return true;
        }
    return false;
}

// --- Turns and orders ------------------------------------------------------------------------------------------------

void cltBFCharCommon::SetTurnState(int32_t state)
{
    // The time is noted only on the change to acted, so being told the same state again does not
    // restart it.
    if (state == kBFActed && turnState != kBFActed)
        stateTime = pclLogic->GetClock();
    turnState = state;
}

void cltBFCharCommon::SetStateByOrder(int32_t order)
{
    // Noted even for orders that leave the turn state as it is.
    lastOrder = order;
    switch (order)
    {
        case kBFMove: SetTurnState(kBFMoved); break;
        // A cancelled trap puts him back where he stood before: moved if he had already walked,
        // otherwise ready.
        case kBFTrapCancelled: SetTurnState(movedBeforeTrap ? kBFMoved : kBFReady); break;
        case kBFAttack:
        case kBFMagic:
        case kBFMoveAndMagic:
        case kBFEndAction:
        case kBFMoveAndAttack:
        case kBFRecover:
        case kBFAttackObject:
        case kBFMoveAndAttackObject:
        case kBFBoard:
        case kBFPlantTrap:
        case kBFObjectOrder:
        case kBFAutoMoveSet:
        case kBFAutoMoveGoesOn:
        case 24: SetTurnState(kBFActed); break;
        default: break;
    }
}

bool cltBFCharCommon::PushOrder(const cltOrderData& order)
{
    constexpr size_t kMax = 40;
    if (order.kind == OrderKind::Move)
        return false;
    // A queue that has reached 40 is emptied as a whole, and the new order then stands alone in
    // it.
    if (orders.size() >= kMax)
        orders.clear();
    orders.push_back(order);
    return true;
}

bool cltBFCharCommon::PopOrder(cltOrderData& order)
{
    if (orders.empty())
        return false;
    order = orders.front();
    orders.pop_front();
    return true;
}

bool cltBFCharCommon::TakeAttackOrder(cltOrderData& order)
{
    // Takes the first attack out of its turn; the orders around it keep their sequence.
    const auto found = std::ranges::find(orders, OrderKind::Attack, &cltOrderData::kind);
    if (found == orders.end())
        return false;
    order = *found;
    orders.erase(found);
    return true;
}

bool cltBFCharCommon::HasQueuedOrder(OrderKind wanted, size_t among) const
{
    // Looks only at the first orders, as many as asked for, and is cut to the queue's length so
    // that the end is not overrun.
    const auto end = orders.begin() + ptrdiff_t(std::min(among, orders.size()));
    return std::find_if(orders.begin(), end, [&](const cltOrderData& order) { return order.kind == wanted; }) != end;
}
