/*
 * Reads still and animated pointer files and shows them through SDL. DecodeCursor tells the two
 * kinds apart and gives a list of pictures, each with its tip and, if animated, its duration. Load
 * turns these into SDL cursors and refuses a file that yields none, so a loaded Cursor has at
 * least one shape. Apply makes a cursor the current one, and Animate, called with the time, moves
 * that one on. The current cursor is a plain pointer shared by these methods, which the destructor
 * clears.
 */
#include "platform/Cursor.h"

#include "core/Log.h"
#include "platform/Clock.h"
#include "platform/File.h"
#include "platform/ImageInner.h"
#include "platform/WindowInner.h"

#include <algorithm>

namespace platform
{
    namespace
    {
        // A picture inside an icon: colours from the bottom row up, then a mask with a set bit for each clear pixel.
        Image DecodeIconPicture(std::span<const uint8_t> bytes)
        {
            // The picture may also be a whole PNG file, known by its first bytes.
            if (bytes.size() > 8 && bytes[0] == 0x89 && bytes[1] == 'P')
                return DecodeImage(bytes);

            const ByteReader file{ bytes };
            const auto headSize = file.At<uint32_t>(0);
            // The height in the head counts colours and mask together: a picture of 32 rows says
            // 64.
            const int32_t width = file.At<int32_t>(4), height = file.At<int32_t>(8) / 2;
            const uint32_t bits = file.At<uint16_t>(14);
            constexpr int32_t kMaxSide = 512;
            // Limits the sizes before anything is computed or allocated from them. A value other
            // than 0 at offset 16 means compressed pixels, which are not read here.
            if (headSize < 40 || headSize > 1024 || width <= 0 || height <= 0 || width > kMaxSide ||
                height > kMaxSide || (bits != 1 && bits != 4 && bits != 8 && bits != 24 && bits != 32) ||
                file.At<uint32_t>(16))
                return {};

            // A palette size of 0, or one beyond what the bits can address, is taken as the full
            // palette: 16 colours for 4 bits.
            uint32_t paletteSize = bits <= 8 ? file.At<uint32_t>(32) : 0;
            if (bits <= 8 && (!paletteSize || paletteSize > 1u << bits))
                paletteSize = 1u << bits;
            const size_t palette = headSize, colors = palette + paletteSize * 4;
            // Rows are padded to 4 bytes. A width of 17 at 24 bits needs 51 bytes and takes 52;
            // its mask row takes 4.
            const size_t colorRow = (size_t(width) * bits + 31) / 32 * 4, maskRow = (size_t(width) + 31) / 32 * 4;
            const size_t mask = colors + colorRow * size_t(height);
            if (file.Part(colors, colorRow * size_t(height)).empty())
                return {};

            Image image(width, height);
            bool usesAlpha = false;
            for (int32_t y = 0; y < height; y++)
            {
                const size_t row = colors + size_t(height - 1 - y) * colorRow;
                for (int32_t x = 0; x < width; x++)
                {
                    Color color = 0;
                    if (bits == 32)
                        color = file.At<uint32_t>(row + size_t(x) * 4);
                    else if (bits == 24)
                        color = Color(file.At<uint8_t>(row + size_t(x) * 3)) |
                                Color(file.At<uint8_t>(row + size_t(x) * 3 + 1)) << 8 |
                                Color(file.At<uint8_t>(row + size_t(x) * 3 + 2)) << 16;
                    else
                    {
                        // The leftmost pixel sits in the highest bits of its byte. With 4 bits and
                        // x = 3, bit is 12: byte 1, shifted by 0, so its lower half.
                        const size_t bit = size_t(x) * bits;
                        const uint32_t index =
                            file.At<uint8_t>(row + bit / 8) >> (8 - bits - bit % 8) & ((1u << bits) - 1);
                        // The fourth byte of a palette entry is cut off, or it would pass for
                        // alpha below and switch the mask off.
                        color = index < paletteSize ? file.At<uint32_t>(palette + index * 4) & 0xFFFFFF : 0;
                    }
                    usesAlpha |= color >> 24 != 0;
                    image.Set(x, y, color);
                }
            }
            // The mask counts only if no pixel has alpha. A 32-bit picture whose alpha is 0
            // throughout would otherwise be invisible.
            for (int32_t y = 0; y < height && !usesAlpha; y++)
                for (int32_t x = 0; x < width; x++)
                {
                    const size_t at = mask + size_t(height - 1 - y) * maskRow + size_t(x) / 8;
                    const bool clear = file.At<uint8_t>(at) >> (7 - x % 8) & 1;
                    image.Set(x, y, clear ? 0 : image.At(x, y) | 0xFF000000);
                }
            return image;
        }

        // Of several pictures, the one nearest to what cursors measure, with the most colours.
        CursorFrames::Frame DecodeIcon(std::span<const uint8_t> bytes)
        {
            const ByteReader file{ bytes };
            const auto kind = file.At<uint16_t>(2);
            const size_t count = std::min<size_t>(file.At<uint16_t>(4), 64);
            CursorFrames::Frame best;
            int64_t bestScore = INT64_MIN;
            for (size_t i = 0; i < count; i++)
            {
                const size_t entry = 6 + i * 16;
                // The list starts after 6 bytes, with 16 bytes for each picture; its size stands
                // at 8 and its place in the file at 12. A picture that does not lie within the
                // file is passed over.
                const auto picture = file.Part(file.At<uint32_t>(entry + 12), file.At<uint32_t>(entry + 8));
                if (picture.empty())
                    continue;
                // One byte cannot hold 256, so the format writes 0 for it.
                const int32_t width = file.At<uint8_t>(entry) ? file.At<uint8_t>(entry) : 256;
                // One pixel of width weighs 64 and the colours less than that, so they decide only
                // between pictures equally far from 32. At 32 bits, a width of 32 scores 32 and a
                // width of 48 scores -992.
                const int64_t score = -std::abs(width - 32) * 64 + ByteReader{ picture }.At<uint16_t>(14) % 64;
                if (score <= bestScore)
                    continue;
                Image image = DecodeIconPicture(picture);
                // A broken picture leaves the score alone, so a lesser one that can be read still
                // has its chance.
                if (image.IsEmpty())
                    continue;
                bestScore = score;
                const bool hasTip = kind == 2;
                // Cursor files name their tip, and it is held inside the picture because SDL
                // refuses one outside. Icons have none and get their middle.
                best.tip = hasTip ? Point{ std::min<int32_t>(file.At<uint16_t>(entry + 4), image.width - 1),
                    std::min<int32_t>(file.At<uint16_t>(entry + 6), image.height - 1) }
                                  : Point{ image.width / 2, image.height / 2 };
                best.picture = std::move(image);
            }
            return best;
        }

        // Packs four letters in the order in which a little-endian number is read from the file.
        // The array of 5 includes the closing zero, so a text of another length does not compile.
        constexpr uint32_t Tag(const char (&text)[5])
        {
            return uint32_t(text[0]) | uint32_t(text[1]) << 8 | uint32_t(text[2]) << 16 | uint32_t(text[3]) << 24;
        }

        // Visits the chunks of a list: tag and content.
        template <class F>
        void ForEachChunk(std::span<const uint8_t> bytes, F visit)
        {
            const ByteReader list{ bytes };
            for (size_t at = 0; at + 8 <= bytes.size();)
            {
                // A chunk that claims more than is left is cut to the rest, which keeps subspan in
                // range.
                const auto size = std::min<size_t>(list.At<uint32_t>(at + 4), bytes.size() - at - 8);
                visit(list.At<uint32_t>(at), bytes.subspan(at + 8, size));
                // Content of odd length is followed by one byte of padding: 5 bytes of content
                // advance by 14.
                at += 8 + size + size % 2;
            }
        }

        // Collects the chunks first and builds the frames afterwards, so the order of the chunks
        // does not matter.
        CursorFrames DecodeAnimation(std::span<const uint8_t> bytes)
        {
            std::vector<CursorFrames::Frame> pictures;
            std::vector<uint32_t> rates, order;
            uint32_t steps = 0, rate = 6;
            const auto words = [](std::span<const uint8_t> part)
            {
                std::vector<uint32_t> list(std::min<size_t>(part.size() / 4, 1024));
                std::memcpy(list.data(), part.data(), list.size() * 4);
                return list;
            };
            ForEachChunk(bytes,
                [&](uint32_t tag, std::span<const uint8_t> part)
                {
                    const ByteReader chunk{ part };
                    if (tag == Tag("anih"))
                    {
                        steps = chunk.At<uint32_t>(8);
                        rate = chunk.At<uint32_t>(28);
                    }
                    else if (tag == Tag("rate"))
                        rates = words(part);
                    else if (tag == Tag("seq "))
                        order = words(part);
                    else if (tag == Tag("LIST") && chunk.At<uint32_t>(0) == Tag("fram"))
                        ForEachChunk(part.subspan(4),
                            [&](uint32_t inner, std::span<const uint8_t> icon)
                            {
                                // Pictures that fail to decode are kept as empty ones, since the
                                // "seq " chunk refers to pictures by number.
                                if (inner == Tag("icon") && pictures.size() < 256)
                                    pictures.push_back(DecodeIcon(icon));
                            });
                });

            CursorFrames cursor;
            steps = std::min<uint32_t>(steps ? steps : uint32_t(pictures.size()), 1024);
            for (uint32_t step = 0; step < steps; step++)
            {
                const size_t picture = step < order.size() ? order[step] : step;
                if (picture >= pictures.size() || pictures[picture].picture.IsEmpty())
                    continue;
                // Copied, not moved: several steps may show the same picture.
                auto frame = pictures[picture];
                // Durations are in sixtieths of a second: 6 gives 100 ms. The limits keep the
                // result between 16 ms and a minute, and the product from overflowing.
                frame.ms = std::clamp(step < rates.size() ? rates[step] : rate, 1u, 3600u) * 1000 / 60;
                cursor.frames.push_back(std::move(frame));
            }
            return cursor;
        }
    }

    CursorFrames DecodeCursor(std::span<const uint8_t> file)
    {
        const ByteReader reader{ file };
        // The 12 bytes skipped are the outer tag, its size and the kind of content.
        if (reader.At<uint32_t>(0) == Tag("RIFF") && reader.At<uint32_t>(8) == Tag("ACON"))
            return DecodeAnimation(file.subspan(12));
        CursorFrames cursor;
        auto frame = DecodeIcon(file);
        if (!frame.picture.IsEmpty())
            cursor.frames.push_back(std::move(frame));
        return cursor;
    }

    struct Cursor::Shapes
    {
        struct Shape
        {
            SDL_Cursor* cursor;
            uint32_t ms;
        };
        std::vector<Shape> shapes;
        size_t shown = 0;
        // When the shown shape was due, which may be earlier than when it was set.
        uint32_t since = 0;

        ~Shapes()
        {
            for (const auto& shape : shapes)
                SDL_FreeCursor(shape.cursor);
        }
    };

    namespace
    {
        Cursor* applied = nullptr;
    }

    Cursor::Cursor(std::unique_ptr<Shapes> shapes) : shapes(std::move(shapes)) {}

    Cursor::~Cursor()
    {
        // Runs before the shapes are freed, so neither the screen nor `applied` is left with a
        // cursor that is gone.
        if (applied == this)
            ShowPlain();
    }

    std::unique_ptr<Cursor> Cursor::Load(std::u16string_view path)
    {
        const auto file = ReadFile(path, 16 << 20);
        if (!file || !StartVideo())
            return nullptr;
        auto decoded = DecodeCursor({ reinterpret_cast<const uint8_t*>(file->data()), file->size() });
        auto shapes = std::make_unique<Shapes>();
        for (auto& frame : decoded.frames)
        {
            auto& picture = frame.picture;
            // The surface borrows the pixels of the picture and is gone before it, at the end of
            // each round.
            const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
                SDL_CreateRGBSurfaceWithFormatFrom(picture.pixels.data(), picture.width, picture.height, 32,
                    picture.width * 4, SDL_PIXELFORMAT_RGBA32),
                SDL_FreeSurface);
            // A frame that SDL refuses is left out and the others still count.
            if (auto* cursor = surface ? SDL_CreateColorCursor(surface.get(), frame.tip.x, frame.tip.y) : nullptr)
                shapes->shapes.push_back({ cursor, frame.ms });
        }
        if (shapes->shapes.empty())
        {
            LogWarning("no pointer shape, or a broken one: %s", path);
            return nullptr;
        }
        return std::unique_ptr<Cursor>(new Cursor(std::move(shapes)));
    }

    void Cursor::Apply()
    {
        applied = this;
        shapes->shown = 0;
        shapes->since = Clock::Milliseconds();
        SDL_SetCursor(shapes->shapes[0].cursor);
    }

    void Cursor::Animate(uint32_t nowMs)
    {
        if (!applied || applied->shapes->shapes.size() < 2)
            return;
        auto& all = *applied->shapes;
        const size_t before = all.shown;
        // Catches up on missed time, by one full round at most per call. With three shapes of 100
        // ms and 250 ms passed, it moves on by two and leaves 50 ms for the next call. The
        // unsigned difference stays right when the clock wraps.
        for (size_t steps = 0; steps < all.shapes.size() && nowMs - all.since >= all.shapes[all.shown].ms; steps++)
        {
            all.since += all.shapes[all.shown].ms;
            all.shown = (all.shown + 1) % all.shapes.size();
        }
        if (all.shown != before)
            SDL_SetCursor(all.shapes[all.shown].cursor);
    }

    void Cursor::ShowPlain()
    {
        // Cleared first, so that Animate does not bring the old pointer back.
        applied = nullptr;
        if (StartVideo())
            SDL_SetCursor(SDL_GetDefaultCursor());
    }
}
