/*
 * Drives liblzma for the base class. Init prepares a decoder or an encoder in a fresh Stream, each
 * Step makes one call of lzma_code, and End frees it all. When packing, the 13-byte header is
 * built here and sent ahead of the raw stream; when unpacking, the decoder reads it itself.
 */
#include "base/NLzmaFileCompressor.h"

#include <lzma.h>

#include <algorithm>
#include <cstring>

static constexpr uint64_t kMemoryLimit = 96 << 20; // the largest preset needs 65; a header can ask for 4 GiB
static constexpr uint32_t kLevel = 5;

struct NLzmaFileCompressor::Stream
{
    ~Stream() { lzma_end(&lzma); }

    // This initial state lets lzma_end run even if Init failed before a coder was set up.
    lzma_stream lzma = LZMA_STREAM_INIT;
    uint8_t header[13]; // still to be written when compressing
    size_t headerLeft = 0;
};

NLzmaFileCompressor::NLzmaFileCompressor() = default;
NLzmaFileCompressor::~NLzmaFileCompressor() = default;

bool NLzmaFileCompressor::Init(bool decompress, uint64_t sourceSize)
{
    stream = std::make_unique<Stream>();
    if (decompress)
        return lzma_alone_decoder(&stream->lzma, kMemoryLimit) == LZMA_OK;

    lzma_options_lzma options;
    // Unlike the other calls, this one returns true for failure.
    if (lzma_lzma_preset(&options, kLevel))
        return false;
    options.ext_flags = 0; // the size stands in the header: no end mark
    // A size of 5 GiB is split into 1 in the high half and 1073741824 in the low one.
    options.ext_size_low = uint32_t(sourceSize);
    options.ext_size_high = uint32_t(sourceSize >> 32);
    const lzma_filter filters[] = { { LZMA_FILTER_LZMA1EXT, &options }, { LZMA_VLI_UNKNOWN, nullptr } };
    stream->headerLeft = sizeof(stream->header);
    // Goes behind the 5 property bytes that are encoded below. The format wants the size
    // little-endian, so the plain copy relies on such a processor.
    std::memcpy(stream->header + 5, &sourceSize, sizeof(sourceSize));
    return lzma_properties_encode(filters, stream->header) == LZMA_OK &&
           lzma_raw_encoder(&stream->lzma, filters) == LZMA_OK;
}

NFileCompressor::StepResult NLzmaFileCompressor::Step(
    std::span<const uint8_t> input, std::span<uint8_t> output, bool finish)
{
    const size_t header = std::min(stream->headerLeft, output.size());
    // Starts at the first byte not yet sent: with 13 left that is header[0], with 0 left nothing
    // is copied.
    std::copy_n(std::end(stream->header) - stream->headerLeft, header, output.begin());
    stream->headerLeft -= header;

    lzma_stream& lzma = stream->lzma;
    lzma.next_in = input.data();
    lzma.avail_in = input.size();
    lzma.next_out = output.data() + header;
    lzma.avail_out = output.size() - header;
    // LZMA_BUF_ERROR comes only with the second call in a row that moves nothing, so the single
    // empty step that Pump allows still gives LZMA_OK.
    const lzma_ret result = lzma_code(&lzma, finish ? LZMA_FINISH : LZMA_RUN);
    // The header counts as produced: 13 bytes of it and 100 of the stream give 113.
    return { result != LZMA_OK && result != LZMA_STREAM_END, result == LZMA_STREAM_END, input.size() - lzma.avail_in,
        output.size() - lzma.avail_out };
}

void NLzmaFileCompressor::End() { stream.reset(); }
