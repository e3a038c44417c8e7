/*
 * Paints five-pointed stars, one alone and a strip of five cells holding one to five, and saves
 * both as TGA pictures in a bright and a plain colour. SaveStars fills both pictures through
 * DrawStar. A failed save ends the chain, so the pictures after it are not written.
 */
#include "demo/interface/GradeArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"

#include <cmath>
#include <numbers>

using platform::Image;

namespace demo
{
    static void DrawStar(Image& picture, Rect area, Color color)
    {
        const float middle = float(area.Width()) / 2, outside = middle - 1;
        Draw(picture, area,
            [=](float x, float y)
            {
                constexpr float part = 2 * std::numbers::pi_v<float> / 5;
                const float angle = std::atan2(x - middle, middle - y), away = std::hypot(x - middle, y - middle);
                // It is 0 on a ray and 1 halfway between two; in an area 26 wide the edge then
                // falls from 12 to about 5.2 pixels.
                const float off = std::fabs(angle - part * std::round(angle / part)) / (part / 2); // from its ray
                const float edge = outside / (1 + 1.3f * off);
                return Fade(color, std::min(std::max(edge - away + 0.5f, 0.f), 1.f));
            });
    }

    static bool SaveStars(Color color, const char16_t* star, const char16_t* row)
    {
        constexpr int32_t most = 5;
        Image one(kGradeStarArt.width, kGradeStarArt.height), all(kGradeRowArt.width, kGradeRowArt.height);
        DrawStar(one, { 1, 0, 27, 26 }, color);
        const int32_t size = all.height, width = all.width / most;
        for (int32_t count = 1; count <= most; count++)
            for (int32_t i = 0; i < count; i++)
            {
                // Centres the stars in their cell: three of 13 pixels in the third cell of 69
                // begin at 138 + 15 = 153.
                const int32_t left = (count - 1) * width + (width - count * size) / 2 + i * size;
                DrawStar(all, { left, 0, left + size, size }, color);
            }
        return SaveTga(star, one) && SaveTga(row, all);
    }

    static bool SaveGradeArt()
    {
        constexpr Color bright = 0xFFFFD860, plain = 0xFFB8C4D8;
        return SaveStars(bright, kGradeStarArt.file, kGradeRowArt.file) &&
               SaveStars(plain, u"DUI/Image/image_28x27_YS_00_die.tga", u"DUI/Image/image_69x13_YS_01_die.tga");
    }
    DEMO_PART(GradeArt, SaveGradeArt);
}
