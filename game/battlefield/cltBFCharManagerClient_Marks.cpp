// What the ground tells the player: where the selected fighter may go, whom he reaches, what a magic would cover.
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/cltClient.h"
#include "game/common/MagicAttribute.h"
#include "game/common/cltAttackTypeInfoManager.h"

#include <algorithm>

using Grid = cltBFGridManager;

static std::vector<Point> FootprintAt(const cltBFCharCommon& character, Point corner)
{
    std::vector<Point> cells;
    ForEachCellAround(corner, character.GetSize(), 0, [&](int32_t x, int32_t y) { cells.push_back({ x, y }); });
    return cells;
}

std::vector<Point> cltBFCharManagerClient::MoveRangeCells(const cltBFCharClient& character) const
{
    std::vector<Point> cells;
    ForEachCellAround(character.GetCell(), character.GetSize(), character.GetMoveRange(),
        [&](int32_t x, int32_t y)
        {
            int32_t reason = 0;
            if (GetCellMap()->IsInMap(x, y) && character.CanMove({ x, y }, reason))
                cells.push_back({ x, y });
        });
    return cells;
}

// Whips strike along straight lines, in a square; all others as far as they reach.
std::vector<Point> cltBFCharManagerClient::AttackRangeCells(
    const cltBFCharClient& character, int32_t magic, Point from) const
{
    const MagicAttribute* const data = magic > 0 ? character.GetMagicData(magic) : nullptr;
    const int32_t shape = data ? data->grid : character.GetGridShape();
    const int32_t least = data ? 0 : character.GetMinAttackRange();
    const int32_t most = data ? character.GetMagicRange(magic) : character.GetAttackRange();
    const bool whip = !data && !character.IsMultiCell() && shape == kBFGridWhip;
    const bool lines = !character.IsMultiCell() && IsEightDirShape(shape);
    std::vector<Point> cells;
    const auto offer = [&](int32_t x, int32_t y)
    {
        const Point cell{ x, y }, nearest = NearestCellOf(from, character.GetSize(), cell);
        const int32_t across = std::abs(x - nearest.x), along = std::abs(y - nearest.y);
        const bool far = whip ? (across >= least) != (along >= least) : across + along >= least;
        const cltBFOBJUnit* const object = GetCellMap()->GetCellObject(x, y);
        const bool blocked = object && !object->IsRuined() && !object->HasFlag(bf::WaterStone);
        if (far && !blocked && GetCellMap()->IsInMap(x, y) && IsGroundOrWater(x, y) &&
            (!lines || IsInCellLine(from, cell, { 1, 1 })) &&
            (data || (nearest != cell && IsEnableRangeAttackByMap(from, cell, character))))
            cells.push_back(cell);
    };
    if (whip)
        for (int32_t x = from.x - most; x <= from.x + most; x++)
            for (int32_t y = from.y - most; y <= from.y + most; y++)
                offer(x, y);
    else
        ForEachCellAround(from, character.GetSize(), most, offer);
    return cells;
}

std::vector<Point> cltBFCharManagerClient::TrapRangeCells(const cltBFCharClient& character) const
{
    constexpr int32_t kArm = 2;
    const int32_t range = character.CanStillMove() ? character.GetMoveRange() + kArm : kArm;
    std::vector<Point> cells;
    ForEachCellAround(character.GetCell(), character.GetSize(), range,
        [&](int32_t x, int32_t y)
        {
            cltBFOBJUnit trap;
            if (trap.CanPlace(modeValue, 0, x, y, character.GetTeam(), GetCellMap()) && IsGroundOrWater(x, y))
                cells.push_back({ x, y });
        });
    return cells;
}

void cltBFCharManagerClient::UpdateGrid()
{
    const cltBFCharClient* const character = GetSelectedChar();
    if (!GetCellMap())
        return;
    if (!character || character->IsDead() || !IsMyTurn() || character->IsWalking())
    {
        grid.HideAll();
        refresh = true; // as soon as he stands
        return;
    }
    const auto show = [this](int32_t layer, const std::vector<Point>& cells)
    {
        if (cells.empty())
            grid.ShowLayer(false, layer);
        else
            grid.FillAndShowLayer(cells, layer);
    };
    const bool moved = std::exchange(gridMouseCell, mouseCell) != mouseCell;
    if (mode == Mode::Magic && (moved || refresh))
    {
        const MagicAttribute* const data = character->GetMagicData(modeValue);
        std::vector<Point> area;
        if (data && character->IsInMagicRange(mouseCell, modeValue))
            for (const AreaCell& cell : CalcAreaCells(data->grid, data->GetFieldArea(), *character, mouseCell))
                area.push_back({ cell.x, cell.y });
        show(Grid::kMagicArea, area);
    }
    if (!std::exchange(refresh, false))
        return;
    grid.SetCentre(character->GetCell());
    const bool aims = mode == Mode::Magic, plants = mode == Mode::Trap, plain = !aims && !plants;
    show(
        Grid::kMagicRange, aims ? AttackRangeCells(*character, modeValue, character->GetCell()) : std::vector<Point>());
    show(Grid::kTrapRange, plants ? TrapRangeCells(*character) : std::vector<Point>());
    if (!aims)
        grid.ShowLayer(false, Grid::kMagicArea);
    const bool moves = plain && character->CanStillMove(), strikes = plain && !moves && character->IsReadyState();
    show(Grid::kMoveRange, moves ? MoveRangeCells(*character) : std::vector<Point>());
    show(Grid::kAttackRange, strikes ? AttackRangeCells(*character, 0, character->GetCell()) : std::vector<Point>());
}

// Who stands below the mouse, or where the selected one would stand.
void cltBFCharManagerClient::UpdateHoverPreview()
{
    const cltBFCharClient* const selected = GetSelectedChar();
    const Preview now{ mouseCell, hovered, selected && selected->CanStillMove() ? selected->GetCharId() : -1 };
    if (!GetCellMap() || std::exchange(preview, now) == now)
        return;
    for (const int32_t layer : { Grid::kOwnFootprint, Grid::kGoalFootprint, Grid::kEnemyFootprint })
        grid.ShowLayer(false, layer);
    int32_t reason = 0;
    if (const cltBFCharClient* const other = GetFighter(hovered))
        grid.FillAndShowLayer(
            FootprintAt(*other, other->GetCell()), other->IsMyTeam() ? Grid::kOwnFootprint : Grid::kEnemyFootprint);
    else if (!GetCellMap()->IsInMap(mouseCell.x, mouseCell.y) || mode != Mode::None)
        return;
    else if (!IsMyTurn())
        grid.FillAndShowLayer(std::array{ mouseCell }, Grid::kGoalFootprint);
    else if (selected && selected->CanStillMove())
    {
        const Point offset = selected->GetCentreOffset(), to{ mouseCell.x - offset.x, mouseCell.y - offset.y };
        if (selected->IsInMoveRange(to) && selected->CanMove(to, reason))
            grid.FillAndShowLayer(FootprintAt(*selected, to), Grid::kGoalFootprint);
    }
}
