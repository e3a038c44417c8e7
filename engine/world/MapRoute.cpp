#include "engine/world/MapRoute.h"

#include <algorithm>

void MapRoute::AddMap(int32_t map) { links.try_emplace(map); }

void MapRoute::ClearLinks()
{
    for (auto& [map, others] : links)
        others.clear();
}

bool MapRoute::AddLink(int32_t from, int32_t to, LinkMode mode)
{
    if (from == to || !links.contains(from) || !links.contains(to))
        return false;
    const auto add = [&](int32_t a, int32_t b)
    {
        auto& list = links[a];
        if (std::find(list.begin(), list.end(), b) == list.end())
            list.push_back(b);
    };
    add(from, to);
    if (mode == kBothWays)
        add(to, from);
    return true;
}

int32_t MapRoute::FindRoute(int32_t from, int32_t to, std::vector<int32_t>& out) const
{
    out.clear();
    if (!links.contains(from) || !links.contains(to))
        return -1;

    // Every link costs the same, so maps are reached in the order of their distance. Among ways of one length the
    // gate that was added last wins, and so does the map that was found last.
    std::unordered_map<int32_t, int32_t> cameFrom{ { from, from } };
    std::vector<int32_t> ring{ from }, nextRing;
    while (!ring.empty() && !cameFrom.contains(to))
    {
        nextRing.clear();
        for (auto map = ring.rbegin(); map != ring.rend(); ++map)
            for (int32_t neighbour : links.at(*map))
                if (cameFrom.try_emplace(neighbour, *map).second)
                    nextRing.push_back(neighbour);
        ring.swap(nextRing);
    }
    if (!cameFrom.contains(to))
        return 0;
    for (int32_t map = to; map != from; map = cameFrom[map])
        out.push_back(map);
    out.push_back(from);
    std::reverse(out.begin(), out.end());
    return int32_t(out.size());
}
