/*
 * Feeds messages to a client and compares the text file it keeps of the last five, newest first,
 * one line each.
 */
#include "platform/File.h"
#include "tests/TestClient.h"

#include <gtest/gtest.h>

TEST(LastMsgInfo, KeepsTheLastFiveMessages)
{
    static constexpr std::u16string_view file = u"Config/LastMsgInfo.dat";
    TestClient client;
    client.folder.Install(u"Config/other", "");
    client.WriteLastMsgInfo(cltMsg(3000));
    EXPECT_EQ(platform::ReadFile(file), "0 0\r\n0 0\r\n0 0\r\n0 0\r\n0 0\r\n") << "the first one only makes the file";
    for (uint16_t type = 1; type <= 6; ++type)
        client.WriteLastMsgInfo(cltMsg(type, type));
    // The second number is 9 for a bare message plus the second argument, so type 6 gives 15; type
    // 1 has dropped out.
    EXPECT_EQ(platform::ReadFile(file), "6 15\r\n5 14\r\n4 13\r\n3 12\r\n2 11\r\n");
    platform::WriteFile(file, "7 9\r\n-1 5\r\n8 9\r\n");
    client.WriteLastMsgInfo(cltMsg(9));
    // A line of type -1 comes back as 0 0.
    EXPECT_EQ(platform::ReadFile(file), "9 9\r\n7 9\r\n0 0\r\n8 9\r\n8 9\r\n") << "a missing line repeats the last";
}
