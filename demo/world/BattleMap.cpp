// Where the demo's battles are fought: a meadow in the hills, cut out of the village's land so that its middle is flat.
#include "core/Format.h"
#include "core/Utf.h"
#include "demo/TableText.h"
#include "demo/world/Planter.h"
#include "demo/world/VillageGround.h"
#include "demo/world/VillageMap.h"
#include "engine/scene/NMapFileRecord.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NDoodadFile.h"
#include "platform/File.h"

#include <cmath>
#include <numbers>

namespace demo
{
    static constexpr const char* kBattleMap = "nmap\\meadow\\meadow";
    static constexpr CellKey kFirst{ 4, 4 }, kBlocks{ 3, 4 }; // of the village's blocks
    static constexpr float kBlockSize = kVillageCells * kCellSize;

    static bool CutGround()
    {
        NMapFileRecord land, map;
        if (!land.LoadAllBlocks(Format("%s.Map", kVillageMap).c_str()))
            return false;
        map.Create(kBlockMap, kBlocks, { kVillageCells, kVillageCells });
        for (const int32_t id : { kMapFogRed, kMapFogGreen, kMapFogBlue })
            map.SetHeaderValue(id, land.GetHeaderValue(id));
        for (int32_t block = 0; block < kBlocks.x * kBlocks.y; block++)
        {
            const int32_t from = (kFirst.y + block / kBlocks.x) * kVillageBlocks + kFirst.x + block % kBlocks.x;
            land.UnpackBlock(from);
            map.UnpackBlock(block);
            for (int32_t section = 0; section < kMapSectionCount; section++)
                map.SetSection(
                    section, land.GetSection(section), size_t(map.GetHeaderValue(NMapFile::GetSizeProperty(section))));
            map.PackBlock(block);
            map.SetBlockEntry(NMapFile::kEntryTileSet, land.GetBlockEntry(NMapFile::kEntryTileSet, from), block);
        }
        return map.Save(Format("%s.Map", kBattleMap).c_str());
    }

    // One looks at the shepherds' hut from the south, and at the ferry's landing from all sides.
    static bool IsInTheWay(const DoodadDesc& doodad)
    {
        constexpr NiPoint2 kHut{ 23, -13 }, kLanding{ -24, 69 }; // of the battlefields
        const uint32_t thing = doodad.kind - kFirstThing;
        const bool hidesHut = std::abs(doodad.x - kHut.x) < 9 && doodad.y < kHut.y + 4 && doodad.y > kHut.y - 22;
        return (thing == kOak || thing == kBirch || thing == kPine) &&
               (hidesHut || std::hypot(doodad.x - kLanding.x, doodad.y - kLanding.y) < 20);
    }

    // Trees and grass come along; nothing stands between the fighters.
    static bool CutDoodads()
    {
        constexpr float kFree = 15;
        constexpr int32_t kPathCells = 2 * kVillageCells;
        constexpr NiPoint2 kShift{ kVillageHalf - (float(kFirst.x) + float(kBlocks.x) / 2) * kBlockSize,
            (float(kFirst.y) + float(kBlocks.y) / 2) * kBlockSize - kVillageHalf };
        NDoodadFile land;
        if (!land.Load(Format("%s.doo", kVillageMap).c_str()))
            return false;
        std::vector<std::vector<DoodadDesc>> blocks(size_t(kBlocks.x * kBlocks.y) + 1);
        for (int32_t block = 0; block < kBlocks.x * kBlocks.y; block++)
        {
            std::vector<DoodadDesc> found;
            if (!land.ReadRecords(
                    (kFirst.y + block / kBlocks.x) * kVillageBlocks + kFirst.x + block % kBlocks.x, found))
                return false;
            for (DoodadDesc doodad : found)
            {
                doodad.x += kShift.x;
                doodad.y += kShift.y;
                if (std::hypot(doodad.x, doodad.y) < kFree || IsInTheWay(doodad))
                    continue;
                doodad.cell = { doodad.cell.x - kFirst.x * kPathCells, doodad.cell.y - kFirst.y * kPathCells };
                const uint32_t layer = doodad.id / 100'000'000;
                doodad.id = layer * 100'000'000 + uint32_t(doodad.cell.x) * 10'000 + uint32_t(doodad.cell.y);
                blocks[size_t(block)].push_back(doodad);
            }
        }
        return NDoodadFile::Save(Format("%s.doo", kBattleMap).c_str(), kBlocks, blocks);
    }

    // The camera behind each side of the battle, a little to its left; then from the flank, for league matches.
    static std::u16string CameraRows()
    {
        constexpr int32_t kSides = 6, kPlaces = 13;
        constexpr float kGround = 5.6f;
        std::u16string rows;
        for (int32_t place = 0; place < kPlaces; place++)
        {
            // All of them stand between the clock and the squad's cards: so it looks at a point before its own side;
            // from the flank they stand below the list of skills.
            const bool isOfSide = place < kSides;
            // So steeply that no foe stands above a fighter's head, where numbers rise.
            const double yaw = !isOfSide ? 90 : place % 2 ? 28 : 208, towards = isOfSide ? 1.6 : -2.4;
            const double angle = yaw * std::numbers::pi / 180;
            rows += Format(u"%d\t%g\t%g\t%g\t%g\t%d\t%g\t0\t0.8\r\n", place, isOfSide ? 17.0 : 21.0,
                -towards * std::sin(angle), -towards * std::cos(angle), double(kGround), isOfSide ? 38 : 27, yaw);
        }
        return rows;
    }

    bool WriteBattleMap()
    {
        const std::string path = kBattleMap;
        return platform::MakeFolders(ToUtf16(path.substr(0, path.rfind('\\')))) && CutGround() && CutDoodads() &&
               SaveTable(u"NMap\\BattleMapTypeIndex.ndt",
                   u"// where battles are fought\r\n[BattleMapTypeIndex]\r\n1\tmeadow\t1\t0\r\n2\tbarrow\t0\t0\r\n"
                   u"3\temberhall\t0\t0\r\n") &&
               SaveRows(u"NBattleMap\\Cameraposition.ndt", u"place\tdistance\tx\ty\tz\tpitch\tyaw\tflag\theight",
                   CameraRows());
    }
}
