/*
 * Decodes, measures, scales down and encodes pictures. DecodeImage first asks IsSizePlausible,
 * which gets the claimed size through DecodeImageInfo, so a tiny file with a huge claim is turned
 * away before its pixels are decoded; then the opening bytes pick the DDS decoder, the JPEG
 * decoder or stb_image, which is compiled in here. A failed decode or encode shows as an empty
 * result. MakeLevels appends halved copies behind the largest level, in the layout that Level
 * walks.
 */
#include "platform/Image.h"

#include "core/LogMissing.h"
#include "core/Utf.h"
#include "platform/File.h"
#include "platform/ImageInner.h"

#include <algorithm>
#include <climits>
#include <cmath>
#include <cstdarg>
#include <cstdlib>
#include <cstring>
#include <memory>

// The library copies empty parts of a file to nowhere, which only this form allows.
static void* CopyBytes(void* to, const void* from, size_t count) { return count ? std::memcpy(to, from, count) : to; }

// Holds up to the undef behind the two stb headers. The standard header is included earlier, so
// its own memcpy keeps its name.
#define memcpy CopyBytes
#define STB_IMAGE_IMPLEMENTATION
#define STB_IMAGE_STATIC
#define STBI_ONLY_PNG
#define STBI_ONLY_BMP
#define STBI_ONLY_TGA
#define STBI_NO_STDIO
#define STBI_MAX_DIMENSIONS 16384
#define STB_IMAGE_WRITE_IMPLEMENTATION
#define STB_IMAGE_WRITE_STATIC
#define STBI_WRITE_NO_STDIO
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wunused-function"
#include <stb/stb_image.h>
#include <stb/stb_image_write.h>
#pragma GCC diagnostic pop
#undef memcpy

namespace platform
{
    // The DDS reader measures sides against the constant, stb_image against the macro; the two
    // limits must change together.
    static_assert(kMaxImageSide == STBI_MAX_DIMENSIONS);

    bool IsBlockCompressed(PixelFormat format)
    {
        return format == PixelFormat::Bc1 || format == PixelFormat::Bc2 || format == PixelFormat::Bc3;
    }

    // Blocks count whole even where the picture ends inside them: 5 x 3 pixels in Bc1 take 2 x 1
    // blocks, 16 bytes. Negative sides count as 0, and the default covers the formats of four
    // bytes a pixel.
    size_t ImageBytes(int32_t width, int32_t height, PixelFormat format)
    {
        const size_t w = size_t(std::max(width, 0)), h = size_t(std::max(height, 0));
        switch (format)
        {
            case PixelFormat::R8: return w * h;
            case PixelFormat::Bc1: return (w + 3) / 4 * ((h + 3) / 4) * 8;
            case PixelFormat::Bc2:
            case PixelFormat::Bc3: return (w + 3) / 4 * ((h + 3) / 4) * 16;
            case PixelFormat::Rgba16F: return w * h * 8;
            default: return w * h * 4;
        }
    }

    Image::Image(int32_t width, int32_t height, PixelFormat format)
        : width(std::max(width, 0)), height(std::max(height, 0)), format(format),
          pixels(ImageBytes(width, height, format))
    {
    }

    Size Image::LevelSize(int32_t level) const { return { std::max(width >> level, 1), std::max(height >> level, 1) }; }

    // Adds up the levels before the wanted one: in a 4 x 4 Rgba8 picture level 1 starts at byte 64
    // and is 16 long. The span is empty for a level past the last, or when pixels holds less than
    // the levels claim.
    std::span<const uint8_t> Image::Level(int32_t level) const
    {
        size_t start = 0;
        for (int32_t i = 0; i < level; i++)
            start += ImageBytes(LevelSize(i).width, LevelSize(i).height, format);
        const size_t size = ImageBytes(LevelSize(level).width, LevelSize(level).height, format);
        if (level < 0 || level >= levels || start + size > pixels.size())
            return {};
        return std::span(pixels).subspan(start, size);
    }

    // Color has alpha on top, then red, green and blue, while memory starts with red: the bytes 10
    // 20 30 FF give 0xFF102030. Only the largest level is reached.
    Color Image::At(int32_t x, int32_t y) const
    {
        if (format != PixelFormat::Rgba8 || x < 0 || y < 0 || x >= width || y >= height)
            return 0;
        const uint8_t* pixel = &pixels[(size_t(y) * size_t(width) + size_t(x)) * 4];
        return Color(pixel[3]) << 24 | Color(pixel[0]) << 16 | Color(pixel[1]) << 8 | pixel[2];
    }

    // Reverse of At; a point outside or another format changes nothing.
    void Image::Set(int32_t x, int32_t y, Color color)
    {
        if (format != PixelFormat::Rgba8 || x < 0 || y < 0 || x >= width || y >= height)
            return;
        uint8_t* pixel = &pixels[(size_t(y) * size_t(width) + size_t(x)) * 4];
        pixel[0] = uint8_t(color >> 16);
        pixel[1] = uint8_t(color >> 8);
        pixel[2] = uint8_t(color);
        pixel[3] = uint8_t(color >> 24);
    }

    // --- Reading ----------------------------------------------------------------------------------------------------

    namespace
    {
        bool StartsWith(std::span<const uint8_t> file, std::string_view magic)
        {
            return file.size() >= magic.size() && !std::memcmp(file.data(), magic.data(), magic.size());
        }

        bool IsJpeg(std::span<const uint8_t> file) { return StartsWith(file, "\xFF\xD8"); }
        bool IsDds(std::span<const uint8_t> file) { return StartsWith(file, "DDS "); }

        std::span<const uint8_t> BytesOf(const std::string& file)
        {
            return { reinterpret_cast<const uint8_t*>(file.data()), file.size() };
        }
    }

    // The decoder takes as much memory for a block as it says that it is long.
    static bool ArePngBlocksThere(std::span<const uint8_t> file)
    {
        constexpr size_t signature = 8, frame = 12; // length, name and sum
        // Walks from block to block by their big-endian lengths. A rest shorter than 12 bytes ends
        // the walk without complaint.
        for (size_t at = signature; at + frame <= file.size();)
        {
            const size_t length =
                size_t(file[at]) << 24 | size_t(file[at + 1]) << 16 | size_t(file[at + 2]) << 8 | file[at + 3];
            // The loop condition keeps this subtraction from going below zero. In a file of 100
            // bytes the first block may claim 80 at most.
            if (length > file.size() - at - frame)
                return false;
            at += frame + length;
        }
        return true;
    }

    // A few bytes can claim a picture that fills the memory, or takes long to make up.
    static bool IsSizePlausible(std::span<const uint8_t> file)
    {
        const auto info = DecodeImageInfo(file);
        const size_t pixels = size_t(info.width) * size_t(info.height);
        // 67,108,864 pixels, as in 8192 x 8192: 256 MiB once unpacked to Rgba8.
        constexpr size_t kMax = 1 << 26;
        if (!pixels || pixels > kMax)
            return false;
        if (IsDds(file))
            return true; // its parts are measured one by one
        if (StartsWith(file, "\x89PNG") && !ArePngBlocksThere(file))
            return false;
        // Even areas pack very small in these formats, so 4,194,304 pixels are granted whatever
        // the file's length, and 1024 more for each byte: 1000 bytes may claim 5,218,304.
        if (IsJpeg(file) || StartsWith(file, "\x89PNG"))
            return pixels <= (1 << 22) + file.size() * 1024;
        // A BMP of 100 bytes may claim 800 pixels, other files 12,800.
        return pixels <= file.size() * (StartsWith(file, "BM") ? 8 : 128); // at best a bit each, or long runs
    }

    Image DecodeImage(std::span<const uint8_t> file, ImageBlocks blocks)
    {
        if (!IsSizePlausible(file))
            return {};
        if (IsDds(file))
        {
            Image image = DecodeDds(file);
            if (blocks == ImageBlocks::Unpack && IsBlockCompressed(image.format))
                return UnpackBlocks(image);
            return image;
        }
        if (IsJpeg(file))
            return DecodeJpeg(file);

        // The 4 passed below asks for four channels, so the result is Rgba8 whatever the file
        // holds; channels only receives the file's own count.
        int width = 0, height = 0, channels = 0;
        const std::unique_ptr<stbi_uc, decltype(&stbi_image_free)> pixels(
            stbi_load_from_memory(
                file.data(), int(std::min<size_t>(file.size(), INT32_MAX)), &width, &height, &channels, 4),
            stbi_image_free);
        if (!pixels)
            return {};
        Image image;
        image.width = width;
        image.height = height;
        image.pixels.assign(pixels.get(), pixels.get() + ImageBytes(width, height, PixelFormat::Rgba8));
        return image;
    }

    Image LoadImage(std::u16string_view path, ImageBlocks blocks)
    {
        const auto file = ReadFile(path);
        if (!file)
        {
            LogMissing("picture missing: %s", path);
            return {};
        }
        Image image = DecodeImage(BytesOf(*file), blocks);
        if (image.IsEmpty())
            LogWarning("no picture, or a broken one: %s", path);
        return image;
    }

    // Gives 0 x 0 when the chosen reader finds no size, and IsSizePlausible turns such a file
    // away.
    ImageInfo DecodeImageInfo(std::span<const uint8_t> file)
    {
        if (IsDds(file))
            return DecodeDdsInfo(file);
        if (IsJpeg(file))
            return DecodeJpegInfo(file);
        int width = 0, height = 0, channels = 0;
        if (!stbi_info_from_memory(
                file.data(), int(std::min<size_t>(file.size(), INT32_MAX)), &width, &height, &channels))
            return {};
        return { width, height };
    }

    ImageInfo ReadImageInfo(std::u16string_view path)
    {
        File file(path, OpenMode::Read);
        std::vector<uint8_t> head(4096);
        // A negative result counts as no bytes read, and an empty head leads to no size.
        head.resize(size_t(std::max<int64_t>(file.Read(head.data(), head.size()), 0)));
        if (!IsJpeg(head))
            return DecodeImageInfo(head);
        // A camera's notes may stand before the size.
        const auto whole = ReadFile(path);
        return whole ? DecodeImageInfo(BytesOf(*whole)) : ImageInfo();
    }

    // --- Levels -----------------------------------------------------------------------------------------------------

    template <size_t channels>
    static void HalveLevel(const uint8_t* from, Size size, uint8_t* to, Size half)
    {
        // For a side of one pixel the step to the neighbour is 0, so the pixel is averaged with
        // itself instead of reading past the level. With an odd side the last row or column is
        // left out: a width of 5 halves to 2 and uses four columns.
        const size_t row = size_t(size.width) * channels, right = size.width > 1 ? channels : 0,
                     below = size.height > 1 ? row : 0;
        for (int32_t y = 0; y < half.height; y++)
        {
            const uint8_t* pixel = from + size_t(y) * 2 * row;
            // Adding 2 rounds to the nearest: 10, 20, 30 and 42 sum to 102 and give 26.
            for (int32_t x = 0; x < half.width; x++, pixel += 2 * channels)
                for (size_t channel = 0; channel < channels; channel++)
                    *to++ = uint8_t((pixel[channel] + pixel[channel + right] + pixel[channel + below] +
                                        pixel[channel + right + below] + 2) /
                                    4);
        }
    }

    Image MakeLevels(Image picture, int32_t max)
    {
        if (picture.IsEmpty() || picture.levels > 1 ||
            (picture.format != PixelFormat::Rgba8 && picture.format != PixelFormat::R8))
            return picture;
        size_t total = 0, start = 0;
        int32_t levels = 0;
        // Runs at least once and stops after the 1 x 1 level or at max: a 4 x 1 picture gets three
        // levels, 4 x 1, 2 x 1 and 1 x 1.
        do
            total += ImageBytes(picture.LevelSize(levels).width, picture.LevelSize(levels).height, picture.format);
        while (++levels < max && std::max(picture.width, picture.height) >> levels);
        // All the room is taken at once, because source and target lie in the same vector and
        // growing it while halving would leave the pointers dangling.
        picture.pixels.resize(total);
        // picture.levels counts the finished levels, so each round reads the last of them and
        // writes the next.
        for (; picture.levels < levels; picture.levels++)
        {
            const Size size = picture.LevelSize(picture.levels - 1), half = picture.LevelSize(picture.levels);
            const uint8_t* from = &picture.pixels[start];
            start += ImageBytes(size.width, size.height, picture.format);
            if (picture.format == PixelFormat::Rgba8)
                HalveLevel<4>(from, size, &picture.pixels[start], half);
            else
                HalveLevel<1>(from, size, &picture.pixels[start], half);
        }
        return picture;
    }

    // --- Writing ----------------------------------------------------------------------------------------------------

    std::vector<uint8_t> EncodePng(const Image& image)
    {
        std::vector<uint8_t> file;
        if (image.IsEmpty() || (image.format != PixelFormat::Rgba8 && image.format != PixelFormat::R8))
            return file;
        const int channels = image.format == PixelFormat::Rgba8 ? 4 : 1;
        // The library takes a plain function pointer, so the lambda captures nothing and gets the
        // vector through the void pointer.
        const auto append = [](void* to, void* data, int size)
        {
            const auto* bytes = static_cast<const uint8_t*>(data);
            static_cast<std::vector<uint8_t>*>(to)->insert(
                static_cast<std::vector<uint8_t>*>(to)->end(), bytes, bytes + size);
        };
        if (!stbi_write_png_to_func(
                append, &file, image.width, image.height, channels, image.pixels.data(), image.width * channels))
            file.clear();
        return file;
    }

    // An empty vector means that encoding failed; then nothing is written and a file already at
    // path stays as it is.
    static bool SaveEncoded(std::u16string_view path, const std::vector<uint8_t>& file)
    {
        return !file.empty() && WriteFile(path, { reinterpret_cast<const char*>(file.data()), file.size() });
    }

    bool SaveJpeg(std::u16string_view path, const Image& image, int32_t quality)
    {
        return SaveEncoded(path, EncodeJpeg(image, quality));
    }
}
