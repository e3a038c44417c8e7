// The decoders behind Image.h. For platform/ only.
#pragma once

#include "platform/Image.h"

#include <cstring>

namespace platform
{
    constexpr int32_t kMaxImageSide = 16384;

    Image DecodeDds(std::span<const uint8_t> file); // blocks and levels as stored
    ImageInfo DecodeDdsInfo(std::span<const uint8_t> file);
    Image DecodeJpeg(std::span<const uint8_t> file);
    ImageInfo DecodeJpegInfo(std::span<const uint8_t> file);

    // Little-endian numbers out of a file's bytes; 0 behind its end.
    struct ByteReader
    {
        std::span<const uint8_t> bytes;

        template <class T>
        T At(size_t offset) const
        {
            T value{};
            if (offset <= bytes.size() && sizeof(T) <= bytes.size() - offset)
                std::memcpy(&value, bytes.data() + offset, sizeof value);
            return value;
        }
        std::span<const uint8_t> Part(size_t offset, size_t size) const
        {
            return offset <= bytes.size() && size <= bytes.size() - offset ? bytes.subspan(offset, size)
                                                                           : std::span<const uint8_t>();
        }
    };
}
