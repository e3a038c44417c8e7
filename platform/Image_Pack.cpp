/*
 * Compresses an RGBA image, level by level, into the 4x4 blocks that graphics cards read, with
 * stb_dxt encoding each block.
 */
#include "platform/Image.h"

#include <algorithm>
#include <cstring>

#define STB_DXT_IMPLEMENTATION
#define STB_DXT_STATIC
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wunused-function"
#include <stb/stb_dxt.h>
#pragma GCC diagnostic pop

namespace platform
{
    Image PackBlocks(const Image& plain)
    {
        // An empty image, or one in another format, comes back as it was.
        if (plain.IsEmpty() || plain.format != PixelFormat::Rgba8)
            return plain;
        // The image has one format for all its levels, so a single pixel that is not opaque puts
        // everything into Bc3.
        bool hasAlpha = false;
        for (size_t i = 3; i < plain.pixels.size() && !hasAlpha; i += 4)
            hasAlpha = plain.pixels[i] != 255;

        Image packed;
        packed.width = plain.width;
        packed.height = plain.height;
        packed.levels = plain.levels;
        packed.format = hasAlpha ? PixelFormat::Bc3 : PixelFormat::Bc1;
        for (int32_t level = 0; level < plain.levels; level++)
        {
            const Size size = plain.LevelSize(level);
            const uint8_t* const pixels = plain.Level(level).data();
            for (int32_t top = 0; top < size.height; top += 4)
                for (int32_t left = 0; left < size.width; left += 4)
                {
                    uint8_t block[64], out[16];
                    for (int32_t i = 0; i < 16; i++) // the edge repeats where a block is larger than what is left
                    {
                        // In a level 6 wide, the block at left = 4 takes the columns 4, 5, 5, 5.
                        const int32_t x = std::min(left + i % 4, size.width - 1),
                                      y = std::min(top + i / 4, size.height - 1);
                        std::memcpy(block + i * 4, pixels + (size_t(y) * size_t(size.width) + size_t(x)) * 4, 4);
                    }
                    stb_compress_dxt_block(out, block, hasAlpha, STB_DXT_HIGHQUAL);
                    // Blocks follow each other without padding: a 6x6 level makes four, 32 bytes
                    // as Bc1 or 64 as Bc3.
                    packed.pixels.insert(packed.pixels.end(), out, out + (hasAlpha ? 16 : 8));
                }
        }
        return packed;
    }
}
