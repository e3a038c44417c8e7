// What the small windows show of dungeons, the plates on which an end is told, and the shields of the league.
#include "core/Format.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"

#include <algorithm>
#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kStone = 0xFF2A2C30, kStoneLight = 0xFF474A50, kBrass = 0xFF9C8350, kDark = 0xFF0C0D10;

        // A gate of three stones, and the light of a fire within.
        Image BarrowView()
        {
            constexpr int32_t width = 150, height = 70;
            Image picture(width, height);
            Draw(picture, { 0, 0, width, height },
                [](float x, float y)
                {
                    // The skyline of the mound: y grows downwards, so the 20 in the middle is its
                    // top and the 34 at x = 0 and x = 150 its foot, before noise roughens both.
                    const float hill = 20 + 14 * std::pow((x - 75) / 75, 2.f) + 3 * Fractal(x / 14, 1, 801, 3);
                    const float grain = Fractal(x / 7, y / 7, 803, 3);
                    if (y < hill)
                        return Mix(0xFF2C3A52, 0xFF8A6A5A, std::clamp(y / 34, 0.f, 1.f));
                    // Measuring from the middle twice gives two posts in one test: x from 53 to 63
                    // and from 87 to 97. The lintel spans 49 to 101 and so juts out 4 pixels
                    // beyond each.
                    const bool isPost = std::abs(std::abs(x - 75) - 17) < 5 && y > 30;
                    const bool isLintel = std::abs(x - 75) < 26 && y > 23 && y < 33;
                    if (isPost || isLintel)
                        return Mix(0xFF6A665E, 0xFF9A948A, 0.5f + grain);
                    // The opening comes after the stones, which win where they overlap. Light
                    // fades from 0.8 near (75, 62) to nothing 18 pixels to the side, or about 26
                    // upwards because height counts 0.7, so the top stays dark.
                    if (std::abs(x - 75) < 13 && y > 30)
                        return Mix(
                            kDark, 0xFFD08A3A, std::clamp(0.9f - std::hypot(x - 75, (y - 62) * 0.7f) / 20, 0.f, 0.8f));
                    return Mix(0xFF26341E, 0xFF4A5A30, 0.5f + grain);
                });
            DrawBox(picture, { 0, 0, width, height }, { 3, 0, 0, kBrass, 1 });
            return picture;
        }

        // The height of the plate is given apart from that of the picture: at 476 x 530 with a
        // height of 270 the lower 260 rows are not painted. Glow and word have fixed rows down to
        // 62, so a plate less high than that would not hold them.
        Image Plate(Size size, int32_t height, const char16_t* word, Color glow)
        {
            Image picture(size.width, size.height);
            const Rect area{ 0, 0, size.width, height };
            DrawBox(picture, area, { 10, Fade(kStoneLight, 0.96f), Fade(kStone, 0.96f), kDark, 2 });
            DrawBox(picture, { 4, 4, size.width - 4, height - 4 }, { 8, 0, 0, kBrass, 1 });
            const float middle = float(size.width) / 2;
            Draw(picture, { 6, 6, size.width - 6, 62 },
                [=](float x, float y)
                {
                    const float away = std::hypot((x - middle) / middle, (y - 28) / 30);
                    return Fade(glow, std::clamp(0.5f - away * 0.5f, 0.f, 0.5f));
                });
            Write(picture, { 10, 10, size.width - 10, 58 }, word,
                { .height = 32, .weight = 700, .top = 0xFFFFF4D8, .bottom = glow, .edge = kDark, .spacing = 2 });
            return picture;
        }

        // Two plates below each other: the good news and the bad.
        Image Plates(Size size, const char16_t* good, const char16_t* bad)
        {
            Image both(size.width, 2 * size.height);
            for (const bool isGood : { true, false })
            {
                const Image one = Plate(size, size.height, isGood ? good : bad, isGood ? 0xFFE8B84A : 0xFFD05A4A);
                // The good plate starts at row 0 and the bad one at size.height: at 380 x 85 the
                // second begins at row 85 of 170.
                for (int32_t y = 0; y < size.height; y++)
                    for (int32_t x = 0; x < size.width; x++)
                        both.Set(x, y + (isGood ? 0 : size.height), one.At(x, y));
            }
            return both;
        }

        // A shield for each class of the league, four in a row.
        Image LeagueClasses()
        {
            constexpr int32_t columns = 4, classes = 27;
            constexpr Size cell{ 123, 61 };
            // Rounded up to whole rows: (27 + 3) / 4 makes 7, so the sheet is 492 x 427 and its
            // last cell stays empty. Class 5 falls in column 1 of row 1, at (123, 61).
            Image picture(columns * cell.width, (classes + columns - 1) / columns * cell.height);
            for (int32_t each = 0; each < classes; each++)
            {
                const int32_t left = each % columns * cell.width, top = each / columns * cell.height;
                // Classes 0 to 3 get the first metal, 4 to 7 the second, and 8 to 26 the third.
                const Color metal = each < 4 ? 0xFF9A6A42 : each < 8 ? 0xFFA8B0BA : 0xFFE0B850;
                const Rect shield{ left + 34, top + 4, left + 89, top + 57 };
                DrawBox(picture, shield, { 12, metal, Mix(metal, kDark, 0.5f), kDark, 2 });
                Write(picture, shield, Format(u"%d", each).c_str(),
                    { .height = 26, .weight = 700, .top = 0xFFFFFFFF, .bottom = 0xFFE8E0D0, .edge = kDark });
            }
            return picture;
        }

        bool WriteDungeonArt()
        {
            constexpr Size usual{ 458, 242 };
            const auto save = [](const char16_t* name, const Image& picture) {
                return SaveTga(Format(u"LANG/eng/DUI/Interface/GuildIndunNotify_458x242_00_000_%s.tga", name), picture);
            };
            // && stops at the first picture that cannot be saved, so those after it are not
            // written in that run.
            return save(u"Success", Plate(usual, usual.height, u"Victory", 0xFFE8B84A)) &&
                   save(u"Clear", Plate({ 476, 530 }, 270, u"Cleared", 0xFF8AD05A)) &&
                   save(u"Fail", Plate(usual, usual.height, u"In vain", 0xFFD05A4A)) &&
                   SaveTga(u"DUI/Demo/Barrow.tga", BarrowView()) &&
                   SaveTga(u"LANG/eng/DUI/Interface/LG3WINLOSE_392X166_00_000.tga",
                       Plates({ 392, 166 }, u"Victory", u"Defeat")) &&
                   SaveTga(u"LANG/eng/DUI/Interface/LG3UPDOWN_380X85_00_000.tga",
                       Plates({ 380, 85 }, u"You rise", u"You sink")) &&
                   SaveTga(u"DUI/Demo/LeagueClasses.tga", LeagueClasses());
        }
        DEMO_PART(DungeonArt, WriteDungeonArt);
    }
}
