/*
 * Lays out pictures as the bytes of .dds and .tga files and hands them to SaveFile, whose result
 * comes back to the caller. SaveTexture makes the smaller levels first, packs them into blocks
 * when the picture is wide enough, and leaves the writing to SaveDds. SaveDds adds the pixel data
 * to its header just as it lies in memory, so the levels must already follow each other there.
 */
#include "demo/Dds.h"

#include "demo/SaveFile.h"
#include "platform/File.h"

#include <cstring>
#include <string>

namespace demo
{
    bool SaveDds(std::u16string_view path, const platform::Image& image)
    {
        // Word 0 is the mark, words 1 to 31 are the 124 bytes of the header proper, and what is
        // not set stays 0. The words go out in the machine's byte order, which must be
        // little-endian.
        uint32_t header[32] = {};
        std::memcpy(header, "DDS ", 4);
        header[1] = 124;
        header[2] = 0x2100F; // size, pitch, format, levels
        header[3] = uint32_t(image.height);
        header[4] = uint32_t(image.width);
        // Bytes in one row of the first level: a width of 256 gives 1024.
        header[5] = uint32_t(image.width) * 4;
        header[7] = uint32_t(image.levels);
        header[19] = 32;
        if (platform::IsBlockCompressed(image.format))
        {
            header[2] = 0xA1007; // the size of all in place of the pitch
            // The first level alone counts here, not the smaller ones after it.
            header[5] = uint32_t(image.Level(0).size());
            header[20] = 4;
            std::memcpy(header + 21, image.format == platform::PixelFormat::Bc1 ? "DXT1" : "DXT5", 4);
        }
        else
        {
            header[20] = 0x41; // colours with alpha
            header[22] = 32;
            // Masks over a pixel read as one little-endian word: red is the first byte in memory,
            // alpha the last.
            header[23] = 0x000000FF;
            header[24] = 0x0000FF00;
            header[25] = 0x00FF0000;
            header[26] = 0xFF000000;
        }
        header[27] = 0x401008; // a texture with levels
        std::string bytes(reinterpret_cast<const char*>(header), sizeof(header));
        bytes.append(reinterpret_cast<const char*>(image.pixels.data()), image.pixels.size());
        return SaveFile(path, bytes);
    }

    bool SaveTexture(std::u16string_view path, const platform::Image& picture)
    {
        constexpr int32_t kWorthPacking = 128; // smaller ones are palettes, whose colours must not mix
        const platform::Image levels = platform::MakeLevels(picture);
        return SaveDds(path, picture.width < kWorthPacking ? levels : platform::PackBlocks(levels));
    }

    bool SaveTga(std::u16string_view path, const platform::Image& image)
    {
        const auto low = [](int32_t value) { return uint8_t(value & 255); };
        const uint8_t header[18] = { 0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0, 0, low(image.width), low(image.width >> 8),
            low(image.height), low(image.height >> 8), 32, 0x28 }; // rows from the top, colours with alpha
        std::string bytes(reinterpret_cast<const char*>(header), sizeof(header));
        // TGA puts blue first, so red and blue change places; the picture must have four bytes a
        // pixel.
        for (size_t pixel = 0; pixel < image.pixels.size(); pixel += 4)
            for (const size_t channel : { 2, 1, 0, 3 })
                bytes += char(image.pixels[pixel + channel]);
        return SaveFile(path, bytes);
    }
}
