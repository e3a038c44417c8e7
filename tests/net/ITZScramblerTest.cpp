/*
 * Checks the scrambling of messages against fixed bytes, and then by sending 600 messages from one
 * scrambler to another. The keys move on with each message, so both ends need the same start keys
 * and must see the same messages in the same order.
 */
#include "net/ITZScrambler.h"

#include "core/Random.h"

#include <gtest/gtest.h>

#include <cstring>
#include <vector>

static std::vector<std::byte> Bytes(std::initializer_list<int> values)
{
    std::vector<std::byte> bytes;
    for (const int value : values)
        bytes.push_back(std::byte(value));
    return bytes;
}

TEST(ITZScrambler, MatchesWhatServersExpect)
{
    ITZScrambler scrambler;
    scrambler.SetKeys(250, 17);
    const auto clear = Bytes({ 5, 0, 0, 8, 0 });
    std::vector<std::byte> out(5);
    scrambler.Scramble(clear.data(), out.data());
    EXPECT_EQ(out, Bytes({ 5, 0, 0xFB, 5, 0x0D }));
    // The same message comes out differently now: 8 and 0 were xored with 0x0D before and are with
    // 0x0F here.
    scrambler.Scramble(clear.data(), out.data());
    EXPECT_EQ(out, Bytes({ 5, 0, 0xFC, 7, 0x0F }));
}

// Keys that wrap, and messages too short to be scrambled, which move the keys on all the same.
TEST(ITZScrambler, IsUndoneMessageByMessage)
{
    ITZScrambler client, server;
    client.SetKeys(255, 3);
    server.SetKeys(255, 3);
    SeedRandom(1);
    for (int i = 0; i < 600; ++i)
    {
        const uint16_t length = uint16_t(i % 5 ? 2 + RandomBelow(300) : 3);
        std::vector<std::byte> clear(length), wire(length), back(length);
        for (auto& byte : clear)
            byte = std::byte(RandomBelow(256));
        // The scrambler gets no size, but reads it from the first two bytes.
        std::memcpy(clear.data(), &length, 2);
        client.Scramble(clear.data(), wire.data());
        ASSERT_TRUE(server.Descramble(wire.data(), back.data()));
        // A message of two bytes has no check byte; 2 % 2 is 0 then, and the copy stays within the
        // message.
        back[2 % length] = clear[2 % length]; // the check byte does not come back
        ASSERT_EQ(back, clear);
    }

    auto damaged = Bytes({ 6, 0, 0, 1, 2, 3 });
    std::vector<std::byte> out(6);
    EXPECT_FALSE(server.Descramble(damaged.data(), out.data()));
}
