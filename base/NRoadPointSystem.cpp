/*
 * Keeps road points in a table indexed by their number, where 0 means none. Create fixes the size
 * of the table, then Load fills it from a file and tells the listeners of each point and link. The
 * searches go through all numbers up to `highest`, so that has to cover every used point.
 */
#include "base/NRoadPointSystem.h"

#include "base/ReadTable.h"

#include <algorithm>
#include <cmath>

// Links fill from the front and 0 marks a free place. A target already linked gives true without
// being counted again; false means that all places are taken.
bool RoadPoint::AddLink(int32_t target)
{
    for (auto& link : links)
    {
        if (link == target)
            return true;
        if (link == 0)
        {
            link = int16_t(target);
            ++count;
            return true;
        }
    }
    return false;
}

// The fraction is cut off: an offset of 3 and 4 gives 5, one of 1 and 1 gives 1.
int32_t RoadPoint::DistanceTo(int32_t toX, int32_t toY) const
{
    return int32_t(std::hypot(double(toX) - x, double(toY) - y));
}

// Works only once. A capacity of 100 allows the numbers 1 to 99.
bool NRoadPointSystem::Create(int32_t newCapacity, int32_t newReach, int32_t newMinimum)
{
    if (newCapacity < 1 || newCapacity > kMaxCapacity || !points.empty())
        return false;
    points.resize(size_t(newCapacity));
    reach = newReach;
    minimumDistance = newMinimum;
    return true;
}

bool NRoadPointSystem::Load(std::u16string_view path)
{
    if (points.empty())
        return false;
    // ClearPoints locks the same mutex again, so it has to be a recursive one.
    const std::lock_guard lock(mutex);
    int32_t number, map, x, y, links[4];
    bool valid = true;
    // The old points go before the file is read, so they are lost even when loading fails.
    ClearPoints();
    const bool loaded = ReadSection(
        path, { "NRoadPointSystem::Load", "LoadFail RoadPoint" }, u"DATA",
        [&]
        {
            if (number <= 0)
                return true;
            // One number beyond the table makes the whole load fail, and the points read so far
            // are cleared below.
            if (size_t(number) >= points.size())
                return valid = false;
            RoadPoint& point = points[size_t(number)];
            point.number = uint16_t(number);
            point.map = int16_t(map);
            point.x = int16_t(x);
            point.y = int16_t(y);
            highest = std::max(highest, number);
            for (auto& listener : listeners)
                listener->OnPointAdded(number);
            for (const int32_t link : links)
            {
                // The first 0 ends the list: 7, 0, 9, 0 links only to 7.
                if (link == 0)
                    break;
                point.AddLink(link);
                for (auto& listener : listeners)
                    listener->OnLinkAdded(number, link);
            }
            return true;
        },
        number, map, x, y, links);
    if (!valid)
        ClearPoints();
    return loaded && valid;
}

void NRoadPointSystem::ClearPoints()
{
    const std::lock_guard lock(mutex);
    for (int32_t number = 1; number <= highest; number++)
        if (GetUsedRoadPoint(number))
        {
            // Emptied before the listeners are called, so they find the point unused.
            points[size_t(number)] = {};
            for (auto& listener : listeners)
                listener->OnPointRemoved(number);
        }
    highest = 0;
}

void NRoadPointSystem::AddListener(std::unique_ptr<RoadPointListener> listener)
{
    if (listener)
        listeners.push_back(std::move(listener));
}

// Also gives points that are not in use; GetUsedRoadPoint leaves those out.
const RoadPoint* NRoadPointSystem::GetRoadPoint(int32_t number) const
{
    return number > 0 && size_t(number) < points.size() ? &points[size_t(number)] : nullptr;
}

const RoadPoint* NRoadPointSystem::GetUsedRoadPoint(int32_t number) const
{
    const RoadPoint* const point = GetRoadPoint(number);
    return point && point->number != RoadPoint::kFree ? point : nullptr;
}

const RoadPoint* NRoadPointSystem::FindPointAt(int32_t map, int32_t x, int32_t y) const
{
    for (int32_t number = 1; number <= highest; number++)
        if (const RoadPoint* const point = GetUsedRoadPoint(number);
            point && point->map == map && point->x == x && point->y == y)
            return point;
    return nullptr;
}

// A point exactly at `reach` still counts.
std::vector<int32_t> NRoadPointSystem::FindPointsInRange(int32_t map, int32_t x, int32_t y) const
{
    std::vector<int32_t> found;
    for (int32_t number = 1; number <= highest; number++)
        if (const RoadPoint* const point = GetUsedRoadPoint(number);
            point && point->map == map && point->DistanceTo(x, y) <= reach)
            found.push_back(number);
    return found;
}

// Gives 0 for none; of points equally far, the lowest number wins. Without `range` no limit
// applies, and `minimum` has no effect.
int32_t NRoadPointSystem::FindNearestPoint(int32_t map, int32_t x, int32_t y, bool range, bool minimum) const
{
    int32_t nearest = 0, distance = 0;
    for (int32_t number = 1; number <= highest; number++)
        if (const RoadPoint* const point = GetUsedRoadPoint(number); point && point->map == map)
            if (const int32_t to = point->DistanceTo(x, y); !nearest || to < distance)
            {
                nearest = number;
                distance = to;
            }
    // Only the nearest point is tested. With a minimum of 10, a nearest point at 5 gives 0 even if
    // another lies at 20.
    if (range && nearest && (distance > reach || (minimum && distance < minimumDistance)))
        return 0;
    return nearest;
}
