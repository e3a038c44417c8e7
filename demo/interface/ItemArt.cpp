// The icons of the demo world's items, and the places that bags put them into.
#include "demo/interface/ItemArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/ClothesIcons.h"
#include "demo/interface/FishingArt.h"
#include "demo/interface/ItemIcon.h"
#include "demo/interface/LightCells.h"

#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        // The blade rises at 45 degrees from { 12, 28 }, so a length of 17 puts the tip at { 29,
        // 11 } and 21 puts it at { 33, 7 }.
        void Sword(const Icon& icon, Color hilt, int32_t length, float width)
        {
            const Point tip{ 12 + length, 28 - length };
            icon.Line({ 12, 28 }, tip, width, kEdge);
            // The same line again, 2 narrower, leaves a dark rim of one pixel on each side. The
            // width must therefore be more than 2.
            icon.Line({ 12, 28 }, tip, width - 2, kBlade);
            // The guard crosses the blade at a right angle, with its middle where the blade
            // starts.
            icon.Line({ 8, 24 }, { 16, 32 }, 3, hilt);
            icon.Line({ 6, 34 }, { 10, 30 }, 3, kWood);
        }

        // The size is the radius of the belly, which always rests on 36 and is centred on 20. Size
        // 10 fills 10 to 30 across and 16 to 36 down; size 13 fills 7 to 33 and 10 to 36. Cork and
        // neck stay where they are, so below 9 the belly would no longer reach the neck, which
        // ends at 18.
        void Potion(const Icon& icon, int32_t size)
        {
            const int32_t left = 20 - size;
            icon.Box({ 16, 4, 24, 8 }, kWood, kDarkWood, 1);
            icon.Box({ 17, 7, 23, 18 }, 0xFFDDE6EE, 0xFF9DB0BF, 1);
            icon.Disc({ left, 36 - 2 * size, left + 2 * size, 36 }, 0xFFE0473C, 0xFF7A1E18);
            // A glint 5 wide, set 4 in from the left and the top of the belly's bounds, so that it
            // moves along with the size.
            icon.Disc({ left + 4, 40 - 2 * size, left + 9, 45 - 2 * size }, 0xFFFFB3A8, 0xFFE0473C);
        }

        // The stone is the same for every ore; the two colours go to the veins alone, which are
        // painted over the lumps.
        void Ore(const Icon& icon, Color light, Color dark)
        {
            for (const Rect& lump : { Rect{ 6, 16, 24, 34 }, Rect{ 17, 8, 33, 24 }, Rect{ 20, 20, 35, 35 } })
                icon.Disc(lump, 0xFF6E675F, kDeep);
            for (const Point& vein : { Point{ 12, 22 }, Point{ 24, 14 }, Point{ 27, 27 }, Point{ 18, 28 } })
                icon.Disc({ vein.x, vein.y, vein.x + 5, vein.y + 5 }, light, dark);
        }

        void Star(const Icon& icon, Color light, Color dark)
        {
            icon.Fill(
                [=](float x, float y) -> Color
                {
                    // Angles are shifted by a quarter turn, so that 0 points straight up and one
                    // of the five points does, too.
                    constexpr float points = 5, turn = 1.5708f;
                    const float from = std::hypot(x - 20, y - 21), angle = std::atan2(y - 21, x - 20) + turn;
                    // The outline swings between 17 at a point and 7 in the notch between two,
                    // which puts the upper tip at y 4.
                    const float edge = 12 + 5 * std::cos(points * angle);
                    // From outside to inside: nothing, a dark rim one pixel wide, the dark body,
                    // and a light core within 55 percent of the outline, which repeats the star's
                    // shape. In the very middle the angle means nothing, but the distance of 0
                    // makes it light in any case.
                    return from > edge + 1 ? kClear : from > edge ? kDeep : from < edge * 0.55f ? light : dark;
                });
            // The white glint is centred on { 18, 18 }, a little up and left of the star's middle.
            icon.Disc({ 15, 15, 21, 21 }, 0xFFFFFFFF, light);
        }

        // A paw on a string.
        void Charm(const Icon& icon, Color fur)
        {
            // Both ends of the string meet at { 20, 15 }, below the upper edge of the disc that
            // follows, which hides the knot.
            for (const int32_t end : { 11, 29 })
                icon.Line({ end, 4 }, { 20, 15 }, 2, kLeather);
            icon.Disc({ 7, 12, 33, 38 }, kBrass, kDeep);
            // Three pixels smaller all round, so that the brass disc beneath is left as a ring.
            icon.Disc({ 10, 15, 30, 35 }, fur, kBright);
            // The large pad, then four toes that mirror each other about x 20.
            for (const Rect& pad : { Rect{ 15, 25, 25, 33 }, Rect{ 12, 20, 16, 26 }, Rect{ 16, 17, 20, 23 },
                     Rect{ 20, 17, 24, 23 }, Rect{ 24, 20, 28, 26 } })
                icon.Disc(pad, 0xFFFFFFFF, 0xFFF4F0E6);
        }

        // Paints every icon onto one sheet. Positions count from the corner of the icon's own
        // place, with 20 as its middle, and the parts cover each other in the order in which they
        // are drawn, so moving a line can hide a detail.
        Image DrawSheet()
        {
            // Room for ten by twelve icons of 40 by 40, the size in the name of the file that
            // WriteItemArt saves it to.
            Image sheet(400, 480);
            const auto icon = [&](ItemIcon number) { return Icon(sheet, number); };

            Sword(icon(kIconSword), kBrass, 17, 4);
            Sword(icon(kIconKnightSword), kBright, 21, 6);
            icon(kIconSpear).Line({ 7, 33 }, { 28, 12 }, 2.5f, kWood);
            icon(kIconSpear).Line({ 26, 14 }, { 33, 7 }, 5, kBlade);
            // The wood is a quarter of a ring around { 8, 32 } with a radius of 25, from { 8, 7 }
            // to { 33, 32 }; the string below joins those two ends.
            icon(kIconBow).Fill(
                [](float x, float y) -> Color
                {
                    const float from = std::hypot(x - 8, y - 32);
                    if (x < 8 || y > 32)
                        return kClear;
                    // The wood reaches 2 to either side of the radius, and one more pixel makes
                    // the dark rim.
                    return std::abs(from - 25) < 2 ? kWood : std::abs(from - 25) < 3 ? kDeep : kClear;
                });
            icon(kIconBow).Line({ 9, 7 }, { 33, 31 }, 0.5f, kBlade);
            icon(kIconMusket).Line({ 13, 25 }, { 36, 4 }, 3.4f, kEdge); // barrel, stock, lock and trigger
            // As with the swords, a narrower light line on a dark one gives the barrel a rim of
            // one pixel.
            icon(kIconMusket).Line({ 13, 25 }, { 36, 4 }, 1.4f, kBlade);
            icon(kIconMusket).Line({ 12, 28 }, { 28, 13 }, 2.6f, kWood);
            icon(kIconMusket).Line({ 4, 32 }, { 12, 27 }, 7, kWood);
            icon(kIconMusket).Line({ 4, 36 }, { 5, 30 }, 3, kDarkWood);
            icon(kIconMusket).Line({ 14, 22 }, { 17, 18 }, 2.6f, kBrass);
            icon(kIconMusket).Line({ 16, 28 }, { 18, 31 }, 1.4f, kBrass);
            icon(kIconStaff).Line({ 8, 34 }, { 28, 12 }, 3, kWood);
            // The orb goes over the end of the shaft at { 28, 12 }.
            icon(kIconStaff).Disc({ 23, 5, 35, 17 }, 0xFF8FE0FF, 0xFF2C6E96);

            // The upper part of an ellipse around { 20, 26 }, 13 to the side and 17 up, lighter on
            // its left half. It is cut off at 27, and the brim drawn next, from 25 to 31, hides
            // the cut.
            icon(kIconCap).Fill(
                [](float x, float y) -> Color
                {
                    const float round = std::hypot((x - 20) / 13, (y - 26) / 17);
                    return y > 27 || round > 1.06f ? kClear : round > 1 ? kDeep : x < 20 ? kLeather : kDarkLeather;
                });
            icon(kIconCap).Box({ 5, 25, 35, 31 }, kLeather, kDarkLeather);
            icon(kIconJerkin).Box({ 10, 7, 30, 35 }, kLeather, kDarkLeather, 5);
            // The sleeves overlap the body by 2 pixels on each side, so they have to follow it.
            icon(kIconJerkin).Box({ 4, 8, 12, 21 }, kLeather, kDarkLeather, 4);
            icon(kIconJerkin).Box({ 28, 8, 36, 21 }, kLeather, kDarkLeather, 4);
            icon(kIconJerkin).Line({ 20, 11 }, { 20, 31 }, 1, kBrass);
            // Gloves, trouser legs and boots come in pairs, so one loop draws the left at 5 and
            // the right at 21. The second is a copy and not a mirror image: both boots point to
            // the right.
            for (const int32_t x : { 5, 21 })
            {
                icon(kIconGloves).Box({ x, 12, x + 14, 26 }, kLeather, kDarkLeather, 5);
                icon(kIconGloves).Box({ x + 2, 25, x + 12, 34 }, kDarkLeather, kDarkLeather, 2);
                icon(kIconTrousers).Box({ x + 3, 12, x + 13, 36 }, kLeather, kDarkLeather, 3);
                icon(kIconBoots).Box({ x + 1, 8, x + 10, 30 }, kLeather, kDarkLeather, 3);
                icon(kIconBoots).Box({ x + 1, 27, x + 15, 35 }, kDarkLeather, kDarkWood, 4);
            }
            // After the legs, since the waistband covers their upper ends, which start at 12, and
            // joins the two.
            icon(kIconTrousers).Box({ 8, 5, 34, 14 }, kLeather, kLeather, 3);

            icon(kIconWhetstone).Box({ 5, 14, 35, 27 }, 0xFFB9C2C9, 0xFF6B7883, 3);
            icon(kIconWhetstone).Line({ 9, 18 }, { 30, 18 }, 1, 0xFFE6ECF0);
            icon(kIconMendingKit).Box({ 6, 15, 34, 34 }, kLeather, kDarkLeather, 5);
            icon(kIconMendingKit).Line({ 13, 15 }, { 27, 15 }, 3, kDarkLeather);
            icon(kIconMendingKit).Line({ 12, 29 }, { 26, 9 }, 2.5f, kBlade);
            icon(kIconChisel).Line({ 8, 32 }, { 20, 20 }, 6, kWood);
            icon(kIconChisel).Line({ 20, 20 }, { 33, 7 }, 4, kBlade);

            icon(kIconHide).Box({ 10, 8, 30, 33 }, kLeather, kDarkLeather, 6);
            // Four small pieces at the corners turn the plain box into the outline of a skin.
            for (const int32_t x : { 7, 27 })
                for (const int32_t y : { 6, 27 })
                    icon(kIconHide).Box({ x, y, x + 7, y + 8 }, kLeather, kDarkLeather, 3);
            icon(kIconHide).Line({ 20, 11 }, { 20, 30 }, 0.5f, kDarkLeather);
            // Three logs 8 apart, the middle one lighter to tell it from its neighbours; the disc
            // is the sawn end and covers the end of the line.
            for (const int32_t y : { 13, 21, 29 })
            {
                icon(kIconWood).Line({ 9, y }, { 31, y }, 6, y == 21 ? 0xFFD9B98A : 0xFFC79F6A);
                icon(kIconWood).Disc({ 28, y - 3, 34, y + 3 }, 0xFFF0DDB4, kWood);
            }
            icon(kIconHerbs).Line({ 20, 35 }, { 20, 14 }, 1.5f, 0xFF4E7A34);
            for (const Rect& leaf : { Rect{ 7, 8, 19, 18 }, Rect{ 21, 8, 33, 18 }, Rect{ 9, 19, 19, 28 },
                     Rect{ 21, 19, 31, 28 }, Rect{ 15, 3, 25, 13 } })
                icon(kIconHerbs).Disc(leaf, 0xFF8CC45A, 0xFF3F6E2C);
            icon(kIconFlour).Box({ 8, 12, 32, 36 }, 0xFFEFE6D0, 0xFFC9B998, 8);
            icon(kIconFlour).Box({ 12, 5, 28, 14 }, 0xFFD8CBB0, 0xFFEFE6D0, 4);
            icon(kIconFlour).Line({ 12, 13 }, { 28, 13 }, 1.5f, kWood);
            icon(kIconTools).Line({ 9, 33 }, { 25, 13 }, 3.5f, kWood);
            // The hammer's head is a short, thick line across the end of the handle at { 25, 13 }.
            icon(kIconTools).Line({ 18, 8 }, { 31, 18 }, 8, kEdge);
            icon(kIconTools).Line({ 31, 33 }, { 17, 22 }, 3, kBrass);
            icon(kIconKit).Box({ 5, 12, 35, 35 }, 0xFFB98A54, kDarkWood, 3);
            icon(kIconKit).Box({ 5, 12, 35, 19 }, 0xFFCFA36B, kWood, 3);
            // The ribbon runs down the middle, and the two discs of its bow meet at x 20.
            icon(kIconKit).Line({ 20, 13 }, { 20, 34 }, 2, kBright);
            icon(kIconKit).Disc({ 16, 7, 20, 12 }, kBright, kBrass);
            icon(kIconKit).Disc({ 20, 7, 24, 12 }, kBright, kBrass);
            icon(kIconAwl).Line({ 8, 32 }, { 17, 23 }, 7, kWood);
            icon(kIconAwl).Line({ 17, 23 }, { 33, 7 }, 2, kBlade);
            icon(kIconAwl).Disc({ 25, 22, 34, 31 }, 0xFFFF9AB0, 0xFFB02048);
            icon(kIconCube).Box({ 7, 7, 33, 33 }, 0xFF4C5C8C, 0xFF28325A, 4);
            // Both loops run over the same two values, so x == y picks one diagonal: the squares
            // at { 10, 10 } and { 21, 21 } are gold, the other two blue.
            for (const int32_t x : { 10, 21 })
                for (const int32_t y : { 10, 21 })
                    icon(kIconCube).Box(
                        { x, y, x + 9, y + 9 }, x == y ? kBright : 0xFF8FE0FF, x == y ? kBrass : 0xFF2C6E96, 2);

            for (const Rect& lump : { Rect{ 7, 15, 23, 31 }, Rect{ 18, 8, 34, 22 }, Rect{ 20, 21, 33, 33 } })
                icon(kIconAmber).Disc(lump, 0xFFFFC861, 0xFFB8681A);
            icon(kIconSalt).Box({ 9, 9, 31, 33 }, 0xFFFFFFFF, 0xFFC3D0DC, 2);
            icon(kIconSalt).Line({ 13, 13 }, { 27, 29 }, 1, 0xFFE9F0F6);
            icon(kIconSilk).Box({ 7, 13, 27, 36 }, 0xFFD45C8E, 0xFFF3A3C2, 1); // what hangs from the roll
            icon(kIconSilk).Box({ 13, 13, 20, 36 }, 0xFFB03C72, 0xFFE088B0, 1);
            // The roll reaches down to 17 and so covers the upper edge of the cloth, which begins
            // at 13.
            icon(kIconSilk).Box({ 4, 5, 34, 17 }, 0xFFF3A3C2, 0xFF9A2C62, 5);
            icon(kIconSilk).Disc({ 26, 5, 38, 17 }, 0xFFF8C8DC, 0xFF8A2458);
            icon(kIconSilk).Disc({ 30, 9, 34, 13 }, 0xFFC9A66B, 0xFF6E4524);
            icon(kIconPepper).Box({ 8, 14, 32, 36 }, 0xFFB58C5A, 0xFF7A5632, 8);
            // The corns are drawn after the sack and spill over its upper edge at 14.
            for (const Point& corn :
                { Point{ 11, 8 }, Point{ 17, 5 }, Point{ 23, 8 }, Point{ 14, 12 }, Point{ 20, 11 } })
                icon(kIconPepper).Disc({ corn.x, corn.y, corn.x + 6, corn.y + 6 }, 0xFF5A4438, kDeep);

            icon(kIconPicture).Box({ 5, 7, 35, 33 }, kBright, kBrass, 2);
            // Sky and ground meet at 22 and leave 4 pixels of the frame on every side.
            icon(kIconPicture).Box({ 9, 11, 31, 22 }, 0xFF9CC8E8, 0xFFF3D9A4, 0);
            icon(kIconPicture).Box({ 9, 22, 31, 29 }, 0xFF6E9A48, 0xFF3F6E2C, 0);

            icon(kIconTicket).Box({ 4, 12, 36, 29 }, 0xFFF6E3B0, 0xFFD9B566, 3);
            icon(kIconTicket).Line({ 27, 14 }, { 27, 27 }, 0.5f, kWood);
            icon(kIconTicket).Disc({ 11, 16, 20, 25 }, 0xFFE0473C, 0xFF7A1E18);

            // Three coins below, 9 apart and 15 wide, so that they overlap by 6; coins 3 and 4 lie
            // 9 higher, above the first two, and are painted over them. Coin 4 starts at { 13, 11
            // }.
            for (int32_t coin = 0; coin < 5; coin++)
                icon(kIconCoins)
                    .Disc({ 4 + coin % 3 * 9, 20 - coin / 3 * 9, 19 + coin % 3 * 9, 35 - coin / 3 * 9 }, 0xFFF2C84B,
                        0xFF8A6420);

            Star(icon(kIconEmber), 0xFFFFB070, 0xFFD0381C);
            Star(icon(kIconFrost), 0xFFD8F4FF, 0xFF3C84C8);
            Star(icon(kIconDawn), 0xFFFFF4C0, 0xFFE0A020);

            Potion(icon(kIconPotion), 10);
            Potion(icon(kIconLargePotion), 13);
            icon(kIconSalve).Box({ 9, 14, 31, 35 }, 0xFFE8E2CE, 0xFFA79C7C, 5); // a pot with a cloth over it
            // The cloth is wider than the pot and covers its upper edge, from 14 to 16.
            icon(kIconSalve).Box({ 7, 8, 33, 16 }, 0xFF7FBF6A, 0xFF3F7A3A, 4);
            // The two bars are equally long and cross at { 20, 25 }.
            icon(kIconSalve).Line({ 15, 25 }, { 25, 25 }, 3, 0xFFC8362A);
            icon(kIconSalve).Line({ 20, 20 }, { 20, 30 }, 3, 0xFFC8362A);
            Ore(icon(kIconIron), 0xFFC2A284, 0xFF7A5A3E);
            Ore(icon(kIconSilver), 0xFFF2F6FC, 0xFF9AA8BC);
            icon(kIconBread)
                .Fill(
                    [](float x, float y) -> Color
                    {
                        const float round = std::hypot((x - 20) / 16, (y - 21) / 10);
                        // Slanting cuts that repeat every 9 pixels along x and are 2 wide, on the
                        // upper half only. At { 22, 15 } the sum is 31, which leaves 4 after
                        // division by 9, so this point lies in the middle of a cut.
                        const bool cut = std::abs(std::fmod(x + y * 0.6f, 9.f) - 4) < 1 && y < 20;
                        // The order matters: the outside and the rim are settled before the cuts,
                        // which would otherwise run across the outline.
                        return round > 1.07f ? kClear
                               : round > 1   ? kDeep
                               : cut         ? 0xFFF3D9A4
                               : y < 20      ? 0xFFD9A050
                                             : 0xFFA8702E;
                    });
            icon(kIconPack).Box({ 7, 13, 33, 36 }, kLeather, kDarkLeather, 8);
            // The same two colours the other way round set the flap off from the bag.
            icon(kIconPack).Box({ 12, 6, 28, 15 }, kDarkLeather, kLeather, 5);
            icon(kIconPack).Line({ 11, 15 }, { 29, 15 }, 2, kBrass);
            icon(kIconPack).Disc({ 17, 21, 23, 27 }, kBright, kBrass);
            icon(kIconBook).Box({ 7, 5, 33, 36 }, 0xFF3F6FA8, 0xFF24446E, 3);
            icon(kIconBook).Box({ 10, 30, 33, 35 }, 0xFFF6EED8, 0xFFD8CBA6, 1); // its pages, seen from below
            icon(kIconBook).Line({ 12, 8 }, { 12, 28 }, 1, kBrass);
            icon(kIconBook).Disc({ 18, 12, 28, 22 }, kBright, kBrass);
            Charm(icon(kIconFoxCharm), 0xFFC8601E);
            Charm(icon(kIconWolfCharm), 0xFF4E6078);
            // These three paint onto the same sheet after everything above, so an icon number used
            // here as well would be painted over.
            DrawHomeIcons(sheet);
            DrawFishIcons(sheet);
            DrawClothesIcons(sheet);
            return sheet;
        }

        // A picture that consists of a single box, filling it from edge to edge.
        Image Box(Size size, const BoxLook& look)
        {
            Image picture(size.width, size.height);
            DrawBox(picture, { 0, 0, size.width, size.height }, look);
            return picture;
        }

        // Draws the places, rows and bags that items are shown in and saves them along with the
        // sheet of icons. The looks come first because several pictures share them: a change to
        // place alters the single place, the cells and the quick bar together.
        bool WriteItemArt()
        {
            const BoxLook place{ 4, Fade(kDeep, 0.75f), Fade(0xFF232A36, 0.8f), Fade(kBrass, 0.5f), 1 };
            const BoxLook sheet{ 4, 0xF01E232D, 0xF01E232D, kBrass, 1 };
            const BoxLook chosen{ 4, 0, 0, 0xFFFF8A60, 3 }; // a rim, so that one sees what it is
            const BoxLook bag{ 6, Fade(0xFF262C38, 0.95f), Fade(0xFF1B202A, 0.95f), kBrass, 1 };
            const BoxLook closed{ 6, Fade(0xFF2A2B2E, 0.9f), Fade(0xFF1C1D20, 0.9f), 0xFF5A5B60, 1 };
            Image marks(45, 23); // one of several: free, chosen
            // The same empty ring twice; the right one then gets a smaller disc 3 pixels inside it
            // and so reads as chosen. The first 16 columns are left unpainted.
            for (const int32_t x : { 16, 31 })
                DrawDisc(marks, { x, 5, x + 13, 18 }, kDeep, kBrass);
            DrawDisc(marks, { 34, 8, 41, 15 }, kBright, kBrass);
            Image rows(220, 100);
            // The plain look above and the chosen one below, with 2 rows between them that belong
            // to neither.
            DrawBox(rows, { 0, 0, 220, 49 }, { 4, Fade(kDeep, 0.6f), Fade(0xFF232A36, 0.6f), Fade(kBrass, 0.4f), 1 });
            DrawBox(rows, { 0, 51, 220, 100 }, { 4, Fade(kBrass, 0.35f), Fade(kBrass, 0.2f), kBright, 1 });
            Image rewards(kRewardRowArt.width, kRewardRowArt.height);
            // Here the order is the reverse of the rows above: the bright look comes first.
            DrawBox(rewards, { 0, 0, 230, 49 }, { 4, Fade(kBrass, 0.35f), Fade(kBrass, 0.2f), kBright, 1 });
            DrawBox(rewards, { 0, 50, 230, 99 }, { 4, Fade(kDeep, 0.6f), Fade(0xFF232A36, 0.6f), kBrass, 1 });
            Image quickBar = Box({ 308, 36 }, sheet);
            // Ten places, from 4 to 274 in steps of 30; each is 28 wide, which leaves 2 between
            // neighbours. The next would start at 304 and run past the bar's 308.
            for (int32_t left = 4; left < 300; left += 30)
                DrawBox(quickBar, { left, 4, left + 28, 32 }, place);
            Image cells(kCellsArt.width, kCellsArt.height);
            Image lightCells(kLightCellsArt.width, kLightCellsArt.height);
            // Cells of 44 repeat every 46. The size of the dark picture alone bounds the loops, so
            // the light one gets its cells at the same spots and must keep the same size to be
            // filled alike.
            for (int32_t y = 0; y < cells.height; y += 46)
                for (int32_t x = 0; x < cells.width; x += 46)
                {
                    DrawBox(cells, { x, y, x + 44, y + 44 }, place);
                    DrawBox(lightCells, { x, y, x + 44, y + 44 }, { 4, 0xFFC9B98E, 0xFFB5A375, kBrass, 1 });
                }
            // Two rows of 184 each: the light one ends at 181, and the dark one, which borrows the
            // look of the bags, starts at 186.
            Image sets(594, 368);
            constexpr Color paper = 0xFFFFFFFF, stain = 0xFFF8F5EC; // what is not earned yet is written in grey
            DrawBox(sets, { 2, 2, 592, 181 }, { 6, paper, stain, kBrass, 1 });
            DrawBox(sets, { 474, 11, 584, 38 }, { 4, 0xFF0B0D11, 0xFF14171E, kBrass, 1 }); // and how much, in yellow
            DrawBox(sets, { 2, 186, 592, 366 }, bag);
            Image gauge(36, 3);
            // From white down to light grey, with no border given.
            DrawBox(gauge, { 0, 0, 36, 3 }, { 0, 0xFFFFFFFF, 0xFFC8C8C8 });
            // Saving stops at the first failure, and the files after it are not written. The sheet
            // of icons is drawn only here, as part of the chain, while sets is drawn once and goes
            // out under two names.
            return SaveTga(u"DUI/Image/ITEMIMG1_40X40_00_000.tga", DrawItemIcons()) &&
                   SaveTga(kPlaceArt.file, Box({ 44, 44 }, place)) && SaveTga(kCellsArt.file, cells) &&
                   SaveTga(kLightCellsArt.file, lightCells) && SaveTga(kSheetArt.file, Box({ 24, 24 }, sheet)) &&
                   SaveTga(u"DUI/Image/image_44X44_Item_01.tga", Box({ 44, 44 }, place)) &&
                   SaveTga(u"DUI/Image/image_inven_slot_select.TGA", Box({ 44, 44 }, chosen)) &&
                   SaveTga(u"DUI/Image/image_250x179_eternity_Bag_000.tga", Box({ 250, 179 }, bag)) &&
                   SaveTga(u"DUI/Image/image_250x179_die_Bag_000.tga", Box({ 250, 179 }, closed)) &&
                   SaveTga(kQuickBarArt.file, quickBar) && SaveTga(kChoiceArt.file, marks) &&
                   SaveTga(kPackRowArt.file, rows) && SaveTga(kRewardRowArt.file, rewards) &&
                   SaveTga(kSetRowArt.file, sets) && SaveTga(u"DUI/image/ui_itemcollection_atlas.tga", sets) &&
                   SaveTga(u"DUI/Image/image_36x3_character_slot_gage_000.tga", gauge);
        }
        DEMO_PART(ItemArt, WriteItemArt);
    }

    // Stands outside the unnamed namespace, so that other files can call it too. Nothing is kept
    // between calls: each one paints the whole sheet again, so a caller that needs it often should
    // hold on to the result.
    Image DrawItemIcons() { return DrawSheet(); }
}
