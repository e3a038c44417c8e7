// The pointer's shapes: an arrow of brass, with a sign of what a click would do; a sword for enemies.
#include "demo/DemoPart.h"
#include "demo/SaveFile.h"
#include "demo/interface/Brush.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <span>
#include <string>

using platform::Image;

namespace demo
{
    namespace
    {
        // Save writes the side as a single byte and works out its sizes from 32-pixel rows, so a
        // new side needs changes there as well as in the outlines.
        constexpr int32_t kSide = 32;
        constexpr Color kLight = 0xFFFFF6DC, kBrass = 0xFFD8AE5A, kDark = 0xFF1A1C24, kRed = 0xFFD9483B;

        struct Corner
        {
            float x, y;
        };

        // Below zero inside the outline.
        float Distance(std::span<const Corner> outline, float x, float y)
        {
            float nearest = 1e9f;
            bool inside = false;
            // last trails i by one and starts at the final corner, so the first edge closes the
            // outline. An empty outline skips the loop and yields 1e9, far outside.
            for (size_t i = 0, last = outline.size() - 1; i < outline.size(); last = i++)
            {
                const Corner a = outline[i], b = outline[last];
                const float dx = b.x - a.x, dy = b.y - a.y;
                // Where the nearest point lies along the edge, held between its two ends. Two
                // equal corners in a row would divide by zero here, so outlines mustn't repeat
                // one.
                const float along = std::clamp(((x - a.x) * dx + (y - a.y) * dy) / (dx * dx + dy * dy), 0.f, 1.f);
                nearest = std::min(nearest, std::hypot(x - a.x - dx * along, y - a.y - dy * along));
                // Counts the edges that a line to the right of the point crosses; an odd count
                // means inside. The unequal comparison counts a shared corner once and skips level
                // edges, so dy is never zero in the division.
                if ((a.y > y) != (b.y > y) && x < dx * (y - a.y) / dy + a.x)
                    inside = !inside;
            }
            return inside ? -nearest : nearest;
        }

        // The dark line covers distances from 1.2 outside to 0.3 inside, so it is 1.5 pixels wide.
        // The face shades along the diagonal and reaches the second colour where x + y is 36.
        void DrawOutline(Image& picture, std::span<const Corner> outline, Color from, Color to)
        {
            Draw(picture, { 0, 0, kSide, kSide },
                [=](float x, float y) -> Color
                {
                    const float distance = Distance(outline, x, y);
                    const Color face = Mix(from, to, std::clamp((x + y) / 36, 0.f, 1.f));
                    return distance > 1.2f ? 0 : distance > -0.3f ? kDark : face;
                });
        }

        // The tip at 2, 2 is also the hot spot that WriteCursors passes to Save; move both
        // together.
        Image Arrow()
        {
            static constexpr Corner outline[] = { { 2, 2 }, { 2, 21 }, { 6.6f, 17 }, { 10, 24.4f }, { 13.4f, 22.8f },
                { 10.2f, 15.8f }, { 16, 15.4f } };
            Image picture(kSide, kSide);
            DrawOutline(picture, outline, kLight, kBrass);
            return picture;
        }

        // The guard is drawn last, over the place where blade and grip meet.
        Image Sword()
        {
            static constexpr Corner blade[] = { { 2, 2 }, { 8, 4 }, { 21, 17 }, { 17, 21 }, { 4, 8 } };
            static constexpr Corner guard[] = { { 23, 13 }, { 25.4f, 15.4f }, { 15.4f, 25.4f }, { 13, 23 } };
            static constexpr Corner grip[] = { { 21.4f, 19 }, { 28.6f, 26 }, { 26, 28.6f }, { 19, 21.4f } };
            Image picture(kSide, kSide);
            DrawOutline(picture, blade, 0xFFFFFFFF, 0xFF9FB0C8);
            DrawOutline(picture, grip, 0xFF8A4A2A, 0xFF5A2E1A);
            DrawOutline(picture, guard, kBrass, kBrass);
            return picture;
        }

        constexpr Rect kSign{ 16, 16, 32, 32 };

        // All dark strokes come before the red ones. With the loops swapped, the dark edge of the
        // second stroke would cut through the red of the first. Widths 5 and 3 leave one dark
        // pixel on each side.
        Image Blocked()
        {
            Image picture = Arrow();
            for (const Color color : { kDark, kRed })
                for (const int32_t side : { 0, 1 })
                    DrawLine(
                        picture, kSign, { 4, side ? 4 : 12 }, { 12, side ? 12 : 4 }, color == kDark ? 5.f : 3.f, color);
            return picture;
        }

        // The dark box ends at the same bottom row as the brass one, so it reads as an opening and
        // not as a panel.
        Image Gate()
        {
            Image picture = Arrow();
            DrawBox(picture, { 18, 16, 31, 31 }, { 6, kBrass, 0xFF8A6428, kDark, 1 });
            DrawBox(picture, { 21, 20, 28, 31 }, { 3, kDark, kDark });
            return picture;
        }

        // Three dots, 3 wide each, span 19 to 28 and leave 3 pixels to either side of the bubble.
        Image Talk()
        {
            Image picture = Arrow();
            DrawBox(picture, { 16, 17, 31, 28 }, { 5, 0xFFFFFFFF, 0xFFD8E4F4, kDark, 1 });
            for (const int32_t x : { 19, 22, 25 })
                DrawDisc(picture, { x, 21, x + 3, 24 }, kDark, kDark);
            return picture;
        }

        Image Take()
        {
            Image picture = Arrow();
            DrawBox(picture, { 18, 19, 31, 30 }, { 4, 0xFFA9713A, 0xFF6E441E, kDark, 1 });
            DrawBox(picture, { 21, 16, 28, 21 }, { 2, kBrass, 0xFFA9713A, kDark, 1 });
            return picture;
        }

        // The triangles meet at 16, 16, the hot spot used for this shape.
        Image Wait()
        {
            static constexpr Corner upper[] = { { 8, 5 }, { 24, 5 }, { 16, 16 } },
                                    lower[] = { { 16, 16 }, { 24, 27 }, { 8, 27 } };
            Image picture(kSide, kSide);
            DrawOutline(picture, upper, 0xFFD8E4F4, 0xFFB0C4DC);
            DrawOutline(picture, lower, kBrass, kBrass);
            for (const int32_t y : { 4, 28 })
                DrawLine(picture, { 0, 0, kSide, kSide }, { 6, y }, { 26, y }, 3, kBrass);
            return picture;
        }

        Image Walk()
        {
            Image picture(kSide, kSide);
            DrawDisc(picture, { 3, 3, 29, 29 }, 0x60FFE08A, 0xFFFFE08A);
            DrawArrow(picture, { 9, 8, 23, 22 }, Direction::Down, kLight);
            return picture;
        }

        // One picture with 32 bits a pixel, rows from the bottom up; its mask says nothing more.
        bool Save(std::u16string_view name, const Image& picture, Point tip)
        {
            std::string bytes;
            // Appends the lowest byte first, as the cursor format wants it: 0x2020 in four bytes
            // becomes 20 20 00 00.
            const auto put = [&](uint32_t value, size_t size)
            {
                for (size_t i = 0; i < size; i++)
                    bytes += char(value >> 8 * i);
            };
            // The picture starts after 6 bytes of file header and 16 of its one entry, hence 22.
            // The mask has one bit a pixel, 4 bytes for each of 32 rows.
            constexpr uint32_t cursor = 2, head = 40, pixels = kSide * kSide * 4, mask = kSide * 4, directory = 22;
            for (const uint32_t value : { 0u, cursor, 1u })
                put(value, 2);
            // Width and height take one byte each; the two zero bytes above them are the colour
            // count and a reserved field.
            put(kSide | kSide << 8, 4);
            put(uint32_t(tip.x), 2);
            put(uint32_t(tip.y), 2);
            // Everything after the directory: 40 + 4096 + 128 = 4264 bytes.
            put(head + pixels + mask, 4);
            put(directory, 4);
            put(head, 4);
            put(kSide, 4);
            // The format counts the rows of the colours and of the mask together, so the height is
            // doubled.
            put(2 * kSide, 4);
            put(1, 2);
            put(32, 2);
            // The 16 bytes written since the head's size began plus these 24 make up the 40 it
            // promises.
            bytes.append(24, '\0');
            for (int32_t y = kSide - 1; y >= 0; y--)
                for (int32_t x = 0; x < kSide; x++)
                    put(picture.At(x, y), 4);
            bytes.append(mask, '\0');
            return SaveFile(u"Cursor\\" + std::u16string(name), bytes);
        }

        // Every name gets the same format from Save, one still cursor, whatever its ending. The
        // chain stops at the first file that fails.
        bool WriteCursors()
        {
            constexpr Point point{ 2, 2 };
            constexpr Point middle{ 16, 16 };
            return Save(u"cursor_normal.cur", Arrow(), point) && Save(u"cursor_click.cur", Arrow(), point) &&
                   Save(u"cursor_click_x.cur", Blocked(), point) && Save(u"cursorani_attack.ani", Sword(), point) &&
                   Save(u"cursorani_grab.ani", Take(), point) && Save(u"cursorani_gate.ani", Gate(), point) &&
                   Save(u"cursorani_npc.ani", Talk(), point) && Save(u"cursorani_wait.ani", Wait(), middle) &&
                   Save(u"cursorani_battlemove.ico", Walk(), middle) &&
                   Save(u"cursor_Hide.cur", Image(kSide, kSide), point);
        }
        DEMO_PART(Cursors, WriteCursors);
    }
}
