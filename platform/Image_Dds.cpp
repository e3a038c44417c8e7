/*
 * Reads DDS files and unpacks 4 x 4 blocks into plain pixels. ReadHead boils both kinds of header
 * down to a DdsHead, whose bits field then steers DecodeDds: 0 means blocks, copied as stored,
 * other values mean plain pixels, which ExpandPixels turns into Rgba8. UnpackBlocks works on a
 * finished Image, level by level. Numbers are copied straight out of the bytes, which relies on a
 * little-endian machine.
 */
#include "platform/ImageInner.h"

#include <algorithm>
#include <array>
#include <bit>

namespace platform
{
    namespace
    {
        // The first covers the opening letters and the 124 bytes whose length ReadHead checks;
        // with the extension, pixels start at byte 148.
        constexpr size_t kHeaderSize = 128, kExtendedHeaderSize = 20;

        struct DdsHead
        {
            int32_t width = 0, height = 0, levels = 1;
            PixelFormat format = PixelFormat::Rgba8;
            int32_t bits = 0;       // of a plain pixel; 0 when the file has blocks
            uint32_t masks[4] = {}; // red, green, blue, alpha
            bool grey = false;
            size_t start = kHeaderSize;
        };

        // Puts the first letter into the lowest byte, as At reads it: DXT1 becomes 0x31545844.
        // Being constexpr, it can stand in case labels.
        constexpr uint32_t FourLetters(const char (&text)[5])
        {
            return uint32_t(uint8_t(text[0])) | uint32_t(uint8_t(text[1])) << 8 | uint32_t(uint8_t(text[2])) << 16 |
                   uint32_t(uint8_t(text[3])) << 24;
        }

        // Leaves bits at 0, which marks the data as blocks.
        bool SetFormat(DdsHead& head, PixelFormat format)
        {
            head.format = format;
            return true;
        }

        // The newer header numbers the formats.
        bool SetExtendedFormat(DdsHead& head, uint32_t number)
        {
            // Comes before the switch, since the plain formats below rebuild the whole head and
            // carry start over.
            head.start += kExtendedHeaderSize;
            switch (number)
            {
                case 28: // red first
                case 29:
                    head = { head.width, head.height, head.levels, PixelFormat::Rgba8, 32,
                        { 0xFF, 0xFF00, 0xFF0000, 0xFF000000 }, false, head.start };
                    return true;
                case 87: // blue first
                case 88: // and without alpha
                case 91:
                case 93:
                    head = { head.width, head.height, head.levels, PixelFormat::Rgba8, 32,
                        { 0xFF0000, 0xFF00, 0xFF, number == 88 || number == 93 ? 0 : 0xFF000000 }, false, head.start };
                    return true;
                case 71:
                case 72: return SetFormat(head, PixelFormat::Bc1);
                case 74:
                case 75: return SetFormat(head, PixelFormat::Bc2);
                case 77:
                case 78: return SetFormat(head, PixelFormat::Bc3);
            }
            return false;
        }

        // The opening letters are not looked at; DecodeImage and DecodeImageInfo do that first.
        // Numbers behind the end read as 0, so a file cut off too early fails at the 124.
        bool ReadHead(const ByteReader& file, DdsHead& head)
        {
            const auto width = file.At<uint32_t>(16), height = file.At<uint32_t>(12);
            if (file.At<uint32_t>(4) != 124 || !width || !height || width > kMaxImageSide || height > kMaxImageSide)
                return false;
            head.width = int32_t(width);
            head.height = int32_t(height);
            // As many levels as it takes to reach 1 x 1: 256 x 64 allows 9. A stored 0 counts as
            // 1.
            const int32_t maxLevels = int32_t(std::bit_width(std::max(width, height)));
            head.levels = std::clamp(int32_t(file.At<uint32_t>(28)), 1, maxLevels);

            constexpr uint32_t kAlpha = 1, kAlphaOnly = 2, kLetters = 4, kColors = 0x40, kGrey = 0x20000;
            const auto flags = file.At<uint32_t>(80);
            if (flags & kLetters)
                switch (file.At<uint32_t>(84))
                {
                    case FourLetters("DXT1"): return SetFormat(head, PixelFormat::Bc1);
                    case FourLetters("DXT2"):
                    case FourLetters("DXT3"): return SetFormat(head, PixelFormat::Bc2);
                    case FourLetters("DXT4"):
                    case FourLetters("DXT5"): return SetFormat(head, PixelFormat::Bc3);
                    case FourLetters("DX10"): return SetExtendedFormat(head, file.At<uint32_t>(128));
                    default: return false;
                }

            head.bits = int32_t(file.At<uint32_t>(88));
            for (size_t i = 0; i < 4; i++)
                head.masks[i] = file.At<uint32_t>(92 + i * 4);
            // A mask without its flag is not believed; with 0 the picture comes out opaque.
            if (!(flags & (kAlpha | kAlphaOnly)))
                head.masks[3] = 0;
            head.grey = flags & kGrey;
            return (head.bits == 8 || head.bits == 16 || head.bits == 24 || head.bits == 32) &&
                   (flags & (kAlphaOnly | kColors | kGrey));
        }

        // Moves the masked bits down and stretches them to the range 0 to 255: under the mask
        // 0xF800 a pixel of 0x8000 gives 16 of 31, thus 131. The product is 64 bits wide to leave
        // room for wide masks, and an empty mask returns early since top would be a zero divisor.
        uint8_t Channel(uint32_t pixel, uint32_t mask, uint8_t missing)
        {
            if (!mask)
                return missing;
            const uint32_t top = mask >> std::countr_zero(mask);
            return uint8_t(uint64_t((pixel & mask) >> std::countr_zero(mask)) * 255 / top);
        }

        // Most files: a byte for each channel, in one order or another.
        bool MoveBytes(const DdsHead& head, std::span<const uint8_t> in, uint8_t* out)
        {
            // The masks are tested before anything is written, so on false ExpandPixels can start
            // from scratch. An empty mask has 32 trailing zeros; the remainder keeps the shift in
            // range, and the mask then fails the test.
            int shifts[4];
            for (size_t i = 0; i < 4; i++)
            {
                shifts[i] = std::countr_zero(head.masks[i]);
                if (head.bits != 32 || head.grey || head.masks[i] >> shifts[i] % 32 != 0xFF)
                    return false;
            }
            for (size_t at = 0; at + 4 <= in.size(); at += 4, out += 4)
            {
                uint32_t pixel;
                std::memcpy(&pixel, in.data() + at, 4);
                for (size_t i = 0; i < 4; i++)
                    out[i] = uint8_t(pixel >> shifts[i]);
            }
            return true;
        }

        void ExpandPixels(const DdsHead& head, std::span<const uint8_t> in, uint8_t* out)
        {
            if (MoveBytes(head, in, out))
                return;
            const size_t step = size_t(head.bits) / 8;
            for (size_t at = 0; at + step <= in.size(); at += step, out += 4)
            {
                // Starts at 0 because a pixel of 1 to 3 bytes leaves the upper ones untouched.
                uint32_t pixel = 0;
                std::memcpy(&pixel, in.data() + at, step);
                // Missing colours become white when there is alpha, so a byte of 0x80 in a file of
                // alpha alone gives 255, 255, 255, 128; without alpha they become black.
                out[0] = Channel(pixel, head.masks[0], head.masks[3] ? 255 : 0);
                out[1] = head.grey ? out[0] : Channel(pixel, head.masks[1], head.masks[3] ? 255 : 0);
                out[2] = head.grey ? out[0] : Channel(pixel, head.masks[2], head.masks[3] ? 255 : 0);
                out[3] = Channel(pixel, head.masks[3], 255);
            }
        }

        // --- Blocks of 4 x 4 ---

        using Pixel = std::array<uint8_t, 4>;

        // A block holds two end colours of 16 bits and sixteen 2-bit choices, lowest bits first,
        // row by row.
        void UnpackColors(const uint8_t* block, bool mayBeClear, Pixel (&out)[16])
        {
            uint16_t ends[2];
            uint32_t choices;
            std::memcpy(ends, block, 4);
            std::memcpy(&choices, block + 4, 4);
            int colors[4][4];
            for (int i = 0; i < 2; i++)
            {
                const int red = ends[i] >> 11, green = ends[i] >> 5 & 63, blue = ends[i] & 31;
                // Repeating the top bits below makes the range reach 255: red 31 becomes 248 + 7,
                // red 16 becomes 132.
                colors[i][0] = red << 3 | red >> 2;
                colors[i][1] = green << 2 | green >> 4;
                colors[i][2] = blue << 3 | blue >> 2;
                colors[i][3] = 255;
            }
            // The order of the two ends, as raw numbers, picks the palette: if the first is not
            // greater, one colour halfway and a clear black, otherwise two at thirds, such as 170
            // and 85 between 255 and 0. Bc2 and Bc3 bring their own alpha and take the second way
            // regardless.
            const bool three = mayBeClear && ends[0] <= ends[1];
            for (int c = 0; c < 4; c++)
            {
                const int a = colors[0][c], b = colors[1][c];
                colors[2][c] = three ? (a + b) / 2 : (2 * a + b) / 3;
                colors[3][c] = three ? 0 : (a + 2 * b) / 3;
            }
            for (auto& pixel : out)
            {
                for (size_t c = 0; c < 4; c++)
                    pixel[c] = uint8_t(colors[choices & 3][c]);
                choices >>= 2;
            }
        }

        // Four bits a pixel, the low half of each byte first; times 17 turns 15 into 255 and 8
        // into 136.
        void UnpackPlainAlpha(const uint8_t* block, Pixel (&out)[16])
        {
            for (size_t i = 0; i < 16; i++)
                out[i][3] = uint8_t((block[i / 2] >> (i % 2 * 4) & 15) * 17);
        }

        void UnpackSteppedAlpha(const uint8_t* block, Pixel (&out)[16])
        {
            const int a = block[0], b = block[1];
            int steps[8] = { a, b, 0, 0, 0, 0, 0, 255 };
            // With the first end greater, six steps lie between: 70 and 0 give 60, 50, 40, 30, 20,
            // 10. Otherwise there are four, 0 and 100 giving 20, 40, 60, 80, and the last two
            // places keep 0 and 255.
            const int between = a > b ? 7 : 5;
            for (int i = 1; i < between; i++)
                steps[i + 1] = ((between - i) * a + i * b) / between;
            uint64_t choices = 0;
            std::memcpy(&choices, block + 2, 6);
            for (auto& pixel : out)
            {
                pixel[3] = uint8_t(steps[choices & 7]);
                choices >>= 3;
            }
        }
    }

    Image DecodeDds(std::span<const uint8_t> bytes)
    {
        const ByteReader file{ bytes };
        DdsHead head;
        if (!ReadHead(file, head))
            return {};

        Image image;
        image.width = head.width;
        image.height = head.height;
        image.format = head.format;
        size_t at = head.start, out = 0;
        // The first bound keeps a short file from reserving much, as a stored byte grows to four
        // at most; the second is the largest level and a third more, about what all levels need,
        // with some spare for tiny ones.
        image.pixels.reserve(std::min(bytes.size() * 4, ImageBytes(head.width, head.height, head.format) * 4 / 3 + 64));
        for (int32_t level = 0; level < head.levels; level++)
        {
            const Size size = image.LevelSize(level);
            const size_t stored = head.bits ? size_t(size.width) * size_t(size.height) * size_t(head.bits) / 8
                                            : ImageBytes(size.width, size.height, head.format);
            const auto part = file.Part(at, stored);
            if (part.empty())
                break; // a cut file keeps its whole levels
            if (head.bits)
            {
                image.pixels.resize(out + ImageBytes(size.width, size.height, image.format));
                ExpandPixels(head, part, image.pixels.data() + out);
            }
            else
                image.pixels.insert(image.pixels.end(), part.begin(), part.end());
            // Here out counts unpacked bytes and at stored ones: a 24-bit level of 4 x 4 moves
            // them by 64 and 48.
            out = image.pixels.size();
            at += stored;
            image.levels = level + 1;
        }
        // Without one whole level the size is dropped too, so the caller gets no sides without
        // pixels.
        return image.IsEmpty() ? Image() : image;
    }

    ImageInfo DecodeDdsInfo(std::span<const uint8_t> bytes)
    {
        DdsHead head;
        if (!ReadHead({ bytes }, head))
            return {};
        return { head.width, head.height };
    }

    Image UnpackBlocks(const Image& image)
    {
        if (!IsBlockCompressed(image.format))
            return image;
        Image plain;
        plain.width = image.width;
        plain.height = image.height;
        plain.levels = image.levels;
        const size_t blockSize = image.format == PixelFormat::Bc1 ? 8 : 16;
        for (int32_t level = 0; level < image.levels; level++)
        {
            const Size size = image.LevelSize(level);
            // Empty when the picture holds fewer bytes than its levels claim; the unpacked level
            // then stays all 0.
            const auto blocks = image.Level(level);
            const size_t start = plain.pixels.size();
            plain.pixels.resize(start + ImageBytes(size.width, size.height, PixelFormat::Rgba8));
            uint8_t* out = plain.pixels.data() + start;
            const uint8_t* block = blocks.data();
            for (int32_t top = 0; top < size.height && !blocks.empty(); top += 4)
                for (int32_t left = 0; left < size.width; left += 4, block += blockSize)
                {
                    Pixel pixels[16];
                    // Colours fill the last 8 bytes of a block, alpha the 8 before them in Bc2 and
                    // Bc3. UnpackColors writes alpha as well, so the alpha step must follow it.
                    UnpackColors(block + blockSize - 8, image.format == PixelFormat::Bc1, pixels);
                    if (image.format == PixelFormat::Bc2)
                        UnpackPlainAlpha(block, pixels);
                    else if (image.format == PixelFormat::Bc3)
                        UnpackSteppedAlpha(block, pixels);
                    // Blocks may overhang the right and lower edges: at a width of 5 the second
                    // block gives one column.
                    const size_t wide = size_t(std::min(4, size.width - left));
                    for (int32_t y = 0; y < std::min(4, size.height - top); y++)
                        std::memcpy(out + (size_t(top + y) * size_t(size.width) + size_t(left)) * 4,
                            pixels[y * 4].data(), wide * 4);
                }
        }
        return plain;
    }
}
