// What the wrappers add to their libraries: each "Bare" does the same work with the library alone. Wanted: at most a
// tenth.
#include "base/Lzf.h"
#include "base/NLzmaFileCompressor.h"
#include "base/NZlibFileCompressor.h"
#include "core/Format.h"
#include "core/Random.h"
#include "platform/File.h"
#include "platform/Paths.h"

#include <benchmark/benchmark.h>
#include <liblzf/lzf.h>
#include <lzma.h>
#include <zlib.h>

#include <cstdio>
#include <filesystem>
#include <vector>

namespace fs = std::filesystem;

// Rows like those of the game's tables.
static std::string Sample(size_t length)
{
    // A fixed seed gives the same text on each call, so the bare and the wrapped runs work on
    // equal data.
    SeedRandom(1);
    std::string text;
    while (text.size() < length)
        text += Format("%d\tKIND_%d\t%d\t0\t%d\r\n", RandomBelow(30'000), RandomBelow(500), Random(), RandomBelow(10));
    // The loop stops past the wanted length, so the last row is usually cut in the middle.
    text.resize(length);
    return text;
}

static fs::path Folder()
{
    // Emptied first, because UnpackFile packs only when no packed file exists, and one left by an
    // earlier run would be taken for its own. The user folder is returned since UnpackBare opens
    // real paths, while the wrappers take names within it.
    const fs::path folder = fs::temp_directory_path() / "kestrovia-compress-bench";
    fs::remove_all(folder);
    fs::create_directories(folder / "data");
    platform::SetDataFolders(folder / "data", folder / "user");
    return folder / "user";
}

static void LzfMessage(benchmark::State& state, bool bare)
{
    const std::string plain = Sample(29'000);
    std::vector<std::byte> packed(plain.size()), out(30'000);
    // Cut to the packed length, since both decoders take the size of their input as the length of
    // the message.
    packed.resize(LzfCompress(std::as_bytes(std::span(plain)), packed));
    for (auto _ : state)
    {
        const size_t length =
            bare ? lzf_decompress(packed.data(), unsigned(packed.size()), out.data(), unsigned(out.size()))
                 : LzfExpand(packed, out);
        // lzf_decompress returns 0 on failure, so comparing the length catches errors as well as
        // short output.
        if (length != plain.size())
            state.SkipWithError("not unpacked");
    }
    state.SetBytesProcessed(int64_t(state.iterations() * plain.size()));
}
BENCHMARK_CAPTURE(LzfMessage, Bare, true);
BENCHMARK_CAPTURE(LzfMessage, Wrapper, false);

// From file to file with the library and the C library's streams.
static bool UnpackBare(const fs::path& from, const fs::path& to, bool lzma)
{
    const std::unique_ptr<FILE, int (*)(FILE*)> in(std::fopen(from.c_str(), "rb"), std::fclose);
    const std::unique_ptr<FILE, int (*)(FILE*)> out(std::fopen(to.c_str(), "wb"), std::fclose);
    std::vector<uint8_t> input(256 << 10), output(1 << 20);
    z_stream z = {};
    lzma_stream l = LZMA_STREAM_INIT;
    // One of the two streams is started; the loop fills the fields of both, so that it need not be
    // written twice. UINT64_MAX lifts the memory limit of the LZMA decoder.
    bool more = lzma ? lzma_alone_decoder(&l, UINT64_MAX) == LZMA_OK : inflateInit(&z) == Z_OK;
    while (more)
    {
        z.next_in = input.data();
        l.next_in = input.data();
        l.avail_in = z.avail_in = uInt(std::fread(input.data(), 1, input.size(), in.get()));
        if (!z.avail_in)
            break;
        // A full output buffer may mean that more is waiting, so the same input goes on. Input
        // that unpacks to 2.5 MiB is written as 1, 1 and 0.5 MiB, and the room left in the last
        // buffer ends the loop.
        do
        {
            z.next_out = l.next_out = output.data();
            z.avail_out = uInt(l.avail_out = output.size());
            more = lzma ? lzma_code(&l, LZMA_RUN) == LZMA_OK : inflate(&z, Z_NO_FLUSH) == Z_OK;
            std::fwrite(output.data(), 1, output.size() - (lzma ? l.avail_out : z.avail_out), out.get());
        } while (more && !(lzma ? l.avail_out : z.avail_out));
    }
    lzma ? lzma_end(&l) : void(inflateEnd(&z));
    // The end of the stream clears more, while input that runs out too early leaves it set and
    // gives false. An error clears it too, which is why the caller also compares the file's size.
    return !more;
}

static constexpr int64_t kPlainSize = 16 << 20;

static void UnpackFile(benchmark::State& state, bool lzma, bool bare)
{
    // Static, because Folder empties the directory: the library may call this function several
    // times, and each call would throw away the packed files.
    static const fs::path folder = Folder();
    NZlibFileCompressor zlibCompressor;
    NLzmaFileCompressor lzmaCompressor;
    NFileCompressor& compressor = lzma ? static_cast<NFileCompressor&>(lzmaCompressor) : zlibCompressor;
    const std::u16string packed = lzma ? u"packed.lzma" : u"packed.nzp";
    // Packed once for each format, outside the timing, and shared by the bare and the wrapped run.
    if (!platform::FileExists(packed))
    {
        platform::WriteFile(u"plain", Sample(kPlainSize));
        compressor.CompressFile(u"plain", packed);
    }
    for (auto _ : state)
    {
        const bool done =
            bare ? UnpackBare(folder / packed, folder / "plain", lzma) : compressor.DecompressFile(packed, u"plain");
        if (!done || platform::FileSize(u"plain") != kPlainSize)
            state.SkipWithError("not unpacked");
    }
    state.SetBytesProcessed(int64_t(state.iterations()) * kPlainSize);
}
// The last two arguments are lzma and bare, in this order.
BENCHMARK_CAPTURE(UnpackFile, ZlibBare, false, true)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(UnpackFile, ZlibWrapper, false, false)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(UnpackFile, LzmaBare, true, true)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(UnpackFile, LzmaWrapper, true, false)->Unit(benchmark::kMillisecond);
