/*
 * Holds the server's events for groups of maps and finds the one that runs now on a given map.
 * FindActive leaves its find in current, which GetSubValue and the value getters read, so it has
 * to be called for the map first.
 */
#include "game/event/cltMapBufEventInfo.h"

#include "game/cltClient.h"
#include "game/common/ServerSeconds.h"
#include "game/world/cltMapManager.h"

#include <algorithm>

void cltMapBufEventInfo::SetAll(const cltMsg& msg)
{
    // It points into events, which are about to be overwritten.
    current = nullptr;
    events.fill({});
    for (size_t i = 0; const Event event : msg.Records<Event>(0, int64_t(events.size())))
        events[i++] = event;
}

bool cltMapBufEventInfo::FindActive(int32_t map)
{
    const int64_t now = GetServerSeconds();
    const int32_t key = pclClient->GetMapManager().GetBuffEventKey(map);
    const auto found = std::ranges::find_if(
        events, [&](const Event& event) { return event.key == key && event.start <= now && now <= event.end; });
    current = found == events.end() ? nullptr : &*found;
    return current;
}

int32_t cltMapBufEventInfo::GetSubValue(int32_t index) const
{
    if (!current || index < 0 || index > 3)
        return -1;
    return index == 3 ? current->lastSubValue : current->subValues[index].value;
}

bool cltMapBufEventInfo::HasArea(int32_t area) const
{
    // The dates are not looked at, so events past or still to come count too.
    return std::ranges::find(events, area, &Event::key) != events.end();
}
