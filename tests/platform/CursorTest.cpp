#include "platform/Cursor.h"

#include <gtest/gtest.h>

#include <string>

using namespace platform;

namespace
{
    std::string Word(uint32_t value, int bytes = 4)
    {
        std::string text;
        for (int i = 0; i < bytes; i++)
            text += char(value >> i * 8);
        return text;
    }

    // Two pixels by one: red, and one that the mask makes clear.
    std::string Icon(uint16_t kind, uint32_t red = 0xFF0000)
    {
        const std::string picture = Word(40) + Word(2) + Word(2) + Word(1, 2) + Word(24, 2) + std::string(24, '\0') +
                                    Word(red, 3) + Word(0, 3) + Word(0, 2) + Word(0x40);
        return Word(0, 2) + Word(kind, 2) + Word(1, 2) + Word(0x0102, 2) + Word(0, 2) + Word(1, 2) + Word(0, 2) +
               Word(uint32_t(picture.size())) + Word(22) + picture;
    }

    std::string Chunk(const char* tag, const std::string& content)
    {
        return tag + Word(uint32_t(content.size())) + content;
    }

    CursorFrames Decode(const std::string& file)
    {
        return DecodeCursor({ reinterpret_cast<const uint8_t*>(file.data()), file.size() });
    }
}

TEST(Cursor, PictureMaskAndTip)
{
    const auto cursor = Decode(Icon(2));
    ASSERT_EQ(cursor.frames.size(), 1u);
    const auto& frame = cursor.frames[0];
    EXPECT_EQ(frame.picture.At(0, 0), 0xFFFF0000u);
    EXPECT_EQ(frame.picture.At(1, 0), 0u);
    EXPECT_EQ(frame.tip, (Point{ 1, 0 }));
    EXPECT_TRUE(Decode(Icon(2).substr(0, 70)).frames.empty());
}

TEST(Cursor, AnimationFollowsItsOrderAndRates)
{
    const std::string frames = "fram" + Chunk("icon", Icon(2)) + Chunk("icon", Icon(2, 0x0000FF));
    const std::string header = Word(36) + Word(2) + Word(3) + std::string(16, '\0') + Word(6) + Word(1);
    const std::string body = "ACON" + Chunk("anih", header) + Chunk("rate", Word(6) + Word(12) + Word(60)) +
                             Chunk("seq ", Word(1) + Word(0) + Word(1)) + Chunk("LIST", frames);
    const auto cursor = Decode(Chunk("RIFF", body));
    ASSERT_EQ(cursor.frames.size(), 3u);
    EXPECT_EQ(cursor.frames[0].picture.At(0, 0), 0xFF0000FFu);
    EXPECT_EQ(cursor.frames[1].picture.At(0, 0), 0xFFFF0000u);
    EXPECT_EQ(cursor.frames[1].ms, 200u);
    EXPECT_EQ(cursor.frames[2].ms, 1000u);
}
