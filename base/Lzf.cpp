/*
 * Hands blocks to liblzf, whose lengths are unsigned int: an empty side, or one longer than
 * UINT_MAX, gives 0, just as the library's own failures do.
 */
#include "base/Lzf.h"

#include <liblzf/lzf.h>

#include <climits>

size_t LzfExpand(std::span<const std::byte> packed, std::span<std::byte> out)
{
    if (packed.empty() || out.empty() || packed.size() > UINT_MAX || out.size() > UINT_MAX)
        return 0;
    return lzf_decompress(packed.data(), unsigned(packed.size()), out.data(), unsigned(out.size()));
}

size_t LzfCompress(std::span<const std::byte> plain, std::span<std::byte> out)
{
    if (plain.empty() || out.empty() || plain.size() > UINT_MAX || out.size() > UINT_MAX)
        return 0;
    return lzf_compress(plain.data(), unsigned(plain.size()), out.data(), unsigned(out.size()));
}
