/*
 * Loads a small tab-separated road table into an NRoadPointSystem and checks the nearest-point
 * lookup and the routes that NRoadPathFinder finds on it. The point system needs its room from
 * Create before Load can fill it, and the finder then searches through a pointer to it. Searches
 * start from positions or from point numbers; both write the route into the caller's vector and
 * answer with a result code.
 */
#include "base/NRoadPathFinder.h"
#include "platform/Prompt.h"
#include "tests/TestFolder.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

// 1 - 2 - 3 - 4 along a street on map 1; 5 leads to 3 and nobody to 5; 9 stands on map 2.
static constexpr const char* kRoads = "[DATA]\r\n"
                                      "1\t1\t0\t0\t2\t0\t0\t0\r\n"
                                      "2\t1\t100\t0\t1\t3\t0\t0\r\n"
                                      "3\t1\t200\t0\t2\t4\t77\t0\r\n"
                                      "4\t1\t300\t0\t3\t0\t0\t0\r\n"
                                      "5\t1\t200\t100\t3\t0\t0\t0\r\n"
                                      "0\t1\t0\t0\t0\t0\t0\t0\r\n"
                                      "9\t2\t0\t0\t0\t0\t0\t0\r\n";

TEST(RoadPoints, LeadFromPlaceToPlace)
{
    TestFolder folder;
    folder.Install(u"NMap/RoadPoint", kRoads);
    NRoadPointSystem roads;
    // Load fails as long as Create has not given the table its room, and a second Create is
    // refused.
    EXPECT_FALSE(roads.Load(u"NMap/RoadPoint"));
    ASSERT_TRUE(roads.Create(15'000, 25, 0));
    EXPECT_FALSE(roads.Create(10, 25, 0));
    ASSERT_TRUE(roads.Load(u"NMap/RoadPoint"));
    // This is the largest point number, not the count of rows.
    EXPECT_EQ(roads.GetHighest(), 9);
    EXPECT_EQ(roads.FindNearestPoint(1, 50, 0, false, false), 1); // the lower number of two as near
    // Points 1 and 2 both lie 50 away. With the first flag set neither is taken, and 0 stands for
    // no point.
    EXPECT_EQ(roads.FindNearestPoint(1, 50, 0, true, false), 0);
    EXPECT_EQ(roads.FindNearestPoint(3, 0, 0, false, false), 0);

    NRoadPathFinder finder(&roads);
    std::vector<int32_t> path;
    EXPECT_EQ(finder.SearchBetweenPositions(1, 0, 0, 1, 300, 0, path, false), NRoadPathFinder::Found);
    EXPECT_THAT(path, ElementsAre(1, 2, 3, 4));
    // The goal at 260 is 40 from point 4 and 60 from point 3, so the route runs on to 4.
    EXPECT_EQ(finder.SearchBetweenPositions(1, 10, 0, 1, 260, 0, path, false), NRoadPathFinder::Found);
    EXPECT_THAT(path, ElementsAre(1, 2, 3, 4));
    EXPECT_EQ(finder.SearchBetweenPositions(1, 10, 0, 1, 285, 0, path, true), NRoadPathFinder::Found);
    EXPECT_THAT(path, ElementsAre(2, 3)); // 1 lies behind the start, 4 beyond the goal
    // The goal is point 5 itself, but its link to 3 is not followed backwards.
    EXPECT_EQ(finder.SearchBetweenPositions(1, 0, 0, 1, 200, 100, path, false), NRoadPathFinder::NoPath);
    EXPECT_EQ(finder.SearchBetweenPositions(1, 0, 0, 2, 0, 0, path, false), NRoadPathFinder::NoPath);
    EXPECT_EQ(finder.SearchBetweenPositions(3, 0, 0, 1, 0, 0, path, false), NRoadPathFinder::NoPath);
    EXPECT_EQ(finder.SearchBetweenPoints(5, 1, path, 0, 0, 0, 0, false), NRoadPathFinder::Found);
    EXPECT_THAT(path, ElementsAre(5, 3, 2, 1));
    EXPECT_EQ(finder.SearchBetweenPoints(5, 1, path, 0, 0, 5, 0, true), NRoadPathFinder::NoRoadNeeded);
    EXPECT_EQ(finder.SearchBetweenPoints(0, 1, path, 0, 0, 99, 0, true), NRoadPathFinder::Invalid);
}

TEST(RoadPoints, RefuseANumberBeyondTheirRoom)
{
    TestFolder folder;
    folder.Install(u"Roads", kRoads);
    platform::ScriptedPrompts prompts;
    NRoadPointSystem roads;
    // Room for 9 covers the numbers 0 to 8, so the row of point 9 makes the whole load fail and
    // leaves no highest number behind.
    ASSERT_TRUE(roads.Create(9, 25, 0));
    EXPECT_FALSE(roads.Load(u"Roads"));
    EXPECT_EQ(roads.GetHighest(), 0);
    // A number that does not fit fails silently, while a file that cannot be found also shows a
    // prompt.
    EXPECT_TRUE(prompts.Shown().empty());
    EXPECT_FALSE(roads.Load(u"None"));
    ASSERT_EQ(prompts.Shown().size(), 1u);
    EXPECT_EQ(prompts.Shown()[0].text, u"LoadFail RoadPoint");
}
