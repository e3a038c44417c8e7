/*
 * Paints the pages of the book and the diary, the notice sign and a small filled bar, and saves
 * each as a TGA under the file name of its Art constant. Page computes the paper point by point,
 * then lays boxes for lists and a rim over it. WriteBookArt chooses the variants and is handed to
 * DEMO_PART.
 */
#include "demo/interface/BookArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"

#include <algorithm>
#include <cmath>
#include <span>

using platform::Image;

namespace demo
{
    namespace
    {
        // Old paper, darker towards the fold and the edges.
        Image Page(bool left, Color rim, std::span<const Rect> lists = {}, Size size = { 373, 510 })
        {
            constexpr Color light = 0xFFEFE0BC, dark = 0xFFC8AE7C, stain = 0xFFE3D1A6;
            Image picture(size.width, size.height);
            const float width = float(picture.width), height = float(picture.height);
            Draw(picture, { 0, 0, picture.width, picture.height },
                [&](float x, float y) -> Color
                {
                    // The fold is the right edge of a left page and the left edge of a right one.
                    // The distance to the edge leaves the fold's side out, as that has a wider
                    // shade of its own.
                    const float fold = left ? width - x : x;
                    const float edge = std::min({ left ? x : width - x, y, height - y });
                    // At the fold the first term is 0.8 and 26 pixels away about 0.29. In a corner
                    // beside the fold both add up to 1.3, so the sum is capped before it serves as
                    // a share.
                    const float shade = std::exp(-fold / 26) * 0.8f + std::exp(-edge / 12) * 0.5f;
                    const Color paper = Mix(light, stain, Fractal(x / 90, y / 90, 61, 5) + 0.5f);
                    return Mix(paper, dark, std::min(shade, 1.0f));
                });
            for (const Rect& list : lists)
                DrawBox(picture, list, { 4, 0xE0382818, 0xE0382818, 0xFF8A6A38, 1 });
            // A rim of 0 means none. The faces are clear, so the box adds just its border of 3
            // pixels and leaves the paper inside as it was.
            if (rim)
                DrawBox(picture, { 6, 6, picture.width - 4, picture.height - 6 }, { 6, 0, 0, rim, 3 });
            return picture;
        }

        Image Notice()
        {
            Image picture(kNoticeArt.width, kNoticeArt.height);
            const Rect area{ 1, 1, picture.width - 1, picture.height - 1 };
            DrawDisc(picture, area, 0xFF8E342B, 0xFFD9A93C);
            Write(picture, area, u"!", { .height = 18, .weight = 700, .top = 0xFFEFE0BC, .bottom = 0xFFEFE0BC });
            return picture;
        }

        bool WriteBookArt()
        {
            Image filled(kFilledArt.width, kFilledArt.height);
            DrawBox(filled, { 0, 0, filled.width, filled.height }, { 3, 0xFFD9A050, 0xFFA8702E, 0xFF623E1C, 1 });
            constexpr Rect onTheLeft[] = { kVillageTopics, kVillageFavorites }, onTheRight[] = { kVillageList };
            constexpr Size diary{ kDiaryArt.width, kDiaryArt.height };
            // The chain ends at the first picture that can't be saved: the later ones are then not
            // written, and the result is false.
            return SaveTga(kVillagesLeftArt.file, Page(true, 0, onTheLeft)) &&
                   SaveTga(kVillagesRightArt.file, Page(false, 0, onTheRight)) &&
                   SaveTga(kLeftPageArt.file, Page(true, 0)) &&
                   SaveTga(kCompletePageArt.file, Page(true, 0xFFD9A93C)) &&
                   SaveTga(kRightPageArt.file, Page(false, 0)) && SaveTga(kDiaryArt.file, Page(false, 0, {}, diary)) &&
                   SaveTga(kDiaryStoriesArt.file, Page(false, 0xFFD9A93C, {}, diary)) &&
                   SaveTga(kNoticeArt.file, Notice()) && SaveTga(kFilledArt.file, filled);
        }
        DEMO_PART(BookArt, WriteBookArt);
    }
}
