/*
 * Checks how the path grid finds the cell of a world place and how it keeps attributes, second
 * values and doodad ids. The fixture lays four blocks around the world's origin, and cells are
 * counted on through all of them, so whatever happens near cell 64 crosses a block border. The
 * last test fills the grid from a saved map file instead.
 */
#include "engine/world/NTPathManagerBase.h"

#include "engine/scene/NMapFileRecord.h"
#include "engine/world/NMapFile.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

class PathGridTest : public testing::Test
{
protected:
    void SetUp() override
    {
        paths.InitGrid({ 2, 2 }, { 64, 64 }, &file);
        paths.SetOrigin({ -51.2f, 51.2f, 0 });
        for (int32_t block = 0; block < 4; block++)
            paths.CreateBlock({ block % 2, block / 2 });
    }

    NMapFile file;
    NTPathManagerBase paths;
};

TEST_F(PathGridTest, PlacesAndCells)
{
    // A cell is 0.8 wide: (0.1 + 51.2) / 0.8 = 64.1 gives cell 64. Places just outside round down
    // to -1, not to 0, and a huge one stops at 32767.
    const struct
    {
        float x, y;
        CellKey cell;
    } cases[] = { { -51.1f, 51.1f, { 0, 0 } }, { 0.1f, -0.1f, { 64, 64 } }, { 51.1f, -51.1f, { 127, 127 } },
        { -51.3f, 51.3f, { -1, -1 } }, { 1e30f, 0.1f, { 32767, 63 } } };
    for (const auto& c : cases)
        EXPECT_EQ(paths.WorldToPathCell({ c.x, c.y, 0 }), c.cell) << c.x;
    EXPECT_EQ(paths.WorldToPathCell(paths.GetPathCellCenter({ 70, 3 })), CellKey(70, 3));
}

TEST_F(PathGridTest, RectanglesCrossBlocks)
{
    NTPathCellGrid grid;
    grid.Create({ 4, 4 }, false, false);
    for (int32_t i = 0; i < 16; i++)
        grid.SetFlags(i % 4, i / 4, i % 4, i / 4, uint16_t(0x1000 + i));
    // Covers cells 62 to 65 both ways, so each of the four blocks gets one corner of the grid.
    paths.ApplyAttributeGridAt({ 62, 62 }, grid, PathWrite::Or);
    for (int32_t i = 0; i < 16; i++)
        EXPECT_EQ(paths.GetCellAttribute({ 62 + i % 4, 62 + i / 4 }), 0x1000 + i);
    EXPECT_EQ(paths.GetCellAttribute({ 61, 62 }), 0);
    EXPECT_EQ(paths.GetCellAttribute({ 66, 62 }), 0);

    // Columns 60 to 67: 67 is the last one written, 68 must stay untouched.
    paths.SetDoodadIdRect({ 60, 63 }, { 8, 2 }, 77);
    EXPECT_EQ(paths.GetDoodadIdAt({ 67, 64 }), 77u);
    EXPECT_EQ(paths.GetDoodadIdAt({ 68, 64 }), 0u);
}

TEST_F(PathGridTest, WritingModesAndTheWordThatChangesNothing)
{
    paths.SetCellAttribute({ 5, 5 }, 0x11, PathWrite::Store);
    paths.SetCellAttribute({ 5, 5 }, 0x02, PathWrite::Or);
    EXPECT_EQ(paths.GetCellAttribute({ 5, 5 }), 0x13);
    paths.SetCellAttribute({ 5, 5 }, 0x11, PathWrite::Clear);
    EXPECT_EQ(paths.GetCellAttribute({ 5, 5 }), 0x02);
    // Even Store leaves the cell alone when the word is 128.
    paths.SetCellAttribute({ 5, 5 }, 128, PathWrite::Store);
    EXPECT_EQ(paths.GetCellAttribute({ 5, 5 }), 0x02);
}

TEST_F(PathGridTest, OutsideAndUnloadedAreNeutral)
{
    // Cell (64, 0) is the first of this block: inside the grid, but without data.
    paths.ReleaseBlock({ 1, 0 });
    for (const CellKey cell : { CellKey(-1, 0), CellKey(128, 0), CellKey(64, 0) })
    {
        paths.SetCellAttribute(cell, 1, PathWrite::Store);
        EXPECT_EQ(paths.GetCellAttribute(cell), kPathOutside);
        EXPECT_EQ(paths.GetSecondValue(cell), 0);
        EXPECT_EQ(paths.GetDoodadIdAt(cell), 0u);
    }
}

TEST_F(PathGridTest, ComesFromTheMapFile)
{
    const TestFolder folder;
    NMapFileRecord record;
    record.Create(kBlockMap, { 2, 2 }, { 32, 32 });
    record.UnpackBlock(3);
    std::vector<uint16_t> flags(64 * 64);
    // Row 2, column 1 of block 3, whose first cell is (64, 64): cell (65, 66) of the map.
    flags[64 * 2 + 1] = 9;
    record.SetSection(kPathAttributes, flags);
    record.SetSection(kPathAreas, std::vector<uint16_t>(64 * 64, 4));
    record.PackBlock(3);
    ASSERT_TRUE(record.Save("A.Map"));
    ASSERT_TRUE(file.Open("A.Map"));
    ASSERT_TRUE(paths.InitFromMapFile(&file));
    ASSERT_TRUE(paths.LoadAllBlocks());
    EXPECT_EQ(paths.GetCellAttribute({ 65, 66 }), 9);
    EXPECT_EQ(paths.GetSecondValue({ 127, 127 }), 4);
    EXPECT_EQ(paths.GetSecondValue({ 0, 0 }), 0);
}
