/*
 * Places things on a map, saves them as the map's doodad file and describes their kinds for the
 * game. Put drops what lies off the map or on a full path cell; otherwise it files a DoodadDesc
 * under its block, blocks the ground beneath and notes a circle. IsFree looks at these circles, so
 * the order of the calls decides who finds room. Save writes the land first and then the blocks.
 * WriteDoodadLibrary needs no Planter, but it numbers the kinds from kFirstThing just as Put and
 * FindDoodadKind do, so that the numbers on a map lead to their models.
 */
#include "demo/world/Planter.h"

#include "core/Format.h"
#include "demo/TableText.h"
#include "demo/world/Home.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NDoodadFile.h"
#include "game/world/cltMapCommon.h"
#include "platform/File.h"

#include <algorithm>
#include <cmath>

namespace demo
{
    namespace
    {
        // Half sizes are those of the ground that one cannot walk on, in world units; the culling factor is that of
        // the table.
        constexpr struct
        {
            // The rows stand in the order of Thing, whose value is the index here and, with
            // kFirstThing added, the number in the game's table. A new kind goes in at the same
            // place in both, or those after it get the wrong models. With a half width of 0 one
            // walks through the thing.
            const char16_t *model, *category;
            float halfWidth, halfDepth, culling;
        } kThings[kThingCount] = { { u"Cottage", u"STRUCTURE", 3.4f, 2.5f, 3 }, { u"Inn", u"STRUCTURE", 4.4f, 3, 3 },
            { u"Storehouse", u"STRUCTURE", 2.9f, 2.2f, 3 }, { u"Well", u"PROPERTY", 0.8f, 0.8f, 0.6f },
            { u"Fence", u"PROPERTY", 0.8f, 0.1f, 0.4f }, { u"Barrel", u"PROPERTY", 0.25f, 0.25f, 0.15f },
            { u"Crate", u"PROPERTY", 0.3f, 0.3f, 0.15f }, { u"Lamp", u"PROPERTY", 0.15f, 0.15f, 0.4f },
            { u"Stall", u"PROPERTY", 1.2f, 0.7f, 0.6f }, { u"Oak", u"ENVIRONMENT", 0.35f, 0.35f, 2 },
            { u"Birch", u"ENVIRONMENT", 0.2f, 0.2f, 2 }, { u"Pine", u"ENVIRONMENT", 0.25f, 0.25f, 2 },
            { u"Bush", u"ENVIRONMENT", 0, 0, 0.25f }, { u"GrassTuft", u"ENVIRONMENT", 0, 0, 0.06f },
            { u"FlowerTuft", u"ENVIRONMENT", 0, 0, 0.06f }, { u"Fern", u"ENVIRONMENT", 0, 0, 0.06f },
            { u"Reed", u"ENVIRONMENT", 0, 0, 0.15f }, { u"Rock", u"ENVIRONMENT", 0.3f, 0.3f, 0.2f },
            { u"Boulder", u"ENVIRONMENT", 0.9f, 0.9f, 0.8f }, { u"StandingStone", u"ENVIRONMENT", 0.5f, 0.5f, 0.8f },
            { u"Ledge", u"ENVIRONMENT", 1.2f, 0.9f, 1 }, { u"Bench", u"PROPERTY", 0.8f, 0.25f, 0.3f },
            { u"Signpost", u"PROPERTY", 0.2f, 0.2f, 0.4f }, { u"Haystack", u"PROPERTY", 1, 1, 0.8f },
            { u"Cart", u"PROPERTY", 1, 0.6f, 0.6f }, { u"Woodpile", u"PROPERTY", 0.9f, 0.5f, 0.4f },
            { u"WashingLine", u"PROPERTY", 1.7f, 0.1f, 0.5f }, { u"Windmill", u"STRUCTURE", 2.2f, 2.2f, 4 },
            { u"Bunting", u"PROPERTY", 0, 0, 1.2f }, { u"Boat", u"PROPERTY", 1.4f, 0.5f, 0.6f },
            { u"Brook", u"ENVIRONMENT", 0, 0, 2 }, { u"Mill", u"ENVIRONMENT", 0, 0, 2 },
            { u"BirdsNear", u"ENVIRONMENT", 0, 0, 2 }, { u"BirdsOak", u"ENVIRONMENT", 0, 0, 2 },
            { u"BirdsWood", u"ENVIRONMENT", 0, 0, 2 }, { u"BarrowWall", u"STRUCTURE", 1.6f, 0.45f, 3 },
            { u"BarrowCorner", u"STRUCTURE", 0.5f, 0.5f, 3 }, { u"Pillar", u"STRUCTURE", 0.75f, 0.75f, 3 },
            { u"Torch", u"PROPERTY", 0.2f, 0.2f, 2 }, { u"Tomb", u"PROPERTY", 1.2f, 0.6f, 2 },
            { u"Rubble", u"PROPERTY", 0.7f, 0.5f, 1 }, { u"BarrowGate", u"STRUCTURE", 0, 0, 3 },
            { u"Goal", u"STRUCTURE", 0, 0, 3 }, { u"PitchLines", u"STRUCTURE", 0, 0, 3 },
            { u"Home", u"STRUCTURE", 0, 0, 3 }, { u"Overview", u"PROPERTY", 0, 0, 100 },
            { u"BarrowVault", u"STRUCTURE", 0, 0, 3 }, { u"Jar", u"PROPERTY", 0.9f, 0.9f, 1 },
            { u"Manor", u"STRUCTURE", 0, 0, 3 }, { u"RedFlag", u"PROPERTY", 0, 0, 2 },
            { u"BlueFlag", u"PROPERTY", 0, 0, 2 }, { u"RedGate", u"PROPERTY", 0, 0, 2 },
            { u"BlueGate", u"PROPERTY", 0, 0, 2 }, { u"WindWheel", u"PROPERTY", 0, 0, 2 },
            { u"Bridge", u"BRIDGES_RAMPS", 0, 0, 4 }, { u"CarpentersYard", u"PROPERTY", 1.2f, 1.2f, 1 },
            { u"Outlook", u"ENVIRONMENT", 0, 0, 100 }, { u"Forge", u"PROPERTY", 1.2f, 1.3f, 1.5f },
            { u"Fountain", u"PROPERTY", 1.4f, 1.4f, 1.5f }, { u"FallingLeaves", u"ENVIRONMENT", 0, 0, 0.6f },
            { u"GlowWorms", u"ENVIRONMENT", 0, 0, 1 } };
    }

    // Both vectors are squares laid out row by row: blocks has a list for each block of the land,
    // layers a counter for each path cell. The map is made first, since layers asks it for its
    // size.
    Planter::Planter(const Land& land)
        : map(land), blocks(size_t(land.blocks * land.blocks)),
          layers(size_t(map.GetPathCells()) * size_t(map.GetPathCells()))
    {
    }

    void Planter::Put(Thing thing, float x, float y, float turn, float scale)
    {
        const auto& [model, category, halfWidth, halfDepth, culling] = kThings[thing];
        const int32_t pathCells = map.GetPathCells();
        const CellKey cell = GridCellAt({ -map.GetHalf(), map.GetHalf(), 0 }, x, y, kHalfCellSize);
        if (cell.x < 0 || cell.y < 0 || cell.x >= pathCells || cell.y >= pathCells)
            return;
        // How many things stand on this cell already. Nine is the most; a tenth is dropped, and
        // the caller is not told.
        uint8_t& layer = layers[size_t(cell.y * pathCells + cell.x)];
        if (layer == 9)
            return;
        DoodadDesc desc;
        // Layer, column and row make up the number, so no two things of a map share one while the
        // cells stay below 10000: the second thing on cell 37, 152 is 200370152. Nine layers still
        // fit into 32 bits.
        desc.id = uint32_t(++layer) * 100'000'000 + uint32_t(cell.x) * 10'000 + uint32_t(cell.y);
        desc.kind = kFirstThing + thing;
        desc.x = x;
        desc.y = y;
        // Houses stand on the lowest of their corners, so none floats.
        desc.z = map.HeightAt(x, y);
        // What is small takes the height under its middle. For the rest the corners are turned
        // with the thing before the ground is asked for its height.
        if (halfWidth > 1)
            for (const float side : { -1.f, 1.f })
                for (const float end : { -1.f, 1.f })
                {
                    const float width = halfWidth * side, depth = halfDepth * end;
                    desc.z = std::min(desc.z, map.HeightAt(x + width * std::cos(turn) - depth * std::sin(turn),
                                                  y + width * std::sin(turn) + depth * std::cos(turn)));
                }
        // Where the ground lies deeper, a boat floats 0.08 below the water level; on a higher
        // shore it rests on the ground.
        if (thing == kBoat)
            desc.z = std::max(desc.z, kWaterLevel - 0.08f);
        if (thing == kBridge)
            desc.z = kWaterLevel;
        desc.cell = cell;
        desc.scale = scale;
        // Put counts turns against the clock, the file's angle runs the other way.
        desc.rotation[2] = -turn;
        constexpr int32_t cellsPerBlock = 2 * LandMap::kCellsPerBlock;
        // A block has twice as many path cells as land cells each way. Dividing by that gives the
        // block's row and column, and the lists go into the file in this order.
        blocks[size_t(cell.y / cellsPerBlock * map.GetBlocks() + cell.x / cellsPerBlock)].push_back(desc);
        if (halfWidth > 0)
            map.BlockBox(x, y, halfWidth * scale, halfDepth * scale, turn);
        // Even what blocks no ground takes some room: at scale 1 a bush has a circle of 0.3, and a
        // cottage, by its longer half, one of 3.4.
        taken.push_back({ x, y, std::max({ halfWidth, halfDepth, 0.3f }) * scale });
    }

    bool Planter::IsFree(float x, float y, float radius) const
    {
        // Circles may touch but not overlap: beside an oak of scale 1, with its 0.35, a radius of
        // 2.6 needs a distance of at least 2.95.
        return std::none_of(taken.begin(), taken.end(),
            [&](const NiPoint3& other) { return std::hypot(other.x - x, other.y - y) < other.z + radius; });
    }

    bool Planter::Save() const
    {
        return map.Save() &&
               NDoodadFile::Save((map.GetPath() + ".doo").c_str(), { map.GetBlocks(), map.GetBlocks() }, blocks);
    }

    // The path cells that it covers when the game puts it somewhere.
    static CellKey FootprintOf(Thing thing)
    {
        // The comparisons rest on these four standing side by side in Thing, flags before gates.
        // Their half sizes are 0, so the sum below would give them no cells at all.
        if (thing >= kRedFlag && thing <= kBlueGate) // one takes the flags and walks through the gates
            return thing <= kBlueFlag ? CellKey(1, 1) : CellKey(2, 2);
        // Rounded to the nearest whole cell, with at least one for what blocks ground and none for
        // what does not.
        const auto cells = [](float half)
        { return half > 0 ? std::max(int32_t(2 * half / kHalfCellSize + 0.5f), 1) : 0; };
        return { cells(kThings[thing].halfWidth), cells(kThings[thing].halfDepth) };
    }

    bool WriteDoodadLibrary()
    {
        std::u16string text = u"// kinds of doodads\r\n[data]\r\n";
        const auto add = [&](uint32_t kind, const char16_t* category, const char16_t* model, const char16_t* type,
                             float culling, bool isSmall, CellKey footprint = {})
        {
            text +=
                Format(u"%d\tNOB_TYPE_DOODAD\t%s\t0\t0\t0\tDemo\\%s.%s\t0\t0\t0\t1\t%g\t0\t%d\t0\t%d\t%d\t0\t0\t0\r\n",
                    kind, category, model, type, culling, isSmall, footprint.x, footprint.y);
        };
        for (uint32_t kind = 0; kind < kThingCount; kind++)
        {
            const auto& row = kThings[kind];
            // From oak to reed Thing holds nothing but plants, whose models are spt files. A plant
            // added outside this range would get the ending nif.
            const bool isPlant = kind >= kOak && kind <= kReed;
            add(kFirstThing + kind, row.category, row.model, isPlant ? u"spt" : u"nif", row.culling,
                row.culling < 1, // what is small vanishes far away, however far one wants to see
                FootprintOf(Thing(kind)));
        }
        add(kGateObject, u"STRUCTURE", u"Threshold", u"nif", 2, false, { 2, 2 });
        // The row puts a folder before the name and an ending after it, so only names without a
        // dot of their own get one.
        for (const HomePiece& piece : GetHomePieces())
            if (std::u16string_view(piece.model).find(u'.') == std::u16string_view::npos)
                add(uint32_t(piece.decoration), u"PROPERTY", piece.model, u"nif", 2, false);
        constexpr uint32_t kSupperTray = 7473;
        add(kSupperTray, u"PROPERTY", u"SupperTray", u"nif", 2, false);
        return platform::MakeFolders(u"NModel") && SaveTable(u"NModel\\nobLibrary2.ndt", text) &&
               SaveTable(u"NModel\\nobCatagory.ndt", u"// groups of kinds\r\n[Data]\r\n1\tvillage\r\n2\tnature\r\n");
    }

    uint32_t FindDoodadKind(std::u16string_view model)
    {
        // The place in the table gives the number: Well is the fourth row, so 1004. The name must
        // match to the letter, and it is the model's, not the one in Thing: the sound of the brook
        // is found as Brook.
        const auto found =
            std::ranges::find(kThings, model, [](const auto& thing) { return std::u16string_view(thing.model); });
        return found == std::end(kThings) ? 0 : kFirstThing + uint32_t(found - std::begin(kThings));
    }
}
