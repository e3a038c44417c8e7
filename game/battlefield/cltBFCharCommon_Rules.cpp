// Where a fighter may go, and whom he may strike from where.
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battlefield/cltBFCharCommon.h"
#include "game/battlefield/cltBFCharManagerCommon.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"
#include "game/char/cltKindInfo.h"
#include "game/char/cltStatusPictureTable.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

// The cell from which he reaches out, had he his corner at `from`.
static Point ReachFrom(const cltBFCharCommon& character, Point to, const Point* from)
{
    return NearestCellOf(from ? *from : character.GetCell(), character.GetSize(), to);
}

bool cltBFCharCommon::IsInMoveRange(Point cell, int32_t extra) const
{
    // extra widens the range for this one question: with a move range of 5 and an extra of 2, a
    // cell at distance 7 passes and 8 does not.
    return CellDistance(GetPosBestNear(cell), cell) <= GetMoveRange() + extra;
}

bool cltBFCharCommon::IsInSightRange(Point cell) const
{
    return CellDistance(GetPosBestNear(cell), cell) <= GetSightRange();
}

bool cltBFCharCommon::IsAdjacent(Point cell, const Point* from) const
{
    const Point reach = ReachFrom(*this, cell, from);
    // Each axis is tested by itself, so diagonal neighbours count: an offset of 1 and 1 passes, 2
    // and 0 does not. His own cell passes too.
    return std::abs(reach.x - cell.x) <= 1 && std::abs(reach.y - cell.y) <= 1;
}

bool cltBFCharCommon::IsInFollowUpRange(Point cell, const Point* from) const
{
    const int32_t range = kind ? kind->GetBfFollowRange() : 0;
    // The test for a range above 0 keeps a fighter without follow-up from reaching a cell at
    // distance 0.
    return range > 0 && CellDistance(ReachFrom(*this, cell, from), cell) <= range;
}

// A whip reaches along its row and column alone.
bool cltBFCharCommon::IsInAttackRange(Point cell, const Point* from) const
{
    const int32_t min = GetMinAttackRange(), max = GetAttackRange();
    const Point reach = ReachFrom(*this, cell, from);
    const int32_t x = std::abs(reach.x - cell.x), y = std::abs(reach.y - cell.y);
    // Exactly one axis may reach min. With min 1 and max 3, an offset of 3 and 0 passes, while 1
    // and 1 fails because both axes reach it.
    if (kind && kind->GetBfAttackType() == FindBFAttackTypeIndex(u"BF_ATTACKTYPE_WHIP"))
        return (x >= min) != (y >= min) && x <= max && y <= max;
    // For the other attack types both offsets are added, so 2 and 1 counts as distance 3.
    return x + y >= min && x + y <= max;
}

// Is any cell of a side held by an enemy? Of one as small as a cell, the side is that cell.
bool cltBFCharCommon::IsSideCellHeld(Point first, Point step, int32_t count) const
{
    // The map is used without a test; IsSurrounded asks for it first and must go on doing so.
    // Empty cells and comrades do not hold a side.
    const cltBFMapIDManager& map = *GetMap();
    for (int32_t i = 0; i < count; i++)
        if (const cltBFCharCommon* const other = map.GetCellCharacter(first.x + i * step.x, first.y + i * step.y);
            other && other->team != team)
            return true;
    return false;
}

bool cltBFCharCommon::IsSurrounded() const
{
    const int32_t x = position.x, y = position.y;
    // One enemy on each of the four sides is enough, and diagonal cells are not looked at. For a
    // fighter of 2 by 2 at 4,4 these are columns 6 and 3 over rows 4 to 5, and rows 6 and 3 over
    // columns 4 to 5.
    return GetMap() && IsSideCellHeld({ x + size.width, y }, { 0, 1 }, size.height) &&
           IsSideCellHeld({ x - 1, y }, { 0, 1 }, size.height) &&
           IsSideCellHeld({ x, y + size.height }, { 1, 0 }, size.width) &&
           IsSideCellHeld({ x, y - 1 }, { 1, 0 }, size.width);
}

bool cltBFCharCommon::CanAStar(Point to, int32_t tolerance, std::vector<Point>* path) const
{
    cltBFMapIDManager* const map = GetMap();
    if (!map)
        return false;
    const Point nearest = GetPosBestNear(to), from = nearest == to ? GetCell() : nearest; // a large one shifts a little
    const PathNode* node = map->GetPathFinder().Find(
        from.x, from.y, to.x, to.y, charId, team, moveClass, size.width, size.height, GetMoveRange(), 0, tolerance);
    // The search may end at another cell than the one asked for; that counts as no way, and path
    // keeps its old content.
    if (!node || node->x != to.x || node->y != to.y)
        return false;
    if (path)
    {
        path->clear();
        // The nodes lead from the goal back to the start, so the list is turned round afterwards.
        // It then holds the start as well as the goal.
        for (; node; node = node->parent)
            path->push_back({ node->x, node->y });
        std::ranges::reverse(*path);
    }
    return true;
}

static bool Refuse(int32_t& reason, int32_t why)
{
    reason = why;
    return false;
}

// The first test that fails sets the reason, so their order decides what is reported. Someone dead
// or in a ship gets false with reason unchanged.
bool cltBFCharCommon::CanMove(Point to, int32_t& reason, std::vector<Point>* path) const
{
    if (IsDead() || inShip)
        return false;
    if (IsSurrounded())
        return Refuse(reason, kBFSurrounded);
    // Any state other than ready and moved is reported as having acted.
    if (turnState != kBFReady)
        return Refuse(reason, turnState == kBFMoved ? kBFHasMoved : kBFHasActed);
    if (!IsInMoveRange(to))
        return Refuse(reason, kBFTooFar);
    if (!manager.IsEnableMoveArea(to.x, to.y, charId, moveClass, size.width, size.height))
        return Refuse(reason, kBFPlaceTaken);
    // A cell can be near enough by distance and still need too long a way round, hence the same
    // reason as for the range test. path is filled only on success.
    return CanAStar(to, 1, path) || Refuse(reason, kBFTooFar);
}

bool cltBFCharCommon::IsFirePathFree(Point from, Point to) const
{
    return manager.IsEnableRangeAttackByMap(from, to, *this);
}

// With from given, only the geometry is tested, apart from a missing target: dead, own or
// sheltered targets are not refused then. The caller has to have settled those questions before.
bool cltBFCharCommon::CanAttack(
    const cltBFCharCommon* target, int32_t& reason, const Point* from, bool followUp, bool free) const
{
    enum
    {
        kDead = 3,
        kInShip = 4,
        kCarriesOthers = 5,
        kNoTarget = 6,
        kTargetInShip = 7,
        kTargetDead = 8,
    };
    if (!target)
        return Refuse(reason, kNoTarget);
    if (!from) // who asks for another place has looked at the rest himself
    {
        if (IsDead())
            return Refuse(reason, kDead);
        if (inShip)
            return Refuse(reason, kInShip);
        if (HasAtb(KindFlag::TRANSPORTSHIP))
            return Refuse(reason, kCarriesOthers);
        if (target->inShip)
            return Refuse(reason, kTargetInShip);
        if (HasStatusBehaviour(StatusPicture::NoAttack))
            return Refuse(reason, kBFStatusForbids);
        // followUp and free both waive the need to be ready, and nothing else in this block.
        if (!followUp && !free && !IsReadyState())
            return Refuse(reason, kBFNoAttackNow);
        if (target->team == team)
            return Refuse(reason, kBFOwnTeam);
        if (target->IsDead())
            return Refuse(reason, kTargetDead);
        constexpr WeaponType kReachTheSky[] = { WeaponType::Staff, WeaponType::Gun, WeaponType::Bow,
            WeaponType::Guitar };
        // A flyer can be struck by another flyer with whatever weapon, or from the ground with one
        // of the four listed.
        if (target->HasAtb(KindFlag::TBSAIR) && !HasAtb(KindFlag::TBSAIR) &&
            !std::ranges::count(kReachTheSky, GetWeaponType()))
            return Refuse(reason, kBFFlies);
    }
    const Point centre = GetPosCenter(from ? *from : GetCell());
    // The target's cell is picked by nearness to the attacker's centre, and line and fire path
    // start from that centre too. The range test starts from his corner instead, through
    // ReachFrom.
    const Point cell = target->GetPosBestNear(centre);
    const bool inRange = followUp ? IsInFollowUpRange(cell, from) : IsInAttackRange(cell, from);
    // Range, line and fire path share one reason, so the caller cannot tell which of them failed.
    // The range is tested first and spares the other two when it fails.
    if (!inRange || (NeedsEightDirections() && !IsInCellLine(centre, cell, size)) || !IsFirePathFree(centre, cell))
        return Refuse(reason, kBFCannotHit);
    return true;
}

bool cltBFCharCommon::CanAttackObject(
    int32_t objectTeam, int32_t number, int32_t& reason, Point& cell, const Point* from) const
{
    // These numbers belong to this method: 4 and 5 mean something else in CanAttack, so a caller
    // must read reason according to which of the two it asked.
    constexpr int32_t kNotInLine = 4, kShotStopped = 5;
    const cltBFOBJUnit* const object = GetRoom() ? GetRoom()->GetObject(objectTeam, number) : nullptr;
    if (IsDead() || inShip || HasAtb(KindFlag::TRANSPORTSHIP) || !IsReadyState() || !object || object->IsRuined() ||
        object->GetHp() < 1)
        return false;
    if (objectTeam == team)
        return Refuse(reason, kBFOwnTeam);
    // Stays at INT32_MAX until a cell can be hit, and so also serves as the answer at the end.
    int32_t nearest = INT32_MAX;
    const Point corner = object->GetCell();
    for (int32_t y = corner.y; y < corner.y + object->GetSize().height; y++)
        for (int32_t x = corner.x; x < corner.x + object->GetSize().width; x++)
        {
            const Point reach = ReachFrom(*this, { x, y }, from);
            const int32_t distance = CellDistance(reach, { x, y });
            if (distance < GetMinAttackRange() || distance > GetAttackRange())
                continue;
            // One blocked cell does not end the search, so reason may be set although another cell
            // is hit and the result is true. Read reason only after false; if every cell was
            // merely out of range, it is unchanged.
            if (NeedsEightDirections() && !IsInCellLine(reach, { x, y }, size))
                reason = kNotInLine;
            else if (!IsFirePathFree(reach, { x, y }))
                reason = kShotStopped;
            else if (distance < nearest)
            {
                // Only a strictly smaller distance replaces the choice, so among equally near
                // cells the first one stays, row by row from the corner. cell is not written
                // unless something can be hit.
                nearest = distance;
                cell = { x, y };
            }
        }
    return nearest != INT32_MAX;
}
