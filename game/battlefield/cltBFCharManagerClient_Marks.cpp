// What the ground tells the player: where the selected fighter may go, whom he reaches, what a magic would cover.
#include "game/battle/MagicAttribute.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battlefield/BFCellEffects.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/cltKindInfo.h"
#include "game/cltClient.h"
#include "game/world/cltEffectManager.h"

#include <algorithm>

using Grid = cltBFGridManager;

// With a reach of 0 the walk stays on the cells the body itself covers. The point must be the
// fighter's corner, not his middle, so callers that start from the mouse take off the centre
// offset first.
static std::vector<Point> FootprintAt(const cltBFCharCommon& character, Point corner)
{
    std::vector<Point> cells;
    ForEachCellAround(corner, character.GetSize(), 0, [&](int32_t x, int32_t y) { cells.push_back({ x, y }); });
    return cells;
}

// Each candidate is tested as a corner, for that is what CanMove judges, but listed as the middle.
// With an offset of {1, 1}, corner {5, 5} is listed as {6, 6}. MarkTargetsFrom and
// UpdateHoverPreview subtract the same offset to get back to the corner, so the three must stay in
// step.
std::vector<Point> cltBFCharManagerClient::MoveRangeCells(const cltBFCharClient& character) const
{
    std::vector<Point> cells;
    const Point offset = character.GetCentreOffset(); // a click sends his middle there
    ForEachCellAround(character.GetCell(), character.GetSize(), character.GetMoveRange(),
        [&](int32_t x, int32_t y)
        {
            int32_t reason = 0;
            if (GetCellMap()->IsInMap(x, y) && character.CanMove({ x, y }, reason))
                cells.push_back({ x + offset.x, y + offset.y });
        });
    return cells;
}

// Whips strike along straight lines, in a square; all others as far as they reach.
std::vector<Point> cltBFCharManagerClient::AttackRangeCells(
    const cltBFCharClient& character, int32_t magic, Point from) const
{
    // A magic of 0, or one the fighter has no data for, leaves this null, and everything below
    // then follows the rules of the plain weapon attack.
    const MagicAttribute* const data = magic > 0 ? character.GetMagicData(magic) : nullptr;
    const int32_t shape = data ? data->grid : character.GetGridShape();
    // A magic has no least distance; only weapons can be too close to strike.
    const int32_t min = data ? 0 : character.GetMinAttackRange();
    const int32_t max = data ? character.GetMagicRange(magic) : character.GetAttackRange();
    const bool whip = !character.IsMultiCell() &&
                      character.GetKindInfo()->GetBfAttackType() == FindBFAttackTypeIndex(u"BF_ATTACKTYPE_WHIP");
    const bool lines = !character.IsMultiCell() && IsEightDirShape(shape);
    std::vector<Point> cells;
    // Judges one cell as a target, as if the attacker stood with his corner at from, which need
    // not be where he stands now.
    const auto offer = [&](int32_t x, int32_t y)
    {
        // Distances count from the cell of his body closest to the target, so a large fighter
        // reaches equally far on each side.
        const Point cell{ x, y }, nearest = NearestCellOf(from, character.GetSize(), cell);
        const int32_t across = std::abs(x - nearest.x), along = std::abs(y - nearest.y);
        // A whip needs exactly one axis to be at least min away. With min 1, the offset (2, 0)
        // passes, while (1, 1) fails on both axes and (0, 0) on neither. Other weapons add the
        // axes up: with min 2, (1, 1) passes and (1, 0) does not.
        const bool far = data || (whip ? (across >= min) != (along >= min) : across + along >= min);
        const cltBFOBJUnit* const object = GetCellMap()->GetCellObject(x, y);
        // Ruins and objects flagged WaterStone do not keep a cell from being a target.
        const bool blocked = object && !object->IsRuined() && !object->HasFlag(bf::WaterStone);
        const bool mayBeOwn = data && !character.IsMultiCell();
        // A cell of his own body is offered only to a one-cell fighter with a magic. The test of
        // the shot's way over the map comes last and is left out for magics.
        if (far && !blocked && GetCellMap()->IsInMap(x, y) && IsGroundOrWater(x, y) &&
            (!lines || IsInCellLine(from, cell, { 1, 1 })) && (mayBeOwn || nearest != cell) &&
            (data || IsEnableRangeAttackByMap(from, cell, character)))
            cells.push_back(cell);
    };
    // The whole square is scanned, 25 cells for a max of 2, and the test of the two axes in offer
    // thins it out to the straight arms.
    if (whip)
        for (int32_t x = from.x - max; x <= from.x + max; x++)
            for (int32_t y = from.y - max; y <= from.y + max; y++)
                offer(x, y);
    else
        ForEachCellAround(from, character.GetSize(), max, offer);
    return cells;
}

std::vector<Point> cltBFCharManagerClient::TrapRangeCells(const cltBFCharClient& character) const
{
    constexpr int32_t kArm = 2;
    // Whoever can still move may walk first and plant then, so his move range is added to the arm:
    // a range of 3 gives 5, and after the move 2 remain.
    const int32_t range = character.CanStillMove() ? character.GetMoveRange() + kArm : kArm;
    std::vector<Point> cells;
    // In trap mode modeValue holds the kind of object to plant. An unknown kind gives no cells,
    // and the caller then hides the layer.
    const BFObjectInfo* const kind = pclClient->GetBattlefieldData().GetObjectInfo(modeValue);
    if (!kind)
        return cells;
    ForEachCellAround(character.GetCell(), character.GetSize(), range,
        [&](int32_t x, int32_t y)
        {
            // A throwaway unit that only answers whether the trap would fit; nothing is put on the
            // map. The fit is tested at the object's corner, but the cell under the mouse is the
            // one listed.
            cltBFOBJUnit trap;
            const Point corner = kind->GetCornerAround({ x, y });
            if (trap.CanPlace(modeValue, 0, corner.x, corner.y, character.GetTeam(), GetCellMap()) &&
                IsGroundOrWater(x, y))
                cells.push_back({ x, y });
        });
    return cells;
}

// Whom he could strike from there.
void cltBFCharManagerClient::MarkTargetsFrom(const cltBFCharClient* character, Point cell) const
{
    // Old marks go before any early return, so a null character is the way to clear them all. The
    // cast relies on this manager holding only cltBFCharClient objects.
    ForEach([](cltBFCharCommon& one) { static_cast<cltBFCharClient&>(one).SetTargetMarked(false); });
    if (!character || !character->CanStillMove())
        return;
    // The cell is where his middle would stand, so the offset leads back to the corner that the
    // move tests expect.
    const Point offset = character->GetCentreOffset(), corner{ cell.x - offset.x, cell.y - offset.y };
    int32_t reason = 0;
    if (!character->IsInMoveRange(corner) || !character->CanMove(corner, reason))
        return;
    // Magic 0 asks for the plain attack. An enemy on several cells is met more than once, which
    // only sets the same mark again.
    for (const Point at : AttackRangeCells(*character, 0, corner))
        if (const cltBFCharCommon* const other = GetCharAtCell(at.x, at.y);
            other && !other->IsMyTeam() && !other->IsDead())
            GetFighter(other->GetCharId())->SetTargetMarked(true);
}

// What the own side sees of the field, for those who test.
void cltBFCharManagerClient::ShowTurnMarks(bool on)
{
    // With on false the map stays null, the loops never start, and clearing is all that happens.
    turnMarks.clear();
    const cltBFMapIDManager* const map = on ? GetCellMap() : nullptr;
    for (int32_t y = 0; map && y < map->GetHeight(); y++)
        for (int32_t x = 0; x < map->GetWidth(); x++)
            if (map->IsCellSeenBy(x, y, room->GetOwnTeam()))
                if (GroundEffect mark = StandOnCell({ x, y }, GetEffectIndex(u"EFT_CHAR_TURNMARK_ON")))
                    turnMarks.push_back(std::move(mark));
}

void cltBFCharManagerClient::UpdateGrid()
{
    constexpr uint32_t kHeld = 500;
    constexpr int32_t kControlKey = 29;
    const cltBFCharClient* const character = GetSelectedChar();
    if (!GetCellMap())
        return;
    // Runs before the early return below, so the grid's lie is kept up even while nobody can act.
    grid.LieOnFloors(room->IsNormalBattle());
    const bool isLeftAlone = room->IsNormalBattle() && GetClientRoom()->IsAutoBattle();
    if (!character || character->IsDead() || !IsMyTurn() || character->IsWalking() || isLeftAlone)
    {
        if (character && (character->IsDead() || isLeftAlone))
            grid.HideAll();
        else // whoever stands below the mouse stays marked
            for (const int32_t layer :
                { Grid::kAttackRange, Grid::kMagicArea, Grid::kMoveRange, Grid::kMagicRange, Grid::kTrapRange })
                grid.ShowLayer(false, layer);
        // The marks are cleared on the first idle call only. The flag then stays set, so the next
        // call in which he can act rebuilds the ranges.
        if (!std::exchange(refresh, true)) // as soon as he stands
            MarkTargetsFrom(nullptr, {});
        return;
    }
    // An empty list hides the layer, so cells from an earlier fill never stay visible.
    const auto show = [this](int32_t layer, const std::vector<Point>& cells)
    {
        if (cells.empty())
            grid.ShowLayer(false, layer);
        else
            grid.FillAndShowLayer(cells, layer);
    };
    // The exchange stores the new cell and compares the old one, so this is true once for each
    // change of cell.
    const bool moved = std::exchange(gridMouseCell, mouseCell) != mouseCell;
    // A controlTime of 0 means the key is not held.
    if (controlTime && !pclClient->IsKeyDown(kControlKey))
        controlTime = 0;
    // With the key down since 1500, a clock of 2000 is not enough yet, but 2001 is.
    const bool previews =
        controlTime && mode == Mode::None && character->CanStillMove() && pclLogic->GetClock() - controlTime > kHeld;
    // The range is worked out anew only when the preview starts or the mouse reaches another cell.
    if (previews && (moved || !previewsAttack))
    {
        // Where the mouse is out of his move range, the preview falls back to the cell he stands
        // on.
        const Point offset = character->GetCentreOffset(), to{ mouseCell.x - offset.x, mouseCell.y - offset.y };
        const Point from = character->IsInMoveRange(to) ? to : character->GetCell();
        grid.SetCentre(from); // the range spreads from there
        show(Grid::kAttackRange, AttackRangeCells(*character, 0, from));
    }
    // The end of a preview forces a rebuild, which takes its attack cells off the ground again.
    // This must read previewsAttack before the next line overwrites it.
    refresh = refresh || (previewsAttack && !previews);
    previewsAttack = previews;
    // In magic and trap mode null is passed, which wipes the target marks.
    if (moved)
        MarkTargetsFrom(mode == Mode::None ? character : nullptr, mouseCell);
    if (mode == Mode::Magic && (moved || refresh))
    {
        // Out of the magic's range, or without its data, the area stays empty and the layer is
        // hidden. The percentages of the cells play no part in the drawing.
        const MagicAttribute* const data = character->GetMagicData(modeValue);
        std::vector<Point> area;
        if (data && CellDistance(character->GetCell(), mouseCell) <= character->GetMagicRange(modeValue))
            for (const AreaCell& cell : CalcAreaCells(data->grid, data->GetFieldArea(), *character, mouseCell))
                area.push_back({ cell.x, cell.y });
        show(Grid::kMagicArea, area);
    }
    // Everything below depends on the fighter and the mode, not on the mouse, so it waits for a
    // request to refresh.
    if (!std::exchange(refresh, false))
        return;
    // A preview may have moved the centre to the mouse.
    grid.SetCentre(character->GetCell());
    const bool aims = mode == Mode::Magic, plants = mode == Mode::Trap, plain = !aims && !plants;
    show(
        Grid::kMagicRange, aims ? AttackRangeCells(*character, modeValue, character->GetCell()) : std::vector<Point>());
    show(Grid::kTrapRange, plants ? TrapRangeCells(*character) : std::vector<Point>());
    // While aiming, this layer was filled just above and must stay.
    if (!aims)
        grid.ShowLayer(false, Grid::kMagicArea);
    // Attack cells appear only once he can no longer move; until then the move range takes their
    // place.
    const bool moves = plain && character->CanStillMove(), strikes = plain && !moves && character->IsReadyState();
    show(Grid::kMoveRange, moves ? MoveRangeCells(*character) : std::vector<Point>());
    show(Grid::kAttackRange, strikes ? AttackRangeCells(*character, 0, character->GetCell()) : std::vector<Point>());
}

// Who stands below the mouse, or where the selected one would stand.
void cltBFCharManagerClient::UpdateHoverPreview()
{
    const cltBFCharClient* const selected = GetSelectedChar();
    const bool moves = selected && selected->CanStillMove(), strikes = selected && !moves && selected->IsReadyState();
    // One number holds both the fighter and his state: id 3 gives 3 while he can move and -5 while
    // he can only strike. Ids start at 0, so neither form meets the -1 for nobody.
    const int32_t who = moves ? selected->GetCharId() : strikes ? -2 - selected->GetCharId() : -1; // and what he can do
    const Preview now{ mouseCell, hovered, who };
    // Nothing is drawn again while mouse cell, hovered fighter and state are the same. Without a
    // map the old preview is kept, so the first call with one still draws.
    if (!GetCellMap() || std::exchange(preview, now) == now)
        return;
    // All three are hidden first, since several ways below end without showing any.
    for (const int32_t layer : { Grid::kOwnFootprint, Grid::kGoalFootprint, Grid::kEnemyFootprint })
        grid.ShowLayer(false, layer);
    int32_t reason = 0;
    if (const cltBFCharClient* const other = GetFighter(hovered); other && !(selected && MeansShift(*selected)))
        grid.FillAndShowLayer(
            FootprintAt(*other, other->GetCell()), other->IsMyTeam() ? Grid::kOwnFootprint : Grid::kEnemyFootprint);
    else if (!GetCellMap()->IsInMap(mouseCell.x, mouseCell.y) || mode != Mode::None)
        return;
    else if (!IsMyTurn())
        grid.FillAndShowLayer(std::array{ mouseCell }, Grid::kGoalFootprint);
    else if (moves || strikes)
    {
        // The footprint is laid with its middle under the mouse. It appears where he could walk,
        // or where the mouse is on a cell he can strike from his present place.
        const Point offset = selected->GetCentreOffset(), to{ mouseCell.x - offset.x, mouseCell.y - offset.y };
        if ((moves && selected->IsInMoveRange(to) && selected->CanMove(to, reason)) ||
            std::ranges::count(AttackRangeCells(*selected, 0, selected->GetCell()), mouseCell) > 0)
            grid.FillAndShowLayer(FootprintAt(*selected, to), Grid::kGoalFootprint);
    }
}
