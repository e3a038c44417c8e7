// What the ground and those who stand on it allow.
#include "base/NProfiler.h"
#include "engine/scene/NTPathCellGrid.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharManagerCommon.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"

#include <algorithm>

// IsEnableMoveArea takes these values as its moveClass and IsEnableStand as its mode. The first
// checks them as a range from kOnFoot to kAshore, so they must stay without gaps and with those
// two at the ends.
enum MoveMode : int32_t
{
    kOnFoot = 0,
    kHeavy = 1,
    kByWater = 2,
    kAshore = 3, // from a ship
};

// Tested with &, so either of the two bits is enough.
static constexpr uint16_t kAnyWater = kPathWater | kPathDeepWater;

// A ford, while it is dry.
static bool IsDryFord(const cltBFMapIDManager& map, const cltBattleFieldRoomInfoCommon& room, int32_t x, int32_t y)
{
    // GetCellObject gives null outside the map and for a cell without an object, so callers need
    // no bounds check first.
    const cltBFOBJUnit* const object = map.GetCellObject(x, y);
    return object && object->HasFlag(bf::WaterStone) && !room.IsWaterFlood();
}

static bool IsRuin(const cltBFMapIDManager& map, int32_t x, int32_t y)
{
    const cltBFOBJUnit* const object = map.GetCellObject(x, y);
    return object && object->IsRuined();
}

// Tells whether one cell can be entered, by who and what is on it first and by its ground second.
// With unitsBlock false a cell held by a character goes on to the ground test.
bool cltBFCharManagerCommon::IsEnableArea(
    int32_t x, int32_t y, int32_t team, int32_t index, bool unitsBlock, bool byWater) const
{
    const cltBFMapIDManager* const map = GetCellMap();
    // Stays -1 unless a character is what blocks the cell. That tells a cell refused for its
    // character, which unitsBlock can forgive, from one refused for its object, which it can't.
    int32_t unit = -1;
    if (!map || !map->IsInMap(x, y) || (!map->IsCellPassable(x, y, &unit, team, index) && (unitsBlock || unit < 0)))
        return false;
    const uint16_t ground = map->GetGround(x, y);
    if (byWater)
        return ground & kAnyWater;
    // The ford is asked first because water bits under it would otherwise refuse the cell.
    return IsDryFord(*map, *room, x, y) || !(ground & (kPathBlocked | kAnyWater | kPathBuilding));
}

// Checks the whole rectangle whose lowest corner is x, y: with x = 10 and width = 2 these are
// columns 10 and 11. One bad cell refuses it all. Unlike IsEnableStand, it lets no other character
// share a cell, whatever his team.
bool cltBFCharManagerCommon::IsEnableMoveArea(
    int32_t x, int32_t y, int32_t index, int32_t moveClass, int32_t width, int32_t height) const
{
    const cltBFMapIDManager* const map = GetCellMap();
    const cltBFCharCommon* const character = GetChar(index);
    if (!map || !character || moveClass < kOnFoot || moveClass > kAshore)
        return false;
    for (int32_t row = y; row < y + height; row++)
        for (int32_t column = x; column < x + width; column++)
        {
            // IsCellPassable refuses any occupied cell, even the character's own, so without this
            // he would block his own short moves. Aboard a ship the exception doesn't hold.
            if (character->CoversCell(column, row) && !character->IsInShip())
                continue;
            const bool isFree = map->IsCellPassable(column, row, nullptr, bf::kNoTeam, index);
            // This is the whole answer for kHeavy, whose ground isn't looked at here.
            bool good = isFree;
            // A ruin with nobody on it is accepted whatever its ground says.
            if (moveClass == kOnFoot || moveClass == kAshore)
                good = IsEnableArea(column, row, bf::kNoTeam, index, true, false) ||
                       (map->IsInMap(column, row) && map->GetCellCharId(column, row) < 0 && IsRuin(*map, column, row));
            else if (moveClass == kByWater)
                good = isFree && map->GetGround(column, row) & kAnyWater;
            if (!good)
                return false;
        }
    return true;
}

// Tells whether the character may be at x, y, with comrades allowed in the same cells. The modes
// kHeavy and kAshore look at the one cell x, y and ignore width and height.
bool cltBFCharManagerCommon::IsEnableStand(
    int32_t x, int32_t y, int32_t index, int32_t team, int32_t mode, int32_t width, int32_t height) const
{
    const cltBFMapIDManager* const map = GetCellMap();
    const cltBFCharCommon* const character = GetChar(index);
    if (!map || !character || !map->IsInMap(x, y))
        return false;
    if (mode == kHeavy)
        return !(map->GetGround(x, y) & kPathBlockedForSome);
    // Any object refuses a landing, except a ford that is dry.
    if (mode == kAshore)
        return !(map->GetGround(x, y) & kPathBlockedForSome) && (!map->HasObject(x, y) || IsDryFord(*map, *room, x, y));
    if (mode != kOnFoot && mode != kByWater)
        return false;
    for (int32_t row = y; row < y + height; row++)
        for (int32_t column = x; column < x + width; column++)
        {
            // His present cells pass without a look at ground or objects.
            if (character->CoversCell(column, row))
                continue;
            const cltBFCharCommon* const other = map->GetCellCharacter(column, row);
            if (other && other->GetTeam() != team)
                return false;
            // By now another character here can only be of the given team, so unitsBlock is off
            // when there is one. Cells beyond the map's edge fail both tests, so a footprint that
            // sticks out is refused.
            if (!IsEnableArea(column, row, team, index, !other, mode == kByWater) && !IsRuin(*map, column, row))
                return false;
        }
    return true;
}

bool cltBFCharManagerCommon::IsEnableAreaIgnoringUnits(int32_t x, int32_t y, int32_t width, int32_t height) const
{
    // Without a map the loop is skipped and the null pointer at the end turns into false.
    const cltBFMapIDManager* const map = GetCellMap();
    for (int32_t row = y; map && row < y + height; row++)
        for (int32_t column = x; column < x + width; column++)
            if (!map->IsInMap(column, row) || map->HasObject(column, row) ||
                map->GetGround(column, row) & (kPathBlocked | kPathDeepWater | kPathBuilding))
                return false;
    return map;
}

bool cltBFCharManagerCommon::IsGroundOrWater(int32_t x, int32_t y) const
{
    const cltBFMapIDManager* const map = GetCellMap();
    // Blocked ground still counts if it also has a water bit.
    return map && map->IsInMap(x, y) && (!(map->GetGround(x, y) & kPathBlocked) || map->GetGround(x, y) & kAnyWater);
}

// --- Shots and sight -------------------------------------------------------------------------------------------------

bool cltBFCharManagerCommon::IsShotPassable(int32_t x, int32_t y, const cltBFCharCommon& attacker) const
{
    // Needs a map. IsEnableRangeAttackByMap makes sure of one before it calls this.
    const cltBFMapIDManager& map = *GetCellMap();
    return (map.IsCellPassable(x, y, nullptr, attacker.GetTeam(), attacker.GetCharId()) || IsRuin(map, x, y)) &&
           !(map.GetGround(x, y) & kPathBlocked);
}

bool cltBFCharManagerCommon::IsEnableRangeAttackByMap(Point from, Point to, const cltBFCharCommon& attacker) const
{
    PROFILE("cltBFCharManagerCommon::IsEnableRangeAttackByMap");
    // Motion classes outside the first list are never stopped by the map. Of those in it, 1 and 5
    // are also stopped by characters of another team, while 4, 7 and 8 pass over everybody.
    constexpr int32_t kStopped[] = { 1, 4, 5, 7, 8 }, kStoppedByEnemies[] = { 1, 5 };
    const int32_t motion = attacker.GetMotionClass();
    if (!std::ranges::count(kStopped, motion))
        return true;
    if (!GetCellMap() || !collision.CalcIntersectingCells(from, to))
        return false;
    const std::span<const Point> cells = collision.GetCells();
    // The first and last cells are left out, so what stands at either end doesn't stop the shot.
    // Of five cells, 1 to 3 are checked; of two, none. Writing i + 1 on the left keeps an empty
    // list from wrapping below zero.
    for (size_t i = 1; i + 1 < cells.size(); i++)
    {
        const Point cell = cells[i];
        if (IsShotPassable(cell.x, cell.y, attacker))
            continue;
        const cltBFCharCommon* const other = GetCellMap()->GetCellCharacter(cell.x, cell.y);
        // With no character in the cell, an object or blocked ground has stopped the shot.
        if (!other || (std::ranges::count(kStoppedByEnemies, motion) && other->GetTeam() != attacker.GetTeam()))
            return false;
    }
    return true;
}

bool cltBFCharManagerCommon::IsVisibleToTeam(int32_t team, const cltBFCharCommon& character) const
{
    if (character.GetTeam() == team)
        return true;
    const auto sees = [&](const auto& other)
    {
        // The dead and those aboard a ship see nothing for their team.
        if (!other || other->GetTeam() != team || other->IsMarkedDead() || other->IsInShip())
            return false;
        const Size size = character.GetSize();
        // The cell he is in and the one SetBFIDMap last registered can differ, and being in sight
        // at either is enough.
        for (const Point corner : { character.GetCell(), character.GetRegisteredCell() })
            if (other->IsInSightRange(NearestCellOf(corner, size, other->GetCell())))
                return true;
        return false;
    };
    return std::ranges::any_of(chars, sees);
}
