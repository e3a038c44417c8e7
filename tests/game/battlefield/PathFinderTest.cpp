/*
 * Draws small maps as rows of characters and checks the whole way that BFPathFinder finds over
 * them. Way sizes a finder from the drawing and follows the parent links of the node it gets, so
 * an expected string starts where the walk ends and runs back to the start. An empty string means
 * that Find gave no node.
 */
#include "game/battlefield/BFPathFinder.h"

#include <gtest/gtest.h>

#include <string>
#include <vector>

// '#' stops everybody; nobody can stay on '~'.
struct DrawnField : BFPathFinder::Map
{
    explicit DrawnField(std::vector<std::string> drawn) : rows(std::move(drawn)) {}
    char At(int32_t x, int32_t y) const
    {
        // Outside the drawing counts as wall, so asking beyond the edge gives a refusal and not a
        // bad index. The width comes from the first row; no row may be shorter.
        return y >= 0 && y < std::ssize(rows) && x >= 0 && x < std::ssize(rows[0]) ? rows[size_t(y)][size_t(x)] : '#';
    }
    bool CanPass(int32_t x, int32_t y, const BFPathFinder::Walker&) const override { return At(x, y) != '#'; }
    bool CanStand(int32_t x, int32_t y, const BFPathFinder::Walker&) const override { return At(x, y) == '.'; }

    std::vector<std::string> rows;
};

// "2,0 1,0 0,0": from where he ends back to his start.
static std::string Way(const DrawnField& field, std::pair<int, int> from, std::pair<int, int> to, int32_t maxSteps = 0,
    int32_t extraSteps = 0, int32_t reach = 0)
{
    BFPathFinder finder(&field);
    finder.SetSize(int32_t(field.rows[0].size()), int32_t(field.rows.size()));
    std::string way;
    for (const PathNode* node =
             finder.Find(from.first, from.second, to.first, to.second, 1, 0, 0, 1, 1, maxSteps, extraSteps, reach);
         node; node = node->parent)
        way += (way.empty() ? "" : " ") + std::to_string(node->x) + "," + std::to_string(node->y);
    return way;
}

TEST(BFPathFinder, FindsTheWayThatTheStepsAllow)
{
    const DrawnField open({ ".....", ".....", "....." });
    EXPECT_EQ(Way(open, { 0, 0 }, { 0, 0 }), "");
    EXPECT_EQ(Way(open, { 0, 0 }, { 2, 0 }), "2,0 1,0 0,0");
    EXPECT_EQ(Way(open, { 0, 0 }, { 2, 2 }), "2,2 1,1 0,0");
    EXPECT_EQ(Way(open, { 0, 0 }, { 4, 0 }, 2), "2,0 1,0 0,0") << "as far as he comes";
    EXPECT_EQ(Way(open, { 9, 0 }, { 2, 0 }), "") << "he is not on the field";
}

TEST(BFPathFinder, GoesRoundWallsButNotThroughTheirCorners)
{
    const DrawnField wall({ "..#..", ".#...", "....." });
    // The direct step is diagonal between the walls at 2,0 and 1,1 and is refused. The three
    // diagonals of the way round each pass one wall only, which is allowed.
    EXPECT_EQ(Way(wall, { 1, 0 }, { 2, 1 }), "2,1 1,2 0,1 1,0") << "the gap between two corners is closed";
    // The wall has no gap, so he goes to the open side of it and stops there.
    EXPECT_EQ(Way(DrawnField({ "..#..", "..#..", "..#.." }), { 0, 1 }, { 4, 1 }), "1,1 0,1");
}

TEST(BFPathFinder, StaysOnlyWhereThereIsRoom)
{
    const DrawnField water({ "..~.." });
    EXPECT_EQ(Way(water, { 0, 0 }, { 4, 0 }, 2), "1,0 0,0") << "two steps end in the water";
    // With a third step the same water is crossed, since it can be passed though not stood on.
    EXPECT_EQ(Way(water, { 0, 0 }, { 3, 0 }, 3), "3,0 2,0 1,0 0,0");
    EXPECT_EQ(Way(DrawnField({ "...#" }), { 0, 0 }, { 3, 0 }, 0, 0, 1), "2,0 1,0 0,0") << "near enough";
    EXPECT_EQ(Way(DrawnField({ "~~~~" }), { 0, 0 }, { 3, 0 }), "");
}
