#include "demo/interface/BookArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/interface/Brush.h"

#include <algorithm>
#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        // Old paper, darker towards the fold and the edges.
        Image Page(bool left, Color rim)
        {
            constexpr Color light = 0xFFEFE0BC, dark = 0xFFC8AE7C, stain = 0xFFDCC796;
            Image picture(kLeftPageArt.width, kLeftPageArt.height);
            const float width = float(picture.width), height = float(picture.height);
            Draw(picture, { 0, 0, picture.width, picture.height },
                [&](float x, float y) -> Color
                {
                    const float fold = left ? width - x : x;
                    const float edge = std::min({ left ? x : width - x, y, height - y });
                    const float shade = std::exp(-fold / 26) * 0.8f + std::exp(-edge / 12) * 0.5f;
                    const Color paper = Mix(light, stain, Noise(x / 40, y / 40, 61));
                    return Mix(paper, dark, std::min(shade, 1.0f));
                });
            if (rim)
                DrawBox(picture, { 6, 6, picture.width - 4, picture.height - 6 }, { 6, 0, 0, rim, 3 });
            return picture;
        }

        bool WriteBookArt()
        {
            Image filled(kFilledArt.width, kFilledArt.height);
            DrawBox(filled, { 0, 0, filled.width, filled.height }, { 3, 0xFFD9A050, 0xFFA8702E, 0xFF623E1C, 1 });
            return SaveTga(kLeftPageArt.file, Page(true, 0)) &&
                   SaveTga(kCompletePageArt.file, Page(true, 0xFFD9A93C)) &&
                   SaveTga(kRightPageArt.file, Page(false, 0)) && SaveTga(kFilledArt.file, filled);
        }
        DEMO_PART(BookArt, WriteBookArt);
    }
}
