/*
 * Paints pictures from formulas, with no source images, and saves them as files. Each painter
 * makes an Image, hands Draw a function that turns a position inside the given rectangle into a
 * colour, and returns the result. Colours hold alpha in their top byte, then red, green and blue,
 * so 0 is fully clear. WriteContentsArt calls the painters and joins their results into one bool;
 * a folder that it makes itself has to exist before the picture inside is saved.
 */
#include "demo/interface/ContentsArt.h"

#include "core/Format.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"
#include "demo/interface/Palette.h"
#include "demo/interface/PictureModel.h"
#include "demo/world/Jar.h"
#include "platform/File.h"

#include <algorithm>
#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        // Blends all four bytes, alpha too: share 0 gives a, share 1 gives b. The share isn't
        // clamped, so callers must keep every channel within 0 to 255, or it would spill into its
        // neighbour. From 0x10 to 0x8A at 0.5: 16 + 122 * 0.5 = 77, which is 0x4D.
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
                    // The near ridge stays between y 104 and 132, the far one between 92 and 116.
                    // The near one is tested first, because it has to cover the far one where both
                    // apply.
                    const float ridge = 118 + 9 * std::sin(x * 0.031f) + 5 * std::sin(x * 0.083f + 1);
                    const float farRidge = 104 + 8 * std::sin(x * 0.022f + 2) + 4 * std::sin(x * 0.071f);
                    if (y > ridge)
                        return hill;
                    if (y > farRidge)
                        return farHill;
                    // The remainder scatters the stars without a random generator, so each run
                    // gives the same sky. About one place in 700 falls below 1.4, and only above y
                    // 70.
                    const bool isStar = std::fmod(x * 73.7f + y * 151.3f, 997.f) < 1.4f && y < 70;
                    // The power keeps the upper sky dark for longer: at y 59, halfway, the share
                    // is only 0.5 to the 2.2, about 0.22. Sky ends at y 116 at the latest, so the
                    // share stays below 1.
                    return isStar ? 0xFFC8D4F0 : Between(high, low, std::pow(y / 118, 2.2f));
                });
            return picture;
        }

        // One row for each corps, the light shade before the dark one. Banners and Medals both
        // read it, so a change here recolours both.
        constexpr Color kBanners[][2] = { { 0xFFD8552A, 0xFF5A1A12 }, { 0xFF6FB0E0, 0xFF1C3C68 },
            { 0xFFF0C860, 0xFF7A4A14 } };

        // A star with so many points; below 0: outside.
        float StarAt(float x, float y, float radius, float points)
        {
            // Measured from straight up, as y grows downwards. The cosine is greatest at angle 0,
            // so one point stands upright for any whole number of points; a fraction would leave a
            // seam at the bottom.
            const float angle = std::atan2(x, -y);
            // 1 in the middle and 0 on the edge. The edge lies at the full radius on a point and
            // at 0.72 - 0.28 = 0.44 of it between two points: for radius 82, at 82 and about 36.
            return 1 - std::hypot(x, y) / (radius * (0.72f + 0.28f * std::cos(points * angle)));
        }

        // Three banners side by side. Some windows show only the upper 367 pixels, so they end there.
        Image Banners()
        {
            // The tip at y 360 stays above the limit of 367, though the picture is 476 high.
            constexpr int32_t width = 331, height = 476, point = 360;
            Image picture(3 * width, height);
            for (int32_t corps = 0; corps < 3; corps++)
                Draw(picture, { corps * width, 0, (corps + 1) * width, height },
                    [&](float x, float y) -> Color
                    {
                        // The lower edge rises away from the middle: at the side, 140 from it, the
                        // cloth ends at 360 - 56 = 304.
                        const float fromMiddle = std::abs(x - width / 2.f), end = point - fromMiddle * 0.4f;
                        if (fromMiddle > 140 || y < 10 || y > end)
                            return 0;
                        // Same outline, drawn in by 8, so what lies between the two tests becomes
                        // the border.
                        if (fromMiddle > 132 || y < 18 || y > end - 8)
                            return 0xFFE6CC8A;
                        // Five, six or seven points, so the corps differ in shape as well as in
                        // colour.
                        const float star = StarAt(x - width / 2.f, y - 158, 82, float(5 + corps));
                        const float fold = 0.5f + 0.5f * std::sin(x * 0.045f + y * 0.004f);
                        return star > 0 ? Between(0xFFE6CC8A, 0xFFFFF6DC, std::min(star * 1.4f, 1.f))
                                        : Between(kBanners[corps][1], kBanners[corps][0], 0.25f + 0.5f * fold);
                    });
            return picture;
        }

        // Ten medals, one for every ten levels.
        Image Medals(int32_t corps)
        {
            // Ten medals in four columns need three rows; the last two cells aren't drawn. Medal 9
            // goes to column 1, row 2, with its corner at 237, 366.
            constexpr int32_t width = 237, height = 183, columns = 4, medals = 10;
            Image picture(columns * width, 3 * height);
            for (int32_t i = 0; i < medals; i++)
                Draw(picture,
                    { i % columns * width, i / columns * height, (i % columns + 1) * width,
                        (i / columns + 1) * height },
                    [&](float x, float y) -> Color
                    {
                        // The points run from 4 for the first medal to 13 for the last, so a
                        // higher one is recognised by its star.
                        const float star = StarAt(x - width / 2.f, y - height / 2.f, 84, float(4 + i));
                        const float disc = 1 - std::hypot(x - width / 2.f, y - height / 2.f) / 40;
                        // The disc comes first and hides the star's middle. Its radius of 40 is
                        // more than the 37 at which the notches lie (0.44 * 84), so only separate
                        // points stick out around it.
                        return disc > 0   ? Between(kBanners[corps][1], kBanners[corps][0], disc)
                               : star > 0 ? Between(0xFF9C8350, 0xFFF0D794, std::min(star * 2, 1.f))
                                          : 0;
                    });
            return picture;
        }

        // Both looks share one shape; only the colours tell an open place from a closed one.
        Image Place(bool isOpen)
        {
            Image picture(80, 95);
            DrawBox(picture, { 0, 0, 80, 95 },
                { 6, isOpen ? 0xFF2E384C : 0xFF15181F, isOpen ? 0xFF1C2230 : 0xFF101218,
                    isOpen ? 0xFF9C8350 : 0xFF3A3E48, 1 });
            return picture;
        }

        // A dark land under a burning sky, and tents, graves or trees on the ridge.
        Image Invasion(int32_t kind)
        {
            // The kind picks a row of skies, so it must be 0, 1 or 2.
            constexpr int32_t width = 500, height = 175;
            constexpr Color skies[][2] = { { 0xFF3A1418, 0xFFE07030 }, { 0xFF10201C, 0xFF58A078 },
                { 0xFF1C1430, 0xFF9070C8 } };
            Image picture(width, height);
            Draw(picture, { 0, 0, width, height },
                [&](float x, float y) -> Color
                {
                    const float ridge = 120 + 12 * std::sin(x * 0.018f + float(kind)) + 5 * std::sin(x * 0.06f);
                    // Distance from the middle of a strip 62 wide, from -31 to 31, so the shape
                    // below repeats along the ridge. Each kind shifts the strips by half their
                    // width.
                    const float across = std::fmod(x + 31 * float(kind), 62.f) - 31;
                    // Height above the ridge. Kind 0 is 26 high and reaches the ground about 17
                    // from its middle, kind 1 is a block 20 high, and kind 2 is a spike 34 high
                    // and about 11 wide to each side.
                    const float shape = kind == 0   ? 26 - std::abs(across) * 1.5f
                                        : kind == 1 ? (std::abs(across) < 6 ? 20.f : 0.f)
                                                    : 34 - std::abs(across) * 3;
                    // Without the max, the negative heights between two shapes would cut into the
                    // land. The ridge can lie as low as y 137, where the share is 1.05; that still
                    // fits, as the brightest channel only goes from 0xE0 to about 233.
                    return y > ridge - std::max(shape, 0.f) ? 0xFF0C0E14
                                                            : Between(skies[kind][0], skies[kind][1], y / 130);
                });
            return picture;
        }

        Image Towers()
        {
            // Cell 30 is column 2 of the last row.
            constexpr int32_t width = 73, height = 41, columns = 7, rows = 5, kMill = 30; // the one that stands first
            Image picture(columns * width, rows * height);
            for (int32_t i = 0; i < columns * rows; i++)
                Draw(picture,
                    { i % columns * width, i / columns * height, (i % columns + 1) * width,
                        (i / columns + 1) * height },
                    [&](float x, float y) -> Color
                    {
                        // Four heights and three widths repeat together only after twelve cells.
                        // Cell 5 has its top at 8 + 3 = 11 and half a width of 6 + 4 = 10.
                        const float top = 8 + float(i % 4) * 3, half = 6 + float(i % 3) * 2;
                        const float fromMiddle = std::abs(x - width / 2.f);
                        if (i == kMill)
                        {
                            const float side = x - width / 2.f, up = y - 15; // from the hub
                            // Zero on both diagonals through the hub, which gives four sails from
                            // one expression. The length test then cuts them off at 19.
                            const float turned = std::abs(std::abs(side) - std::abs(up));
                            if (turned < 2.4f && std::hypot(side, up) < 19)
                                return turned < 0.9f ? 0xFF4A3A28 : 0xFFE8DFC8;
                            // The body widens downwards, from nearly 6 to each side at y 11 to
                            // nearly 10 at y 34, where the ground begins.
                            return y > 34                             ? 0xFF2A3A24
                                   : y > 11 && fromMiddle < 4 + y / 6 ? 0xFF9A7A58
                                                                      : Between(0xFF1C2A48, 0xFF8A9CC0, y / 41);
                        }
                        // The top five pixels stand out by 3 to each side as a crown. The tower is
                        // chosen before the ground below, so it reaches down to the cell's edge.
                        const bool isTower = y > top && fromMiddle < half + (y < top + 5 ? 3 : 0);
                        // Each 12 pixels of height hold 7 of wall and then 5 of window. Testing
                        // isTower first keeps y - top above zero for the remainder.
                        const bool isWindow = isTower && fromMiddle < 2 && std::fmod(y - top, 12.f) > 7;
                        return isWindow  ? 0xFFFFD880
                               : isTower ? 0xFF7A7468
                               : y > 34  ? 0xFF2A3A24
                                         : Between(0xFF1C2A48, 0xFF8A9CC0, y / 41);
                    });
            return picture;
        }

        // Rays of light, which fade away from their middle.
        Image Glory(Color color)
        {
            constexpr int32_t size = 256, rays = 12;
            constexpr float middle = size / 2.f;
            Image picture(size, size);
            Draw(picture, { 0, 0, size, size },
                [=](float x, float y) -> Color
                {
                    // 1 at the middle of each side and about 1.41 in the corners, where the max
                    // below keeps the light from going negative.
                    const float away = std::hypot(x - middle, y - middle) / middle;
                    // The number of rays must be whole, or a seam would show on the left, where
                    // atan2 jumps from pi to -pi.
                    const float ray = 0.5f + 0.5f * std::sin(rays * std::atan2(y - middle, x - middle));
                    const float light = std::max(0.f, 1 - away) * (0.35f + 0.65f * ray);
                    // The light goes into alpha alone, and the alpha of the given colour is
                    // dropped. Halfway out on the crest of a ray, light is 0.5 and alpha 127.
                    return Color(light * 255) << 24 | (color & 0xFFFFFF);
                });
            return picture;
        }

        // Stops at the first file that fails. The second colour serves twice, as a flat picture
        // and for the picture model.
        bool WriteGlories()
        {
            constexpr Color colors[] = { 0xFFB0C8FF, 0xFFFFD880, 0xFFFF9060 };
            return SaveTga(kGloryArt.file, Glory(colors[0])) &&
                   SaveTga(u"dui/image/image_399x539_YS_07.tga", Glory(colors[1])) &&
                   SaveTga(u"dui/image/image_360x539_YS_08.tga", Glory(colors[2])) &&
                   SavePictureModel(u"CorpsSolEffect_ComposeStart", Glory(colors[1]), 30);
        }

        // Into the jar from above, four times for a button's looks: the deeper one climbs, the less light arrives.
        Image IntoJar(const JarFloor& floor)
        {
            constexpr int32_t size = 64;
            constexpr float brightness[] = { 0.85f, 1, 0.7f, 0.4f };
            // The depth comes from the address, so the argument must be an element of kJarFloors
            // itself; a copy would give a meaningless number. It also picks the numeral below, so
            // there can be three floors at most.
            const auto depth = int32_t(&floor - kJarFloors);
            Image picture(4 * size, size);
            for (int32_t look = 0; look < 4; look++)
            {
                const Rect place{ look * size, 0, (look + 1) * size, size };
                Draw(picture, place,
                    [=](float x, float y) -> Color
                    {
                        const float away = std::hypot(x - size / 2.f, y - size / 2.f), wall = 30 - away;
                        if (wall < 0)
                            return 0;
                        const float ring = 0.5f + 0.5f * std::cos(away * 0.9f);
                        // The outer 5 pixels are an evenly lit rim. Further in, the light fades
                        // towards the middle and loses a quarter with each floor: depth 2, on a
                        // ring's crest and halfway in, gives 0.45 * 0.5 * 0.5, about 0.11.
                        const float light =
                            wall < 5 ? 0.9f : (0.25f + 0.2f * ring) * (1 - 0.25f * float(depth)) * away / 25;
                        return Between(0xFF0C0806, 0xFFF0D8A8, light * brightness[look]);
                    });
                static constexpr const char16_t* numbers[] = { u"I", u"II", u"III" };
                Write(picture, place, numbers[depth],
                    { .height = 22, .top = 0xFFFFF0C8, .bottom = kGold, .edge = 0xFF14100C });
            }
            return picture;
        }

        bool WriteContentsArt()
        {
            // This chain stops at its first failure, but the &= lines below still run their right
            // side, so one bad file doesn't keep the later ones from being written.
            bool good = SaveTga(kStageArt.file, Stage()) && SaveTga(u"NGImg/CorpsImage1.tga", Banners()) &&
                        SaveTga(u"dui/image/image_80x95_YS_02.tga", Place(true)) &&
                        SaveTga(u"dui/image/image_80x95_YS_02_1.tga", Place(false));
            good &= WriteGlories();
            good &= platform::MakeFolders(u"LANG/eng/DUI/Image") &&
                    SaveTga(u"LANG/eng/DUI/Image/roma_30all_495x185.tga", Towers());
            for (int32_t kind = 0; kind < 3; kind++)
                good &= SaveTga(Format(u"DUI/Demo/Invasion%d.tga", kind), Invasion(kind));
            for (int32_t floor = 0; floor < std::ssize(kJarFloors); floor++)
                good &= SaveTga(Format(u"DUI/Demo/Jar%d.tga", floor), IntoJar(kJarFloors[floor]));
            for (int32_t corps = 0; corps < 3; corps++)
                good &= SaveTga(Format(u"Dui/image/image_237x183_GunDan_011_%02d.tga", corps), Medals(corps));
            return good;
        }
        DEMO_PART(ContentsArt, WriteContentsArt);
    }
}
