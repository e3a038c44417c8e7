/*
 * Writes the input to a file and gives it to the zlib and then the LZMA decompressor. Their
 * results are ignored: the run only shows whether they survive it, with logging silenced
 * meanwhile.
 */
#include "base/NLzmaFileCompressor.h"
#include "base/NZlibFileCompressor.h"
#include "core/Log.h"
#include "fuzz/FuzzTarget.h"
#include "platform/File.h"
#include "tests/TestFolder.h"

FUZZ_TARGET(CompressedFile)
{
    static TestFolder folder;
    SetLogSink([](LogLevel, std::string_view) {});
    platform::WriteFile(u"packed", { reinterpret_cast<const char*>(data.data()), data.size() });
    NZlibFileCompressor().DecompressFile(u"packed", u"plain");
    NLzmaFileCompressor().DecompressFile(u"packed", u"plain");
    SetLogSink(nullptr);
}
