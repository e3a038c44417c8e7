/*
 * Looks for the way between two maps that passes the fewest of them, over links that lead one way;
 * the answer counts the maps on the way, both ends included.
 */
#include "engine/world/MapRoute.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

TEST(MapRoute, FewestChangesOfMap)
{
    MapRoute maps;
    for (int32_t map = 1; map <= 6; map++)
        maps.AddMap(map);
    for (const auto& [from, to] : { std::pair(1, 2), { 2, 3 }, { 1, 3 }, { 3, 4 }, { 3, 4 }, { 1, 5 }, { 5, 4 } })
        EXPECT_TRUE(maps.AddLink(from, to, MapRoute::kOneWay));
    EXPECT_FALSE(maps.AddLink(1, 1, MapRoute::kOneWay));
    EXPECT_FALSE(maps.AddLink(1, 9, MapRoute::kOneWay));

    std::vector<int32_t> route;
    EXPECT_EQ(maps.FindRoute(1, 3, route), 2);
    EXPECT_THAT(route, ElementsAre(1, 3));
    EXPECT_EQ(maps.FindRoute(1, 4, route), 3);
    EXPECT_THAT(route, ElementsAre(1, 5, 4)) << "of two ways of one length the gate added last";
    EXPECT_EQ(maps.FindRoute(2, 2, route), 1);
    // 0 means that both maps are known but no links lead there, as 3 has no way back to 1; -1
    // means an unknown map.
    EXPECT_EQ(maps.FindRoute(3, 1, route), 0);
    EXPECT_EQ(maps.FindRoute(1, 6, route), 0);
    EXPECT_EQ(maps.FindRoute(1, 9, route), -1);
    EXPECT_THAT(route, IsEmpty());
}
