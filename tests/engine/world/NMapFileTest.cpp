/*
 * Writes a map of two blocks with NMapFileRecord and reads it with NMapFile, whole, in older
 * versions and damaged. SetUp saves the good file and keeps its bytes; tests change words of that
 * copy, install it under another name and open it. Open is enough for the header and the table,
 * while blocks need Reopen and then SelectBlock before their arrays can be read.
 */
#include "engine/world/NMapFile.h"

#include "engine/scene/NMapFileRecord.h"
#include "platform/File.h"
#include "tests/LogCapture.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <functional>

class NMapFileTest : public testing::Test
{
protected:
    // Two by one blocks; each height is the block's number.
    void SetUp() override
    {
        NMapFileRecord record;
        record.Create(kBlockMap, { 2, 1 }, { 32, 32 });
        // Stored in hundredths: 12'345 is read as 123.45, and the 80 below as a dimmer of 0.8.
        record.SetHeaderValue(kMapFogNear, 12'345);
        record.SetHeaderValue(kMapLight1 + 9, 80);
        for (int32_t block = 0; block < 2; block++)
        {
            record.UnpackBlock(block);
            // 32 cells a side have 33 corners; the path attributes below are finer, two a cell and
            // side.
            record.SetSection(kCornerHeights, std::vector<float>(33 * 33, float(block)));
            record.SetSection(kPathAttributes, std::vector<uint16_t>(64 * 64, uint16_t(10 + block)));
            record.PackBlock(block);
            record.SetBlockEntry(NMapFile::kEntryTileSet, 3 + block, block);
        }
        ASSERT_TRUE(record.Save("A.Map"));
        bytes = *platform::ReadFile(u"A.Map");
    }

    // Counts in words of 4 bytes: word 1 is the version, and word 49, at byte 196, the start of
    // the table. The word must lie inside the bytes.
    void Change(size_t word, int32_t value) { std::memcpy(&bytes[word * 4], &value, 4); }

    TestFolder folder;
    std::string bytes;
};

TEST_F(NMapFileTest, ReadsWhatATooWrote)
{
    NMapFile map;
    ASSERT_TRUE(map.Open("a.map"));
    EXPECT_EQ(map.GetBlockCounts(), CellKey(2, 1));
    EXPECT_FLOAT_EQ(map.GetFogNear(), 123.45f);
    MapLight light;
    ASSERT_TRUE(map.GetLightSet(1, light));
    EXPECT_FLOAT_EQ(light.dimmer, 0.8f);
    EXPECT_EQ(map.GetBlockEntryValue(NMapFile::kEntryTileSet, 1), 4);

    EXPECT_FALSE(map.SelectBlock(1)) << "not open for blocks yet";
    ASSERT_TRUE(map.Reopen());
    ASSERT_TRUE(map.SelectBlock(1));
    EXPECT_EQ(map.ReadBlockArray<float>(kCornerHeights, 33 * 33).back(), 1);
    EXPECT_EQ(map.ReadBlockArray<uint16_t>(kPathAttributes, 64 * 64).front(), 11);
    EXPECT_TRUE(map.ReadBlockArray<uint16_t>(kPathAttributes, 64 * 64 + 1).empty());
    EXPECT_FALSE(map.SelectBlock(2));
}

TEST_F(NMapFileTest, OlderVersionsStoreFewerValues)
{
    const struct
    {
        int32_t version, id, value;
    } cases[] = {
        { 116, kMapWidth, 7 },
        { 109, kMapWidth, 5 }, // at place 37
        { 109, kMapLight1, -1 },
        { 108, kMapWidth, -1 },
        { 108, kMapDefaultLights, 1 },
    };
    // Two places hold a different width, so the answer tells which one was read: version 116 has
    // its own place, 109 uses word 37, and 108 has no width and gives -1.
    Change(37, 5);
    Change(kMapWidth, 7);
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.version);
        Change(1, c.version);
        folder.Install(u"Old.Map", bytes);
        NMapFile map;
        ASSERT_TRUE(map.Open("Old.Map"));
        EXPECT_EQ(map.GetProperty(c.id), c.value);
        EXPECT_EQ(map.GetFogNear() == 0, c.version <= 114);
    }
}

TEST_F(NMapFileTest, BrokenFilesGiveAnErrorThatNamesThem)
{
    const size_t table = 49; // the first block's entry
    const struct
    {
        const char* what;
        std::function<void()> harm;
        // Damage to the header or the table's size stops Open; damage to one block's entry shows
        // only when that block is selected or its array is asked for.
        bool opens;
    } cases[] = {
        { "cut in the header", [&] { bytes.resize(100); }, false },
        { "cut in the table", [&] { bytes.resize(200); }, false },
        { "unknown version", [&] { Change(1, 200); }, false },
        { "wild header size", [&] { Change(0, 0x7FFFFFFF); }, false },
        { "wild blocks", [&] { Change(3, 70'000); }, false },
        { "wild cells", [&] { Change(5, 100'000); }, false },
        { "wild table size", [&] { Change(kMapTableSize, -4); }, false },
        { "block behind the file", [&] { Change(table, 0x7FFFFFF0); }, true },
        { "negative block size", [&] { Change(table + 1, -1); }, true },
        { "huge block", [&] { Change(table + 1, 0x7FFFFFFF); }, true },
        { "array outside its block", [&] { Change(table + 2, 88'000); }, true },
        { "negative array place", [&] { Change(table + 2, -8); }, true },
    };
    const std::string good = bytes;
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.what);
        bytes = good;
        c.harm();
        folder.Install(u"Broken.Map", bytes);
        LogCapture log;
        NMapFile map;
        EXPECT_EQ(map.Open("Broken.Map"), c.opens);
        if (c.opens)
        {
            ASSERT_TRUE(map.Reopen());
            EXPECT_TRUE(!map.SelectBlock(0) || !map.GetBlockArray(kCornerHeights));
        }
        EXPECT_NE(log.Text().find("Broken.Map"), std::string::npos);
    }
}

TEST_F(NMapFileTest, AToolConvertsOldMaps)
{
    // Version 112: heights are twice as large, cells have 16 bytes and no plane of their own.
    // The table lacks the flags.
    Change(1, 112);
    Change(kMapTableSize, 2 * 40);
    // The flags are the last 4 of an entry's 44 bytes. The second entry's go first, so that
    // erasing them does not shift the other place. The 8 zeros fill the gap between the shorter
    // table and the blocks, whose places in the table are unchanged.
    bytes.erase(196 + 84, 4).erase(196 + 40, 4).insert(196 + 80, 8, '\0');
    folder.Install(u"Old.Map", bytes);
    NMapFileRecord record;
    ASSERT_TRUE(record.LoadAllBlocks("Old.Map"));
    EXPECT_EQ(record.GetHeaderValue(kMapVersion), 116);
    ASSERT_TRUE(record.UnpackBlock(1));
    float height;
    std::memcpy(&height, record.GetSection(kCornerHeights), 4);
    // Block 1 was stored with height 1, which counts half in this version.
    EXPECT_EQ(height, 0.5f);
    EXPECT_FALSE(record.SetSection(kCornerHeights, std::vector<float>(33 * 33 + 1)));
    EXPECT_EQ(record.GetSection(kPathAreas, 100'000), nullptr);
}
