// Pictures of the battleground and of the league's teams.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/world/VillageGround.h"

#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        // An alpha of E0, 224 of 255, lets a little of the ground through the dark fields; gold
        // and brass are opaque.
        constexpr Color kBrass = 0xFF9C8350, kGold = 0xFFE6CC8A, kNight = 0xE014171E, kSteel = 0xE0262C38;
        constexpr Color kRed = 0xFFE05A4A, kBlue = 0xFF4A7ADA;

        // The same field twice: free, and chosen.
        Image TwoLooks(Size one, bool sideBySide)
        {
            // Doubled in one direction only: 420 x 90 below each other gives 420 x 180 with the
            // chosen one from y = 90, 83 x 99 side by side gives 166 x 99 with the chosen one from
            // x = 83.
            Image picture(one.width * (sideBySide ? 2 : 1), one.height * (sideBySide ? 1 : 2));
            for (const bool chosen : { false, true })
            {
                const int32_t x = chosen && sideBySide ? one.width : 0, y = chosen && !sideBySide ? one.height : 0;
                DrawBox(picture, { x + 1, y + 1, x + one.width - 1, y + one.height - 1 },
                    { 5, chosen ? 0xE03A4A66 : kSteel, kNight, chosen ? kGold : kBrass, chosen ? 2.f : 1.f });
            }
            return picture;
        }

        // DrawLine takes points counted from the cell's corner, DrawBox a place in the whole
        // picture, so the corner is added for the cloth only.
        void DrawFlag(Image& picture, Rect cell, Color cloth)
        {
            DrawLine(picture, cell, { 6, 3 }, { 6, 21 }, 2, kGold);
            DrawBox(picture, { cell.left + 7, cell.top + 4, cell.left + 20, cell.top + 13 },
                { 1, cloth, cloth, 0xFF0C0D10, 1 });
        }

        // Himself, red, blue, and who carries their flags.
        Image MapSigns()
        {
            constexpr int32_t size = 14;
            constexpr Color colours[] = { 0xFFFFFFFF, kRed, kBlue };
            Image picture(5 * size, size);
            for (int32_t i = 0; i < 5; i++)
            {
                const Rect cell{ i * size + 1, 1, (i + 1) * size - 1, size - 1 };
                // The carriers are boxes in cells 3 and 4, and i - 2 brings them back to the red
                // and blue of cells 1 and 2.
                if (i < 3)
                    DrawDisc(picture, cell, colours[i], 0xFF0C0D10);
                else
                    DrawBox(picture, cell, { 2, colours[i - 2], colours[i - 2], kGold, 2 });
            }
            return picture;
        }

        // The part of the village where the battleground is.
        Image Village()
        {
            constexpr int32_t size = 164, border = 2;
            constexpr float left = 90, top = 82, across = 270, tile = 0.8f, path = 2.2f,
                            square = 13; // from where, in tiles
            Image picture(size, size);
            DrawBox(picture, { 0, 0, size, size }, { 4, 0xFF4A5A34, 0xFF36452A, kBrass, float(border) });
            Draw(picture, { border, border, size - border, size - border },
                [](float px, float py) -> Color
                {
                    // From pixels to tiles to the world, whose middle is the village's. Pixel 82
                    // with the border is tile 90 + 82 * 270 / 164 = 225, so x is 180 -
                    // kVillageHalf. Rows count downwards and y upwards, so y is subtracted the
                    // other way round.
                    const float x = (left + (px + border) * across / size) * tile - kVillageHalf,
                                y = kVillageHalf - (top + (py + border) * across / size) * tile;
                    // The order decides what lies on top: water goes over the square and the ways,
                    // and the square over the ways that lead into it.
                    if (DistanceToRiver(x, y) < 0)
                        return 0xFF4E84B4;
                    if (std::hypot(x, y) < square)
                        return 0xFF9A948A;
                    // The sine is brought from -1..1 to 0..1, a share for mixing the two greens
                    // into soft stripes.
                    return DistanceToWay(x, y) < path
                               ? 0xFFA98A5C
                               : Mix(0xFF5E7E3C, 0xFF4F7038, 0.5f + 0.5f * std::sin(x * 0.3f + y * 0.2f));
                });
            return picture;
        }

        bool WriteTeamArt()
        {
            Image flags(48, 24), gifts(200, 40);
            DrawFlag(flags, { 0, 0, 24, 24 }, kRed);
            DrawFlag(flags, { 24, 0, 48, 24 }, kBlue);
            // Boxes 38 wide at every 40 pixels. The third arrow points right, the others up.
            for (int32_t i = 0; i < 5; i++)
            {
                const Rect cell{ 40 * i + 1, 1, 40 * i + 39, 39 };
                DrawBox(gifts, cell, { 5, kSteel, kNight, kBrass, 1 });
                DrawArrow(gifts, { cell.left + 10, 10, cell.right - 10, 30 }, i == 2 ? Direction::Right : Direction::Up,
                    kGold);
            }
            // The box starts at row 26, so the rows above it stay empty.
            Image menu(140, 246);
            DrawBox(menu, { 0, 26, 140, 246 }, { 4, 0xFF1E232D, 0xFF1E232D, kBrass, 1 });
            // Each sheet is saved only if those before it were. The village is painted anew for
            // the second map, with the same result.
            return SaveTga(u"DUI/Demo/FriendMenu.tga", menu) &&
                   SaveTga(u"DUI/Demo/TeamModes.tga", TwoLooks({ 420, 90 }, false)) &&
                   SaveTga(u"DUI/Demo/TeamPlaces.tga", TwoLooks({ 83, 99 }, true)) &&
                   SaveTga(u"DUI/Demo/RewardRows.tga", TwoLooks({ 360, 49 }, false)) &&
                   SaveTga(u"DUI/Demo/GroundFlags.tga", flags) && SaveTga(u"DUI/Demo/GroundGifts.tga", gifts) &&
                   SaveTga(u"dui/image/image_14X14_icon_map_pvp_00.tga", MapSigns()) &&
                   SaveTga(u"dui/interface/BattleGroundMainMapImage_01.tga", Village()) &&
                   SaveTga(u"DUI/Interface/BGWarField01MainMapImage.tga", Village());
        }
        DEMO_PART(TeamArt, WriteTeamArt);
    }
}
