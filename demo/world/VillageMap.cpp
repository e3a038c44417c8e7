#include "demo/world/VillageMap.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/Noise.h"
#include "demo/world/VillageGround.h"
#include "engine/scene/NMapFileRecord.h"
#include "engine/scene/NTPathCellGrid.h"
#include "engine/world/GridUnits.h"
#include "platform/File.h"

#include <algorithm>
#include <cmath>

namespace demo
{
    namespace
    {
        constexpr int32_t kCells = kVillageBlocks * kVillageCells, kCorners = kCells + 1, kPathCells = 2 * kCells;

        float WorldX(float corner) { return corner * kCellSize - kVillageHalf; }
        float WorldY(float corner) { return kVillageHalf - corner * kCellSize; }

        struct Corner
        {
            float height;
            Cover cover;
        };
        const Corner& CornerAt(int32_t x, int32_t y)
        {
            static const std::vector<Corner> corners = []
            {
                std::vector<Corner> made;
                for (int32_t row = 0; row < kCorners; row++)
                    for (int32_t column = 0; column < kCorners; column++)
                    {
                        const float worldX = WorldX(float(column)), worldY = WorldY(float(row));
                        made.push_back({ GroundHeight(worldX, worldY), GroundCover(worldX, worldY) });
                    }
                return made;
            }();
            return corners[size_t(std::clamp(y, 0, kCells) * kCorners + std::clamp(x, 0, kCells))];
        }

        NiPoint3 CornerNormal(int32_t x, int32_t y)
        {
            return NiPoint3{ CornerHeight(x - 1, y) - CornerHeight(x + 1, y),
                CornerHeight(x, y + 1) - CornerHeight(x, y - 1), 2 * kCellSize }
                .Unit();
        }

        // Large patches of warmer and darker ground, laid thinly over the tiles.
        NiColorA CornerTint(int32_t x, int32_t y)
        {
            const float worldX = WorldX(float(x)), worldY = WorldY(float(y));
            const float patch = Fractal(worldX / 31, worldY / 31, 81, 3);
            const float wet = 1 - SmoothStep(0, 3, DistanceToRiver(worldX, worldY));
            if (wet > 0)
                return NiColorA(0.20f, 0.22f, 0.16f, 0.45f * wet);
            return patch > 0 ? NiColorA(0.78f, 0.72f, 0.36f, 0.30f * patch)
                             : NiColorA(0.10f, 0.22f, 0.12f, -0.45f * patch);
        }

        // The lowest cover fills the cell; at most two others grow over it, each from the corners that it holds.
        MapCellRecord MakeCell(int32_t x, int32_t y)
        {
            const Cover corners[4] = { CornerAt(x, y).cover, CornerAt(x + 1, y).cover, CornerAt(x, y + 1).cover,
                CornerAt(x + 1, y + 1).cover };
            std::vector<Cover> covers(std::begin(corners), std::end(corners));
            std::sort(covers.begin(), covers.end());
            covers.erase(std::unique(covers.begin(), covers.end()), covers.end());
            if (covers.size() > 3)
                covers.erase(covers.begin() + 1);

            MapCellRecord cell;
            cell.layers[0] = { uint8_t(covers[0]), 15 };
            for (size_t layer = 1; layer < covers.size(); layer++)
            {
                uint8_t shape = 0;
                for (size_t corner = 0; corner < 4; corner++)
                    if (corners[corner] >= covers[layer])
                        shape |= uint8_t(1 << corner);
                const auto variant = uint8_t(Hash(x, y, 91) * 3.99f);
                cell.layers[layer] = { uint8_t(uint8_t(covers[layer]) | variant << 4), shape };
            }

            float lowest = CornerHeight(x, y);
            for (const CellKey corner : { CellKey(1, 0), CellKey(0, 1), CellKey(1, 1) })
                lowest = std::min(lowest, CornerHeight(x + corner.x, y + corner.y));
            if (lowest < kWaterLevel + 0.02f)
            {
                cell.hasWater = 1;
                cell.waterHeight = kWaterLevel;
                cell.waterPlane = 1;
            }
            return cell;
        }

        uint16_t PathFlags(int32_t x, int32_t y, const BlockedCells& blocked)
        {
            const float height = (CornerHeight(x / 2, y / 2) + CornerHeight((x + 1) / 2, (y + 1) / 2)) / 2;
            if (height < kWaterLevel - 0.6f)
                return kPathBlocked | kPathWater;
            const bool edge = x < 4 || y < 4 || x >= kPathCells - 4 || y >= kPathCells - 4;
            if (edge || CornerNormal(x / 2, y / 2).z < 0.74f || blocked.IsBlocked({ x, y }))
                return kPathBlocked;
            return 0;
        }

        uint16_t PathArea(int32_t x, int32_t y)
        {
            const float worldX = WorldX(float(x) / 2), worldY = WorldY(float(y) / 2);
            if (std::hypot(worldX, worldY) < 56)
                return 1;
            if (DistanceToRiver(worldX, worldY) < 9)
                return 3;
            return CornerAt(x / 2, y / 2).cover == Cover::Forest ? 2 : 0;
        }

        // The land from above, for the small map.
        bool WritePicture()
        {
            constexpr int32_t kSize = 512;
            static constexpr Color kColours[] = { 0xD9C892, 0xA98A5C, 0x7DA24A, 0x93B257, 0x4F7638, 0x9A948A, 0xB4ABA0,
                0xB59A4C };
            platform::Image picture(kSize, kSize);
            for (int32_t y = 0; y < kSize; y++)
                for (int32_t x = 0; x < kSize; x++)
                {
                    const int32_t column = x * kCells / kSize, row = y * kCells / kSize;
                    const Corner& corner = CornerAt(column, row);
                    const Color colour = corner.height < kWaterLevel ? 0x4E84B4 : kColours[size_t(corner.cover)];
                    const float light =
                        std::clamp(CornerNormal(column, row).Dot({ -0.5f, 0.5f, 0.72f }) * 1.15f, 0.3f, 1.2f);
                    const auto part = [&](int32_t shift)
                    { return Color(std::min(255.f, float(colour >> shift & 255) * light)) << shift; };
                    picture.Set(x, y, 0xFF000000 | part(16) | part(8) | part(0));
                }
            return SaveDds(ToUtf16(kVillageMap) + u".dds", MakeLevels(picture, 10));
        }
    }

    float CornerHeight(int32_t x, int32_t y) { return CornerAt(x, y).height; }

    BlockedCells::BlockedCells() : cells(size_t(kPathCells) * size_t(kPathCells)) {}

    bool BlockedCells::IsBlocked(CellKey cell) const { return cells[size_t(cell.y * kPathCells + cell.x)]; }

    void BlockedCells::Block(float x, float y, float radius) { BlockBox(x, y, radius, radius, 0); }

    void BlockedCells::BlockBox(float x, float y, float halfWidth, float halfDepth, float yaw)
    {
        const float reach = halfWidth + halfDepth, cosine = std::cos(yaw), sine = std::sin(yaw);
        const auto column = [](float place) { return int32_t((place + kVillageHalf) / kHalfCellSize); };
        const auto row = [](float place) { return int32_t((kVillageHalf - place) / kHalfCellSize); };
        for (int32_t cellY = std::max(row(y + reach), 0); cellY <= std::min(row(y - reach), kPathCells - 1); cellY++)
            for (int32_t cellX = std::max(column(x - reach), 0); cellX <= std::min(column(x + reach), kPathCells - 1);
                 cellX++)
            {
                const float dx = (float(cellX) + 0.5f) * kHalfCellSize - kVillageHalf - x;
                const float dy = kVillageHalf - (float(cellY) + 0.5f) * kHalfCellSize - y;
                if (std::abs(dx * cosine + dy * sine) < halfWidth + 0.2f &&
                    std::abs(dy * cosine - dx * sine) < halfDepth + 0.2f)
                    cells[size_t(cellY * kPathCells + cellX)] = true;
            }
    }

    bool WriteMapFile(const BlockedCells& blocked)
    {
        NMapFileRecord map;
        map.Create(kBlockMap, { kVillageBlocks, kVillageBlocks }, { kVillageCells, kVillageCells });
        for (int32_t id : { kMapFogRed, kMapFogGreen, kMapFogBlue })
            map.SetHeaderValue(id, 200);
        for (int32_t block = 0; block < kVillageBlocks * kVillageBlocks; block++)
        {
            const int32_t left = block % kVillageBlocks * kVillageCells, top = block / kVillageBlocks * kVillageCells;
            std::vector<float> heights, detail;
            std::vector<NiPoint3> normals;
            std::vector<NiColorA> tints;
            for (int32_t y = top; y <= top + kVillageCells; y++)
                for (int32_t x = left; x <= left + kVillageCells; x++)
                {
                    heights.push_back(CornerHeight(x, y));
                    normals.push_back(CornerNormal(x, y));
                    tints.push_back(CornerTint(x, y));
                }
            for (int32_t y = 2 * top; y <= 2 * (top + kVillageCells); y++)
                for (int32_t x = 2 * left; x <= 2 * (left + kVillageCells); x++)
                    detail.push_back((CornerHeight(x / 2, y / 2) + CornerHeight((x + 1) / 2, y / 2) +
                                         CornerHeight(x / 2, (y + 1) / 2) + CornerHeight((x + 1) / 2, (y + 1) / 2)) /
                                     4);
            std::vector<MapCellRecord> cells;
            for (int32_t y = top; y < top + kVillageCells; y++)
                for (int32_t x = left; x < left + kVillageCells; x++)
                    cells.push_back(MakeCell(x, y));
            std::vector<uint16_t> flags, areas;
            for (int32_t y = 2 * top; y < 2 * (top + kVillageCells); y++)
                for (int32_t x = 2 * left; x < 2 * (left + kVillageCells); x++)
                {
                    flags.push_back(PathFlags(x, y, blocked));
                    areas.push_back(PathArea(x, y));
                }

            map.UnpackBlock(block);
            map.SetSection(kCornerHeights, heights);
            map.SetSection(kDetailHeights, detail);
            map.SetSection(kCornerNormals, normals);
            map.SetSection(kCornerColours, tints);
            map.SetSection(kCellRecords, cells);
            map.SetSection(kPathAttributes, flags);
            map.SetSection(kPathAreas, areas);
            map.PackBlock(block);
            map.SetBlockEntry(NMapFile::kEntryTileSet, 1, block);
        }
        const std::string path = kVillageMap;
        return platform::MakeFolders(ToUtf16(path.substr(0, path.rfind('\\')))) && map.Save((path + ".Map").c_str()) &&
               WritePicture();
    }
}
