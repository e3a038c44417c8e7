#include "demo/interface/ContentsArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"

#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        Color Between(Color a, Color b, float share)
        {
            Color mixed = 0;
            for (const int shift : { 0, 8, 16, 24 })
            {
                const float from = float(a >> shift & 255), to = float(b >> shift & 255);
                mixed |= Color(from + (to - from) * share) << shift;
            }
            return mixed;
        }

        Image Stage()
        {
            constexpr Color high = 0xFF10162C, low = 0xFF8A5A4C, hill = 0xFF141826, farHill = 0xFF2A2A40;
            Image picture(kStageArt.width, kStageArt.height);
            Draw(picture, { 0, 0, picture.width, picture.height },
                [](float x, float y) -> Color
                {
                    const float ridge = 118 + 9 * std::sin(x * 0.031f) + 5 * std::sin(x * 0.083f + 1);
                    const float farRidge = 104 + 8 * std::sin(x * 0.022f + 2) + 4 * std::sin(x * 0.071f);
                    if (y > ridge)
                        return hill;
                    if (y > farRidge)
                        return farHill;
                    const bool isStar = std::fmod(x * 73.7f + y * 151.3f, 997.f) < 1.4f && y < 70;
                    return isStar ? 0xFFC8D4F0 : Between(high, low, std::pow(y / 118, 2.2f));
                });
            return picture;
        }

        bool WriteContentsArt() { return SaveTga(kStageArt.file, Stage()); }
        DEMO_PART(ContentsArt, WriteContentsArt);
    }
}
