// The balloon that the guilds blow up together, in seven sizes, and how its keeper takes their gifts.
#include "core/Format.h"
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
        constexpr int32_t kSize = 128;

        // The centre lies 6 + radius below the upper edge, so a bigger balloon grows downwards.
        // The factor 0.9 makes it a little taller than wide: the largest, with radius 50, reaches
        // from about row 0 to row 112 of the 128.
        Image Balloon(float radius, Color light, Color dark)
        {
            Image picture(kSize, kSize);
            Draw(picture, { 0, 0, kSize, kSize },
                [=](float x, float y) -> Color
                {
                    constexpr float middle = kSize / 2.f, top = 6;
                    const float fromMiddle = x - middle, centre = top + radius;
                    const float away = std::hypot(fromMiddle, (y - centre) * 0.9f) / radius;
                    if (away < 1)
                    {
                        // The distance from a spot up and to the left of the centre, in radii.
                        // Close to it the colour starts from white, and further away it darkens.
                        const float shine =
                            std::hypot(fromMiddle + radius * 0.35f, y - centre + radius * 0.4f) / radius;
                        return Mix(shine < 0.22f ? 0xFFFFFFFF : light, dark, std::min(1.f, shine * 0.8f));
                    }
                    // The string starts at the centre, but the balloon has returned before this
                    // line, so only the part below shows.
                    const bool isString = std::abs(fromMiddle - 2 * std::sin(y * 0.15f)) < 0.9f && y > centre;
                    return isString ? 0xFFE8E4D8 : 0;
                });
            return picture;
        }

        Image Heart(bool isWhole)
        {
            Image picture(kSize, kSize);
            Draw(picture, { 0, 0, kSize, kSize },
                [=](float x, float y) -> Color
                {
                    // Brings the picture to a scale of about -1.7 to 1.7 with v pointing up, as
                    // the heart curve on the next line needs; inside the curve its value is
                    // negative.
                    const float u = (x - 64) / 38, v = (62 - y) / 38;
                    const float shape = std::pow(u * u + v * v - 1, 3.f) - u * u * v * v * v;
                    // A wavy gap down the middle, about four pixels wide.
                    const bool isCrack = !isWhole && std::abs(u - 0.12f * std::sin(v * 9)) < 0.05f;
                    return shape < 0 && !isCrack ? Mix(0xFFFF9AB0, 0xFFC02848, y / kSize) : 0;
                });
            return picture;
        }

        bool WriteBalloons()
        {
            constexpr int32_t stages = 7;
            constexpr float half = 14;
            const std::u16string folder = u"EVT_2015Valentine/";
            bool good = SavePictureModel(folder + u"pink_valen_acong_01", Heart(true), half) &&
                        SavePictureModel(folder + u"pink_valen_acong_02", Heart(false), half);
            // The radii go from 14 to 50 in steps of 6. A failure does not keep the later sizes
            // from being written.
            for (int32_t i = 0; i < stages; i++)
                good &= SavePictureModel(folder + Format(u"blue_valen_scale_%02d", i),
                    Balloon(float(14 + 6 * i), 0xFF9AD0FF, 0xFF2A5AA8), half);
            return good;
        }
        DEMO_PART(Balloons, WriteBalloons);
    }
}
