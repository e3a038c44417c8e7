/*
 * Writes doodad files, reads them back list by list and checks how older or damaged ones are
 * treated. Save takes one list a block and one more at the end for doodads in no block, so the
 * number of that list equals the count of blocks. The file is a header of 32 bytes, an index of 12
 * bytes a list and then records of 56.
 */
#include "engine/world/NDoodadFile.h"

#include "platform/File.h"
#include "tests/LogCapture.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <cstring>
#include <functional>

static std::vector<DoodadDesc> MakeDoodads(size_t count)
{
    std::vector<DoodadDesc> list(count);
    for (size_t i = 0; i < count; i++)
    {
        list[i].id = uint32_t(100'000'000 + i);
        list[i].kind = 7;
        // x repeats the place in the list, so a test can tell the records apart.
        list[i].x = float(i);
        list[i].y = 2;
        list[i].z = 3;
        list[i].firstBlock = list[i].lastBlock = { 1, 0 };
    }
    return list;
}

TEST(NDoodadFile, KeepsItsBlocks)
{
    const TestFolder folder;
    ASSERT_TRUE(NDoodadFile::Save("A.doo", { 2, 1 }, { MakeDoodads(3), MakeDoodads(1), MakeDoodads(50) }));
    NDoodadFile file;
    ASSERT_TRUE(file.Load("A.doo"));
    EXPECT_EQ(file.GetDoodadCount(), 54u);
    std::vector<DoodadDesc> list;
    ASSERT_TRUE(file.ReadRecords(0, list));
    ASSERT_EQ(list.size(), 3u);
    EXPECT_EQ(list[2].x, 2);
    EXPECT_EQ(list[2].firstBlock, CellKey(1, 0));
    ASSERT_TRUE(file.ReadRecords(2, list)) << "those that stand in no block";
    EXPECT_EQ(list.size(), 50u);
}

TEST(NDoodadFile, OlderRecordsLackTheirBlocks)
{
    const TestFolder folder;
    ASSERT_TRUE(NDoodadFile::Save("New.doo", { 1, 1 }, { MakeDoodads(2), {} }));
    std::string bytes = *platform::ReadFile(u"New.doo");
    // A header of 28 bytes, records of 48.
    std::string old = bytes.substr(0, 28) + bytes.substr(32, 24) + bytes.substr(56, 48) + bytes.substr(112, 48);
    // Taking 4 bytes from the header and 8 from each record moves the first record from 56 to 28 +
    // 2 * 12 = 52, so its index entry has to say so. The second list is empty and its place can
    // stay.
    const uint32_t headerSize = 28, offset = 52;
    std::memcpy(&old[0], &headerSize, 4);
    std::memcpy(&old[28 + 8], &offset, 4);
    platform::WriteFile(u"Old.doo", old);
    NDoodadFile file;
    ASSERT_TRUE(file.Load("Old.doo"));
    std::vector<DoodadDesc> list;
    ASSERT_TRUE(file.ReadRecords(0, list));
    ASSERT_EQ(list.size(), 2u);
    EXPECT_EQ(list[1].id, 100'000'001u);
    EXPECT_EQ(list[1].firstBlock, CellKey(-1, -1));
}

TEST(NDoodadFile, BrokenFilesGiveAnErrorThatNamesThem)
{
    const TestFolder folder;
    ASSERT_TRUE(NDoodadFile::Save("A.doo", { 1, 1 }, { MakeDoodads(3), MakeDoodads(51) }));
    const std::string good = *platform::ReadFile(u"A.doo");
    std::string bytes;
    const auto change = [&](size_t offset, int32_t value) { std::memcpy(&bytes[offset], &value, 4); };
    // In the good file the index entry of block 0 begins at 32, with its count at 36 and its place
    // at 40; the first record begins at 56 and has x at its byte 8. Save takes 51 doodads without
    // a block, but reading them is refused.
    const struct
    {
        const char* what;
        std::function<void()> harm;
        // False if Load refuses already; with true the damage lies in one list and shows only in
        // ReadRecords.
        bool loads;
        int32_t block;
    } cases[] = {
        { "empty", [&] { bytes.clear(); }, false, 0 },
        { "cut in the index", [&] { bytes.resize(40); }, false, 0 },
        { "wild blocks", [&] { change(4, 0x7FFF7FFF); }, false, 0 },
        { "unknown records", [&] { change(28, 9); }, false, 0 },
        { "wild count", [&] { change(36, 0x7FFFFFFF); }, true, 0 },
        { "too many for a block", [&] { change(36, 1001); }, true, 0 },
        { "negative place", [&] { change(40, -1); }, true, 0 },
        { "place behind the end", [&] { change(40, 1 << 30); }, true, 0 },
        { "no number as a place", [&] { change(56 + 8, 0x7FC00000); }, true, 0 },
        { "more than 50 without a block", [] {}, true, 1 },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.what);
        bytes = good;
        c.harm();
        platform::WriteFile(u"Broken.doo", bytes);
        LogCapture log;
        NDoodadFile file;
        std::vector<DoodadDesc> list;
        ASSERT_EQ(file.Load("Broken.doo"), c.loads);
        EXPECT_FALSE(file.ReadRecords(c.block, list));
        EXPECT_TRUE(list.empty());
        EXPECT_NE(log.Text().find("Broken.doo"), std::string::npos);
    }
}
