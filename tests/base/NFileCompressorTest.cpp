/*
 * Packs and unpacks files with both compressors, directly and through the holder, and compares the
 * results with the zlib and LZMA libraries themselves. Sample supplies repeatable text and Make
 * picks the compressor, so that both go through the same checks. The remaining tests cover a
 * stream that ends exactly on the block borders, damaged input, and files that cannot be opened.
 */
#include "base/NFileCompressorHolder.h"
#include "base/NLzmaFileCompressor.h"
#include "base/NZlibFileCompressor.h"
#include "platform/File.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>
#include <lzma.h>
#include <zlib.h>

#include <random>

using platform::ReadFile;
using platform::WriteFile;

static std::string Sample(size_t length)
{
    // The default seed gives the same text for the same length, so a test can call Sample again
    // instead of keeping a copy. With 64 different letters it shrinks by about a quarter, and the
    // long samples stay large when packed.
    std::minstd_rand random;
    std::string text(length, '\0');
    for (char& c : text)
        c = char(' ' + random() % 64);
    return text;
}

static std::unique_ptr<NFileCompressor> Make(bool lzma)
{
    if (lzma)
        return std::make_unique<NLzmaFileCompressor>();
    return std::make_unique<NZlibFileCompressor>();
}

TEST(NFileCompressor, BringsFilesBack)
{
    for (const bool lzma : { false, true })
    {
        for (const size_t length : { 0, 1, 1'500'000 })
        {
            SCOPED_TRACE(length * 10 + lzma);
            TestFolder folder;
            // Static because the callback captures nothing; they are therefore set anew for each
            // round.
            static int32_t percent, steps;
            percent = steps = 0;
            NFileCompressorHolder holder;
            holder.Set(Make(lzma).release(), true);
            holder.SetProgress(
                [](int32_t now, uint32_t)
                {
                    EXPECT_GE(now, percent);
                    percent = now;
                    ++steps;
                },
                0);
            WriteFile(u"a", Sample(length));
            EXPECT_TRUE(holder.CompressW(u"a", u"new\\folder\\a.packed"));
            EXPECT_EQ(holder.GetInputSize(), length);
            // Unpacking counts from 0 again, and the callback would report the step back from 100
            // as an error.
            percent = 0;
            EXPECT_TRUE(holder.DecompressA("new\\folder\\a.packed", "b", 130'000'000'000'000'000));
            EXPECT_EQ(ReadFile(u"b"), Sample(length));
            EXPECT_EQ(platform::LastWriteTime(u"b"), 130'000'000'000'000'000u);
            // An empty file may pass without any report; after at least one, the last has to be
            // 100.
            EXPECT_EQ(percent, steps ? 100 : 0);
        }
    }
}

TEST(NFileCompressor, WritesWhatTheLibrariesRead)
{
    TestFolder folder;
    const std::string plain = Sample(100'000);
    WriteFile(u"a", plain);
    std::string out(plain.size(), '\0');

    EXPECT_TRUE(NZlibFileCompressor().CompressFile(u"a", u"a.nzp"));
    const std::string nzp = *ReadFile(u"a.nzp");
    uLongf length = out.size();
    EXPECT_EQ(uncompress(reinterpret_cast<Bytef*>(out.data()), &length, reinterpret_cast<const Bytef*>(nzp.data()),
                  nzp.size()),
        Z_OK);
    EXPECT_EQ(out, plain);

    EXPECT_TRUE(NLzmaFileCompressor().CompressFile(u"a", u"a.lzma"));
    const std::string packed = *ReadFile(u"a.lzma");
    // 100'000 is 0x0186A0, stored with the lowest byte first in eight bytes behind the five of the
    // properties.
    EXPECT_EQ(packed.substr(5, 8), std::string("\xA0\x86\x01\0\0\0\0\0", 8)); // the size
    lzma_stream stream = LZMA_STREAM_INIT;
    ASSERT_EQ(lzma_alone_decoder(&stream, UINT64_MAX), LZMA_OK);
    out.assign(plain.size(), '\0');
    stream.next_in = reinterpret_cast<const uint8_t*>(packed.data());
    stream.avail_in = packed.size();
    stream.next_out = reinterpret_cast<uint8_t*>(out.data());
    stream.avail_out = out.size();
    EXPECT_EQ(lzma_code(&stream, LZMA_FINISH), LZMA_STREAM_END);
    lzma_end(&stream);
    EXPECT_EQ(out, plain);
}

TEST(NFileCompressor, UnpacksWhatUsesUpInputAndOutputTogether)
{
    // The packed file is built so that its first 256 KiB unpack to exactly 1 MiB. Input and output
    // then run out in the same step, although nine bytes are still to be read.
    constexpr size_t inputBlock = 256 << 10, outputBlock = 1 << 20;
    std::string plain(outputBlock, 'a'), body(inputBlock, '\0');
    z_stream stream = {};
    // Negative window bits give bare deflate data, because the header and the checksum are added
    // by hand below.
    ASSERT_EQ(deflateInit2(&stream, 9, Z_DEFLATED, -MAX_WBITS, 8, Z_DEFAULT_STRATEGY), Z_OK);
    stream.next_in = reinterpret_cast<Bytef*>(plain.data());
    stream.avail_in = uInt(plain.size());
    stream.next_out = reinterpret_cast<Bytef*>(body.data());
    stream.avail_out = uInt(body.size());
    // A sync flush ends on a whole byte without closing the stream, so other blocks can be set
    // around this one.
    ASSERT_EQ(deflate(&stream, Z_SYNC_FLUSH), Z_OK);
    body.resize(stream.total_out);
    deflateEnd(&stream);

    const std::string empty5("\0\0\0\xFF\xFF", 5), empty6("\2\0\0\0\xFF\xFF", 6); // blocks without any text
    // Six-byte blocks take up the remainder, since each shifts it by one. A gap of 103 gets 103 %
    // 5 = 3 of them, 18 bytes, and the remaining 85 are 17 blocks of five.
    std::string packed = "\x78\xDA";
    for (size_t i = (inputBlock - packed.size() - body.size()) % 5; i > 0; i--)
        packed += empty6;
    while (packed.size() + body.size() < inputBlock)
        packed += empty5;
    packed += body;
    ASSERT_EQ(packed.size(), inputBlock);
    packed += std::string("\1\0\0\xFF\xFF", 5); // the last block
    // The zlib format ends with the Adler-32 sum of the plain text, highest byte first.
    const uLong sum = adler32(1, reinterpret_cast<const Bytef*>(plain.data()), uInt(plain.size()));
    for (int shift = 24; shift >= 0; shift -= 8)
        packed += char(sum >> shift);

    TestFolder folder;
    WriteFile(u"a.nzp", packed);
    EXPECT_TRUE(NZlibFileCompressor().DecompressFile(u"a.nzp", u"a"));
    EXPECT_EQ(ReadFile(u"a"), plain);
}

TEST(NFileCompressor, RefusesDamagedFilesAndLeavesNothing)
{
    for (const bool lzma : { false, true })
    {
        TestFolder folder;
        const auto compressor = Make(lzma);
        WriteFile(u"a", Sample(300'000));
        ASSERT_TRUE(compressor->CompressFile(u"a", u"packed"));
        const std::string good = *ReadFile(u"packed");
        std::string flipped = good;
        flipped[good.size() / 2] ^= 0x55;
        // Cut by a byte, cut to five bytes, too long, and changed in the middle. The changed one
        // stands last: if LZMA lets it pass, "b" remains, and a later round would find it.
        for (const std::string& bad : { good.substr(0, good.size() - 1), good.substr(0, 5), good + "more", flipped })
        {
            SCOPED_TRACE(bad.size());
            WriteFile(u"bad", bad);
            // LZMA has no checksum: a changed byte may pass as other data.
            const bool passes = compressor->DecompressFile(u"bad", u"b");
            EXPECT_TRUE(!passes || (lzma && bad == flipped));
            EXPECT_EQ(platform::FileExists(u"b"), passes);
        }
    }
    TestFolder folder;
    WriteFile(u"wild", std::string("\x5D\xFF\xFF\xFF\xFF", 5) + std::string(20, '\1')); // a dictionary of 4 GiB
    EXPECT_FALSE(NLzmaFileCompressor().DecompressFile(u"wild", u"b"));
    // Even a packed empty file has a header, so no bytes at all are an error.
    WriteFile(u"empty", "");
    EXPECT_FALSE(NLzmaFileCompressor().DecompressFile(u"empty", u"b"));
}

TEST(NFileCompressor, SaysWhichFileCannotBeOpened)
{
    TestFolder folder;
    NZlibFileCompressor compressor;
    EXPECT_FALSE(compressor.DecompressFile(u"missing", u"b"));
    EXPECT_EQ(compressor.GetLastError(), NFileCompressor::kNoSource);

    WriteFile(u"a", "text");
    ASSERT_TRUE(compressor.CompressFile(u"a", u"a.nzp"));
    // "a" is a file, so nothing can be created below it.
    EXPECT_FALSE(compressor.DecompressFile(u"a.nzp", u"a\\b"));
    EXPECT_EQ(compressor.GetLastError(), NFileCompressor::kNoTarget);
    std::string log;
    for (const auto& entry : platform::ListFolder(u"", u"log_NUncompressFile*"))
        log = *ReadFile(entry.name);
    // Octal escapes of three digits keep the digit behind each zero byte from being read as part
    // of the escape.
    EXPECT_NE(log.find(std::string("7\0000\0006\0", 6)), log.npos); // "706" in UTF-16

    // A target that is write-protected is replaced all the same.
    std::filesystem::permissions(folder.user / "a", std::filesystem::perms::owner_read);
    EXPECT_TRUE(compressor.DecompressFile(u"a.nzp", u"a"));
    // A holder without a compressor refuses.
    EXPECT_FALSE(NFileCompressorHolder().CompressW(u"a", u"b"));
}
