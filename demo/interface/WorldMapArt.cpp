// The pictures of the world map: ink on old paper. The region's follow the land of the demo village.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/TableText.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"
#include "demo/world/VillageGround.h"
#include "platform/File.h"

#include <algorithm>

using platform::Image;

namespace demo
{
    namespace
    {
        // The square is as wide as the picture is high and stands in the middle: (640 - 480) / 2
        // leaves 80 pixels of bare paper on its left and right.
        constexpr int32_t kWidth = 640, kHeight = 480, kMapLeft = 80; // the map itself is square
        // Pictures are saved as four upright strips of this width, so kWidth has to stay divisible
        // by four.
        constexpr int32_t kTileWidth = kWidth / 4;
        // PaintRegion keeps its signs out of this rectangle and PaintRoads writes in it, so the
        // two layers have to share it.
        constexpr Rect kTitle = { 88, 14, 276, 46 }; // between the map's edge and the road to the north
        constexpr Color kInk = 0xFF4B3320, kWater = 0xFF8FA6A2, kShore = 0xFF5C6A66, kWood = 0xFF6F7A45;

        // Noise of two sizes mixes a pale and a darker yellow: broad stains, and a fine grain on
        // top of them. Towards the nearest side of the picture the colour turns brown; from 34
        // pixels inwards the paper has its own colour. The range starts at -8, so that even the
        // outermost pixels keep a little of it.
        Color Paper(float x, float y)
        {
            const float stain = Fractal(x / 120, y / 120, 7, 4) * 0.5f + Fractal(x / 9, y / 9, 11, 2) * 0.16f;
            const float edge = std::min({ x, y, float(kWidth) - x, float(kHeight) - y });
            const Color paper = Mix(0xFFEBDCB4, 0xFFCDB27A, std::clamp(0.35f + stain, 0.0f, 1.0f));
            return Mix(0xFF8A6A3C, paper, SmoothStep(-8, 34, edge));
        }

        // A few strokes of ink: a tree, a hill, a house.
        enum class Sign
        {
            Tree,
            Hill,
            House,
        };
        // The middle of the sign is "at", in a square of 16 pixels. Discs and boxes take places in
        // the picture, but strokes count from the upper left corner of the square, so (8, 8) is
        // its middle. In the tree the crown ends at at.y + 2, which is 10 in the square, and there
        // the trunk begins.
        void Stamp(Image& picture, Point at, Sign sign)
        {
            const Rect area{ at.x - 8, at.y - 8, at.x + 8, at.y + 8 };
            const auto line = [&](Point from, Point to, Color color = kInk)
            { DrawLine(picture, area, from, to, 1.2f, color); };
            switch (sign)
            {
                case Sign::Tree:
                    DrawDisc(picture, { at.x - 4, at.y - 6, at.x + 4, at.y + 2 }, kWood, kInk);
                    line({ 8, 10 }, { 8, 13 });
                    break;
                case Sign::Hill:
                    line({ 1, 12 }, { 7, 4 });
                    line({ 7, 4 }, { 14, 12 });
                    line({ 9, 7 }, { 9, 11 });
                    break;
                // The walls reach from 4 to 12 in the square and the roof from 3 to 13, so the
                // eaves stand out by a pixel on both sides.
                case Sign::House:
                    DrawBox(picture, { at.x - 4, at.y - 1, at.x + 4, at.y + 5 }, { 0, 0xFFB0552F, 0xFF8A3D20, kInk });
                    line({ 3, 7 }, { 8, 2 });
                    line({ 8, 2 }, { 13, 7 });
                    break;
            }
        }

        // The picture's y grows downwards and the land's upwards, hence the different signs. An x
        // of 80 gives -kVillageHalf, 320 gives 0 and 560 gives kVillageHalf; a y of 0 gives
        // kVillageHalf. Columns beside the square come out beyond those limits, by which
        // PaintRegion knows them.
        NiPoint2 ToLand(float x, float y)
        {
            constexpr float scale = 2 * kVillageHalf / float(kHeight);
            return { (x - kMapLeft) * scale - kVillageHalf, kVillageHalf - y * scale };
        }

        Image PaintRegion()
        {
            Image picture(kWidth, kHeight);
            Draw(picture, { 0, 0, kWidth, kHeight },
                [](float x, float y) -> Color
                {
                    const Color paper = Paper(x, y);
                    const NiPoint2 land = ToLand(x, y);
                    // How far the pixel lies inside a frame 16 pixels from the sides; below zero
                    // it is outside and stays bare paper.
                    const float margin = std::min({ x - 16, y - 16, kWidth - 16 - x, kHeight - 16 - y });
                    if (margin < 0 || std::abs(land.x) > kVillageHalf)
                        return paper;
                    // Water and shore grow in over the first 24 pixels inside the frame, so that
                    // the drawing doesn't end in a hard line at its upper and lower side.
                    const float height = GroundHeight(land.x, land.y), fade = SmoothStep(0, 24, margin);
                    // The shore is darkest where the ground is just at the water's level and is
                    // gone half a unit above or below it. A quarter of a unit away it is 0.5,
                    // which the last line turns into a share of 0.4.
                    const float shore = 1 - std::clamp(std::abs(height - kWaterLevel) / 0.5f, 0.0f, 1.0f);
                    const Color ground = height < kWaterLevel ? Mix(paper, kWater, 0.8f * fade) : paper;
                    return Mix(ground, kShore, shore * fade * 0.8f);
                });
            constexpr int32_t step = 17;
            // The limits keep whole signs on the square map: the first column starts at 6 * 17 =
            // 102, the last one, 30, at 510, and a sign reaches 8 pixels to each side of its
            // middle.
            for (int32_t row = 2; row < kHeight / step - 1; row++)
                for (int32_t column = 6; column < (kWidth - kMapLeft) / step - 1; column++)
                {
                    // The shift hides the grid. Its two directions use different last numbers, 3
                    // and 4, or the signs would all move along a diagonal.
                    const Point at{ column * step + int32_t(Hash(column, row, 3) * 9),
                        row * step + int32_t(Hash(column, row, 4) * 9) };
                    const NiPoint2 land = ToLand(float(at.x), float(at.y));
                    // No sign may cover the title, stand in water or on its banks, or block a
                    // road. Just the middle of the sign is tested.
                    if (kTitle.Contains(at) || GroundHeight(land.x, land.y) < kWaterLevel + 0.5f ||
                        DistanceToWay(land.x, land.y) < 5)
                        continue;
                    // The order of the tests matters: a house goes before a tree, and a tree
                    // before a hill. Together with the test above, houses stand between 5 and 14
                    // units from a way. Places in the village that are further off may still get a
                    // tree or a hill. A hill needs ground that leans by more than about 26
                    // degrees, where the normal's z falls below 0.9, and the hash thins them out.
                    const bool isVillage = std::hypot(land.x - kSquare.x, land.y - kSquare.y) < 52;
                    if (isVillage && DistanceToWay(land.x, land.y) < 14)
                        Stamp(picture, at, Sign::House);
                    else if (GroundCover(land.x, land.y) == Cover::Forest)
                        Stamp(picture, at, Sign::Tree);
                    else if (GroundNormal(land.x, land.y).z < 0.9f && Hash(column, row, 5) < 0.6f)
                        Stamp(picture, at, Sign::Hill);
                }
            return picture;
        }

        // Roads and names stay readable when the map itself is looked through.
        Image PaintRoads()
        {
            Image picture(kWidth, kHeight);
            Draw(picture, { kMapLeft + 8, 8, kWidth - kMapLeft - 8, kHeight - 8 },
                [](float x, float y) -> Color
                {
                    // Here x and y count from the corner of the drawn area, so its offset of
                    // kMapLeft + 8 and 8 is added again. Without it the roads would lie beside the
                    // land that PaintRegion painted.
                    const NiPoint2 land = ToLand(x + kMapLeft + 8, y + 8);
                    const float way = DistanceToWay(land.x, land.y);
                    // Dashes of 6 units and gaps of 3, counted along x + y. The 900 keeps the sum
                    // positive, as fmod keeps the sign of its first number: a sum of -2 becomes
                    // 898 and leaves 7, a gap, while -2 alone would count as a dash.
                    const bool isDash = std::fmod(land.x + land.y + 900, 9) < 6;
                    return way < 1.3f && isDash ? 0xFF7A3E1D : 0;
                });
            // The edge of the letters has the pale colour of the paper, partly transparent, which
            // lifts them off roads and signs.
            const auto name = [&](Rect area, std::u16string_view words, int32_t size)
            {
                Write(picture, area, words,
                    { .height = size, .weight = 700, .top = 0xFF3A2413, .bottom = 0xFF5A351B, .edge = 0xB0EBDCB4 });
            };
            name({ 220, 246, 420, 286 }, u"Ashgrove", 28);
            name(kTitle, u"The valley of the Ash", 20);
            return picture;
        }

        // An island in the sea; the seed makes another one.
        Image PaintIsland(uint32_t seed, float size, std::u16string_view words)
        {
            // Height above the sea: 1 in the middle, falling outwards, with noise to break up the
            // coast. Without noise the coast would be an ellipse whose half axes are the picture's
            // sides times the size: about 230 by 173 pixels for 0.36. With 0.62 it would be 397 by
            // 298, so that just the corners were sea.
            const auto rise = [=](float x, float y)
            {
                const float dx = (x - kWidth / 2) / (kWidth * size), dy = (y - kHeight / 2) / (kHeight * size);
                return 1 - std::sqrt(dx * dx + dy * dy) + 0.55f * Fractal(x / 150, y / 150, seed, 5);
            };
            Image picture(kWidth, kHeight);
            Draw(picture, { 0, 0, kWidth, kHeight },
                [&](float x, float y) -> Color
                {
                    const Color paper = Paper(x, y);
                    const float height = rise(x, y);
                    const float shore = 1 - std::clamp(std::abs(height) / 0.03f, 0.0f, 1.0f);
                    // Lines along the coast, as on old sea maps. One starts at each multiple of
                    // 1/18 in depth, and they stop at 0.2, which leaves four: at 0, 0.056, 0.111
                    // and 0.167.
                    const float wave =
                        height < 0 && std::fmod(-height * 18, 1.0f) < 0.12f && height > -0.2f ? 0.35f : 0;
                    // The stronger of the two counts instead of their sum, so the share stays
                    // within 1 where a wave touches the shore.
                    return Mix(height < 0 ? Mix(paper, kWater, 0.65f) : paper, kShore, std::max(shore, wave));
                });
            constexpr int32_t step = 24;
            for (int32_t row = 1; row < kHeight / step; row++)
                for (int32_t column = 1; column < kWidth / step; column++)
                {
                    const Point at{ column * step + int32_t(Hash(column, row, seed) * 12),
                        row * step + int32_t(Hash(column, row, seed + 1) * 12) };
                    const float height = rise(float(at.x), float(at.y));
                    // This noise changes slowly from place to place, so trees and hills come in
                    // groups. Values near zero give no sign and leave open land between them; the
                    // height of 0.12 keeps signs off the beach.
                    const float kind = Noise(float(at.x) / 90, float(at.y) / 90, seed + 2);
                    if (height > 0.12f && std::abs(kind) > 0.25f)
                        Stamp(picture, at, kind > 0 ? Sign::Tree : Sign::Hill);
                }
            Write(picture, { 120, 18, 520, 62 }, words,
                { .height = 34, .weight = 700, .top = 0xFF3A2413, .bottom = 0xFF5A351B, .edge = 0xB0EBDCB4 });
            return picture;
        }

        // Expects a picture of kWidth by kHeight. The files are numbered from 1: the pixel at x =
        // 330 goes to the third one, at 330 - 2 * 160 = 10.
        bool SaveTiles(const Image& picture, std::u16string_view stem)
        {
            bool good = true;
            for (int32_t tile = 0; tile < 4; tile++)
            {
                Image part(kTileWidth, kHeight);
                for (int32_t y = 0; y < kHeight; y++)
                    for (int32_t x = 0; x < kTileWidth; x++)
                        part.Set(x, y, picture.At(tile * kTileWidth + x, y));
                // A tile that can't be saved doesn't stop the rest; the result is false if one of
                // the four failed.
                good &= SaveTga(Format(u"%s%d.tga", stem, tile + 1), part);
            }
            return good;
        }

        // Six cells of 17 pixels in a row: a house, two discs, two cells that get no drawing, and
        // a cross. The place of a cell is its number, so a new mark must not move the others.
        Image PlaceMarks()
        {
            constexpr int32_t cell = 17;
            Image picture(6 * cell, cell);
            DrawBox(picture, { 4, 7, 13, 14 }, { 0, 0xFFE2B65A, 0xFFB9812E, 0xFF2A1D08 });
            DrawLine(picture, { 0, 0, cell, cell }, { 2, 8 }, { 8, 2 }, 2, 0xFFB0432A);
            DrawLine(picture, { 0, 0, cell, cell }, { 8, 2 }, { 14, 8 }, 2, 0xFFB0432A);
            for (const int32_t place : { 1, 2 })
                DrawDisc(picture, { place * cell + 4, 4, place * cell + 13, 13 }, place == 1 ? 0xFF6FA8DC : 0xFF6A6E78,
                    0xFF14171E);
            // Strokes count from the corner of this cell, which is why they run from 3 to 13 here
            // as they would in the first.
            const Rect treasure{ 5 * cell, 0, 6 * cell, cell };
            DrawLine(picture, treasure, { 3, 3 }, { 13, 13 }, 2.5f, 0xFFB0272A);
            DrawLine(picture, treasure, { 13, 3 }, { 3, 13 }, 2.5f, 0xFFB0272A);
            return picture;
        }

        // Where the village lies on its continent.
        constexpr Rect kVillageArea{ 250, 190, 390, 310 };

        // A faint yellow oval with a solid rim. It fills its picture, so the size has to be that
        // of the area it lies on.
        Image Highlight(Size size)
        {
            Image picture(size.width, size.height);
            DrawDisc(picture, { 0, 0, size.width, size.height }, 0x50FFE9A0, 0xFFB0552F);
            return picture;
        }

        // Makes the folders first, since the files go into them, then writes the table and the
        // pictures. The first failure ends the chain: what comes after it is neither painted nor
        // saved.
        bool WriteWorldMap()
        {
            // Added to an area in the picture, these give the window's numbers: the left side of
            // the village, 250, is written as 255.
            constexpr int32_t left = 10 - 5, top = 30 - 26; // of the picture in the window, as areas are counted
            // One line of 22 columns, parted by tabs. The area stands in it twice. The doubled
            // percent sign leaves a plain %s in the file, for its reader to fill in. The last four
            // numbers are the place and size of the square map.
            const auto row = [](const char16_t* kind, int32_t map, const char16_t* name, Size cells, Rect area)
            {
                return Format(
                    u"%s\t%d\t%s\tTRUE\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t%d\tLANG\\%%s\\DUI\\Image\\WorldMap\\Here.tga\t%d\t%d\t0\t%d\t30\t%d\t%d\r\n",
                    kind, map, name, cells.width, cells.height, area.left + left, area.top + top, area.right + left,
                    area.bottom + top, area.left + left, area.top + top, area.right + left, area.bottom + top,
                    kVillageArea.Width(), kVillageArea.Height(), 10 + kMapLeft, kHeight, kHeight);
            };
            // Cells along one side of the whole land; the same number serves for width and height.
            constexpr int32_t cells = 2 * kVillageBlocks * kVillageCells;
            platform::MakeFolders(u"DUI/Data/WorldMap");
            platform::MakeFolders(u"DUI/Image/WorldMap/Vale_01");
            platform::MakeFolders(u"LANG/eng/DUI/Image/WorldMap");
            platform::MakeFolders(u"NMap/Vale_01");
            return SaveRows(u"DUI/Data/WorldMap/WorldMapData.ndt", u"22 columns",
                       row(u"EARTHMAP", -1, u"WORLDMAP", {}, { 230, 170, 410, 320 }) +
                           row(u"WORLDMAP", 1, u"Vale_01", { cells, cells }, kVillageArea)) &&
                   SaveTiles(PaintRegion(), u"DUI/Image/WorldMap/Vale_01/Vale_01_") &&
                   SaveTiles(PaintRoads(), u"DUI/Image/WorldMap/Vale_01/Vale_01_Road_") &&
                   SaveTga(u"DUI/Image/WorldMap/Heartland.tga", PaintIsland(41, 0.62f, u"Heartland")) &&
                   SaveTga(u"DUI/Image/WorldMap/Earth.tga", PaintIsland(97, 0.36f, u"The world")) &&
                   SaveTga(u"DUI/Image/WorldMap_17X17_00_000_Icon.tga", PlaceMarks()) &&
                   SaveTga(u"LANG/eng/DUI/Image/WorldMap/Here.tga",
                       Highlight({ kVillageArea.Width(), kVillageArea.Height() })) &&
                   SaveDds(u"NMap/Vale_01/Vale_01.dds", MakeLevels(Image(4, 4), 1));
        }
        DEMO_PART(WorldMap, WriteWorldMap);
    }
}
