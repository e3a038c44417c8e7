/*
 * Paints the icons of clothes, saddles and small gear into a sheet that the caller owns, and does
 * not save it. Saddle, Hat and Coat hold the shapes that several icons share, and DrawClothesIcons
 * adds what sets each one apart. Later shapes cover earlier ones, so the order of calls matters.
 * The part at the end stands apart from the sheet and writes a mark to a file of its own.
 */
#include "demo/interface/ClothesIcons.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/ItemIcon.h"

#include <cmath>

namespace demo
{
    static constexpr Color kStraw = 0xFFE8C868, kDarkStraw = 0xFFB08A34, kFelt = 0xFF6A3A5E, kDarkFelt = 0xFF41203A,
                           kRedCloth = 0xFFC04038, kDarkRedCloth = 0xFF7A2420, kGreenCloth = 0xFF5E8A4A,
                           kDarkGreenCloth = 0xFF34552C, kFur = 0xFFD9742E, kDarkFur = 0xFF9A4A18, kGrey = 0xFF9AA0A8,
                           kDarkGrey = 0xFF5E646E, kWhite = 0xFFF4F0E6;

    // The two colours go to the cloth alone; seat, strap and stirrup look the same on each saddle.
    static void Saddle(const Icon& icon, Color light, Color dark)
    {
        icon.Box({ 6, 17, 34, 33 }, light, dark, 9); // the cloth below
        icon.Box({ 9, 12, 31, 22 }, kLeather, kDarkLeather, 6);
        icon.Box({ 8, 7, 14, 18 }, kLeather, kDarkLeather, 3);
        icon.Line({ 20, 22 }, { 20, 32 }, 1.5f, kDarkLeather);
        icon.Disc({ 17, 30, 24, 37 }, kBright, kBrass);
    }

    static void Hat(const Icon& icon, Color light, Color dark, Color band)
    {
        // The brim goes first, so that the crown stands on it. The band is as wide as the crown,
        // 12 to 28, and comes last to lie over both.
        icon.Disc({ 3, 19, 37, 33 }, light, dark);
        icon.Box({ 12, 8, 28, 27 }, light, dark, 6);
        icon.Box({ 12, 20, 28, 25 }, band, band, 0);
    }

    static void Coat(const Icon& icon, Color light, Color dark)
    {
        // Sleeves before the body, which then covers their inner edges: 10 to 13 on the left and
        // 27 to 30 on the right.
        icon.Box({ 5, 9, 13, 27 }, light, dark, 4);
        icon.Box({ 27, 9, 35, 27 }, light, dark, 4);
        icon.Box({ 10, 6, 30, 37 }, light, dark, 4);
    }

    void DrawClothesIcons(platform::Image& sheet)
    {
        // Gives an Icon for the number on the same sheet, so repeated calls for one number add to
        // the same picture.
        const auto icon = [&](ClothesIcon number) { return Icon(sheet, number); };

        Saddle(icon(kIconSaddle), kGrey, kDarkGrey);
        Saddle(icon(kIconFoxSaddle), kFur, kDarkFur);

        Hat(icon(kIconStrawHat), kStraw, kDarkStraw, kRedCloth);
        Hat(icon(kIconFeatherHat), kFelt, kDarkFelt, kBright);
        // After the hat, so that the feather lies over the band.
        icon(kIconFeatherHat).Line({ 27, 22 }, { 35, 5 }, 3, kWhite);

        Coat(icon(kIconFestiveCoat), kRedCloth, kDarkRedCloth);
        icon(kIconFestiveCoat).Line({ 20, 8 }, { 20, 35 }, 2, kBright);
        for (const int32_t y : { 13, 20, 27 })
            icon(kIconFestiveCoat).Disc({ 22, y, 26, y + 4 }, kBright, kBrass);
        Coat(icon(kIconCloak), kGreenCloth, kDarkGreenCloth);
        // The hood has to follow the coat, as it covers the collar; the clasp then lies on the
        // hood.
        icon(kIconCloak).Box({ 12, 3, 28, 15 }, kGreenCloth, kDarkGreenCloth, 7);
        icon(kIconCloak).Disc({ 17, 13, 23, 19 }, kBright, kBrass);

        // The ears come before the face, which hides their lower ends.
        icon(kIconFoxMask).Line({ 9, 16 }, { 8, 5 }, 6, kFur);
        icon(kIconFoxMask).Line({ 31, 16 }, { 32, 5 }, 6, kFur);
        icon(kIconFoxMask)
            .Fill(
                [](float x, float y) -> Color
                {
                    // Half the face's width: 15 at y 11, 7.5 at y 24 and about 1.2 at y 35.
                    const float half = 15 * (1 - (y - 11) / 26); // narrows to the snout
                    const float from = std::abs(x - 20);
                    // Tested from the outside in. At y 24 the fur reaches 3.75 from the middle,
                    // the white cheek 7.5 and the dark outline 8.5; beyond that it is clear.
                    return y < 11 || y > 35 || from > half + 1 ? kClear
                           : from > half                       ? kDeep
                           : from > half * 0.5f && y > 20      ? kWhite
                                                               : kFur;
                });
        for (const int32_t x : { 11, 24 })
            icon(kIconFoxMask).Disc({ x, 15, x + 5, 20 }, kDeep, kDeep);

        // The lenses span 4 to 18 and 22 to 36; the bridge below fills the gap between them.
        for (const int32_t x : { 4, 22 })
            icon(kIconSpectacles).Disc({ x, 14, x + 14, 28 }, 0xFFCFE6F2, kBrass);
        icon(kIconSpectacles).Line({ 18, 20 }, { 22, 20 }, 1.5f, kBrass);

        icon(kIconKey).Line({ 14, 26 }, { 33, 7 }, 3.5f, kBrass);
        icon(kIconKey).Line({ 28, 12 }, { 33, 17 }, 3, kBrass);
        icon(kIconKey).Line({ 23, 17 }, { 27, 21 }, 3, kBrass);
        icon(kIconKey).Disc({ 5, 21, 19, 35 }, kBright, kBrass);
        // The hole of the key's ring is dark paint, not a clear spot, so it must come after the
        // ring.
        icon(kIconKey).Disc({ 9, 25, 15, 31 }, kDeep, kDeep);

        for (const int32_t x : { 8, 23 })
        {
            icon(kIconEarrings).Disc({ x, 8, x + 9, 17 }, 0xFFF2F6FC, 0xFF9AA8BC);
            icon(kIconEarrings).Disc({ x, 18, x + 10, 31 }, 0xFF8FE0FF, 0xFF2C6E96);
        }
    }

    DEMO_PART(ShownMark,
        []
        {
            platform::Image mark(16, 16);
            DrawDisc(mark, { 0, 0, 16, 16 }, kBright, kBrass);
            // Lies in the middle of the brass disc and leaves a ring of 4 pixels around it.
            DrawDisc(mark, { 4, 4, 12, 12 }, kRedCloth, kDarkRedCloth);
            return SaveTga(kShownArt.file, mark);
        });
}
