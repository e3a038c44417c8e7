/*
 * Runs one input through two decoders, two format probes and the LZF expansion, ignoring what they
 * answer.
 */
#include "base/DataFile.h"

#include "base/Lzf.h"
#include "fuzz/FuzzTarget.h"

#include <vector>

// The first byte chooses the format code.
FUZZ_TARGET(DataFile)
{
    if (data.empty())
        return;
    // The remainder gives codes 0 to 12: a first byte of 14 chooses code 1.
    const int32_t code = data[0] % 13;
    const std::vector<uint8_t> bytes(data.begin() + 1, data.end()); // its end is guarded
    const auto length = uint32_t(bytes.size());

    std::vector<uint8_t> copy = bytes;
    DataFileDecodeStep(code, copy.data(), int32_t(length), true);
    // Decoding works in place, so the second decoder needs the original bytes again.
    copy = bytes;
    DecodeBuffer(copy.data(), length, code);
    ProbeImageFormat(bytes.data(), length);
    HasContainerMark(bytes.data(), length);

    std::vector<std::byte> out(30'000);
    LzfExpand(std::as_bytes(std::span(bytes)), out);
}
