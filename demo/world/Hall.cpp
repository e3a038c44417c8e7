/*
 * Writes all files of the hall: its textures, the ground with heights and blocked cells, an empty
 * list of doodads, the picture for the small map, and the models of the hall and its water. Ground
 * and picture are both sampled from the same shapes in Hall.h, so what is blocked, what is drawn
 * and how high the floor lies follow from one set of numbers. IsFree and GroundColour answer the
 * same questions for other code.
 */
#include "demo/world/Hall.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/SaveObject.h"
#include "demo/models/Carpentry.h"
#include "demo/models/DemoModels.h"
#include "engine/CellKey.h"
#include "engine/scene/NMapFileRecord.h"
#include "engine/scene/NTPathCellGrid.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NDoodadFile.h"
#include "platform/File.h"
#include "scenegraph/NiNode.h"

#include <algorithm>

namespace demo::hall
{
    namespace
    {
        constexpr int32_t kCells = 32; // of a block

        // Measures the larger of the two distances, so each thing takes a square and not a circle.
        // With the 0.3 around it, the pillar at -26, -44 takes x from -27.4 to -24.6.
        bool IsTaken(float x, float y)
        {
            const auto stands = [&](const Place& place, float radius)
            { return std::max(std::abs(x - place.x), std::abs(y - place.y)) < radius + 0.3f; };
            return std::ranges::any_of(kPillars, [&](const Place& place) { return stands(place, kPillarRadius); }) ||
                   std::ranges::any_of(kLamps, [&](const Place& place) { return stands(place, kLampRadius); });
        }
        bool SaveGround()
        {
            NMapFileRecord map;
            map.Create(kWholeMap, { kBlocks, kBlocks }, { kCells, kCells });
            // This must be the name under which WriteHall saves the model, beside the map.
            map.SetWholeMapModelName("emberhall.nif");
            constexpr std::pair<int32_t, int32_t> kFog[] = { { kMapFogRed, 30 }, { kMapFogGreen, 20 },
                { kMapFogBlue, 24 } };
            for (const auto& [id, value] : kFog)
                map.SetHeaderValue(id, value);
            for (int32_t block = 0; block < kBlocks * kBlocks; block++)
            {
                // In half cells: a block is 64 of them wide, so block 3 of the 2 by 2 begins at
                // column 64 and row 64.
                const int32_t left = block % kBlocks * 2 * kCells, top = block / kBlocks * 2 * kCells;
                std::vector<float> heights;
                std::vector<uint16_t> flags;
                // Heights belong to the corners and flags to the half cells between them, so a
                // block has 65 by 65 heights but 64 by 64 flags. Neighbours repeat the corners
                // along their common edge, and the floor has no gap there.
                for (int32_t row = top; row <= top + 2 * kCells; row++)
                    for (int32_t column = left; column <= left + 2 * kCells; column++)
                    {
                        // Rows run from north to south, so y falls as they grow.
                        const float x = kLeft + float(column) * kHalfCellSize, y = kUpper - float(row) * kHalfCellSize;
                        heights.push_back(FloorHeight(x, y));
                        if (row < top + 2 * kCells && column < left + 2 * kCells)
                            flags.push_back(IsFree(x + kHalfCellSize / 2, y - kHalfCellSize / 2)
                                                ? uint16_t(0)
                                                : uint16_t(kPathBlocked));
                    }
                // The block is unpacked before its sections are set, and packed again before the
                // next one.
                map.UnpackBlock(block);
                map.SetSection(kDetailHeights, heights);
                map.SetSection(kPathAttributes, flags);
                map.PackBlock(block);
            }
            // Five empty lists, one more than there are blocks.
            const std::vector<std::vector<DoodadDesc>> none(kBlocks * kBlocks + 1); // all of it is in the model
            return map.Save(Format("%s.Map", kPath).c_str()) &&
                   NDoodadFile::Save(Format("%s.doo", kPath).c_str(), { kBlocks, kBlocks }, none);
        }

        // For the small map.
        bool SavePicture()
        {
            constexpr int32_t kPixels = 512;
            platform::Image picture(kPixels, kPixels);
            for (int32_t row = 0; row < kPixels; row++)
                for (int32_t column = 0; column < kPixels; column++)
                    picture.Set(column, row,
                        GroundColour(kLeft + (float(column) + 0.5f) * kSide / kPixels,
                            kUpper - (float(row) + 0.5f) * kSide / kPixels));
            // Ten levels lead from 512 pixels down to a single one.
            return SaveDds(ToUtf16(kPath) + u".dds", platform::MakeLevels(picture, 10));
        }

        bool WriteHall()
        {
            // The folder keeps its last separator for the names below, and loses it where the
            // folder is made.
            const std::u16string base = ToUtf16(kPath), folder = base.substr(0, base.rfind(u'\\') + 1);
            bool good = platform::MakeFolders(folder.substr(0, folder.size() - 1)) &&
                        SaveTexture(folder + u"village.dds", PaintBuildingMaterials());
            for (const DemoTexture& texture : PaintHall(256))
                good = good && SaveTexture(folder + ToUtf16(texture.file), texture.picture);
            return good && SaveGround() && SavePicture() && SaveObject(base + u".nif", MakeHall()) &&
                   SaveObject(base + u"_Layer01.nif", MakeHallWater());
        }
        DEMO_PART(EmberHall, WriteHall);
    }

    // Walls count with their margin, so x has to lie between -39.5 and 39.5. The moat is left open
    // at the bridges by IsMoat itself.
    bool IsFree(float x, float y)
    {
        constexpr float kMargin = 0.5f; // from the walls
        return x > kWest + kMargin && x < kEast - kMargin && y > kSouth + kMargin && y < kNorth - kMargin &&
               !IsMoat(x, y) && !IsBasin(x, y) && !IsTaken(x, y);
    }

    // The first case that fits decides, and walls come first because the other tests know nothing
    // of them. Dais and bridges are the lighter stone as long as they lie above the common floor:
    // 16.8 from the middle a bridge is still at 5.2.
    Color GroundColour(float x, float y)
    {
        constexpr Color kWall = 0xFF1C1816, kStone = 0xFF8A8478, kDark = 0xFF6C675E, kGlow = 0xFFE0702A,
                        kPool = 0xFF4A7A9A, kThing = 0xFF3C3834;
        if (!IsInside(x, y))
            return kWall;
        return IsMoat(x, y)                 ? kGlow
               : IsBasin(x, y)              ? kPool
               : IsTaken(x, y)              ? kThing
               : FloorHeight(x, y) > kFloor ? kStone
                                            : kDark;
    }
}
