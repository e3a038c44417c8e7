/*
 * Pictures for guilds, wars, elections and bought help are built from discs, lines and boxes, each
 * by a function that returns a finished image. WriteNationPictures calls them in turn and saves
 * the results, ending at the first step that returns false.
 */
#include "demo/interface/NationArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "platform/File.h"

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kBrass = 0xFF9C8350, kGold = 0xFFE6CC8A, kNight = 0xFF14171E, kSteel = 0xE0262C38;

        // A shield in two colours with a charge on it; each guild has its own.
        void DrawMark(Image& picture, Rect cell, int32_t number)
        {
            constexpr Color fields[] = { 0xFF8A2F2A, 0xFF2F4F8A, 0xFF2F6A3E, 0xFF6A3F7A, 0xFF8A6A2A, 0xFF3A4450 };
            constexpr size_t count = std::size(fields);
            // The two colours never match: the second index equals 1 - number modulo 6, and that
            // would need 2 * number to leave 1 when divided by 6, which no even number does.
            // Another count of fields may break this.
            const Color left = fields[size_t(number) % count], right = fields[size_t(number * 5 + 1) % count];
            Draw(picture, cell,
                [=](float x, float y) -> Color
                {
                    // The sides are straight down to y = 14, where `low` is still 0, then close in
                    // an ellipse that ends at 29. Outside it the cell stays clear, and the
                    // outermost part becomes the gold rim.
                    const float side = (x - 16) / 12, low = y < 14 ? 0 : (y - 14) / 15;
                    if (y < 3 || side * side + low * low > 1)
                        return 0;
                    if (y < 5 || side * side + low * low > 0.78f)
                        return kGold;
                    // Six marks in a row are split down the middle, the next six across: 0 to 5 by
                    // x, 6 to 11 by y.
                    return (number / 6 % 2 ? y < 15 : x < 16) ? left : right;
                });
            const int32_t middle = cell.left + 16;
            // The charge comes after the shield so that it lies on top: a disc for 0, a slanting
            // bar for 1, a small box for 2, then again from the start.
            if (number % 3 == 0)
                DrawDisc(picture, { middle - 5, cell.top + 9, middle + 5, cell.top + 19 }, kGold, kNight);
            else if (number % 3 == 1)
                DrawLine(picture, cell, { 10, 20 }, { 22, 8 }, 3, kGold);
            else
                DrawBox(picture, { middle - 4, cell.top + 8, middle + 4, cell.top + 20 }, { 1, kGold, kGold, kNight });
        }

        Image GuildMarks()
        {
            constexpr int32_t size = 32, side = 16;
            Image picture(size * side, size * side);
            for (int32_t i = 0; i < side * side; i++)
            {
                // Sixteen marks to a row: number 17 is the second mark of the second row, at 32,
                // 32.
                const int32_t x = i % side * size, y = i / side * size;
                DrawMark(picture, { x, y, x + size, y + size }, i);
            }
            return picture;
        }

        Image NoMark()
        {
            Image picture(32, 32);
            DrawDisc(picture, { 4, 4, 27, 27 }, kSteel, kBrass);
            return picture;
        }

        Image WarMarks()
        {
            Image picture(kWarMarkArt.width, kWarMarkArt.height);
            DrawDisc(picture, { 1, 3, 18, 20 }, 0xFFE0A040, kGold);
            DrawDisc(picture, { 20, 3, 37, 20 }, kNight, kBrass);
            return picture;
        }

        Image ElectionRow()
        {
            constexpr int32_t height = 36;
            Image picture(kElectionRowArt.width, kElectionRowArt.height);
            // The bool doubles as the row number: false fills y from 1 to 35 with the gold border,
            // true 37 to 71 with the thinner brass one. The picture must be 72 high for both.
            for (const bool plain : { false, true })
                DrawBox(picture, { 1, plain * height + 1, kElectionRowArt.width - 1, (plain + 1) * height - 1 },
                    { 4, plain ? kSteel : 0xE03A4A66, kNight, plain ? kBrass : kGold, plain ? 1.f : 2.f });
            return picture;
        }

        // What points buy: anything, experience, gold, luck.
        Image HelpIcons()
        {
            constexpr int32_t size = 40;
            constexpr Color colours[] = { 0xFF8A6A2A, 0xFF8A2F2A, 0xFF2F4F8A, 0xFF2F6A3E };
            Image picture(size * 4, size);
            for (int32_t i = 0; i < 4; i++)
                DrawBox(picture, { i * size + 2, 2, (i + 1) * size - 2, size - 2 }, { 5, colours[i], kNight, kBrass });
            DrawArrow(picture, { 12, 10, 28, 28 }, Direction::Up, kGold);
            const Rect book{ size, 0, 2 * size, size }, coins{ 2 * size, 0, 3 * size, size },
                clover{ 3 * size, 0, 4 * size, size };
            // The pages mirror each other about x = 20: the outer edges stand at 9 and 31, the
            // inner ends at 19 and 21. The brass spine drawn afterwards covers that gap.
            for (const int32_t side : { -1, 1 }) // an open book
            {
                DrawLine(picture, book, { 20 + side, 14 }, { 20 + side * 11, 11 }, 2.4f, kGold);
                DrawLine(picture, book, { 20 + side * 11, 11 }, { 20 + side * 11, 26 }, 2.4f, kGold);
                DrawLine(picture, book, { 20 + side * 11, 26 }, { 20 + side, 29 }, 2.4f, kGold);
                DrawLine(picture, book, { 20 + side * 4, 19 }, { 20 + side * 8, 18 }, 1.4f, kGold);
                DrawLine(picture, book, { 20 + side * 4, 23 }, { 20 + side * 8, 22 }, 1.4f, kGold);
            }
            DrawLine(picture, book, { 20, 14 }, { 20, 29 }, 2, kBrass);
            // From the lowest coin up: each is 8 high but only 5 above the last, so it covers the
            // upper edge of the one below. The other way round the pile would be seen from
            // beneath.
            for (const int32_t y : { 26, 21, 16, 11 })
                DrawDisc(picture, { coins.left + 11, y - 3, coins.left + 29, y + 5 }, kGold, 0xFF6A4A18);
            // The stem goes first, and the leaves then hide its upper end.
            DrawLine(picture, clover, { 20, 20 }, { 25, 32 }, 2, 0xFF9FD08A);
            for (const Point leaf : { Point{ 15, 15 }, Point{ 25, 15 }, Point{ 15, 24 }, Point{ 25, 24 } })
                DrawDisc(picture, { clover.left + leaf.x - 5, leaf.y - 5, clover.left + leaf.x + 6, leaf.y + 6 },
                    0xFF9FD08A, 0xFF2A5A30);
            return picture;
        }

        bool WriteNationPictures()
        {
            return platform::MakeFolders(u"LANG/eng/NGImg/DUI") &&
                   SaveTga(u"LANG/eng/NGImg/DUI/VILLAGEMARK01.tga", GuildMarks()) &&
                   SaveTga(u"LANG/eng/NGImg/DUI/EmptyVillageMark.tga", NoMark()) &&
                   SaveTga(kWarMarkArt.file, WarMarks()) && SaveTga(kElectionRowArt.file, ElectionRow()) &&
                   SaveTga(u"DUI/Image/bufficon_40X40_00_000.TGA", HelpIcons());
        }
        DEMO_PART(NationPictures, WriteNationPictures);
    }
}
