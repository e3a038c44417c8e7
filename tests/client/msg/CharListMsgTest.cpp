/*
 * Checks what server messages do to the list of characters and to the game's date, and that an
 * index beyond the list changes nothing. Most bodies are given as plain bytes, which also fixes
 * where their fields stand.
 */
#include "net/GameMsg.h"
#include "net/records/GameEntry.h"
#include "tests/TestClient.h"

#include <gtest/gtest.h>

TEST(CharListMsg, KeepsDeletionTimes)
{
    const struct
    {
        // The list ends with entry 34, so 35 and 255 must leave no time anywhere.
        uint8_t index;
        int32_t milliseconds;
    } cases[] = { { 0, 7000 }, { 4, 7000 }, { 34, 7000 }, { 35, 0 }, { 255, 0 } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(int(c.index));
        TestClient client;
        // Byte 1 is the entry, and the time stands at byte 4 in seconds: 7 become 7000 ms.
        client.Receive(GAMEMSG_RESPONSE_RESERVEDELCHAR, { 0, c.index, 0, 0, 7, 0, 0, 0 });
        int32_t sum = 0;
        for (const CharListEntry& entry : client.GetCharList())
            sum += entry.deleteTime;
        EXPECT_EQ(sum, c.milliseconds);
    }
}

TEST(CharListMsg, EmptiesADeletedEntry)
{
    TestClient client;
    for (const uint8_t entry : { 2, 34 }) // of this server, and kept for the account
    {
        client.Receive(GAMEMSG_RESPONSE_CHARLIST, CharListEntry{ .index = entry, .personId = { 5 }, .kind = 9 });
        // Entry 35 does not exist, so this must leave the filled one as it is.
        client.Receive(GAMEMSG_RESPONSE_DELUSERCHAR, { 0, 0, 35 });
        EXPECT_EQ(client.GetCharList()[entry].kind, 9);
        client.Receive(GAMEMSG_RESPONSE_DELUSERCHAR, { 0, 0, entry });
        EXPECT_EQ(client.GetCharList()[entry].kind, 0);
        EXPECT_FALSE(client.GetCharList()[entry].personId);
        EXPECT_EQ(client.GetCharList()[entry].name, u"NOPERSONNAME");
    }
}

TEST(DateMsg, SetsTheGamesDate)
{
    TestClient client;
    EXPECT_FALSE(client.GetCurDateTime());
    client.Receive(GAMEMSG_RESPONSE_DATE, { 0x01, 0x44, 0xC0, 0x00, 0, 0, 0, 0 });
    ASSERT_TRUE(client.GetCurDateTime());
    EXPECT_EQ(client.GetCurDateTime()->Hour(), 12u);
}
