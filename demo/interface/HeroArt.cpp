/*
 * Paints sheets of weapons, job buttons, struck places, turning buttons and portraits, and a
 * plate, and saves them as TGA files. Weapons are lists of strokes from which DrawWeapon works out
 * every pixel, so one list serves icons, small marks and buttons alike. Most painters place things
 * by index, so the order of a table decides where a picture lies. WriteHeroArt stops at the first
 * sheet that fails to save. DrawTradeWeapon draws the same strokes into a picture given to it.
 */
#include "demo/interface/HeroArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/models/FigureShape.h"
#include "demo/world/Heroes.h"

#include <cmath>
#include <span>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kClear = 0, kDeep = 0xFF14171E, kSteel = 0xFFDCE4EE, kIron = 0xFF8794A8, kWood = 0xFF9A6A3C,
                        kDarkWood = 0xFF5C3A1E, kGold = 0xFFE6CC8A, kBrass = 0xFF9C8350, kGlow = 0xFF8FE0FF,
                        kWater = 0xFF2C6E96, kCord = 0xFFE8E0CC;

        // Weapons are drawn with strokes, each light on one side, in a square of 100 x 100.
        struct Stroke
        {
            // The two ends must differ, for DrawWeapon divides by the squared length; even a mere
            // dot, the sword's last stroke, runs from 14, 86 to 13, 87.
            float fromX, fromY, toX, toY;
            // Measured from the middle line to the side, so a stroke is twice as thick. They
            // change evenly along it: the sword's first goes from 6 to 2.4 and has 4.2 halfway.
            float fromWidth, toWidth;
            Color light, dark;
        };

        constexpr Stroke kSword[] = { { 28, 72, 86, 14, 6, 2.4f, kSteel, kIron },
            { 17, 61, 39, 83, 3, 3, kGold, kBrass }, { 28, 72, 15, 85, 3, 3, kWood, kDarkWood },
            { 14, 86, 13, 87, 4.5f, 4.5f, kGold, kBrass } };
        constexpr Stroke kSpear[] = { { 12, 88, 70, 30, 2.4f, 2.4f, kWood, kDarkWood },
            { 66, 34, 74, 26, 4, 7, kSteel, kIron }, { 74, 26, 91, 9, 7, 0.5f, kSteel, kIron } };
        constexpr Stroke kAxe[] = { { 18, 88, 74, 16, 3, 3, kWood, kDarkWood },
            { 60, 24, 84, 44, 9, 16, kSteel, kIron }, { 62, 22, 52, 14, 7, 3, kSteel, kIron } };
        constexpr Stroke kSaw[] = { { 44, 56, 88, 12, 9, 7, kSteel, kIron }, { 22, 78, 44, 56, 14, 12, kGold, kBrass },
            { 14, 66, 34, 88, 3, 3, kWood, kDarkWood } };
        constexpr Stroke kGun[] = { { 40, 52, 90, 18, 3.4f, 3, kSteel, kIron },
            { 12, 78, 48, 48, 8, 4, kWood, kDarkWood }, { 40, 60, 44, 68, 2, 2, kGold, kBrass } };
        // Six wooden strokes meet end to end with equal widths at the joints, so the bend shows no
        // step. The cord runs between their outer ends, 14, 30 and 70, 86, and has to move with
        // them.
        constexpr Stroke kBow[] = { { 14, 30, 26, 14, 1.6f, 2.2f, kWood, kDarkWood },
            { 26, 14, 50, 12, 2.2f, 3, kWood, kDarkWood }, { 50, 12, 74, 26, 3, 4, kWood, kDarkWood },
            { 74, 26, 88, 50, 4, 3, kWood, kDarkWood }, { 88, 50, 86, 74, 3, 2.2f, kWood, kDarkWood },
            { 86, 74, 70, 86, 2.2f, 1.6f, kWood, kDarkWood }, { 14, 30, 70, 86, 0.7f, 0.7f, kCord, kCord },
            { 24, 76, 84, 16, 1.3f, 1.3f, kGold, kBrass }, { 82, 18, 92, 8, 4, 0.5f, kSteel, kIron } };
        constexpr Stroke kCannon[] = { { 26, 70, 80, 24, 13, 15, kSteel, kIron },
            { 79, 25, 83, 21, 17, 17, kGold, kBrass }, { 24, 72, 18, 84, 5, 4, kWood, kDarkWood } };
        constexpr Stroke kGuitar[] = { { 44, 52, 86, 14, 3, 3, kWood, kDarkWood },
            { 34, 64, 44, 54, 17, 13, kGold, kBrass }, { 36, 62, 37, 61, 5, 5, kDarkWood, kDeep } };
        constexpr Stroke kStaff[] = { { 14, 88, 70, 28, 3, 3.6f, kWood, kDarkWood },
            { 66, 20, 80, 34, 2.6f, 2.6f, kGold, kBrass }, { 77, 21, 78, 20, 11, 11, kGlow, kWater } };
        // Weapons and JobButtons both place a weapon by its index here, so a new order moves cells
        // in both pictures.
        constexpr std::span<const Stroke> kWeapons[] = { kSword, kSpear, kAxe, kSaw, kGun, kBow, kCannon, kGuitar,
            kStaff };

        // Colours each pixel by its distance from the strokes. The area should be square, as its
        // width alone gives the scale for both directions: at 120 pixels each is 0.83 units, at 15
        // it is 6.67. Paleness pulls the strokes towards kIron but leaves the rim dark; mirroring
        // turns the light round along with the shape.
        void DrawWeapon(
            Image& picture, Rect area, std::span<const Stroke> weapon, float paleness = 0, bool mirrored = false)
        {
            const float scale = 100 / float(area.Width()), rim = 1.6f;
            Draw(picture, area,
                [&](float px, float py) -> Color
                {
                    const float x = mirrored ? 100 - px * scale : px * scale, y = py * scale;
                    bool isRim = false;
                    // Goes backwards because later strokes lie on top: the first one hit settles
                    // the pixel.
                    for (auto stroke = weapon.rbegin(); stroke != weapon.rend(); ++stroke)
                    {
                        const float alongX = stroke->toX - stroke->fromX, alongY = stroke->toY - stroke->fromY;
                        // How far along the stroke its nearest point lies, from 0 to 1. The clamp
                        // keeps that point between the ends and so makes them round.
                        const float share = std::clamp(((x - stroke->fromX) * alongX + (y - stroke->fromY) * alongY) /
                                                           (alongX * alongX + alongY * alongY),
                            0.f, 1.f);
                        const float awayX = x - stroke->fromX - alongX * share,
                                    awayY = y - stroke->fromY - alongY * share;
                        const float width = std::lerp(stroke->fromWidth, stroke->toWidth, share);
                        const float away = std::hypot(awayX, awayY);
                        if (away < width)
                        {
                            const float side = 0.5f + (awayX + awayY) / (2 * width); // light comes from the upper left
                            return Mix(Mix(stroke->light, stroke->dark, side), kIron, paleness);
                        }
                        // Only remembered, since an earlier stroke may still cover this point;
                        // thus the rim runs round the whole weapon and not between its strokes.
                        isRim |= away < width + rim;
                    }
                    return isRim ? kDeep : kClear;
                });
        }

        Image Weapons()
        {
            constexpr int32_t cell = 120, columns = 6;
            Image picture(kWeaponArt.width, kWeaponArt.height);
            for (int32_t i = 0; i < int32_t(std::size(kWeapons)); i++)
            {
                const Point at{ i % columns * cell, i / columns * cell };
                DrawWeapon(picture, { at.x, at.y, at.x + cell, at.y + cell }, kWeapons[i]);
            }
            return picture;
        }

        // Small ones, in the order in which raid groups have them.
        Image WeaponMarks()
        {
            // Not the order of kWeapons, so an index for one table is wrong for the other: the bow
            // is 3 here and 5 there.
            constexpr std::span<const Stroke> order[] = { kSword, kSpear, kAxe, kBow, kStaff, kSaw, kCannon, kGun,
                kGuitar };
            constexpr int32_t cell = 20, side = 15;
            Image picture(kWeaponMarkArt.width, kWeaponMarkArt.height);
            for (int32_t i = 0; i < int32_t(std::size(order)); i++)
                DrawWeapon(picture, { i * cell + 2, 0, i * cell + 2 + side, side }, order[i]);
            return picture;
        }

        Image JobButtons()
        {
            constexpr int32_t cell = 72, gap = 8;
            constexpr Color looks[][2] = { { 0xFF2A3140, kBrass }, { 0xFF1B202A, kGold }, { 0xFF6A522C, 0xFFF0D794 },
                { 0xFF202226, 0xFF45464A } }; // as buttons have them: free, pressed, chosen, not to be had
            Image picture(kJobArt.width, kJobArt.height);
            // A row for each weapon and a column for each look; the gap leaves the weapon 56 of 72
            // pixels.
            for (int32_t row = 0; row < int32_t(std::size(kWeapons)); row++)
                for (int32_t look = 0; look < int32_t(std::size(looks)); look++)
                {
                    const Rect area{ look * cell, row * cell, look * cell + cell, row * cell + cell };
                    DrawBox(picture, area, { 6, looks[look][0], kDeep, looks[look][1], 1.5f });
                    DrawWeapon(picture, { area.left + gap, area.top + gap, area.right - gap, area.bottom - gap },
                        kWeapons[row], look == 3 ? 0.8f : 0);
                }
            return picture;
        }

        // The enemy's places, three by three, seen from the hero below them.
        Image Patterns()
        {
            // Nine signs for each pattern, read line by line from the top left, so the last three
            // are the places nearest the hero. The second pattern strikes the middle of the
            // farthest line and the centre.
            constexpr const char* hit[] = { "....x....", ".x..x....", "...xxx...", "....x....", ".x..x..x.",
                ".x.......", "xxxxxxxxx", "....x....", ".x.xxx.x." };
            constexpr int32_t cell = 96, columns = 6, place = 26, step = 30;
            Image picture(kPatternArt.width, kPatternArt.height);
            for (int32_t i = 0; i < int32_t(std::size(hit)); i++)
                for (int32_t at = 0; at < 9; at++)
                {
                    // Three places at a step of 30 take 86 pixels and leave 5 on each side of the
                    // cell. Place 5 of pattern 7 starts at 96 + 5 + 60 = 161 across and 96 + 5 +
                    // 30 = 131 down.
                    const int32_t left = i % columns * cell + 5 + at % 3 * step,
                                  top = i / columns * cell + 5 + at / 3 * step;
                    const bool struck = hit[i][at] == 'x';
                    DrawBox(picture, { left, top, left + place, top + place },
                        { 4, struck ? 0xFFE0724C : 0xFF2A3140, struck ? 0xFF9A3A22 : 0xFF1B202A,
                            struck ? 0xFFFFC0A0 : 0xFF4A5468, 1 });
                }
            return picture;
        }

        // With the web that the chart of talents lies on.
        Image KindPlate()
        {
            constexpr float middleX = 160, middleY = 430, reach = 78, pi = 3.14159265f;
            Image picture(kKindPlateArt.width, kKindPlateArt.height);
            DrawBox(picture, { 0, 0, 320, 560 }, { 9, Fade(0xFF1A1F2A, 0.86f), Fade(0xFF12151C, 0.90f), kBrass, 1.2f });
            Draw(picture, { 20, 300, 300, 550 },
                [&](float px, float py) -> Color
                {
                    // Points come counted from the corner of the area, so 20 and 300 must change
                    // together with the rectangle above.
                    const float x = px + 20 - middleX, y = py + 300 - middleY;
                    const float angle = std::atan2(x, -y), corner = 2 * pi / 5;
                    const float off = angle - std::round(angle / corner) * corner; // from the nearest spoke
                    const float radius = std::hypot(x, y);
                    // Measures by pentagons instead of circles: on a spoke this is the radius
                    // itself, while 36 degrees off, in the middle of a side, a radius of about
                    // 63.1 already gives 78.
                    const float toEdge = radius * std::cos(pi / 5 - std::abs(off)) / std::cos(pi / 5);
                    if (toEdge > reach + 0.7f)
                        return kClear;
                    // Rings come at 26, 52 and 78; the second test keeps the centre, where the
                    // remainder is also near 0, from counting as one.
                    const bool ring = std::abs(std::remainder(toEdge, reach / 3)) < 0.6f && toEdge > 5;
                    const bool spoke = radius * std::abs(std::sin(off)) < 0.6f;
                    return ring || spoke ? Fade(kGold, toEdge > reach - 1 ? 0.8f : 0.28f) : Fade(kDeep, 0.55f);
                });
            return picture;
        }

        Image TurnButtons()
        {
            constexpr int32_t cell = 40;
            constexpr Color faces[] = { 0xFF2A3140, 0xFF1B202A, 0xFF3A465E, 0xFF202226 };
            Image picture(kTurnArt.width, kTurnArt.height);
            for (int32_t row = 0; row < 4; row++)
                for (int32_t look = 0; look < 4; look++)
                {
                    const Rect area{ look * cell, row * cell, look * cell + cell, row * cell + cell };
                    const Rect sign{ area.left + 12, area.top + 12, area.right - 12, area.bottom - 12 };
                    const Color color = look == 3 ? 0xFF55565A : kGold;
                    DrawBox(picture, area, { 19, faces[look], kDeep, kBrass, 1.2f });
                    if (row < 2)
                        DrawArrow(picture, sign, row == 0 ? Direction::Left : Direction::Right, color);
                    else
                    {
                        // Both signs need the level bar; the upright one makes a plus of row 2,
                        // and row 3 stays a minus.
                        DrawLine(picture, area, { 12, 20 }, { 28, 20 }, 3, color);
                        if (row == 2)
                            DrawLine(picture, area, { 20, 12 }, { 20, 28 }, 3, color);
                    }
                }
            return picture;
        }

        // Women's faces, their hair, and each hair in its colours; then the men's.
        Image Looks()
        {
            // Each half has a row of faces, one of undyed hair and three left for colours. A
            // fourth colour would run into the other half or out of the picture, as would an
            // eleventh column at the side.
            constexpr int32_t cell = 51, columns = 10, rowsOfSex = 5, colorRow = 2;
            Image picture(cell * columns, cell * rowsOfSex * 2);
            constexpr float hairAcross = 21, fromBehind = 2.2f; // where one haircut differs from another
            const auto put = [&](const FigureLook& look, int32_t column, int32_t row)
            {
                const bool isFace = row == 0 || row == rowsOfSex;
                const Image portrait =
                    isFace ? PaintPortrait(look, cell) : PaintPortrait(look, cell, hairAcross, fromBehind);
                for (int32_t y = 0; y < cell; y++)
                    for (int32_t x = 0; x < cell; x++)
                        picture.Set(column * cell + x, row * cell + y, portrait.At(x, y));
            };
            for (const HeroBody& body : GetHeroBodies())
            {
                // The first body fills the lower half and any other the upper, so the men must
                // come first, and a third body would paint over the second. Comparing addresses
                // needs GetHeroBodies to give the same list at each call.
                const int32_t first = &body == &GetHeroBodies().front() ? rowsOfSex : 0;
                // Counted apart, so heads and haircuts may be mixed in the list; each takes the
                // next column in rows of its own.
                int32_t faces = 0, hair = 0;
                for (const FigureChoice& choice : body.choices)
                {
                    FigureLook undyed = choice.look; // the colour is chosen below them: a plain brown
                    undyed.hair = 0x94785A;
                    if (choice.part == FigureChoice::Head)
                        put(undyed, faces++, first);
                    else
                    {
                        put(undyed, hair, first + 1);
                        FigureLook dyed = choice.look;
                        for (int32_t i = 0; i < int32_t(std::size(kHairColors)); i++)
                        {
                            dyed.hair = kHairColors[i];
                            put(dyed, hair, first + colorRow + i);
                        }
                        hair++;
                    }
                }
            }
            return picture;
        }

        bool WriteHeroArt()
        {
            return SaveTga(kWeaponArt.file, Weapons()) && SaveTga(kWeaponMarkArt.file, WeaponMarks()) &&
                   SaveTga(kJobArt.file, JobButtons()) && SaveTga(kPatternArt.file, Patterns()) &&
                   SaveTga(kKindPlateArt.file, KindPlate()) && SaveTga(kTurnArt.file, TurnButtons()) &&
                   SaveTga(u"DUI/Image/New_image_makecharshape_icon_51X51.tga", Looks());
        }
        DEMO_PART(HeroArt, WriteHeroArt);
    }

    // Looks the weapon up by its name and not by its place in kWeapons, so that order may change
    // freely. For a weapon that the table lacks, the picture stays as it was. The area should be
    // square, as for DrawWeapon.
    void DrawTradeWeapon(Image& picture, Rect area, FigureLook::Weapon weapon, bool mirrored)
    {
        static constexpr std::pair<FigureLook::Weapon, std::span<const Stroke>> arms[] = { { FigureLook::Sword,
                                                                                               kSword },
            { FigureLook::Spear, kSpear }, { FigureLook::Bow, kBow }, { FigureLook::Staff, kStaff } };
        for (const auto& [which, strokes] : arms)
            if (which == weapon)
                DrawWeapon(picture, area, strokes, 0, mirrored);
    }
}
