// Records as bytes, frames that were tampered with, and a session with the demo's messenger.
#include "demo/server/DemoMessenger.h"
#include "messenger/CQYCOClientObject.h"
#include "messenger/CQYManager.h"

#include <gtest/gtest.h>

#include <cstring>

// The copy turns the payload into plain numbers, so that a test can compare it with a list of byte
// values.
static std::vector<uint8_t> BytesOf(const CQYSerializable& record)
{
    CQYStreamBuffer buffer;
    record.EncodeRecord(buffer);
    std::vector<uint8_t> bytes(buffer.GetPayload().size());
    std::memcpy(bytes.data(), buffer.GetPayload().data(), bytes.size());
    return bytes;
}

// A record is a head of eight bytes and a body. The head holds two single bytes, the tag with its
// letters reversed ("cr" goes out as 'r', 'c') and the length of the body in four bytes, low byte
// first.
TEST(MessengerRecords, AreWrittenFieldByField)
{
    EXPECT_EQ(BytesOf(CQYFinalizeFunc()), (std::vector<uint8_t>{ 1, 1, 0x6F, 0x66, 4, 0, 0, 0, 0, 0, 0, 0 }));
    CQYCharacter character;
    character.Get<0>().assign(u"A");
    character.Get<1>() = 0x01020304;
    // The body's twelve bytes are 1 for the text's count, 2 for its one character, 4 for the
    // number, low byte first, and 5 for what was left at its defaults.
    EXPECT_EQ(BytesOf(character),
        (std::vector<uint8_t>{ 1, 1, 'r', 'c', 12, 0, 0, 0, 4, 'A', 0, 4, 3, 2, 1, 0, 0, 0, 0, 0 }));
    EXPECT_EQ(BytesOf(CQYAvatarFullInfo()).size(), 8u + 314u);
}

// The widths change at 2^6, 2^14 and 2^30, which leaves two bits of 8, 16 and 32 free to tell them
// apart. Larger counts take five bytes.
TEST(MessengerRecords, CountsGrowWithTheirNumber)
{
    const struct
    {
        uint32_t count;
        size_t bytes;
    } cases[] = { { 63, 1 }, { 64, 2 }, { 0x3FFF, 2 }, { 0x4000, 4 }, { 0x3FFFFFFF, 4 }, { 0x40000000, 5 } };
    for (const auto& c : cases)
    {
        CQYStreamBuffer buffer;
        CQYStreamEncoder(buffer).WriteCount(c.count);
        EXPECT_EQ(buffer.GetPayload().size(), c.bytes);
        buffer.SetCursor(0);
        EXPECT_EQ(CQYSerializableDecoder(buffer, c.bytes, false).ReadCount(), c.count);
    }
}

// The writer's record has the reader's tag but a longer text and other fields behind it. The
// reader cuts 100 characters to its own 63, and must still end up exactly at the record that
// follows.
TEST(MessengerRecords, KeepWhatFitsAndSkipTheRest)
{
    QYRecord<QYTag("cr"), 2, QYText<255>, uint32_t, uint32_t, QYText<63>, uint64_t> newer;
    newer.Get<0>().assign(100, u'x');
    newer.Get<1>() = 7;
    CQYStreamBuffer buffer;
    newer.EncodeRecord(buffer);
    CQYMessageData next;
    next.Get<0>() = 9;
    next.EncodeRecord(buffer);
    buffer.SetCursor(0);
    // A refusal leaves the cursor where it was, or the character could not be read next.
    EXPECT_FALSE(CQYMessageData().DecodeRecord(buffer)) << "another one stands there";
    CQYCharacter character;
    ASSERT_TRUE(character.DecodeRecord(buffer));
    EXPECT_EQ(character.Get<0>().size(), 63u);
    EXPECT_EQ(character.Get<1>(), 7u);
    CQYMessageData after;
    ASSERT_TRUE(after.DecodeRecord(buffer));
    EXPECT_EQ(after.Get<0>(), 9u);
}

// A refused frame still gives an event, with its first field at 0. That is why the good one
// carries a 1.
TEST(MessengerFrames, ArriveWholeOrNotAtAll)
{
    CQYRefreshEvent event;
    event.Get<0>() = 1;
    CQYStreamBuffer buffer;
    event.EncodeRecord(buffer);
    ASSERT_TRUE(buffer.ScrambleFrame());
    const std::vector<std::byte> frame = buffer.StampFrame();
    const auto decode = [](std::span<const std::byte> bytes)
    {
        const auto decoded = DecodeMessengerEvent(CQYRefreshEvent::kCode, bytes);
        return static_cast<CQYRefreshEvent&>(*decoded).Get<0>();
    };
    EXPECT_EQ(decode(frame), 1u);
    // Each byte is first cut off with all that follows it, then has one bit flipped. Damage in the
    // middle may give another value, but decoding must still return.
    for (size_t i = 0; i < frame.size(); i++)
    {
        SCOPED_TRACE(i);
        EXPECT_EQ(decode({ frame.data(), i }), 0u);
        std::vector<std::byte> damaged = frame;
        damaged[i] ^= std::byte(0x10);
        const bool ofFrame = i < 8 || i + 4 >= frame.size(); // the payload's checksum does not see everything
        if (const uint32_t value = decode(damaged); ofFrame)
        {
            EXPECT_EQ(value, 0u);
        }
    }
    EXPECT_FALSE(CreateMessengerEvent(0x1015));
}

// The library is shared by the whole program: it must be set before Start, and is taken away at
// the end for the tests that follow. A single Action is enough to bring the guild.
TEST(MessengerSession, TellsWhoIsOnLine)
{
    CQYCOClientObject client;
    EXPECT_FALSE(client.Start()) << "there is no messenger";
    SetMessengerLibrary(MakeDemoMessenger());
    ASSERT_TRUE(client.Start());
    client.Action();
    ASSERT_EQ(client.GetGuildsOnline().size(), 1u);
    EXPECT_EQ(client.GetGuildsOnline()[0].Get<5>().size(), 3u);
    EXPECT_TRUE(client.LogoutAuth());
    client.Stop();
    EXPECT_TRUE(client.GetGuildsOnline().empty());
    SetMessengerLibrary(nullptr);
}
