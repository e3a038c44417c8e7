#include "net/GameMsg.h"
#include "net/records/cltCharLoginInfo.h"
#include "tests/TestClient.h"

#include <gtest/gtest.h>

TEST(ReservedChars, WaitInLine)
{
    TestClient client;
    constexpr int32_t most = 300;
    cltCharLoginInfo info;
    for (info.charId = 1; info.charId <= most; ++info.charId)
        EXPECT_TRUE(client.QueueReservedChar(info));
    EXPECT_FALSE(client.QueueReservedChar(info));

    client.SetClock(1000);
    EXPECT_TRUE(client.TakeReservedChar(&info, cltClient::kReservedOne));
    EXPECT_EQ(info.charId, 1);
    client.SetClock(1100);
    EXPECT_FALSE(client.TakeReservedChar(&info, cltClient::kReservedOne));
    client.SetClock(1101);
    EXPECT_TRUE(client.TakeReservedChar(&info, cltClient::kReservedOne));

    client.RemoveReservedChar(3);
    client.RemoveReservedChar(3);
    int32_t left = 0;
    while (client.TakeReservedChar(&info, cltClient::kReservedAll))
        left += info.charId != 3;
    EXPECT_EQ(left, most - 3);
}
