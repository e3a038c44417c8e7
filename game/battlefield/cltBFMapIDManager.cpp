/*
 * Keeps a grid of cells that records which character and object is on each and which teams see it.
 * Setup sizes the grid and must come before any use. SetBFIDMap then enters and removes characters
 * and passes their sight on to UpdateSight, which counts the watchers of each team. IsCellPassable
 * answers from the occupant and the object alone, while the ground is asked separately through
 * GetGround. The path finder's questions go to the room's character manager, which comes back to
 * this grid for its answers.
 */
#include "game/battlefield/cltBFMapIDManager.h"

#include "base/NProfiler.h"
#include "engine/scene/NTPathCellGrid.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharCommon.h"
#include "game/battlefield/cltBFCharManagerCommon.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"

void cltBFMapIDManager::Setup(
    int32_t teams, int32_t newMap, int32_t mapWidth, int32_t mapHeight, cltBattleFieldRoomInfoCommon* newRoom)
{
    // Each cell has room for bf::kTeams counters, so a larger number would run past them.
    teamCount = std::clamp(teams, 0, bf::kTeams);
    map = newMap;
    // Two path cells make one cell and an odd one is dropped: 101 gives 50. Negative sizes give an
    // empty grid, in which no cell is in the map.
    width = std::max(mapWidth, 0) / 2;
    height = std::max(mapHeight, 0) / 2;
    room = newRoom;
    // At works out its index from width, so the two must change together. This also wipes all
    // earlier occupants and sight.
    cells.assign(size_t(width) * size_t(height), {});
    pathFinder.SetMap(this);
    pathFinder.SetSize(width, height);
}

// Size, room and teams stay as they are, and the characters' own registered cells aren't touched.
void cltBFMapIDManager::Clear() { std::ranges::fill(cells, Cell()); }

uint16_t cltBFMapIDManager::GetGround(int32_t x, int32_t y) const
{
    // Ground supplied this way replaces the world's, so no world is needed then.
    if (groundAt)
        return groundAt(x, y);
    NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    // Asks the first of the cell's path cells in each direction: cell 3, 5 reads path cell 6, 10.
    return world ? world->GetPath().GetCellAttribute({ 2 * x, 2 * y }) : uint16_t(kPathOutside);
}

// --- Who stands there ------------------------------------------------------------------------------------------------

int32_t cltBFMapIDManager::GetCellCharId(int32_t x, int32_t y) const { return IsInMap(x, y) ? At(x, y).charId : -1; }

cltBFCharCommon* cltBFMapIDManager::GetCellCharacter(int32_t x, int32_t y) const
{
    return room ? room->GetChars().GetChar(GetCellCharId(x, y)) : nullptr;
}

// A character must be removed with the same place, size, team and radius he was entered with, or
// the sight counters no longer balance. To move him, clear the old place and then enter the new
// one.
void cltBFMapIDManager::SetBFIDMap(
    int32_t team, int32_t radius, uint8_t slot, int32_t charId, int32_t x, int32_t y, int32_t cellsX, int32_t cellsY)
{
    PROFILE("cltBFMapIDManager::SetBFIDMap");
    const bool comes = charId >= 0;
    // Entering with no radius does nothing at all, whereas clearing works with any radius. Only
    // the corner x, y has to be in the map, as the loop skips cells beyond the edge.
    if (!IsInMap(x, y) || (comes && radius <= 0))
        return;
    // Has to come before the loop, which overwrites the number he is found by.
    if (cltBFCharCommon* const before = comes ? nullptr : GetCellCharacter(x, y))
        before->SetRegisteredSight(0);
    UpdateSight(comes, team, radius, x, y, cellsX, cellsY);
    for (int32_t row = y; row < y + cellsY; row++)
        for (int32_t column = x; column < x + cellsX; column++)
            if (IsInMap(column, row))
            {
                At(column, row).slot = slot;
                // Every negative number is stored as -1, and the field holds 16 bits.
                At(column, row).charId = int16_t(std::max(charId, -1));
            }
    if (cltBFCharCommon* const character = comes && room ? room->GetChars().GetChar(charId) : nullptr)
    {
        character->SetRegisteredSight(radius);
        // IsVisibleToTeam tests this cell next to the one he is in. Clearing a place leaves it as
        // it was.
        character->SetRegisteredCell({ x, y });
    }
}

void cltBFMapIDManager::PurgeMissingCharacters()
{
    // A number left behind would keep its cell impassable although GetCellCharacter finds nobody
    // there. The sight counters are left alone.
    for (Cell& cell : cells)
        if (cell.charId >= 0 && room && !room->GetChars().GetChar(cell.charId))
        {
            cell.slot = 0;
            cell.charId = -1;
        }
}

// --- What stands there -----------------------------------------------------------------------------------------------

cltBFOBJUnit* cltBFMapIDManager::GetCellObject(int32_t x, int32_t y) const
{
    return HasObject(x, y) && room ? room->GetObject(At(x, y).objectTeam, At(x, y).object) : nullptr;
}

void cltBFMapIDManager::SetCellObject(int32_t number, int32_t team, int32_t x, int32_t y)
{
    if (!IsInMap(x, y))
        return;
    // A negative number takes the object away, since HasObject asks for 0 or more.
    At(x, y).object = int16_t(number);
    At(x, y).objectTeam = uint8_t(team);
}

// A character is looked for before any object, and outCharId is written only if one is there. The
// character of charIndex gets no exception for his own cell, so callers that need one skip his
// cells themselves.
bool cltBFMapIDManager::IsCellPassable(int32_t x, int32_t y, int32_t* outCharId, int32_t team, int32_t charIndex) const
{
    if (!IsInMap(x, y))
        return false;
    if (At(x, y).charId >= 0)
    {
        if (outCharId)
            *outCharId = At(x, y).charId;
        return false;
    }
    if (!HasObject(x, y))
        return true;
    const cltBFOBJUnit* const object = GetCellObject(x, y);
    // The cell names an object the room doesn't have, and it counts as closed.
    if (!object)
        return false;
    // A gate opens only to its own team.
    if (object->HasFlag(bf::Gate) && object->GetTeam() == team)
        return true;
    if (!object->HasFlag(bf::WaterStone))
        return false;
    // A ford: dry it carries walkers, flooded only what swims.
    const cltBFCharCommon* const character = room ? room->GetChars().GetChar(charIndex) : nullptr;
    // An object was found, which takes a room, so room can't be null here. With no character
    // given, a dry ford is passable and a flooded one isn't.
    if (!room->IsWaterFlood())
        return !character || !character->HasAtb(KindFlag::SHIP);
    return character && character->HasAtb(KindFlag::SHIP | KindFlag::TRANSPORTSHIP);
}

// --- Who sees it -----------------------------------------------------------------------------------------------------

bool cltBFMapIDManager::IsCellSeenBy(int32_t x, int32_t y, int32_t team) const
{
    // The team is checked before it is used as a shift. With teams = 5, which is binary 101, teams
    // 0 and 2 see the cell and team 1 doesn't.
    return IsInMap(x, y) && team >= 0 && team < teamCount && (At(x, y).teams >> team & 1) != 0;
}

bool cltBFMapIDManager::IsRectSeenBy(int32_t x, int32_t y, int32_t cellsX, int32_t cellsY, int32_t team) const
{
    // One seen cell is enough. Cells outside the map count as unseen, and so does an empty
    // rectangle.
    for (int32_t row = y; row < y + cellsY; row++)
        for (int32_t column = x; column < x + cellsX; column++)
            if (IsCellSeenBy(column, row, team))
                return true;
    return false;
}

bool cltBFMapIDManager::IsCharacterSeenBy(const cltBFCharCommon& character, int32_t team) const
{
    const Point cell = character.GetCell();
    return IsRectSeenBy(cell.x, cell.y, character.GetCellWidth(), character.GetCellHeight(), team);
}

bool cltBFMapIDManager::IsAreaSeenBy(int32_t x, int32_t y, int32_t radius, int32_t team) const
{
    // The walk over the cells isn't cut short. Once set, seen stays true and spares the remaining
    // lookups.
    bool seen = false;
    if (IsInMap(x, y) && radius > 0)
        ForEachCellAround({ x, y }, { 1, 1 }, radius,
            [&](int32_t column, int32_t row) { seen = seen || IsCellSeenBy(column, row, team); });
    return seen;
}

// Adds or takes away one watcher for every cell around a place. If two fighters of a team see a
// cell, its count is 2; when one leaves it drops to 1 and the team's bit stays, and only when the
// second leaves is the bit cleared.
void cltBFMapIDManager::UpdateSight(
    bool add, int32_t team, int32_t radius, int32_t x, int32_t y, int32_t cellsX, int32_t cellsY)
{
    if (!IsInMap(x, y) || radius < 1 || team < 0 || team >= teamCount)
        return;
    const auto bit = uint8_t(1 << team);
    ForEachCellAround({ x, y }, { cellsX, cellsY }, radius,
        [&](int32_t column, int32_t row)
        {
            // The area around a place near the edge reaches beyond the map.
            if (!IsInMap(column, row))
                return;
            Cell& cell = At(column, row);
            uint8_t& count = cell.sights[size_t(team)];
            if (add)
            {
                // Stops at 255, because wrapping round to 0 would lose all the watchers.
                count = uint8_t(std::min(count + 1, 255));
                cell.teams |= bit;
            }
            else if (cell.teams & bit && (count <= 1 || --count == 0))
            {
                // Also reached with a count of 0 while the bit is set, as SetSight can leave it.
                // The first removal then clears the bit without counting below zero.
                count = 0;
                cell.teams &= uint8_t(~bit);
            }
        });
}

void cltBFMapIDManager::SetSight(int32_t cell, int32_t team, uint8_t teams, uint8_t count)
{
    if (cell < 0 || size_t(cell) >= cells.size())
        return;
    // Only one team's count is given, so the counts of the others go to 0 even if their bits are
    // set in teams.
    cells[size_t(cell)].sights = {};
    cells[size_t(cell)].teams = teams;
    if (team >= 0 && team < teamCount)
        cells[size_t(cell)].sights[size_t(team)] = count;
}

void cltBFMapIDManager::AddCellFlags(int32_t x, int32_t y, uint8_t bits)
{
    if (IsInMap(x, y))
        At(x, y).flags |= bits;
}

void cltBFMapIDManager::ClearCellFlags(int32_t x, int32_t y, uint8_t bits)
{
    if (IsInMap(x, y))
        At(x, y).flags &= uint8_t(~bits);
}

// --- The path finder's questions -------------------------------------------------------------------------------------

bool cltBFMapIDManager::CanPass(int32_t x, int32_t y, const BFPathFinder::Walker& walker) const
{
    // The walker's five numbers go on in the order character index, team, mode, width and height,
    // and whoever fills them must keep to it. Cells held by comrades can be passed on foot or by
    // water.
    return room && room->GetChars().IsEnableStand(x, y, walker.p1, walker.p2, walker.p3, walker.p4, walker.p5);
}

bool cltBFMapIDManager::CanStand(int32_t x, int32_t y, const BFPathFinder::Walker& walker) const
{
    // No team is handed on here, so a cell that CanPass allows despite a comrade is refused as a
    // place to stop.
    return room && room->GetChars().IsEnableMoveArea(x, y, walker.p1, walker.p3, walker.p4, walker.p5);
}
