/*
 * Paints the pictures and light effects for catching the great fish. Small functions each return
 * one finished image, sized by the constants in the header or, for the lights, 128 pixels square.
 * WriteFishingEventArt saves the plain pictures as TGA files and hands the lights to
 * SavePictureModel. They are saved one after another, and the first failure ends the work.
 */
#include "demo/interface/FishingEventArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/PictureModel.h"

#include <algorithm>
#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        // Takes the size from the header's constant, so that a picture and what is declared of it
        // cannot differ.
        Image Blank(const Art& art) { return { art.width, art.height }; }

        // A float on the water, in the middle of much air.
        Image FishMark()
        {
            Image picture = Blank(kFishMarkArt);
            const int32_t x = picture.width / 2, y = picture.height / 2;
            DrawBox(picture, { x - 2, y - 18, x + 2, y + 18 }, { 2, 0xFFF4F0E4, 0xFFC8C0B0, 0xFF101418, 1 });
            DrawDisc(picture, { x - 8, y - 8, x + 8, y + 8 }, 0xFFFF7A50, 0xFFB02818);
            return picture;
        }

        Image HitZones()
        {
            // One picture holds both zones side by side: the usual one is 38 pixels wide, the
            // fever's takes the remaining 20.
            Image picture = Blank(kHitZoneArt);
            constexpr int32_t usual = 38;
            DrawBox(picture, { 0, 0, usual, picture.height }, { 3, 0xFF78C070, 0xFF3A7840, 0xFFC0E8B0, 1 });
            DrawBox(picture, { usual, 0, picture.width, picture.height }, { 3, 0xFFFFD058, 0xFFC07820, 0xFFFFF0B0, 1 });
            return picture;
        }

        Image CatchBar()
        {
            Image picture = Blank(kCatchBarArt);
            DrawBox(picture, { 0, 0, picture.width, picture.height }, { 0, 0xFF70C0F0, 0xFF2A5AA8, 0xFF70C0F0, 0 });
            return picture;
        }

        Image CatchMark()
        {
            Image picture = Blank(kCatchMarkArt);
            // Only the middle four of twelve rows are painted. The mark is six pixels wider than
            // the bar, 26 against 20.
            DrawBox(picture, { 0, 4, picture.width, 8 }, { 2, 0xFFFFF0C0, 0xFFE6CC8A, 0xFF302818, 1 });
            return picture;
        }

        Image Ring(Color color)
        {
            constexpr int32_t size = 128;
            constexpr float middle = size / 2.f, radius = 44, width = 16;
            Image picture(size, size);
            Draw(picture, { 0, 0, size, size },
                [=](float x, float y)
                {
                    // Full at 44 pixels from the middle and gone at 28 and 60, so the ring ends
                    // before the picture's border at 64. At 52 it is half as strong.
                    const float away = std::abs(std::hypot(x - middle, y - middle) - radius) / width;
                    return Fade(color, std::max(0.f, 1 - away));
                });
            return picture;
        }

        Image Fever() // a light along the gauge's edge, which leaves the gauge to be seen
        {
            constexpr int32_t size = 128;
            constexpr float middle = size / 2.f, wide = 58, high = 6, glow = 7;
            Image picture(size, size);
            Draw(picture, { 0, 0, size, size },
                [=](float x, float y)
                {
                    // The distance to a box of 116 by 12 pixels round the middle; it is 0 anywhere
                    // inside.
                    const float away = std::hypot(
                        std::max(0.f, std::abs(x - middle) - wide), std::max(0.f, std::abs(y - middle) - high));
                    // Without the test for 0, the box itself would be filled with full light.
                    // Outside, the light fades over 7 pixels.
                    return Fade(0xFFFF9040, away > 0 ? std::max(0.f, 1 - away / glow) : 0);
                });
            return picture;
        }

        bool WriteFishingEventArt()
        {
            constexpr float small = 10, wide = 60, hit = 1.2f;
            // The two rings differ only in colour; the fever's light is wider and leaves the last
            // value to its default.
            return SaveTga(kFishMarkArt.file, FishMark()) && SaveTga(kHitZoneArt.file, HitZones()) &&
                   SaveTga(kCatchBarArt.file, CatchBar()) && SaveTga(kCatchMarkArt.file, CatchMark()) &&
                   SavePictureModel(u"FISHINGEVT_POINTSUCCESS", Ring(0xFFB0F0A0), small, hit) &&
                   SavePictureModel(u"FISHINGEVT_POINTGREAT", Ring(0xFFFFD860), small, hit) &&
                   SavePictureModel(u"FISHINGEVT_POINTFEVER", Fever(), wide);
        }
        DEMO_PART(FishingEventArt, WriteFishingEventArt);
    }
}
