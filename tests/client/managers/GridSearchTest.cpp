/*
 * Checks the way search: which cells a path holds, in what order, and what comes back when the
 * goal cannot be reached. A path starts with its goal and ends with the first step, the start left
 * out, so a walker takes it from the back. Steps may go aslant. A search that fails may still give
 * a path that leads nearer to the goal.
 */
#include "present/managers/GridSearch.h"

#include <gtest/gtest.h>

#include <string_view>

namespace
{
    // Rows of text: '#' blocks, and so does all that lies outside.
    GridSearch::BlockedTest Map(std::vector<std::string_view> rows)
    {
        // The rows are copied, since the argument is gone when the test is called; the letters are
        // literals and stay.
        return [rows](Point cell)
        {
            // The first row gives the width of all, so rows must be equally long.
            return cell.y < 0 || cell.y >= int32_t(rows.size()) || cell.x < 0 || cell.x >= int32_t(rows[0].size()) ||
                   rows[cell.y][cell.x] == '#';
        };
    }
}

TEST(GridSearch, WalksStraightWhereItCan)
{
    GridSearch search(300);
    std::vector<Point> path;
    const auto open = [](Point) { return false; };
    EXPECT_TRUE(search.FindPath({ 0, 0 }, { 4, 2 }, 40, open, path));
    EXPECT_EQ(path, (std::vector<Point>{ { 4, 2 }, { 3, 2 }, { 2, 1 }, { 1, 1 } }));

    EXPECT_TRUE(search.FindPath({ 0, 0 }, { 100, 0 }, 10, open, path)); // as far as ten cells go, the start among them
    EXPECT_EQ(path.front(), (Point{ 9, 0 }));
    EXPECT_EQ(path.back(), (Point{ 1, 0 }));

    EXPECT_TRUE(search.FindPath({ 3, 3 }, { 3, 3 }, 10, open, path));
    EXPECT_TRUE(path.empty());
}

TEST(GridSearch, GoesRoundWalls)
{
    GridSearch search(300);
    std::vector<Point> path;
    const auto map = Map({
        "..........",
        "....#.....",
        "....#.....",
        "....#.....",
        "....#.....",
    });
    ASSERT_TRUE(search.FindPath({ 2, 3 }, { 6, 3 }, 40, map, path));
    EXPECT_EQ(path.front(), (Point{ 6, 3 }));
    // The gap is at the top: three steps from { 2, 3 } to { 4, 0 }, aslant past the wall's end,
    // and three more down to { 6, 3 }.
    EXPECT_EQ(path.size(), 6u);
    Point last = { 2, 3 };
    for (auto cell = path.rbegin(); cell != path.rend(); last = *cell++)
    {
        EXPECT_FALSE(map(*cell));
        EXPECT_LE(std::max(std::abs(cell->x - last.x), std::abs(cell->y - last.y)), 1);
    }
}

TEST(GridSearch, GoesNearWhatItCannotReach)
{
    GridSearch search(300);
    std::vector<Point> path;
    const auto map = Map({
        "......###",
        "......#.#",
        "......###",
    });
    EXPECT_FALSE(search.FindPath({ 0, 1 }, { 7, 1 }, 40, map, path));
    EXPECT_EQ(path.front(), (Point{ 5, 1 }));

    EXPECT_FALSE(search.FindPath({ 7, 1 }, { 0, 1 }, 40, map, path)); // shut in
    // Here the start itself stands in the path, unlike where a way is found.
    EXPECT_EQ(path, (std::vector<Point>{ { 7, 1 } }));

    GridSearch small(20);
    EXPECT_FALSE(small.FindPath({ 0, 1 }, { 7, 1 }, 40, map, path)); // out of nodes: still some way towards it
    EXPECT_GT(path.front().x, 0);
}
