/*
 * Plays a stream of known frames through a receive ring in each of its four ways of writing
 * lengths, and tries the lengths at the borders of what it accepts. Frame builds the data, and
 * Feed copies it into the ring's free space and then reports it with Append. Complete frames are
 * looked at with Peek and given up with Pop, in the order in which they were sent.
 */
#include "net/ITZRecvBuffer.h"

#include "core/Random.h"

#include <gtest/gtest.h>

#include <cstring>
#include <vector>

// Writes as much of the data as the ring takes in one piece; answers how much that was, or -1 for a refusal.
static ptrdiff_t Feed(ITZRecvBuffer& ring, std::span<const uint8_t> data)
{
    const auto space = ring.GetWriteSpace();
    const size_t size = std::min(space.size(), data.size());
    std::memcpy(space.data(), data.data(), size);
    // An answer of 0 is no refusal: the caller tries the same bytes again after frames were taken
    // out.
    return ring.Append(size) ? ptrdiff_t(size) : -1;
}

// The length is that of the whole frame and must be at least 8, or the subtraction for Body16
// wraps around. A frame of 300 bytes gets 2C 01 as Total16, 01 24 (292) as Body16, 00 00 01 27
// (295) as Tagged32 and 01 29 (297) as Tagged16.
static std::vector<uint8_t> Frame(FrameMode mode, size_t length, uint8_t fill)
{
    std::vector<uint8_t> frame(length, fill);
    switch (mode)
    {
        case FrameMode::Total16:
            frame[0] = uint8_t(length);
            frame[1] = uint8_t(length >> 8);
            break;
        case FrameMode::Body16:
            frame[0] = uint8_t((length - 8) >> 8);
            frame[1] = uint8_t(length - 8);
            break;
        case FrameMode::Tagged32:
            frame[1] = frame[2] = 0;
            frame[3] = uint8_t((length - 5) >> 8);
            frame[4] = uint8_t(length - 5);
            break;
        case FrameMode::Tagged16:
            frame[1] = uint8_t((length - 3) >> 8);
            frame[2] = uint8_t(length - 3);
            break;
    }
    return frame;
}

// Frames of all sizes arrive in random pieces, so that length fields and bodies pass the ring's end at every offset.
TEST(ITZRecvBuffer, HandsOutWholeFramesInOrder)
{
    for (const auto mode : { FrameMode::Total16, FrameMode::Body16, FrameMode::Tagged32, FrameMode::Tagged16 })
    {
        SCOPED_TRACE(int(mode));
        SeedRandom(7);
        // The ring must hold the longest frame, 9 + 2 * 31,999 = 64,007 bytes; otherwise it could
        // fill up without a complete frame in it, and the loop would never end.
        ITZRecvBuffer ring(70'001, mode);
        std::vector<std::vector<uint8_t>> frames;
        std::vector<uint8_t> stream;
        for (int i = 0; i < 3000; ++i)
        {
            // Every hundredth frame may be a long one. The fill changes from frame to frame, so a
            // swapped neighbour shows.
            frames.push_back(Frame(mode, i % 100 ? 9 + RandomBelow(60) : 9 + 2 * RandomBelow(32'000), uint8_t(i)));
            stream.insert(stream.end(), frames.back().begin(), frames.back().end());
        }
        size_t sent = 0, taken = 0;
        while (taken < frames.size())
        {
            if (sent < stream.size())
            {
                const size_t piece = std::min<size_t>(stream.size() - sent, 1 + RandomBelow(3) * RandomBelow(5000));
                const ptrdiff_t fed = Feed(ring, std::span(stream).subspan(sent, piece));
                ASSERT_GE(fed, 0);
                sent += size_t(fed);
            }
            // Either all complete frames are taken or none, so that the ring also gets full at
            // times.
            for (size_t n = ring.CountFrames() * RandomBelow(2); n; --n)
            {
                const auto frame = ring.Peek();
                ASSERT_EQ(frame.size(), frames[taken].size());
                ASSERT_EQ(std::memcmp(frame.data(), frames[taken].data(), frame.size()), 0);
                ring.Pop();
                ++taken;
            }
        }
        EXPECT_EQ(ring.CountFrames(), 0u);
        EXPECT_TRUE(ring.Peek().empty());
    }
}

// In this mode the length counts its own two bytes, so 2 is the smallest. The ring has room for
// all these lengths; a refusal comes from the limit alone, and before any body has arrived.
TEST(ITZRecvBuffer, RefusesImpossibleLengths)
{
    const struct
    {
        uint16_t length;
        bool good;
    } cases[] = { { 0, false }, { 1, false }, { 2, true }, { 64'992, true }, { 64'993, false }, { 65'535, false } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.length);
        ITZRecvBuffer ring(100'000, FrameMode::Total16);
        const uint8_t head[] = { uint8_t(c.length), uint8_t(c.length >> 8) };
        EXPECT_EQ(Feed(ring, std::span(head, 1)), 1); // half a length says nothing yet
        EXPECT_EQ(Feed(ring, std::span(head + 1, 1)), c.good ? 1 : -1);
    }
}
