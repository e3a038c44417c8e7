/*
 * Checks the encoding of data files in both directions. The numbered containers add a header of 24
 * or 44 bytes, and decoding works in the caller's buffer: it moves the payload to the front and
 * returns the header's length, or 0 for a refusal. Codes 2 to 4 disguise an image's or model's
 * header without changing the length. Encoding goes through files in a TestFolder, while most
 * decoding is done in memory.
 */
#include "base/DataFile.h"

#include "platform/File.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <cstring>
#include <numeric>

static std::string Sample(size_t length)
{
    // Counts up from 'a' and wraps, so 256 bytes or more hold every byte value, zero included.
    std::string text(length, '\0');
    std::iota(text.begin(), text.end(), 'a');
    return text;
}

// Encodes through a file, the only way out for the national containers.
static std::string Encode(const std::string& plain, int32_t code)
{
    TestFolder folder;
    platform::WriteFile(u"a", plain);
    EXPECT_TRUE(EncodeFile(u"a", code));
    return *platform::ReadFile(u"a");
}

TEST(DataFile, ContainersComeBackAndKnowTheirRegion)
{
    // The short lengths lie around multiples of four, where a cipher by words leaves odd bytes
    // over.
    for (const size_t length : { 1, 3, 4, 7, 8, 1000, 1003 })
    {
        for (const int32_t code : { 1, 5, 6, 7, 8, 9, 10, 11 })
        {
            SCOPED_TRACE(code * 10000 + int(length));
            const std::string plain = Sample(length);
            std::string data = Encode(plain, code);
            const int32_t header = code == 1 ? 24 : 44;
            ASSERT_EQ(data.size(), length + header);
            const int32_t size = int32_t(data.size());

            // The two refusals come first and must not touch the buffer, since the last call
            // decodes the same bytes.
            const int32_t other = code == 5 ? 6 : 5;
            EXPECT_EQ(DataFileDecodeStep(other, data.data(), size, true), 0);
            EXPECT_EQ(DataFileDecodeStep(code, data.data(), size - 1, false), 0); // cut
            EXPECT_TRUE(HasContainerMark(data.data(), data.size()));
            EXPECT_EQ(DataFileDecodeStep(code, data.data(), size, true), header);
            EXPECT_EQ(data.substr(0, length), plain);
        }
    }
}

TEST(DataFile, DecodesThePayloadMethodsByHand)
{
    const uint8_t key = 'C';
    std::string data(24 + 5, '\0');
    data.replace(0, 3, "NCR");
    data[4] = 1;
    data[8] = 5;
    data[12] = key;

    // Encoded from the back, because each byte needs the encoded one behind it: 'o' ^ 'C' is 0x2C,
    // then 'C' + ('l' ^ 0x2C) is 0x83.
    data[6] = 1; // bytes, the last first
    const std::string plain = "Hello";
    uint8_t next = uint8_t(plain[4]) ^ key;
    data[28] = char(next);
    for (int i = 3; i >= 0; --i)
        data[24 + i] = char(next = uint8_t(key + (uint8_t(plain[i]) ^ next)));
    std::string copy = data;
    EXPECT_EQ(DataFileDecodeStep(1, copy.data(), int32_t(copy.size()), true), 24);
    EXPECT_EQ(copy.substr(0, 5), plain);

    // The payload is still the one of method 1. Its fifth byte, 0x2C, lies behind the only whole
    // word and merely moves from 28 to 4.
    data[6] = 2; // the odd byte stays as it is
    EXPECT_EQ(DataFileDecodeStep(1, data.data(), int32_t(data.size()), true), 24);
    EXPECT_EQ(data[4], char(uint8_t(plain[4]) ^ key));
}

TEST(DataFile, LeavesPlainDataAlone)
{
    std::string text = "Index\tName\r\n";
    EXPECT_EQ(DataFileDecodeStep(1, text.data(), int32_t(text.size()), true), 0);
    EXPECT_EQ(text, "Index\tName\r\n");
    EXPECT_FALSE(HasContainerMark(text.data(), text.size()));

    TestFolder folder;
    EXPECT_TRUE(EncodeToFileW(u"a.dat", text.data(), uint32_t(text.size())));
    std::string encoded = *platform::ReadFile(u"a.dat");
    EXPECT_EQ(ProbeFileFormat(u"a.dat"), 1);
    EXPECT_FALSE(EncodeToFileW(u"b.dat", encoded.data(), uint32_t(encoded.size()))); // not twice
    EXPECT_FALSE(platform::FileExists(u"b.dat"));
}

TEST(DataFile, RestoresDisguisedHeaders)
{
    // The explicit length of the third header keeps its zero bytes, which would end a plain
    // literal at once.
    std::string nif = "Gamebryo File Format, Version 20.6.0.0\n" + Sample(100);
    std::string dds = "DDS " + Sample(124);
    std::string tga = std::string("\0\0\2\0\0\0\0\0\0\0\0\0\0\1\0\1\x20\x08", 18) + Sample(64);
    const struct
    {
        int32_t code;
        std::string plain;
    } cases[] = { { 2, nif }, { 2, "Gamebryo File Format" }, { 3, dds }, { 4, tga } };
    for (const auto& c : cases)
    {
        std::string data = Encode(c.plain, c.code);
        EXPECT_NE(data, c.plain);
        // The probe names disguised data only; the plain form of the same file gives 0.
        EXPECT_EQ(ProbeImageFormat(c.plain.data(), uint32_t(c.plain.size())), 0);
        EXPECT_EQ(ProbeImageFormat(data.data(), uint32_t(data.size())), c.code);
        EXPECT_TRUE(DecodeBuffer(data.data(), uint32_t(data.size()), c.code));
        EXPECT_EQ(data, c.plain);
    }
    for (const std::string_view other : { "\xFF\xD8\xFF\xE0 a photo in JPEG", "BM\xC0 and a bitmap's header" })
        EXPECT_EQ(ProbeImageFormat(other.data(), uint32_t(other.size())), 0);
}

TEST(DataFile, RewritesFilesAndKeepsTheirTime)
{
    TestFolder folder;
    platform::WriteFile(u"a", "some text");
    platform::SetLastWriteTime(u"a", 130'000'000'000'000'000);
    EXPECT_TRUE(EncodeFile(u"a", 6, u"b"));
    EXPECT_EQ(platform::ReadFile(u"a"), "some text");
    EXPECT_EQ(platform::LastWriteTime(u"b"), 130'000'000'000'000'000u);
    // The wrong region must leave the file as it is, or the right one could not decode it
    // afterwards.
    EXPECT_FALSE(DecodeFile(u"b", 5));
    EXPECT_TRUE(DecodeFile(u"b", 6));
    EXPECT_EQ(platform::ReadFile(u"b"), "some text");
    EXPECT_FALSE(EncodeFile(u"missing", 1));
}
