// The way from map to map over their gates, with the fewest changes of map.
#pragma once

#include <cstdint>
#include <unordered_map>
#include <vector>

class MapRoute
{
public:
    enum LinkMode : int32_t
    {
        kBothWays,
        kOneWay,
    };

    void AddMap(int32_t map);
    void ClearLinks();                                     // the maps stay
    bool AddLink(int32_t from, int32_t to, LinkMode mode); // false for unknown maps and a link to itself
    // Both ends included; answers their number, 0 without a way, -1 for unknown maps.
    int32_t FindRoute(int32_t from, int32_t to, std::vector<int32_t>& out) const;

private:
    std::unordered_map<int32_t, std::vector<int32_t>> links; // each once, in the order they were added
};
