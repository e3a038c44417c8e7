// From where a fighter could do what he cannot do from here: so one order carries the way and the deed.
#include "base/NProfiler.h"
#include "game/battlefield/cltBFCharCommon.h"
#include "game/battlefield/cltBFCharManagerCommon.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"
#include "game/char/cltKindInfo.h"
#include "game/char/cltStatusPictureTable.h"
#include "game/common/AttackWords.h"

#include <algorithm>
#include <functional>

// The nearest of the places from which the test passes and where he can go. Of equal ones the first is tried first.
template <class Distance, class Test>
bool cltBFCharCommon::FindNearestPlace(std::vector<Point> places, Distance distance, Test test, Point& place) const
{
    // The cut comes after the test but before the sorting, so when more than 100 places pass, the
    // order in which the caller listed them decides which are tried at all.
    constexpr size_t kMax = 100; // each costs a search of the way
    // The test goes first because a place that fails it needs no search of the way.
    std::erase_if(places, [&](Point at) { return !test(at); });
    places.resize(std::min(places.size(), kMax));
    // Stable, so among places equally far the caller's order breaks the tie.
    std::ranges::stable_sort(places, {}, distance);
    for (const Point at : places)
        if (int32_t unused = 0; CanMove(at, unused))
        {
            // Written only on success; after a false the caller's place is untouched.
            place = at;
            return true;
        }
    return false;
}

// Corners from which he would touch the area.
std::vector<Point> cltBFCharCommon::ListPlacesBeside(Point corner, Size area) const
{
    // A place is his own upper left corner, so above and left step back by his size, below and
    // right by the area's. A fighter 1 wide and 2 high beside a 2x2 area at (10,10) gets above
    // (10,8), below (11,12), left (9,10), right (12,11).
    const Point above{ corner.x, corner.y - size.height }, below{ corner.x + area.width - 1, corner.y + area.height },
        left{ corner.x - size.width, corner.y }, right{ corner.x + area.width, corner.y + area.height - 1 };
    // A single cell has its own order, below first, and that order decides between sides equally
    // near.
    if (area == Size{ 1, 1 })
        return { below, above, right, left };
    std::vector<Point> places;
    // Above runs to the right while below runs to the left. With FirstOf keeping 20 places, an
    // area 10 or more wide offers only these two sides.
    for (int32_t i = 0; i < area.width; i++)
    {
        places.push_back({ above.x + i, above.y });
        places.push_back({ below.x - i, below.y });
    }
    for (int32_t i = 0; i < area.height; i++)
    {
        places.push_back({ left.x, left.y + i });
        places.push_back({ right.x, right.y - i });
    }
    return places;
}

// Of a large one only its first sides are tried.
static std::vector<Point> FirstOf(std::vector<Point> places, size_t most)
{
    places.resize(std::min(places.size(), most));
    return places;
}

// Column by column, in each from the top.
std::vector<Point> cltBFCharCommon::ListPlacesInReach(int32_t radius, bool fromRight) const
{
    std::vector<Point> places;
    ForEachCellAround(GetCell(), size, radius, [&](int32_t x, int32_t y) { places.push_back({ x, y }); });
    // Turns the columns round but keeps each from top to bottom: columns 4, 5, 6 come out as 6, 5,
    // 4.
    if (fromRight)
        std::ranges::stable_sort(places, std::greater(), &Point::x);
    return places;
}

// Some can strike a step farther than their range says, after they have moved.
static int32_t StrikeRange(const cltBFCharCommon& character)
{
    // The comparison counts as 0 or 1, so a whip of range 2 gives 3. This only widens the early
    // refusal in CanMoveAttack; CanAttack still decides about the blow itself.
    return character.GetAttackRange() + (character.GetKindInfo()->GetWeaponType() == WeaponType::Whip);
}

// Tries the blow from where he stands, then from places he could reach. Read reason only after a
// false, and preset it: several refusals at the top leave it as it was, and a success may leave
// kBFOutOfReach in it.
bool cltBFCharCommon::CanMoveAttack(const cltBFCharCommon* target, Point& place, int32_t& reason) const
{
    PROFILE("cltBFCharCommon::CanMoveAttack");
    constexpr size_t kPlacesBeside = 20;
    if (IsDead() || inShip || HasAtb(KindFlag::TRANSPORTSHIP))
        return false;
    if (HasStatusBehaviour(StatusPicture::NoAttack))
    {
        reason = kBFStatusForbids;
        return false;
    }
    if (!target || target->team == team || target->IsDead() || target->inShip)
        return false;
    // Distances run between the nearest cells of both bodies, not between corners, so large units
    // are not judged too far away.
    const Point aim = target->GetPosBestNear(GetPosCenter()), reference = GetPosBestNear(aim);
    reason = kBFOutOfReach;
    // Spares the search when no way could suffice: with 4 steps and a strike of 1, a target 6 away
    // is refused at once.
    if (CellDistance(reference, aim) > GetMoveRange() + StrikeRange(*this))
        return false;
    if (int32_t unused = 0; CanAttack(target, unused))
    {
        place = GetCell();
        return true;
    }
    const auto strikes = [&](Point at)
    {
        int32_t unused = 0;
        return CanAttack(target, unused, &at);
    };
    const auto steps = [&](Point at) { return CellDistance(GetPosBestNear(at), at); };
    const auto away = [&](Point at) { return CellDistance(reference, at); };
    const int32_t reach = GetMoveRange(), nearby = reach / 2;
    // In close combat only cells touching the target count. The step check stands before strikes
    // because it is the cheaper one.
    if (IsMelee())
        return FindNearestPlace(
            FirstOf(ListPlacesBeside(target->GetCell(), target->size), kPlacesBeside), steps,
            [&](Point at) { return steps(at) <= reach && strikes(at); }, place);
    const auto serves = [&](Point at) { return away(at) <= reach && strikes(at); };
    // A large fighter goes without isFree, which would also reject cells he holds himself, though
    // a shift by one cell overlaps them.
    if (IsMultiCell())
        return FindNearestPlace(ListPlacesInReach(reach, false), steps, serves, place);
    const auto isFree = [&](Point at) { return GetMap() && GetMap()->GetCellCharId(at.x, at.y) < 0 && serves(at); };
    // Two passes, each with its own limit of 100 places: with a reach of 5 the first takes cells
    // up to 2 away, the second those from 3 to 5. Far cells thus cannot crowd out near ones.
    const auto isFarther = [&](Point at) { return CellDistance(GetCell(), at) > nearby && isFree(at); };
    return FindNearestPlace(ListPlacesInReach(nearby, true), away, isFree, place) ||
           FindNearestPlace(ListPlacesInReach(reach, true), away, isFarther, place);
}

bool cltBFCharCommon::CanMoveAndAttackObject(
    int32_t objectTeam, int32_t number, Point& place, Point& cell, int32_t& reason) const
{
    PROFILE("cltBFCharCommon::CanMoveAndAttackObject");
    constexpr size_t kPlacesBeside = 32;
    // Without a room there is no object either, and the check below refuses without a reason.
    const cltBFOBJUnit* const object = GetRoom() ? GetRoom()->GetObject(objectTeam, number) : nullptr;
    if (IsDead() || inShip || HasAtb(KindFlag::TRANSPORTSHIP) || !IsReadyState() || !object || object->IsRuined() ||
        object->GetHp() < 1 || objectTeam == team)
        return false;
    const Point centre = GetPosCenter(), aim = object->NearestCell(centre.x, centre.y).At();
    const Point reference = GetPosBestNear(aim);
    if (CellDistance(reference, aim) > GetMoveRange() + GetAttackRange())
    {
        reason = kBFOutOfReach;
        return false;
    }
    if (CanAttackObject(objectTeam, number, reason, cell))
    {
        place = GetCell();
        return true;
    }
    // Replaces whatever the failed try from his own cell has put there; from here on only the
    // search can fail.
    reason = kBFOutOfReach;
    const auto distance = [&](Point at) { return CellDistance(IsMelee() ? GetPosBestNear(at) : reference, at); };
    const auto strikes = [&](Point at)
    {
        int32_t unused = 0;
        // Each trial gets its own hit, so the caller's cell does not change with places that are
        // later passed over.
        Point hit;
        return distance(at) <= GetMoveRange() && CanAttackObject(objectTeam, number, unused, hit, &at);
    };
    const bool found =
        FindNearestPlace(IsMelee() ? FirstOf(ListPlacesBeside(object->GetCell(), object->GetSize()), kPlacesBeside)
                                   : ListPlacesInReach(GetMoveRange(), !IsMultiCell()),
            distance, strikes, place);
    // The trials' hits are gone by now, so the cell to strike is worked out again from the chosen
    // place.
    if (found)
        cell = object->NearestCell(place.x, place.y).At();
    return found;
}

bool cltBFCharCommon::CanMoveMagic(
    Point target, int32_t magic, BFMagicResult& result, BFPreyList& prey, Point& place) const
{
    const int32_t level = GetMagicLevel(magic);
    const cltBFCharCommon* const aim = manager.GetCharAtCell(target.x, target.y);
    // Somebody must stand on the target cell; if nobody does, result holds only what the check of
    // himself left in it.
    if (!CanMagic_CheckSelf(magic, level, result) || !aim)
        return false;
    const Point near = aim->GetPosBestNear(GetPosCenter()), reference = GetPosBestNear(near);
    if (CellDistance(reference, near) > GetMoveRange() + GetMagicRange(magic))
    {
        result = { kBFMagicTooFar };
        return false;
    }
    // When this fails, result keeps the reason why the magic fails from here. The search below
    // uses a result of its own and does not overwrite it.
    if (const Point centre = GetPosCenter(); CanMagic(target, magic, level, result, prey, &centre))
    {
        place = GetCell();
        return true;
    }
    const auto away = [&](Point at) { return CellDistance(reference, at); };
    const auto casts = [&](Point at)
    {
        BFMagicResult unused;
        // For a large fighter the way is limited twice, from his corner and from his cell nearest
        // the target; for a fighter of one cell both are the same.
        return CellDistance(GetCell(), at) <= GetMoveRange() && away(at) <= GetMoveRange() &&
               CanMagic(target, magic, level, unused, prey, &at);
    };
    return FindNearestPlace(ListPlacesInReach(GetMoveRange(), true), away, casts, place);
}

// Next to where something is to be built.
bool cltBFCharCommon::CanApproachArea(Point corner, Size area, Point& place, int32_t& reason) const
{
    if (IsDead() || inShip || summoned || HasAtb(KindFlag::MECHANIC))
        return false;
    if (!IsReadyState())
    {
        reason = kBFHasActed;
        return false;
    }
    // For even sizes this is the cell before the middle: a 3x3 area at (10,10) gives (11,11), a
    // 2x2 one gives (10,10).
    const Point centre{ corner.x + (area.width + 1) / 2 - 1, corner.y + (area.height + 1) / 2 - 1 };
    if (!manager.IsEnableAreaIgnoringUnits(corner.x, corner.y, area.width, area.height))
        return false;
    if (IsAdjacent(centre))
    {
        place = GetCell();
        return true;
    }
    // The centre itself is excluded, or he would stand where the building goes.
    const auto touches = [&](Point at) { return at != centre && IsAdjacent(centre, &at); };
    const auto away = [&, nearest = GetPosBestNear(corner)](Point at) { return CellDistance(nearest, at); };
    // Who has already moved passes IsReadyState but not this, so he can build only where he
    // already stands adjacent. A failure here leaves reason alone.
    return CanStillMove() && FindNearestPlace(ListPlacesInReach(GetMoveRange(), false), away, touches, place);
}
