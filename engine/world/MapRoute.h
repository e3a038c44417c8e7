// The way from map to map over their gates.
#pragma once

#include <cstdint>
#include <vector>

class MapRoute
{
public:
    enum LinkMode : int32_t
    {
        kBothWays,
        kOneWay,
    };

    void AddMap(int32_t map, const char* name);
    bool AddLink(int32_t from, int32_t to, LinkMode mode);
    int32_t FindRoute(int32_t from, int32_t to, std::vector<int32_t>& out); // -1 unknown map, 0 no way
};
