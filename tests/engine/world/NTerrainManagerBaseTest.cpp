/*
 * Checks ground heights, cell lookups and shared grid points of the terrain manager. The fixture
 * derives from the manager itself and gives each block heights from one linear formula, so any
 * interpolated height can be compared with HeightAt, also across block borders.
 */
#include "engine/world/NTerrainManagerBase.h"

#include "engine/scene/NTerrainBlock.h"

#include <gtest/gtest.h>

// Two by two blocks of four by four cells; the ground rises to the east and to the south.
class GroundTest : public testing::Test, protected NTerrainManagerBase
{
protected:
    static std::vector<float> MakeHeights(const NiPoint3& corner, CellKey cells)
    {
        std::vector<float> heights;
        // Four cells need five points each way, hence <=. Points on a border are given to both
        // neighbours, with the same height.
        for (int32_t y = 0; y <= cells.y; y++)
            for (int32_t x = 0; x <= cells.x; x++)
                heights.push_back(HeightAt(corner.x + float(x) * kCellSize, corner.y - float(y) * kCellSize));
        return heights;
    }
    static float HeightAt(float x, float y) { return x - 2 * y; }

    void SetUp() override
    {
        SetGrid(kBlockTerrain, { -6.4f, 6.4f, 0 }, { 2, 2 }, { 4, 4 }, kCellSize);
        for (int32_t i = 0; i < 4; i++)
        {
            // Blocks count eastwards first, then southwards, where y falls: block 3 begins at (0,
            // 0).
            const NiPoint3 corner{ -6.4f + float(i % 2) * 6.4f, 6.4f - float(i / 2) * 6.4f, 0 };
            GetBlockAt(i)->Setup(NTerrainBlock::kBlock, i, corner.x, corner.y, 0);
            GetBlockAt(i)->SetHeights({ 4, 4 }, MakeHeights(corner, { 4, 4 }));
        }
    }
};

TEST_F(GroundTest, HeightsFollowTheSlopeAcrossBlocks)
{
    for (const NiPoint2 place : { NiPoint2{ -6, 6 }, { 0, 0 }, { 0.1f, -0.1f }, { -0.1f, 3.3f }, { 6.2f, -6.2f } })
        EXPECT_NEAR(GetPathGridHeight(place.x, place.y), HeightAt(place.x, place.y), 0.001f) << place.x;
    EXPECT_EQ(GetPathGridHeight(100, 100), 0);
    // NAN and huge places must count as outside before they become an index.
    EXPECT_EQ(GetPathGridHeight(NAN, 1e30f), 0);
}

TEST_F(GroundTest, CellsAndTheirMiddles)
{
    EXPECT_EQ(WorldToCell(-6.3f, 6.3f), CellKey(0, 0));
    // Half cells are 0.8 wide: 6.5 / 0.8 = 8.1 gives 8.
    EXPECT_EQ(WorldToHalfCell(0.1f, -0.1f), CellKey(8, 8));
    EXPECT_EQ(WorldToQuarterCell(-6.5f, 6.5f), CellKey(-1, -1));
    // With cells of 1.6, x = -6.4 + 5.5 * 1.6 = 2.4 and y = 6.4 - 1.5 * 1.6 = 4.
    const NiPoint3 center = GetCellCenterPosition({ 5, 1 });
    EXPECT_NEAR(center.x, 2.4f, 0.001f);
    EXPECT_NEAR(center.y, 4, 0.001f);
    EXPECT_NEAR(center.z, HeightAt(2.4f, 4), 0.001f);
    NiPoint3 half;
    EXPECT_TRUE(GetHalfCellCenterPoint({ 10, 3 }, half));
    EXPECT_NEAR(half.z, HeightAt(half.x, half.y), 0.001f);
    EXPECT_TRUE(GetHalfCellCenterPoint({ -3, 3 }, half)) << "outside the map the ground is flat";
    EXPECT_EQ(half.z, 0);
}

TEST_F(GroundTest, SharedPointsChangeInEveryBlock)
{
    // Corner (4, 4) is the middle of the map: the last corner of block 0 and the first of block 3.
    SetCellCornerHeight({ 4, 4 }, { 0, 0, 50 });
    const CellKey places[4] = { { 4, 4 }, { 0, 4 }, { 4, 0 }, { 0, 0 } };
    for (int32_t i = 0; i < 4; i++)
    {
        NiPoint3 corner;
        ASSERT_TRUE(GetBlockAt(i)->GetCellCorner(places[i], corner));
        EXPECT_EQ(corner.z, 50) << i;
    }
    // A block has eight half cells each way, so column 8 is also column 0 of block 1.
    SetHalfGridPoint({ 8, 3 }, { 0, 0, 60 });
    NiPoint3 point;
    ASSERT_TRUE(GetBlockAt(1)->GetDetailCorner({ 0, 3 }, point));
    EXPECT_EQ(point.z, 60);
    SetHalfGridPoint({ -1, 3 }, { 0, 0, 60 }); // no block
}

TEST_F(GroundTest, QuarterPointsLieBetweenTheCorners)
{
    const NTerrainBlock& block = *GetBlockAt(0);
    // Quarter points run from 0 to 16, the far edge included; 17 is refused. SetUp gave only
    // corner heights, yet the detailed lookup must agree with the coarse one.
    for (const CellKey quarter : { CellKey(0, 0), CellKey(2, 0), CellKey(2, 2), CellKey(5, 7), CellKey(16, 16) })
    {
        NiPoint3 coarse, fine;
        ASSERT_TRUE(block.GetPositionAtQuarterPoint(quarter, coarse));
        ASSERT_TRUE(block.GetDetailPositionAtQuarterPoint(quarter, fine));
        EXPECT_NEAR(coarse.z, HeightAt(coarse.x, coarse.y), 0.001f);
        EXPECT_NEAR(fine.z, coarse.z, 0.001f);
    }
    NiPoint3 out;
    EXPECT_FALSE(block.GetPositionAtQuarterPoint({ 17, 0 }, out));
}
