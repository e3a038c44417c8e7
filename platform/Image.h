// Pictures in memory, and their files: TGA, DDS, BMP, PNG and JPEG are read, PNG and JPEG written. Any thread.
#pragma once

#include "core/Geometry.h"

#include <cstddef>
#include <cstdint>
#include <span>
#include <string_view>
#include <vector>

namespace platform
{
    enum class PixelFormat : uint8_t
    {
        Rgba8, // red first in memory
        R8,
        Bc1, // blocks of 4 x 4 pixels, 8 bytes each
        Bc2, // 16 bytes each, as is Bc3
        Bc3,
        R32F,
        Rgba16F,
        Depth24Stencil8,
        Depth32F,
    };

    bool IsBlockCompressed(PixelFormat format);
    size_t ImageBytes(int32_t width, int32_t height, PixelFormat format); // of one level

    // The top row comes first. Smaller levels follow the largest, each half as wide and high, 1 at least.
    struct Image
    {
        int32_t width = 0, height = 0;
        PixelFormat format = PixelFormat::Rgba8;
        int32_t levels = 1;
        std::vector<uint8_t> pixels;

        Image() = default;
        Image(int32_t width, int32_t height, PixelFormat format = PixelFormat::Rgba8); // all bytes 0

        bool IsEmpty() const { return pixels.empty(); }
        Size LevelSize(int32_t level) const;
        std::span<const uint8_t> Level(int32_t level) const;
        Color At(int32_t x, int32_t y) const; // of an Rgba8 picture; 0 outside
        void Set(int32_t x, int32_t y, Color color);
    };

    struct ImageInfo
    {
        int32_t width = 0, height = 0;
    };

    // Block-compressed files keep their blocks and levels for the graphics card, or are unpacked into Rgba8.
    enum class ImageBlocks
    {
        Unpack,
        Keep,
    };

    // An empty picture when the file is missing or broken; the log names it.
    Image LoadImage(std::u16string_view path, ImageBlocks blocks = ImageBlocks::Unpack);
    Image DecodeImage(std::span<const uint8_t> file, ImageBlocks blocks = ImageBlocks::Unpack);
    Image UnpackBlocks(const Image& image);
    Image PackBlocks(const Image& plain); // Rgba8 with all its levels into Bc1, or Bc3 when it has alpha

    // The picture with so many levels at most, each pixel the middle of four of the level before. Rgba8 and R8; others,
    // and those that bring levels already, stay as they are.
    constexpr int32_t kAllLevels = 16;
    Image MakeLevels(Image picture, int32_t max = kAllLevels);

    // Reads the file's head only. No size when it is missing or no picture.
    ImageInfo ReadImageInfo(std::u16string_view path);
    ImageInfo DecodeImageInfo(std::span<const uint8_t> file);

    bool SaveJpeg(std::u16string_view path, const Image& image, int32_t quality = 90);
    std::vector<uint8_t> EncodePng(const Image& image);
    std::vector<uint8_t> EncodeJpeg(const Image& image, int32_t quality = 90);
}
