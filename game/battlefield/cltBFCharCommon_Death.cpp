// Out of the fight and back into it: death, a new life, a ship's deck, the way home.
#include "base/NProfiler.h"
#include "core/Random.h"
#include "engine/scene/NTPathCellGrid.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharCommon.h"
#include "game/battlefield/cltBFCharManagerCommon.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBFTriggerManager.h"
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"
#include "game/char/cltPersonInfoChild.h"

#include <algorithm>

// What loads his magics stays with him.
static void ClearStates(cltSolStatus& status)
{
    // Only these three are reset. ProcessRoomOut, by contrast, replaces the whole status.
    status.itemUse = status.fails = 0;
    status.flags = {};
}

// Sets neither the dead flag nor his life, though IsDead needs the flag and a life below 1. A
// passenger also keeps his seat here; ProcessRebirth or ProcessRoomOut gives it up.
void cltBFCharCommon::ProcessDead(int32_t newKiller, int32_t cause)
{
    killer = newKiller;
    deathCause = cause;
    ClearStates(GetStatus());
    busy = false;
    // He leaves his cells before his body is entered on the same ones below; in the other order
    // LeaveMap would run over the body's entry.
    LeaveMap();
    if (cltBattleFieldRoomInfoCommon* const room = GetRoom())
    {
        // Somebody aboard leaves no body, since his position is the ship's and not ground of his
        // own.
        if (userControlled && !summoned && !inShip && room->KeepsBodies() && GetMap())
            GetMap()->SetBFIDMap(team, 1, uint8_t(squadSlot), charId, position.x, position.y, size.width, size.height);
        room->NotifyDeath(team, member, owner, squadSlot, 1);
        if (room->GetTriggerManager())
            room->GetTriggerManager()->OnUnitKilled(GetKind());
    }
    SetTurnState(kBFTurnOver);
    OnPlaceChanged();
}

void cltBFCharCommon::GiveUpSeat()
{
    // The carrier may no longer be found; his own marks are cleared all the same.
    cltBFCharCommon* const carrier = inShip ? manager.GetChar(ship) : nullptr;
    if (carrier)
        carrier->passengers.Remove(charId);
    inShip = false;
    ship = -1;
}

// Who has lain there for more than a turn, while his team may still call somebody back.
bool cltBFCharCommon::CanRebirth(int32_t& code) const
{
    PROFILE("cltBFCharCommon::CanRebirth");
    // Only the used-up rebirths give a code. An opponent, a living fighter or one dead too short a
    // time is refused without one.
    if (!IsMyTeam() || !IsDead())
        return false;
    if (GetRoom()->GetPlayers().GetRebirth(team) == 0)
    {
        code = kBFNoRebirth;
        return false;
    }
    // AddDeathTurn counts this up and ProcessRebirth sets it back to 0: at 0 and 1 he must wait,
    // from 2 on he may return.
    return deathTurns > 1;
}

void cltBFCharCommon::ProcessRebirth(const BFPosition& place)
{
    killer = -1;
    deathCause = 0;
    deathTurns = 0;
    dead = false;
    // The seat goes before he is put on the map, so that the ship does not still list somebody who
    // stands on the field.
    GiveUpSeat(); // he may have gone down with his ship
    MoveOnMap(place);
    ClearStates(GetStatus());
    current.Init();
    busy = false;
    SetTurnState(kBFReady);
    // Comes after the states are cleared, so the values are worked out from the cleared status.
    // The two hooks follow last and find him complete.
    RecalcParameters();
    OnReborn();
    OnPlaceChanged();
}

// The squad goes home by its ordinary rules, as hurt as it was.
void cltBFCharCommon::ProcessRoomOut()
{
    PROFILE("cltBFCharCommon::ProcessRoomOut");
    GiveUpSeat();
    if (!sol || !person)
        return;
    // Taken before anything is reset, because GetMaxLife still gives the battle's maximum here.
    // With 150 of 400 the share is 37, and a maximum of 200 at home makes that 74. The 64 bits
    // keep the product by 100 from overflowing.
    const int64_t share = GetLife() > 0 && GetMaxLife() > 0 ? int64_t(GetLife()) * 100 / GetMaxLife() : 0;
    SolRecord& record = sol->GetRecord();
    const bool league = GetRoom() && GetRoom()->IsTeamLeague();
    // The battle's marks leave the record before box reads sol below, so box works from the
    // ordinary record.
    record.battlefieldUnit = 0;
    record.modes[0] = record.modes[1] = 0;
    record.battlefieldRevision = 0;
    record.lightningKind = 0;
    record.battlefieldGhost = 0;
    GetStatus() = {}; // nor do the battle's states go home with him
    if (league)
        sol->SetMemberType(0);
    cltParametaBox box;
    // A box of its own, so the fighter's battle values stay as they are.
    box.Set(sol);
    box.Action();
    // After a league battle everybody goes home with full life and mana, the fallen too. Otherwise
    // mana is not touched, and a survivor keeps at least 1 life even when his share rounds down to
    // 0. Of the fallen only the one in slot 0 gets 1 life.
    if (league)
    {
        SetLife(box.maxLife);
        SetMana(box.maxMana);
    }
    else if (GetLife() > 0)
        SetLife(std::max(int32_t(box.maxLife * share / 100), 1));
    else if (squadSlot == 0)
        SetLife(1);
}

// --- Ships -----------------------------------------------------------------------------------------------------------

static bool Refuse(int32_t& reason, int32_t why)
{
    // Returns false without exception, so a check can store its reason and leave in one statement,
    // or stand behind an ||.
    reason = why;
    return false;
}

// Where one can stand and step aboard: dry ground, or a bridge.
std::vector<Point> cltBFCharCommon::ListShipSideCells() const
{
    std::vector<Point> cells;
    const cltBFMapIDManager* const map = GetMap();
    const auto add = [&](int32_t x, int32_t y)
    {
        const cltBFOBJUnit* const object = map->GetCellObject(x, y);
        // Either kind of water rules a cell out, unless an object with the WaterStone flag lies on
        // it.
        const bool isWater = map->GetGround(x, y) & (kPathWater | kPathDeepWater);
        if (map->IsInMap(x, y) && (!isWater || (object && object->HasFlag(bf::WaterStone))))
            cells.push_back({ x, y });
    };
    const int32_t x = position.x, y = position.y;
    // Two rows on each side, the nearer ones first: a ship 3 high at y 10 gives 9, 13, 8, 14.
    // Cells diagonal to its corners are not listed. Without a map neither loop runs and the list
    // stays empty.
    for (int32_t i = 0; map && i < size.width; i++)
        for (const int32_t row : { y - 1, y + size.height, y - 2, y + size.height + 1 })
            add(x + i, row);
    for (int32_t i = 0; map && i < size.height; i++)
        for (const int32_t column : { x - 1, x + size.width, x - 2, x + size.width + 1 })
            add(column, y + i);
    return cells;
}

// Whoever of his team stands at the side makes room.
bool cltBFCharCommon::CanMoveToShip(const cltBFCharCommon& shipUnit) const
{
    PROFILE("cltBFCharCommon::CanMoveToShip");
    for (const Point cell : shipUnit.ListShipSideCells())
    {
        cltBFCharCommon* const there = manager.GetCharAtCell(cell.x, cell.y);
        // He already stands at the side, so no way has to be searched.
        if (there == this)
            return true;
        const bool makesRoom = there && there->team == team;
        // Taken off the map only for the search. EnterMap must follow before any return, or the
        // teammate would stay without his cells.
        if (makesRoom)
            there->LeaveMap();
        const bool reached = CanAStar(cell, 1);
        if (makesRoom)
            there->EnterMap();
        if (reached)
            return true;
    }
    return false;
}

bool cltBFCharCommon::CanInTransportShip(int32_t shipId, int32_t& reason) const
{
    PROFILE("cltBFCharCommon::CanInTransportShip");
    cltBFCharCommon* const shipUnit = manager.GetChar(shipId);
    if (!shipUnit || !shipUnit->IsTransportShip())
        return Refuse(reason, kBFNoShip);
    if (shipUnit == this || shipUnit->current.kind == OrderKind::Rush)
        return false;
    // A ship of another team gets the same answer as no ship at all.
    if (shipUnit->team != team)
        return Refuse(reason, kBFNoShip);
    if (!CanStillMove())
        return Refuse(reason, kBFCannotBoard);
    if (IsDead() || inShip || IsTransportShip())
        return false;
    int32_t unused = 0;
    shipUnit->LeaveMap(); // its own cells are where he wants to go
    // A SHIP is reached at its side, any other carrier by moving onto its own cell. No return may
    // come between LeaveMap and EnterMap, or the carrier would be lost from the map.
    const bool reached =
        shipUnit->HasAtb(KindFlag::SHIP) ? CanMoveToShip(*shipUnit) : CanMove(shipUnit->GetCell(), unused);
    shipUnit->EnterMap();
    if (!reached)
        return Refuse(reason, kBFShipTooFar);
    // Asked last, so a full ship that is also too far away is reported as too far.
    return shipUnit->passengers.HasRoom() || Refuse(reason, kBFShipFull);
}

bool cltBFCharCommon::InTransportShip(int32_t shipId)
{
    cltBFCharCommon* const shipUnit = manager.GetChar(shipId);
    // Add comes first because it can fail; then nothing about him has changed. His position is not
    // set here but follows with MovePassengersWithShip.
    if (!shipUnit || !shipUnit->passengers.Add(charId, GetRoom() ? GetRoom()->GetShipWait() : 0))
        return false;
    LeaveMap();
    inShip = true;
    ship = shipId;
    return true;
}

bool cltBFCharCommon::CanOutTransportShip(int32_t shipId, Point& exit, int32_t& reason, bool quiet) const
{
    constexpr int32_t kReach = 3, kAshore = 3;
    constexpr size_t kMax = 50;
    const cltBFCharCommon* const shipUnit = manager.GetChar(shipId);
    cltBFMapIDManager* const map = GetMap();
    if (!shipUnit || !map || !shipUnit->IsTransportShip() || shipUnit->team != team || IsDead() || !inShip ||
        shipUnit->current.kind == OrderKind::Rush)
        return false;
    const int32_t wait = GetRoom()->GetShipWait();
    // With a room wait of 2, a seat whose wait is 2 refuses and one at 1 lets him out; a room wait
    // of 0 turns the rule off. A quiet question skips it.
    if (!quiet && wait > 0 && shipUnit->passengers.GetWait(charId) >= wait)
        return Refuse(reason, kBFJustBoarded);
    const auto reaches = [&](int32_t x, int32_t y)
    {
        const PathNode* const way =
            map->GetPathFinder().Find(position.x, position.y, x, y, charId, team, kAshore, 1, 1, GetMoveRange(), 0, 1);
        // A way that ends on another cell does not count, even if it comes close. It starts at his
        // own position, which must therefore match the ship's.
        return way && way->x == x && way->y == y;
    };
    std::vector<Point> exits;
    ForEachCellAround(shipUnit->GetCell(), shipUnit->size, kReach,
        [&](int32_t x, int32_t y)
        {
            // The search of the way stands last as the dearest check, and no more are made once 50
            // exits are found.
            if (exits.size() < kMax && !shipUnit->CoversCell(x, y) &&
                manager.IsEnableArea(x, y, team, charId, true, false) && reaches(x, y))
                exits.push_back({ x, y });
        });
    if (exits.empty())
        return quiet ? false : Refuse(reason, kBFNoExit);
    // Drawn anew on each call, so asking twice can give two different cells; the caller has to
    // keep the one he got. The list is not empty here.
    exit = exits[size_t(RandomBelow(int32_t(exits.size())))];
    return true;
}

bool cltBFCharCommon::Process_OutTransportShip(int32_t shipId, const BFPosition& place)
{
    cltBFCharCommon* const shipUnit = manager.GetChar(shipId);
    // Remove decides: if he has no seat on this ship, nothing changes.
    if (!shipUnit || !shipUnit->passengers.Remove(charId))
        return false;
    inShip = false;
    ship = -1;
    // The position must be set before EnterMap, which takes the cells there. A dead passenger gets
    // the position but no cells.
    position = place;
    if (!dead)
        EnterMap();
    SetTurnState(kBFReady);
    OnPlaceChanged();
    return true;
}

bool cltBFCharCommon::CanOutAllTransportShip(int32_t* count) const
{
    PROFILE("cltBFCharCommon::CanOutAllTransportShip");
    int32_t able = 0, unused = 0;
    Point exit;
    for (int32_t place = 0; IsTransportShip() && place < cltBFTransport::kPlaces; place++)
        if (const cltBFCharCommon* const passenger = manager.GetChar(passengers.GetPassenger(place)))
            able += passenger->CanOutTransportShip(charId, exit, unused, true);
    if (count)
        *count = able;
    return able > 0;
}

void cltBFCharCommon::MovePassengersWithShip()
{
    for (int32_t place = 0; IsTransportShip() && place < cltBFTransport::kPlaces; place++)
        if (cltBFCharCommon* const passenger = manager.GetChar(passengers.GetPassenger(place)))
        {
            // Set directly and not through MoveOnMap, because passengers gave up their cells when
            // they boarded. CanOutTransportShip starts its search from this position.
            passenger->position = position;
            passenger->OnPlaceChanged();
        }
}
