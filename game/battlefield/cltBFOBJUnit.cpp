/*
 * Puts a rectangular thing on the cell map and takes it off again. Place lets CanPlace test the
 * spot and fill in info, orientation and size, then writes number and team into each covered cell
 * and adds sight. RemoveFromMap works back from the stored cell, size and team, so these must not
 * change in between.
 */
#include "game/battlefield/cltBFOBJUnit.h"

#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/common/cltCommonLogic.h"

static constexpr int32_t kSight = 5;

void cltBFOBJUnit::Reset()
{
    info = nullptr;
    kind = orientation = hp = state = 0;
    number = team = -1;
    maxHp = 1;
    cell = {};
    size = {};
}

bool cltBFOBJUnit::HasFlag(uint32_t flags) const { return info && (info->flags & flags) != 0; }
bool cltBFOBJUnit::IsTrap() const { return HasFlag(bf::NetTrap | bf::FireTrap); }

bool cltBFOBJUnit::CanPlace(
    int32_t newKind, int32_t newOrientation, int32_t x, int32_t y, int32_t newTeam, const cltBFMapIDManager* map)
{
    const BFObjectInfo* const newInfo = newKind > 0 ? pclLogic->GetBattlefieldData().GetObjectInfo(newKind) : nullptr;
    if (!map || !newInfo || newInfo->kind <= 0 || (newTeam != bf::kNeutral && (newTeam < 0 || newTeam >= bf::kTeams)))
        return false;
    // Place reads info and size after the check, so they are set before the cells are tested and
    // keep the new values even when a cell refuses.
    info = newInfo;
    orientation = newOrientation;
    // An odd number of quarter turns swaps the sides: a thing 3 wide and 1 high covers 1 by 3
    // cells at orientation 1.
    const bool turned = orientation == 1 || orientation == 3;
    size = turned ? Size{ info->height, info->width } : Size{ info->width, info->height };
    for (int32_t row = y; row < y + size.height; row++)
        for (int32_t column = x; column < x + size.width; column++)
            if (!map->IsInMap(column, row) || map->HasObject(column, row))
                return false;
    return true;
}

bool cltBFOBJUnit::Place(int32_t newKind, int32_t newOrientation, int32_t x, int32_t y, int32_t newTeam,
    int32_t newNumber, cltBFMapIDManager* map)
{
    if (!CanPlace(newKind, newOrientation, x, y, newTeam, map))
        return false;
    // IsPlaced tests kind, so it is set only once the spot has passed.
    kind = info->kind;
    cell = { x, y };
    team = newTeam;
    number = newNumber;
    for (int32_t row = y; row < y + size.height; row++)
        for (int32_t column = x; column < x + size.width; column++)
            map->SetCellObject(number, team, column, row);
    map->UpdateSight(true, team, kSight, x, y, size.width, size.height);
    return true;
}

bool cltBFOBJUnit::RemoveFromMap(cltBFMapIDManager* map)
{
    if (!map || !IsPlaced() || map->GetCellObject(cell.x, cell.y) != this) // what fell has left it already
        return false;
    // Team, range and rectangle must match what Place passed when it added the sight.
    map->UpdateSight(false, team, kSight, cell.x, cell.y, size.width, size.height);
    for (int32_t row = cell.y; row < cell.y + size.height; row++)
        for (int32_t column = cell.x; column < cell.x + size.width; column++)
            if (map->GetCellObject(column, row) == this)
                map->SetCellObject(-1, bf::kNoTeam, column, row);
    return true;
}

BFPosition cltBFOBJUnit::NearestCell(int32_t x, int32_t y) const
{
    const Point nearest = NearestCellOf(cell, size, { x, y });
    return { nearest.x, nearest.y };
}

// An even side has no middle cell, so the lower of the two is taken: width 3 gives offset 1, width
// 4 also 1, width 2 gives 0.
Point cltBFOBJUnit::GetCentreCell() const
{
    return { cell.x + (size.width + 1) / 2 - 1, cell.y + (size.height + 1) / 2 - 1 };
}
