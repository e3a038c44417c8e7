/*
 * Reads named rectangles on maps and tells whether a point lies in one of a given group. The table
 * gives groups and events by name; the constructor turns them into numbers, so that IsInArea
 * compares only integers.
 */
#include "game/event/cltEventAreaManager.h"

#include "base/ReadTable.h"

#include <algorithm>

static int32_t Find(const std::map<std::u16string, int32_t>& values, const char16_t* name)
{
    const auto found = values.find(name ? name : u"");
    return found == values.end() ? -1 : found->second;
}

cltEventAreaManager::cltEventAreaManager()
{
    constexpr const char16_t* path = u"NMap\\EventAreaInfo.ndt";
    std::u16string name, group, event;
    int32_t value, flag;
    // Groups and events have to be read before the areas: add looks their names up, and would get
    // -1 for each of them.
    ReadSection(
        path, nullptr, u"GROUPTYPE_INDEX", [&] { groups[name] = value; }, name, value);
    ReadSection(
        path, nullptr, u"EVENTTYPE_INDEX", [&] { events[name] = value; }, name, value);
    EventArea area;
    const auto add = [&]
    {
        area.group = GetGroupType(group.c_str());
        area.event = GetEventType(event.c_str());
        area.flag = flag > 0;
        areas.push_back(area);
    };
    ReadSection(path, nullptr, u"EVENTAREA_INFO", add, group, area.map, area.name, area.left, area.right, area.top,
        area.bottom, flag, event, area.value);
}

bool cltEventAreaManager::IsInArea(int32_t group, int32_t map, int32_t x, int32_t y) const
{
    return std::ranges::any_of(areas,
        [&](const EventArea& area)
        {
            // An unknown name gives group -1 for the area and for the caller alike, so without
            // group >= 0 the two would match. The edges belong to the area.
            return area.group == group && area.map == map && group >= 0 && area.left <= x && x <= area.right &&
                   area.top <= y && y <= area.bottom;
        });
}

int32_t cltEventAreaManager::GetGroupType(const char16_t* name) const { return Find(groups, name); }

int32_t cltEventAreaManager::GetEventType(const char16_t* name) const { return Find(events, name); }
