#include "base/NZlibFileCompressor.h"

#include <zlib.h>

NZlibFileCompressor::NZlibFileCompressor() = default;
NZlibFileCompressor::~NZlibFileCompressor() = default;

bool NZlibFileCompressor::Init(bool decompress, uint64_t)
{
    stream = std::make_unique<z_stream>();
    inflating = decompress;
    return (inflating ? inflateInit(stream.get()) : deflateInit(stream.get(), 9)) == Z_OK;
}

NFileCompressor::StepResult NZlibFileCompressor::Step(
    std::span<const uint8_t> input, std::span<uint8_t> output, bool finish)
{
    stream->next_in = const_cast<uint8_t*>(input.data());
    stream->avail_in = uInt(input.size());
    stream->next_out = output.data();
    stream->avail_out = uInt(output.size());
    const int result =
        inflating ? inflate(stream.get(), Z_NO_FLUSH) : deflate(stream.get(), finish ? Z_FINISH : Z_NO_FLUSH);
    const bool failed = result != Z_OK && result != Z_STREAM_END && result != Z_BUF_ERROR; // which only wants more
    return { failed, result == Z_STREAM_END, input.size() - stream->avail_in, output.size() - stream->avail_out };
}

void NZlibFileCompressor::End()
{
    if (stream)
        inflating ? inflateEnd(stream.get()) : deflateEnd(stream.get());
    stream.reset();
}
