/*
 * Samples a land's height and cover once at the corners of a square grid and derives the map file,
 * its path cells and a shaded picture from these samples. Corners, cells and blocks count from the
 * north-west, row by row, while world y grows northwards, so going from a row to a y flips the
 * sign. Path cells are half as wide as cells, which is why their coordinates are halved before a
 * corner is looked up. BlockBox has to run before Save, which reads its marks.
 */
#include "demo/world/LandMap.h"

#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/Noise.h"
#include "engine/scene/NMapFileRecord.h"
#include "engine/scene/NTPathCellGrid.h"
#include "engine/world/GridUnits.h"
#include "game/event/CFishManager.h"
#include "platform/File.h"

#include <algorithm>
#include <cmath>

namespace demo
{
    // The land is kept by reference and must outlive the map. A side has one more corner than
    // cells, while blocked has one mark for each path cell: one block makes 33 * 33 corners and 64
    // * 64 marks.
    LandMap::LandMap(const Land& land)
        : land(land), cells(land.blocks * kCellsPerBlock), half(float(cells) * kCellSize / 2),
          blocked(size_t(4 * cells * cells))
    {
        for (int32_t row = 0; row <= cells; row++)
            for (int32_t column = 0; column <= cells; column++)
            {
                const float x = WorldX(float(column)), y = WorldY(float(row));
                corners.push_back({ land.height(x, y), land.cover(x, y) });
            }
    }

    float LandMap::WorldX(float corner) const { return corner * kCellSize - half; }
    float LandMap::WorldY(float corner) const { return half - corner * kCellSize; }

    // Places off the grid get the nearest border corner, so callers may ask for neighbours without
    // checking. With 32 cells a side, (33, -1) reads corner (32, 0).
    const LandMap::Corner& LandMap::CornerAt(int32_t x, int32_t y) const
    {
        return corners[size_t(std::clamp(y, 0, cells) * (cells + 1) + std::clamp(x, 0, cells))];
    }

    // The slope is taken between the neighbours on both sides, two cells apart, hence the z of 2 *
    // kCellSize. The y difference is south minus north because rows grow southwards.
    NiPoint3 LandMap::CornerNormal(int32_t x, int32_t y) const
    {
        return NiPoint3{ CornerHeight(x - 1, y) - CornerHeight(x + 1, y),
            CornerHeight(x, y + 1) - CornerHeight(x, y - 1), 2 * kCellSize }
            .Unit();
    }

    float LandMap::HeightAt(float x, float y) const
    {
        const float column = (x + half) / kCellSize, row = (half - y) / kCellSize;
        // floor, unlike a cast, keeps u and v between 0 and 1 for negative values too. Off the map
        // both neighbours clamp to the same corner, so the border's height carries on outwards.
        const auto left = int32_t(std::floor(column)), top = int32_t(std::floor(row));
        const float u = column - float(left), v = row - float(top);
        return std::lerp(std::lerp(CornerHeight(left, top), CornerHeight(left + 1, top), u),
            std::lerp(CornerHeight(left, top + 1), CornerHeight(left + 1, top + 1), u), v);
    }

    void LandMap::BlockBox(float x, float y, float halfWidth, float halfDepth, float yaw)
    {
        // The sum of both halves is at least the half diagonal, so the square searched holds the
        // box at any yaw: 3 and 1 give 4, the half diagonal is about 3.16.
        const float reach = halfWidth + halfDepth, cosine = std::cos(yaw), sine = std::sin(yaw);
        const int32_t last = GetPathCells() - 1;
        const auto column = [&](float place) { return int32_t((place + half) / kHalfCellSize); };
        const auto row = [&](float place) { return int32_t((half - place) / kHalfCellSize); };
        for (int32_t cellY = std::max(row(y + reach), 0); cellY <= std::min(row(y - reach), last); cellY++)
            for (int32_t cellX = std::max(column(x - reach), 0); cellX <= std::min(column(x + reach), last); cellX++)
            {
                const float dx = (float(cellX) + 0.5f) * kHalfCellSize - half - x;
                const float dy = half - (float(cellY) + 0.5f) * kHalfCellSize - y;
                // The offset of the cell's centre is turned by -yaw into the box's own axes, where
                // width and depth can be tested apart. The 0.2 also takes in cells whose centre
                // lies just outside.
                if (std::abs(dx * cosine + dy * sine) < halfWidth + 0.2f &&
                    std::abs(dy * cosine - dx * sine) < halfDepth + 0.2f)
                    blocked[size_t(cellY * GetPathCells() + cellX)] = true;
            }
    }

    // The lowest cover fills the cell; at most two others grow over it, each from the corners that it holds.
    MapCellRecord LandMap::MakeCell(int32_t x, int32_t y) const
    {
        const Cover held[4] = { CornerAt(x, y).cover, CornerAt(x + 1, y).cover, CornerAt(x, y + 1).cover,
            CornerAt(x + 1, y + 1).cover };
        std::vector<Cover> covers(std::begin(held), std::end(held));
        std::sort(covers.begin(), covers.end());
        covers.erase(std::unique(covers.begin(), covers.end()), covers.end());
        // Four different covers are one too many: the second lowest goes, and its corner shows the
        // lowest instead.
        if (covers.size() > 3)
            covers.erase(covers.begin() + 1);

        MapCellRecord cell;
        cell.layers[0] = { uint8_t(covers[0]), 15 };
        for (size_t layer = 1; layer < covers.size(); layer++)
        {
            uint8_t shape = 0;
            // Bits 0 to 3 are the corners north-west, north-east, south-west and south-east.
            // Corners with a higher cover count too, so that the upper layer has the lower one
            // beneath it: covers 0, 2, 2, 5 give shape 14 for cover 2 and 8 for cover 5.
            for (size_t corner = 0; corner < 4; corner++)
                if (held[corner] >= covers[layer])
                    shape |= uint8_t(1 << corner);
            // The variant goes into the high four bits; the cover, one of ten, fits in the low
            // four.
            const auto variant = uint8_t(Hash(x, y, 91) * 3.99f);
            cell.layers[layer] = { uint8_t(uint8_t(covers[layer]) | variant << 4), shape };
        }

        float lowest = CornerHeight(x, y);
        for (const CellKey corner : { CellKey(1, 0), CellKey(0, 1), CellKey(1, 1) })
            lowest = std::min(lowest, CornerHeight(x + corner.x, y + corner.y));
        if (lowest < land.waterLevel + 0.02f)
        {
            cell.hasWater = 1;
            cell.waterHeight = land.waterLevel;
            cell.waterPlane = 1;
        }
        return cell;
    }

    std::optional<float> LandMap::DeckAt(int32_t x, int32_t y) const
    {
        return land.deck ? land.deck(WorldX(float(x) / 2), WorldY(float(y) / 2)) : std::nullopt;
    }

    uint16_t LandMap::PathFlags(int32_t x, int32_t y) const
    {
        const int32_t count = GetPathCells();
        // The deck is asked first so that a bridge stays open over deep water and at the map's
        // border. Both opposite corners of the path cell must lie on it.
        if (DeckAt(x, y) && DeckAt(x + 1, y + 1))
            return blocked[size_t(y * count + x)] ? kPathBlocked : 0;
        // On each axis an even coordinate reads the same corner twice, an odd one its two
        // neighbours: 6 gives 3 and 3, 7 gives 3 and 4.
        const float height = (CornerHeight(x / 2, y / 2) + CornerHeight((x + 1) / 2, (y + 1) / 2)) / 2;
        if (IsDeep(height))
            return kPathBlocked | kPathWater;
        const bool edge = x < 4 || y < 4 || x >= count - 4 || y >= count - 4;
        // Four path cells along each border are closed, and so is ground steeper than about 42
        // degrees, where the normal's z falls below 0.74.
        if (edge || CornerNormal(x / 2, y / 2).z < 0.74f || blocked[size_t(y * count + x)])
            return kPathBlocked;
        constexpr float shore = 0.25f;
        return height < land.waterLevel + shore ? uint16_t(CFishManager::kShore) : uint16_t(kPathForBuilding);
    }

    bool LandMap::SavePicture() const
    {
        constexpr int32_t kSize = 512;
        static constexpr Color kColours[] = { 0xD9C892, 0xA98A5C, 0x7DA24A, 0x93B257, 0x4F7638, 0x9A948A, 0xB4ABA0,
            0xB59A4C, 0x1C1916, 0x8A8478 };
        static_assert(std::size(kColours) == size_t(Cover::Count));
        platform::Image picture(kSize, kSize);
        for (int32_t y = 0; y < kSize; y++)
            for (int32_t x = 0; x < kSize; x++)
            {
                const int32_t column = x * cells / kSize, row = y * cells / kSize;
                const Corner& corner = CornerAt(column, row);
                const Color colour = corner.height < land.waterLevel ? 0x4E84B4 : kColours[size_t(corner.cover)];
                const float light =
                    std::clamp(CornerNormal(column, row).Dot({ -0.5f, 0.5f, 0.72f }) * 1.15f, 0.3f, 1.2f);
                // Light can exceed 1, so each channel is capped before it is shifted back, or it
                // would spill into the next: 217 * 1.2 is 260 and becomes 255.
                const auto part = [&](int32_t shift)
                { return Color(std::min(255.f, float(colour >> shift & 255) * light)) << shift; };
                picture.Set(x, y, 0xFF000000 | part(16) | part(8) | part(0));
            }
        return SaveDds(ToUtf16(land.path) + u".dds", MakeLevels(picture, 10));
    }

    bool LandMap::Save() const
    {
        constexpr int32_t kFog = 200;
        NMapFileRecord map;
        map.Create(kBlockMap, { land.blocks, land.blocks }, { kCellsPerBlock, kCellsPerBlock });
        for (const int32_t id : { kMapFogRed, kMapFogGreen, kMapFogBlue })
            map.SetHeaderValue(id, kFog);
        for (int32_t block = 0; block < land.blocks * land.blocks; block++)
        {
            const int32_t left = block % land.blocks * kCellsPerBlock, top = block / land.blocks * kCellsPerBlock;
            std::vector<float> heights, detail;
            std::vector<NiPoint3> normals;
            std::vector<NiColorA> tints;
            // Both ends are included, so neighbouring blocks repeat the corners on their common
            // border: 33 * 33 a block here, 65 * 65 for the half-cell heights below.
            for (int32_t y = top; y <= top + kCellsPerBlock; y++)
                for (int32_t x = left; x <= left + kCellsPerBlock; x++)
                {
                    heights.push_back(CornerHeight(x, y));
                    normals.push_back(CornerNormal(x, y));
                    tints.push_back(land.tint(WorldX(float(x)), WorldY(float(y))));
                }
            for (int32_t y = 2 * top; y <= 2 * (top + kCellsPerBlock); y++)
                for (int32_t x = 2 * left; x <= 2 * (left + kCellsPerBlock); x++)
                {
                    const float ground =
                        (CornerHeight(x / 2, y / 2) + CornerHeight((x + 1) / 2, y / 2) +
                            CornerHeight(x / 2, (y + 1) / 2) + CornerHeight((x + 1) / 2, (y + 1) / 2)) /
                        4;
                    detail.push_back(DeckAt(x, y).value_or(IsDeep(ground) ? land.waterLevel : ground)); // ships float
                }
            std::vector<MapCellRecord> records;
            for (int32_t y = top; y < top + kCellsPerBlock; y++)
                for (int32_t x = left; x < left + kCellsPerBlock; x++)
                    records.push_back(MakeCell(x, y));
            std::vector<uint16_t> flags, areas;
            for (int32_t y = 2 * top; y < 2 * (top + kCellsPerBlock); y++)
                for (int32_t x = 2 * left; x < 2 * (left + kCellsPerBlock); x++)
                {
                    flags.push_back(PathFlags(x, y));
                    areas.push_back(
                        land.area(WorldX(float(x) / 2), WorldY(float(y) / 2), CornerAt(x / 2, y / 2).cover));
                }

            map.UnpackBlock(block);
            map.SetSection(kCornerHeights, heights);
            map.SetSection(kDetailHeights, detail);
            map.SetSection(kCornerNormals, normals);
            map.SetSection(kCornerColours, tints);
            map.SetSection(kCellRecords, records);
            map.SetSection(kPathAttributes, flags);
            map.SetSection(kPathAreas, areas);
            map.PackBlock(block);
            map.SetBlockEntry(NMapFile::kEntryTileSet, 1, block);
        }
        const std::string path = land.path;
        // The path needs a backslash: what stands before the last one is made as the folder,
        // before anything is saved into it. The picture is tried only once the map is saved.
        return platform::MakeFolders(ToUtf16(path.substr(0, path.rfind('\\')))) && map.Save((path + ".Map").c_str()) &&
               SavePicture();
    }
}
