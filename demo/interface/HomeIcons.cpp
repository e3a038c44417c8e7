// Furniture, wallpaper and tiles on the sheet of items.
#include "demo/interface/ItemIcon.h"

#include <algorithm>
#include <cmath>

namespace demo
{
    // Each colour comes with a darker one of the same hue, and the calls below mostly pass the two
    // together.
    static constexpr Color kLinen = 0xFFF0E5CC, kLinenShade = 0xFFBFB294, kRed = 0xFFB5382F, kDarkRed = 0xFF7A221C,
                           kLeaf = 0xFF7FA15E, kDarkLeaf = 0xFF44603A, kClay = 0xFFB4684A, kDarkClay = 0xFF7A3F2A,
                           kGlow = 0xFFFFE09A;

    // Five stems fan out from the foot, each ending in a leaf; the middle one goes 3 further up.
    // For the plant, a foot of { 20, 22 } and a reach of 13 put that tip at { 20, 6 } and its disc
    // at 17 to 24 across and 3 to 10 down, so a much larger reach would leave the icon at the top.
    static void Leaves(const Icon& icon, Point foot, int32_t reach)
    {
        for (const Point& tip : { Point{ -reach, -reach / 2 }, Point{ reach, -reach / 2 }, Point{ -reach / 2, -reach },
                 Point{ reach / 2, -reach }, Point{ 0, -reach - 3 } })
        {
            // The stem comes first, so that the leaf covers its end.
            icon.Line(foot, { foot.x + tip.x, foot.y + tip.y }, 2, kDarkLeaf);
            icon.Disc(
                { foot.x + tip.x - 3, foot.y + tip.y - 3, foot.x + tip.x + 4, foot.y + tip.y + 4 }, kLeaf, kDarkLeaf);
        }
    }

    void DrawHomeIcons(platform::Image& sheet)
    {
        // Every call makes a fresh Icon on the same sheet, so the parts of one picture pile up in
        // the order of the calls, and later ones cover earlier ones.
        const auto icon = [&](ItemIcon number) { return Icon(sheet, number); };

        icon(kIconBed).Box({ 4, 8, 9, 34 }, kWood, kDarkWood, 2);
        icon(kIconBed).Box({ 33, 18, 37, 34 }, kWood, kDarkWood, 2);
        // The blanket overlaps both posts by a pixel, so that no gap shows between them.
        icon(kIconBed).Box({ 8, 19, 34, 29 }, kRed, kDarkRed, 2);
        icon(kIconBed).Box({ 8, 15, 17, 21 }, kLinen, kLinenShade, 2);

        icon(kIconChair).Box({ 10, 5, 14, 35 }, kWood, kDarkWood, 1);
        icon(kIconChair).Box({ 26, 20, 30, 35 }, kWood, kDarkWood, 1);
        icon(kIconChair).Box({ 10, 18, 30, 23 }, kWood, kDarkWood, 1);
        icon(kIconChair).Box({ 12, 7, 24, 11 }, kWood, kDarkWood, 1);

        icon(kIconSettle).Box({ 4, 9, 36, 24 }, kWood, kDarkWood, 3);
        icon(kIconSettle).Box({ 7, 20, 20, 27 }, kRed, kDarkRed, 2);
        icon(kIconSettle).Box({ 20, 20, 33, 27 }, kRed, kDarkRed, 2);
        icon(kIconSettle).Box({ 3, 16, 8, 34 }, kWood, kDarkWood, 2);
        icon(kIconSettle).Box({ 32, 16, 37, 34 }, kWood, kDarkWood, 2);

        icon(kIconTable).Box({ 7, 18, 11, 35 }, kWood, kDarkWood, 1);
        icon(kIconTable).Box({ 29, 18, 33, 35 }, kWood, kDarkWood, 1);
        icon(kIconTable).Box({ 3, 13, 37, 19 }, kWood, kDarkWood, 2);

        icon(kIconChest).Box({ 5, 18, 35, 34 }, kWood, kDarkWood, 2);
        // The lid reaches 2 pixels down over the body, and the clasp is painted last because it
        // lies across that seam.
        icon(kIconChest).Box({ 5, 8, 35, 20 }, kWood, kDarkWood, 7);
        icon(kIconChest).Box({ 17, 16, 23, 24 }, kBright, kBrass, 1);

        icon(kIconBookcase).Box({ 6, 4, 34, 36 }, kWood, kDarkWood, 2);
        // Each shelf is a hollow 8 high and begins 9 below the one before, which leaves one row of
        // wood as the board between them.
        for (const int32_t y : { 8, 17, 26 })
        {
            icon(kIconBookcase).Box({ 9, y, 31, y + 8 }, kDeep, kDeep, 0);
            // Five books of 4 pixels fill 10 to 30. Odd ones start a pixel lower, so that the tops
            // are uneven, and books 0 and 3 are green.
            for (int32_t book = 0; book < 5; book++)
                icon(kIconBookcase)
                    .Box({ 10 + book * 4, y + book % 2, 14 + book * 4, y + 8 }, book % 3 ? kClay : kLeaf,
                        book % 3 ? kDarkClay : kDarkLeaf, 0);
        }

        // The glow goes under the lantern. It is half strength at { 20, 21 } and fades to nothing
        // 19 pixels away: at 9.5 the factor is 0.25. Without std::max it would turn negative
        // further out.
        icon(kIconLantern)
            .Fill([](float x, float y) -> Color
                { return Fade(kGlow, 0.5f * std::max(0.f, 1 - std::hypot(x - 20, y - 21) / 19)); });
        icon(kIconLantern).Box({ 13, 12, 27, 31 }, kGlow, 0xFFE8A94A, 2);
        icon(kIconLantern).Box({ 11, 30, 29, 34 }, kDarkWood, kDeep, 1);
        icon(kIconLantern).Box({ 12, 8, 28, 13 }, kDarkWood, kDeep, 2);

        // Both pots follow their leaves; the vase's rim at 19 hides the foot of the stems at 20.
        Leaves(icon(kIconVase), { 20, 20 }, 10);
        icon(kIconVase).Box({ 14, 19, 26, 35 }, kClay, kDarkClay, 5);
        Leaves(icon(kIconPlant), { 20, 22 }, 13);
        icon(kIconPlant).Box({ 11, 23, 29, 36 }, kClay, kDarkClay, 3);

        icon(kIconPainting).Box({ 4, 8, 36, 32 }, kBright, kBrass, 2);
        icon(kIconPainting).Box({ 8, 12, 32, 28 }, 0xFFA9CBDD, 0xFF2F6173, 0);
        icon(kIconPainting).Disc({ 22, 13, 28, 19 }, kGlow, 0xFFE8A94A);

        icon(kIconRug).Box({ 4, 10, 36, 30 }, kLinen, kLinenShade, 1);
        // Stripes 5 wide with 3 of linen between them.
        for (const int32_t x : { 7, 15, 23 })
            icon(kIconRug).Box({ x, 10, x + 5, 30 }, kRed, kDarkRed, 0);

        icon(kIconPostBox).Box({ 18, 20, 22, 36 }, kWood, kDarkWood, 0);
        icon(kIconPostBox).Box({ 8, 8, 32, 24 }, kRed, kDarkRed, 4);
        icon(kIconPostBox).Line({ 13, 15 }, { 27, 15 }, 1.5f, kLinen);

        // Walls, then a roof of 11 lines that loses a pixel at each end per row, then a door. For
        // the cottage, 11 to 30, the roof narrows from 8 to 32 at the eaves to 18 to 22 at the
        // ridge. The walls must be at least 15 wide, or the upper lines would cross over, and must
        // enclose the door, which stays at 18 to 23.
        const auto house = [&](ItemIcon number, int32_t left, int32_t right)
        {
            const Icon at = icon(number);
            at.Box({ left, 18, right, 35 }, kLinen, kLinenShade, 1);
            for (int32_t row = 0; row < 11; row++)
                at.Line({ left - 3 + row, 18 - row }, { right + 2 - row, 18 - row }, 1.5f, row % 3 ? kRed : kDarkRed);
            at.Box({ 18, 26, 23, 35 }, kWood, kDarkWood, 0);
        };
        house(kIconCottage, 11, 30);
        house(kIconManor, 5, 36);
        // The windows stand on both sides of the door; the cottage's walls are too narrow for
        // them.
        for (const int32_t x : { 9, 28 })
            icon(kIconManor).Box({ x, 22, x + 5, 27 }, kGlow, kDarkWood, 0);

        icon(kIconPaper).Box({ 7, 8, 28, 34 }, 0xFF9DB4C8, 0xFF7E97AE, 1);
        for (const int32_t x : { 11, 17, 23 })
            icon(kIconPaper).Box({ x, 8, x + 2, 34 }, 0xFF3F5F86, 0xFF3F5F86, 0);
        // The roll is painted last, over the right edge of the sheet that hangs from it.
        icon(kIconPaper).Box({ 26, 6, 33, 36 }, kLinen, kLinenShade, 4);

        // Nine tiles of 10 pixels. As a row holds an odd number of them, the parity of the count
        // alternates downwards as well as across, which gives a chequered pattern with clay in the
        // corners and the middle.
        for (int32_t tile = 0; tile < 9; tile++)
            icon(kIconTiles)
                .Box({ 5 + tile % 3 * 10, 5 + tile / 3 * 10, 15 + tile % 3 * 10, 15 + tile / 3 * 10 },
                    tile % 2 ? kLinen : kClay, tile % 2 ? kLinenShade : kDarkClay, 1);
    }
}
