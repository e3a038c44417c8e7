// Behind the lists of the fight game, and its bracket.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kBrass = 0xFF9C8350, kNight = 0xE014171E, kSteel = 0xE0262C38;

        // Draws just the given fields, all in one style; lists and stakes get their places from
        // the caller.
        Image Board(std::initializer_list<Rect> fields)
        {
            constexpr Size size{ 374, 438 };
            Image picture(size.width, size.height);
            for (const Rect& field : fields)
                DrawBox(picture, field, { 5, kSteel, kNight, kBrass, 1 });
            return picture;
        }

        // Two lines from below meet in each place above.
        Image Bracket()
        {
            constexpr Size size{ 620, 430 };
            // Heights of the rounds from the bottom up: eight places, four, two, and the last one.
            constexpr int32_t rows[] = { 378, 266, 154, 50 };
            Image picture(size.width, size.height);
            const Rect all{ 0, 0, size.width, size.height };
            // The loop ends with two places, at row 2, so rows[row + 1] stays within the four
            // heights.
            for (int32_t row = 0, count = 8; count > 1; row++, count /= 2)
                for (int32_t i = 0; i < count; i++)
                {
                    // Each place stands in the middle of its share of the width, and i / 2 * 2 is
                    // the first of its pair. With eight places, 0 and 1 stand at 38 and 116 and
                    // meet at 77, just where place 0 of the next round stands.
                    const int32_t x = size.width * (2 * i + 1) / (2 * count),
                                  above = size.width * (i / 2 * 2 + 1) / count;
                    const int32_t middle = (rows[row] + rows[row + 1]) / 2;
                    DrawLine(picture, all, { x, rows[row] }, { x, middle }, 2, kBrass);
                    DrawLine(picture, all, { x, middle }, { above, middle }, 2, kBrass);
                    // Both of a pair draw this same line.
                    DrawLine(picture, all, { above, middle }, { above, rows[row + 1] }, 2, kBrass);
                }
            return picture;
        }

        bool WriteFightGameArt()
        {
            // The first two boards share the list and the field below it; the third has one field.
            constexpr Rect list{ 0, 34, 374, 268 }, stake{ 0, 274, 374, 360 }, whole{ 0, 0, 374, 400 };
            return SaveTga(u"DUI/Interface/FightGame_374X438_00_000_OneBG.tga", Board({ list, stake })) &&
                   SaveTga(u"DUI/Interface/FIghtGame_374X438_00_000_TwoBG.tga", Board({ list, stake })) &&
                   SaveTga(u"DUI/Interface/FightGame_374X438_00_000_MyInfoBG.tga", Board({ whole })) &&
                   SaveTga(u"DUI/Demo/Bracket.tga", Bracket());
        }
        DEMO_PART(FightGameArt, WriteFightGameArt);
    }
}
