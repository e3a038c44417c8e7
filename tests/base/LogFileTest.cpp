/*
 * Writes logs under a stopped clock, so that their time stamps can be compared as text. The wide
 * log is opened twice on one path, and the narrow one shows when buffered text reaches the disk.
 */
#include "base/NLogFile.h"
#include "core/Log.h"
#include "platform/Clock.h"
#include "tests/TestFolder.h"

#include <gmock/gmock.h>

TEST(NLogFile, AppendsEntries)
{
    TestFolder folder;
    platform::TestClock clock;
    for (const bool buffered : { false, true })
    {
        NLogFileW log;
        EXPECT_TRUE(log.Open(u"log/deep/a.txt", false, buffered));
        EXPECT_FALSE(log.Open(u"log/b.txt"));
        EXPECT_TRUE(log.WriteEntry(u"one"));
        EXPECT_TRUE(log.WriteNewLine());
        EXPECT_TRUE(log.Close());
    }
    const std::u16string_view line = u">>> 2012-06-04 12:00:00 - one\r\n";
    // The second round appends to the first one's file, so the byte order mark stands there once.
    const std::u16string all = u"\xFEFF" + std::u16string(line) + std::u16string(line);
    EXPECT_EQ(
        platform::ReadFile(u"log/deep/a.txt"), std::string(reinterpret_cast<const char*>(all.data()), all.size() * 2));

    NLogFileA log;
    EXPECT_FALSE(log.Write("nowhere"));
    EXPECT_TRUE(log.OpenDated(u"log\\client.txt", true, true));
    EXPECT_TRUE(log.Write("waits"));
    // The file exists but is empty: buffered text waits for Flush.
    EXPECT_EQ(platform::ReadFile(u"log/client2012-06-04.txt"), "");
    EXPECT_TRUE(log.Flush());
    EXPECT_EQ(platform::ReadFile(u"log/client2012-06-04.txt"), "waits");
}
