#include "platform/Image.h"

#include <gtest/gtest.h>

#include <cstring>

using namespace platform;

namespace
{
    using Bytes = std::vector<uint8_t>;

    Image Sample()
    {
        Image image(5, 3);
        for (int32_t y = 0; y < 3; y++)
            for (int32_t x = 0; x < 5; x++)
                image.Set(x, y, 0xFF000000u | uint32_t(x * 50) << 16 | uint32_t(y * 100) << 8 | 7);
        return image;
    }

    struct DdsFile
    {
        uint32_t words[32] = { 0x20534444, 124, 0x1007 };

        Bytes Write(int32_t width, int32_t height, uint32_t levels, const Bytes& data)
        {
            words[3] = uint32_t(height);
            words[4] = uint32_t(width);
            words[7] = levels;
            Bytes file(sizeof words);
            std::memcpy(file.data(), words, sizeof words);
            file.insert(file.end(), data.begin(), data.end());
            return file;
        }
    };

    DdsFile Blocks(const char* letters)
    {
        DdsFile file;
        file.words[20] = 4;
        std::memcpy(&file.words[21], letters, 4);
        return file;
    }
}

TEST(Image, SmallerLevelsAreTheMiddleOfFourPixels)
{
    Image image(5, 2);
    for (int32_t x = 0; x < 5; x++)
        for (int32_t y = 0; y < 2; y++)
            image.Set(x, y, 0xFF000000u | uint32_t(x * 10 + y * 100));
    const Image levels = MakeLevels(image);
    ASSERT_EQ(levels.levels, 3); // 5 x 2, 2 x 1, 1 x 1
    EXPECT_EQ(levels.Level(1)[2], 55);
    EXPECT_EQ(levels.Level(1)[6], 75);
    EXPECT_EQ(levels.Level(2)[2], 65);
    EXPECT_EQ(levels.Level(2)[3], 255);
    EXPECT_EQ(MakeLevels(image, 2).levels, 2);
    EXPECT_EQ(MakeLevels(levels).pixels, levels.pixels);
}

TEST(Image, PngKeepsEveryPixelAndJpegNearlyAll)
{
    const Image image = Sample();
    const Image png = DecodeImage(EncodePng(image));
    EXPECT_EQ(png.pixels, image.pixels);

    Image large(64, 48);
    for (int32_t y = 0; y < 48; y++)
        for (int32_t x = 0; x < 64; x++)
            large.Set(x, y, 0xFF000000u | uint32_t(x * 4) << 16 | uint32_t(y * 5));
    const auto file = EncodeJpeg(large, 95);
    const Image jpeg = DecodeImage(file);
    ASSERT_EQ(jpeg.width, 64);
    ASSERT_EQ(jpeg.height, 48);
    EXPECT_NEAR(int(jpeg.At(60, 20) >> 16 & 0xFF), 240, 8);
    EXPECT_NEAR(int(jpeg.At(5, 40) & 0xFF), 200, 8);
    EXPECT_EQ(DecodeImageInfo(file).width, 64);
}

TEST(Image, TgaAndBmpStandUpright)
{
    // Both store the bottom row first here, with blue before red.
    const Bytes tga = { 0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 2, 0, 24, 0, 255, 0, 0, 0, 0, 255 };
    const Bytes bmp = { 'B', 'M', 62, 0, 0, 0, 0, 0, 0, 0, 54, 0, 0, 0, 40, 0, 0, 0, 1, 0, 0, 0, 2, 0, 0, 0, 1, 0, 24,
        0, 0, 0, 0, 0, 8, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 255, 0, 0, 0, 0, 0, 255, 0 };
    for (const auto& file : { tga, bmp })
    {
        const Image image = DecodeImage(file);
        ASSERT_EQ(image.width, 1);
        ASSERT_EQ(image.height, 2);
        EXPECT_EQ(image.At(0, 0), 0xFFFF0000u);
        EXPECT_EQ(image.At(0, 1), 0xFF0000FFu);
    }
}

TEST(Image, DdsBlocks)
{
    // Red and blue ends; the choices of the first row are 0, 1, 2, 3.
    const Bytes colors = { 0x00, 0xF8, 0x1F, 0x00, 0xE4, 0, 0, 0 };
    const Image plain = DecodeImage(Blocks("DXT1").Write(4, 4, 1, colors));
    ASSERT_EQ(plain.width, 4);
    const Color row[] = { 0xFFFF0000, 0xFF0000FF, 0xFFAA0055, 0xFF5500AA };
    for (int32_t x = 0; x < 4; x++)
        EXPECT_EQ(plain.At(x, 0), row[x]);

    // With the ends the other way round the last choice is clear.
    const Image clear = DecodeImage(Blocks("DXT1").Write(3, 1, 1, { 0x1F, 0x00, 0x00, 0xF8, 0x3B, 0, 0, 0 }));
    EXPECT_EQ(clear.At(0, 0), 0u);
    EXPECT_EQ(clear.At(1, 0), 0xFF7F007Fu);

    Bytes stepped = { 240, 0, 0x88, 0, 0, 0, 0, 0 };
    stepped.insert(stepped.end(), colors.begin(), colors.end());
    const Image alpha = DecodeImage(Blocks("DXT5").Write(4, 4, 1, stepped));
    EXPECT_EQ(alpha.At(0, 0) >> 24, 240u);
    EXPECT_EQ(alpha.At(1, 0) >> 24, 0u);
    EXPECT_EQ(alpha.At(2, 0) >> 24, 205u);

    Bytes plainAlpha = { 0x8F, 0, 0, 0, 0, 0, 0, 0 };
    plainAlpha.insert(plainAlpha.end(), colors.begin(), colors.end());
    EXPECT_EQ(DecodeImage(Blocks("DXT3").Write(4, 4, 1, plainAlpha)).At(1, 0) >> 24, 136u);
}

TEST(Image, PackedBlocksLookTheSame)
{
    for (const uint32_t alpha : { 0xFFu, 0x40u })
    {
        SCOPED_TRACE(alpha);
        Image picture(6, 5); // the last blocks are not full
        for (int32_t y = 0; y < 5; y++)
            for (int32_t x = 0; x < 6; x++)
                picture.Set(x, y, (x < 4 ? alpha : 0xFFu) << 24 | (x < 4 ? 0xC08040u : 0x204060u));
        const Image packed = PackBlocks(MakeLevels(picture));
        EXPECT_EQ(packed.format, alpha == 0xFF ? PixelFormat::Bc1 : PixelFormat::Bc3);
        EXPECT_EQ(packed.levels, 3);
        const Image back = UnpackBlocks(packed);
        for (int32_t y = 0; y < 5; y++)
            for (int32_t x = 0; x < 6; x++)
                for (int shift = 0; shift < 32; shift += 8)
                    EXPECT_NEAR(int(back.At(x, y) >> shift & 255), int(picture.At(x, y) >> shift & 255), 8)
                        << x << ' ' << y;
    }
}

TEST(Image, DdsMasksAndLevels)
{
    DdsFile file;
    file.words[20] = 0x41;
    file.words[22] = 16;
    file.words[23] = 0xF00;
    file.words[24] = 0x0F0;
    file.words[25] = 0x00F;
    file.words[26] = 0xF000;
    const Image image = DecodeImage(file.Write(2, 1, 2, { 0x21, 0xF3, 0xFF, 0x0F, 0x00, 0xFF }));
    EXPECT_EQ(image.At(0, 0), 0xFF332211u);
    EXPECT_EQ(image.At(1, 0), 0x00FFFFFFu);
    ASSERT_EQ(image.levels, 2);
    EXPECT_EQ(image.Level(1)[0], 0xFF);
    // A file that ends within its second level keeps the first.
    EXPECT_EQ(DecodeImage(file.Write(2, 1, 2, { 0x21, 0xF3, 0xFF, 0x0F, 0x00 })).levels, 1);
}

TEST(Image, DdsOfNewerTools)
{
    const struct
    {
        uint8_t number;
        Color colour;
    } cases[] = { { 28, 0x40102030 }, { 87, 0x40302010 }, { 88, 0xFF302010 } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(int(c.number));
        Bytes data(20);
        data[0] = c.number;
        data.insert(data.end(), { 0x10, 0x20, 0x30, 0x40 });
        EXPECT_EQ(DecodeImage(Blocks("DX10").Write(1, 1, 1, data)).At(0, 0), c.colour);
    }
}

TEST(Image, BrokenFilesGiveNothing)
{
    const Image image = Sample();
    const Bytes png = EncodePng(image), jpeg = EncodeJpeg(image);
    EXPECT_TRUE(DecodeImage({}).IsEmpty());
    Bytes greedy = png; // its second block says that it is 1 GB long
    greedy[33] = 0x40;
    EXPECT_TRUE(DecodeImage(greedy).IsEmpty());
    EXPECT_TRUE(DecodeImage(std::span(png).first(40)).IsEmpty());
    EXPECT_TRUE(DecodeImage(std::span(jpeg).first(20)).IsEmpty());
    EXPECT_TRUE(DecodeImage(Blocks("DXT1").Write(4, 4, 1, { 1, 2, 3 })).IsEmpty());
    EXPECT_TRUE(DecodeImage(Blocks("DXT1").Write(1 << 20, 4, 1, Bytes(64))).IsEmpty());
    EXPECT_TRUE(DecodeImage(Blocks("ATI2").Write(4, 4, 1, Bytes(64))).IsEmpty());
}
