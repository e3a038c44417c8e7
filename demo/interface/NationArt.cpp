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
            const Color left = fields[size_t(number) % count], right = fields[size_t(number * 5 + 1) % count];
            Draw(picture, cell,
                [=](float x, float y) -> Color
                {
                    const float side = (x - 16) / 12, low = y < 14 ? 0 : (y - 14) / 15;
                    if (y < 3 || side * side + low * low > 1)
                        return 0;
                    if (y < 5 || side * side + low * low > 0.78f)
                        return kGold;
                    return (number / 6 % 2 ? y < 15 : x < 16) ? left : right;
                });
            const int32_t middle = cell.left + 16;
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
            for (const bool plain : { false, true })
                DrawBox(picture, { 1, plain * height + 1, kElectionRowArt.width - 1, (plain + 1) * height - 1 },
                    { 4, plain ? kSteel : 0xE03A4A66, kNight, plain ? kBrass : kGold, plain ? 1.f : 2.f });
            return picture;
        }

        // What points buy, a colour for each kind of help.
        Image HelpIcons()
        {
            constexpr int32_t size = 40;
            constexpr Color colours[] = { 0xFF8A6A2A, 0xFF8A2F2A, 0xFF2F4F8A, 0xFF2F6A3E };
            Image picture(size * 4, size);
            for (int32_t i = 0; i < 4; i++)
            {
                const int32_t x = i * size;
                DrawBox(picture, { x + 2, 2, x + size - 2, size - 2 }, { 5, colours[i], kNight, kBrass });
                DrawArrow(picture, { x + 12, 10, x + 28, 28 }, Direction::Up, kGold);
            }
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
