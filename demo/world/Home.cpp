// The hero's house on its meadow, and the tables of what can be put into it.
#include "demo/world/Home.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/SaveFile.h"
#include "demo/SaveObject.h"
#include "demo/TableText.h"
#include "demo/interface/ItemArt.h"
#include "demo/models/Carpentry.h"
#include "demo/models/DemoModels.h"
#include "demo/world/Planter.h"
#include "demo/world/VillageGround.h"
#include "engine/scene/NMapFileRecord.h"
#include "engine/scene/NTPathCellGrid.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NDoodadFile.h"
#include "platform/File.h"
#include "scenegraph/NiActorDescription.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSequenceData.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>
#include <string>

namespace demo
{
    namespace
    {
        constexpr int32_t kCells = 32; // of a block, a side
        // The origin is the middle of the map: x and y run from -kHalf to kHalf, 3 * 32 / 2 = 48
        // cells to each side. kGround is the one height of the land, and put() in WriteGarden sets
        // everything on it.
        constexpr float kHalf = kHomeBlocks * kCells * kCellSize / 2, kGround = 2;

        // --- The map ---

        struct House
        {
            // A path without its ending: WriteGround adds ".Map" to it and WriteGarden ".doo", so
            // the two files of a house lie side by side.
            const char* map;
            // The name under which WriteGarden looks up the doodad of the house itself.
            const char16_t* model;
            float right; // where it ends
        };
        // Both houses begin at the same left wall and differ in where they end. The wall at 6.5
        // closes the cottage, while in the manor it is an inner wall with one more room behind it,
        // up to 11.
        constexpr House kCottage{ "nmap\\home\\home", u"Home", 6.5f },
            kLargeHouse{ "nmap\\manor\\manor", u"Manor", 11 };

        // Tells where the hero can walk, in world coordinates with the house round the origin.
        // WriteGround asks it for the middle of each path cell and blocks all that is not inside,
        // the garden too.
        bool IsInside(const House& house, float x, float y) // of a room, away from its walls
        {
            // These limits lie 0.3 inside the walls that WriteGarden knows: -6.2 for -6.5 and 3.2
            // for 3.5. If a house changes its shape, both functions have to follow.
            constexpr float kLeft = -6.2f, kWalls[] = { 1.6f, 6.5f }, kDepth = 3.2f, kDoor = 0.8f;
            // A wall takes 0.3 to either side of its line, except in the doorway, where y is
            // nearer than 0.8 to the middle. At x = 1.5 the point y = 2 is in the wall, but y =
            // 0.5 is in the door and counts as inside.
            const bool isInWall = std::abs(y) >= kDoor &&
                                  std::ranges::any_of(kWalls, [&](float wall) { return std::abs(x - wall) <= 0.3f; });
            return x > kLeft && x < house.right - 0.3f && std::abs(y) < kDepth && !isInWall;
        }

        // Builds the whole .Map file in memory, block by block, and then saves it; the result is
        // that of the save. The land is flat and alike for both houses: the argument decides only
        // which path cells are free, and the name of the file.
        bool WriteGround(const House& house)
        {
            // Points on the border belong to both neighbouring blocks, hence the one more a side:
            // 33 * 33 = 1089 corners, and 65 * 65 = 4225 points in the grid that is twice as fine.
            constexpr int32_t kCorners = (kCells + 1) * (kCells + 1), kFine = (2 * kCells + 1) * (2 * kCells + 1);
            NMapFileRecord map;
            map.Create(kBlockMap, { kHomeBlocks, kHomeBlocks }, { kCells, kCells });
            for (const int32_t id : { kMapFogRed, kMapFogGreen, kMapFogBlue })
                map.SetHeaderValue(id, 200);
            // Its light stands still: ambient, diffuse and specular colour, and hundredths of strength.
            constexpr int32_t kLight[] = { 206, 200, 190, 104, 98, 84, 0, 0, 0, 100 };
            map.SetHeaderValue(kMapDefaultLights, 0);
            // Both lights get the same ten numbers under ids that follow one another, so there is
            // no difference between them to change over to.
            for (const int32_t light : { kMapLight0, kMapLight1 })
                for (int32_t i = 0; i < 10; i++)
                    map.SetHeaderValue(light + i, kLight[i]);
            for (int32_t block = 0; block < kHomeBlocks * kHomeBlocks; block++)
            {
                // Blocks are counted along the rows: block 5 has 5 % 3 = 2 and 5 / 3 = 1, so it
                // begins at cell 64 across and 32 down.
                const int32_t left = block % kHomeBlocks * kCells, top = block / kHomeBlocks * kCells;
                std::vector<MapCellRecord> cells;
                for (int32_t y = top; y < top + kCells; y++)
                    for (int32_t x = left; x < left + kCells; x++)
                    {
                        MapCellRecord cell;
                        // Cells are counted over the whole map here, not within the block, so that
                        // a patch of 3 by 3 cells goes on across a border between blocks. 32 is no
                        // multiple of 3, and counting anew in each block would cut the patches off
                        // there.
                        cell.layers[0] = { uint8_t(Hash(x / 3, y / 3, 71) > 0.7f ? Cover::Meadow : Cover::Grass), 15 };
                        cells.push_back(cell);
                    }
                // Path cells are half as wide as map cells, which makes 64 * 64 = 4096 flags for a
                // block, row by row like the cells.
                std::vector<uint16_t> flags;
                for (int32_t y = 2 * top; y < 2 * (top + kCells); y++)
                    for (int32_t x = 2 * left; x < 2 * (left + kCells); x++)
                        flags.push_back(IsInside(house, (float(x) + 0.5f) * kHalfCellSize - kHalf,
                                            kHalf - (float(y) + 0.5f) * kHalfCellSize)
                                            ? 0
                                            : kPathBlocked);
                // SetSection is not told a block, so the sections have to be set between
                // UnpackBlock and PackBlock of the block that they are for.
                map.UnpackBlock(block);
                map.SetSection(kCornerHeights, std::vector<float>(kCorners, kGround));
                map.SetSection(kDetailHeights, std::vector<float>(kFine, kGround));
                map.SetSection(kCornerNormals, std::vector<NiPoint3>(kCorners, { 0, 0, 1 }));
                map.SetSection(kCornerColours, std::vector<NiColorA>(kCorners, NiColorA(0, 0, 0, 0)));
                map.SetSection(kCellRecords, cells);
                map.SetSection(kPathAttributes, flags);
                // As many entries as there are flags, 4 * 32 * 32 = 4096, all of them zero: the
                // path cells are one single area.
                map.SetSection(kPathAreas, std::vector<uint16_t>(size_t(4 * kCells * kCells)));
                map.PackBlock(block);
                // The entry of the tile set takes the number of its block itself and is no
                // section, so it can follow the packing.
                map.SetBlockEntry(NMapFile::kEntryTileSet, 1, block);
            }
            return map.Save(Format("%s.Map", house.map).c_str());
        }

        // The house in the middle, a hedge and trees round it.
        bool WriteGarden(const House& house)
        {
            // The 64 path cells along a side of a block, by which put() finds the block of a cell.
            constexpr int32_t kPathCells = 2 * kCells;
            // A list for each of the nine blocks and one more behind them. put() fills only the
            // first nine for places on the map, so the last one stays empty.
            std::vector<std::vector<DoodadDesc>> blocks(size_t(kHomeBlocks * kHomeBlocks) + 1);
            // How many doodads each path cell has so far; put() counts it up to keep their ids
            // apart.
            std::map<std::pair<int32_t, int32_t>, uint32_t> layers;
            // Adds one doodad at a place on the map: works out its path cell, makes an id from
            // that and files it under its block. Ids depend on the order of the calls, so a new
            // call before an old one can change the ids of what follows in the same cell.
            const auto put = [&](uint32_t kind, float x, float y, float turn, float scale)
            {
                const CellKey cell = GridCellAt({ -kHalf, kHalf, 0 }, x, y, kHalfCellSize);
                DoodadDesc doodad;
                // The id is made of the layer, four digits of x and four of y. The first doodad in
                // cell (96, 96) gets 100960096, a second one there 200960096. 32 bits have room
                // for 42 layers in a cell.
                doodad.id = ++layers[{ cell.x, cell.y }] * 100'000'000 + uint32_t(cell.x) * 10'000 + uint32_t(cell.y);
                doodad.kind = kind;
                doodad.x = x;
                doodad.y = y;
                doodad.z = kGround;
                doodad.cell = cell;
                doodad.scale = scale;
                // The turn is stored with its sign reversed; callers give the plain angle in
                // radians.
                doodad.rotation[2] = -turn;
                // Whole division finds the block: cell (96, 96) gives 96 / 64 = 1 both ways, so 1
                // * 3 + 1 = 4, the block in the middle.
                blocks[size_t(cell.y / kPathCells * kHomeBlocks + cell.x / kPathCells)].push_back(doodad);
            };
            // The house has to come first, so that it gets layer 1 and with it the id kHomeDoodad,
            // which kHomeSpaces spells out in the names of its surfaces. The hundredth to the side
            // keeps it off the line between four path cells and within cell (96, 96).
            put(FindDoodadKind(house.model), 0.01f, -0.01f, 0, 1);
            constexpr float kLeft = -6.5f, kDepth = 3.5f; // of its walls
            constexpr float kGarden = 25;                 // nothing grows beyond what is seen
            // The middle between the side walls: 0 for the cottage, (-6.5 + 11) / 2 = 2.25 for the
            // manor. What grows is laid out round this point rather than round the origin.
            const float middle = (kLeft + house.right) / 2;
            // In the cottage this stands almost where the house does and can share its cell, which
            // is one more reason to put it after the house.
            put(FindDoodadKind(u"Outlook"), middle, 0, 0, 1);
            constexpr const char16_t* kPlants[] = { u"FlowerTuft", u"GrassTuft", u"Bush", u"FlowerTuft", u"Fern" };
            for (int32_t i = 0; i < 420; i++)
            {
                const float x = (Hash(i, 1, 73) - 0.5f) * 60, y = (Hash(i, 2, 73) - 0.5f) * 60;
                const float size = 0.8f + 0.5f * Hash(i, 3, 73);
                // Leaves out what would grow in the house or within 1.1 of its walls (-6.5 - 1.1 =
                // -7.6 and 3.5 + 1.1 = 4.6), and what is too far out. So fewer than 420 plants can
                // come of the 420 tries.
                if ((x > -7.6f && x < house.right + 1.1f && std::abs(y) < 4.6f) || std::hypot(x - middle, y) > kGarden)
                    continue;
                // Close to the house there are only low plants. Farther out every fifth try is a
                // tree instead if it lies behind the house, and nothing at all if it lies in
                // front: i = 15 makes a birch and i = 20 an oak, but only with y above 0.
                const bool isNear = std::abs(x) < 14 && std::abs(y) < 12;
                if (isNear || i % 5)
                    put(FindDoodadKind(kPlants[i % 5]), x, y, x, size);
                else if (y > 0)
                    put(FindDoodadKind(i % 10 ? u"Birch" : u"Oak"), x, y, x, size);
            }
            // Trees behind the house and beside it; the front is free for whoever looks in.
            constexpr int32_t kTrees = 13;
            constexpr float kBeyond = 0.6f; // past the front's corners, in radians
            for (int32_t i = 0; i < kTrees; i++)
            {
                // Spreads the trees evenly over an arc from -0.6 to pi + 0.6, both ends included,
                // which is why it divides by one less than their number. The seventh, i = 6, is at
                // pi / 2, straight behind the house.
                const float round = float(i) / (kTrees - 1) * (std::numbers::pi_v<float> + 2 * kBeyond) - kBeyond;
                // The arc is wider than deep by as much as the house is, so that trees at the side
                // keep the same distance from its wall as those behind. With far = 11 the cottage
                // has wide = 11 + 0 + 6.5 - 3.5 = 14, 7.5 beyond either wall.
                const float far = 11 + 5 * Hash(i, 5, 73), wide = far + middle - kLeft - kDepth;
                put(FindDoodadKind(i % 3 ? u"Oak" : u"Birch"), middle + wide * std::cos(round), far * std::sin(round),
                    float(i), 0.9f + 0.5f * Hash(i, 4, 73));
            }
            return NDoodadFile::Save(Format("%s.doo", house.map).c_str(), { kHomeBlocks, kHomeBlocks }, blocks);
        }

        // --- What can be put into it ---

        constexpr const char16_t *kMenu = u"Menu", *kReach = u"Range=3.5";
        // The one list from which the item tables, the kinds and the covers are written and which
        // the lookups below search. For a cover the model is a picture. The painted chair has a
        // code of its own but the decoration and the item of the plain chair, and is told from it
        // by variant 1.
        constexpr HomePiece kPieces[] = {
            { kBed, 7001, u"Bed", u"Bed", kIconBed, 900, u"F", u"MenuAndSleeping,Wakeup", u"-", kReach },
            { kChair, 7002, u"Chair", u"Chair", kIconChair, 120, u"F", u"MenuAndSeating,Standup", u"-", kReach },
            { kSettle, 7003, u"Sofa", u"Settle", kIconSettle, 420, u"F", u"MenuAndSeating,Standup", u"-", kReach },
            { kTable, 7004, u"Table", u"HouseTable", kIconTable, 260, u"F", kMenu, u"-", kReach },
            { kChest, 7005, u"Storage", u"HouseChest", kIconChest, 350, u"F", u"MenuAndOpenDialog", u"etc",
                u"DialogType=etc;Range=3.5" },
            { kBookcase, 7006, u"Bookcase", u"Bookcase", kIconBookcase, 540, u"F", kMenu, u"-", kReach },
            { kLantern, 7007, u"Lamp", u"Lantern", kIconLantern, 80, u"FT", kMenu, u"-", kReach },
            { kVase, 7008, u"Vase", u"Vase", kIconVase, 60, u"FT", kMenu, u"-", kReach },
            { kPlant, 7009, u"Flowerpot", u"PottedPlant", kIconPlant, 90, u"F", kMenu, u"-", kReach },
            { kPainting, 7010, u"Frame", u"Painting", kIconPainting, 310, u"W", kMenu, u"-", kReach },
            { kRug, 7011, u"Rug", u"Rug", kIconRug, 240, u"F", kMenu, u"-", kReach },
            { kPostBox, 7012, u"MyHome", u"PostBox", kIconPostBox, 0, u"F", u"OnlyDialog", u"-",
                u"DialogType=postbox;Range=3.5" },
            { kHerbBed, 7013, u"MyHome", u"HerbBed", kIconPlant, 0, u"F", u"OnlyDialog", u"-",
                u"DialogType=facility;Range=3.5" },
            { kSupperTable, 7014, u"SupperTable", u"HouseTable", kIconTable, 0, u"F", u"SupperBuf", u"-", kReach },
            { kWonderTree, 7015, u"Flowerpot", u"PottedPlant", kIconPlant, 0, u"F", u"GiveItem", u"-", kReach },
            { kPaintedChair, 7002, u"Chair", u"Chair", kIconChair, 180, u"F", u"MenuAndSeating,Standup", u"-", kReach,
                kChair, 1 },
            { kBluePaper, 8001, u"Wallpaper", u"PaperBlue.dds", kIconPaper, 150, u"P", u"", u"-", u"" },
            { kRosePaper, 8002, u"Wallpaper", u"PaperRose.dds", kIconPaper, 150, u"P", u"", u"-", u"" },
            { kGreenPaper, 8003, u"Wallpaper", u"PaperGreen.dds", kIconPaper, 150, u"P", u"", u"-", u"" },
            { kRedTiles, 8011, u"Tile", u"TileRed.dds", kIconTiles, 180, u"U", u"", u"-", u"" },
            { kBlueTiles, 8012, u"Tile", u"TileBlue.dds", kIconTiles, 180, u"U", u"", u"-", u"" },
        };
        // Decorations from 8000 on are papers and tiles, which cover a surface; those below are
        // furniture that stands or hangs.
        bool IsCover(const HomePiece& piece) { return piece.decoration >= 8000; }

        // Writes a file for each name in kTables, even where no piece belongs to it and it has no
        // rows. A piece whose table is not in that list would get no item row. A failed file does
        // not stop the others, but makes the result false.
        bool WriteItems()
        {
            constexpr const char16_t* kTables[] = { u"Bed", u"Chair", u"Storage", u"Lathe", u"Desk", u"Bookcase",
                u"Sofa", u"Table", u"SupperTable", u"Book", u"Curtain", u"Doll", u"Flowerpot", u"Frame", u"Lamp",
                u"Stand", u"Vase", u"Rug", u"Art", u"Etc", u"Wallpaper", u"Tile", u"MyHome", u"Tool" };
            constexpr int32_t kMendable = 2, kLasts = 30; // a rule of repair, and days
            constexpr int32_t kComfort = 29, kBeauty = 31, kWorth = 36, kPlaces = 37;
            bool good = true;
            for (const std::u16string_view table : kTables)
            {
                const bool isForRest = table == u"Bed" || table == u"Chair" || table == u"Sofa";
                std::u16string rows;
                for (const HomePiece& piece : kPieces)
                    if (piece.table == table)
                        rows += TableRow(43)
                                    .Fill({ 2, 6, 21, 22 }, u"")
                                    .Fill({ 11, 23 }, u"NULL")
                                    .Set(1, piece.GetItem())
                                    .Set(3, piece.variant)
                                    .Set(5, piece.code)
                                    .Set(7, kMendable)
                                    .Set(8, 1)
                                    .Set(19, kLasts)
                                    .Set(9, kItemSheet)
                                    .Set(10, piece.icon)
                                    .Set(12, 1)
                                    .Set(13, 1)
                                    .Set(15, piece.price)
                                    .Set(kComfort, isForRest ? 8 : 1)
                                    .Set(kBeauty, isForRest ? 2 : 5)
                                    .Set(kWorth, piece.price / 10)
                                    .Set(kPlaces, table == u"Storage" ? 10 : 0)
                                    .Text();
                // The two houses are items as well, but no furniture, so they are not in kPieces
                // and FindHomePiece does not know them.
                if (table == u"MyHome")
                    for (const int32_t house : { kCottageItem, kManorItem })
                        rows += TableRow(43)
                                    .Fill({ 2, 6, 21, 22 }, u"")
                                    .Fill({ 11, 23 }, u"NULL")
                                    .Set(1, house)
                                    .Set(5, house)
                                    .Set(9, kItemSheet)
                                    .Set(10, house == kManorItem ? kIconManor : kIconCottage)
                                    .Set(13, 1)
                                    .Text();
                good &= SaveRows(Format(u"Item\\Data\\HouseItem\\ItemTypeHouse_%s.ndt", table), u"43 columns", rows);
            }
            return good;
        }

        // Another house takes some silver, people who work there, and a bed of herbs that thrives.
        bool WriteMoving()
        {
            return SaveTable(u"Item\\HousingMovingInfoData.ndt",
                Format(u"// moving\r\n[MovingNeedStone]\r\nHOUSE\tMANSION\t3\t302\r\n[MovingInfo]\r\n"
                       u"%d\tmanor\tMANSION\t3\t3\t1\t0\t1\t0\r\n",
                    kManorItem));
        }
        DEMO_PART(Housing, WriteMoving);

        // The feast comes onto the table, stays there, and is cleared away.
        bool WriteFeast()
        {
            constexpr const char16_t* kFolder = u"NModel\\PersonalHouse\\Event\\";
            constexpr struct
            {
                // Three sizes at the start, the middle and the end of a sequence. Each one begins
                // with the size 1 at which the one before it ends, so the dish does not jump
                // between them.
                const char* name;
                std::array<float, 3> sizes;
                float seconds;
            } kSequences[] = { { "appears", { 0.02f, 1.2f, 1 }, 0.8f }, { "stands", { 1, 1, 1 }, 1 },
                { "goes", { 1, 1.1f, 0.02f }, 1 } };
            const NiPointer<NiAVObject> dish = MakeFeast();
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            texture->SetFilename(u"feast.dds");
            dish->AttachProperty(new NiTexturingProperty(texture));
            const NiPointer<NiNode> body = new NiNode, root = new NiNode;
            // The evaluators below look for their node by this name. Under another name the curves
            // would have nothing to move.
            body->SetName("Feast");
            body->AttachChild(dish);
            root->AttachChild(body);
            const auto save = [&](const std::string& file, NiObject* object)
            { return SaveObject(kFolder + ToUtf16(file), object); };
            // The folder comes first because the files go into it, and the first failure skips the
            // rest of this chain.
            bool good = platform::MakeFolders(u"NModel\\PersonalHouse\\Event") &&
                        SaveTexture(std::u16string(kFolder) + u"feast.dds", PaintBuildingMaterials(256)) &&
                        save("FEAST.nif", root);
            NiActorDescription actor;
            actor.modelFile = "FEAST.nif";
            for (const auto& each : kSequences)
            {
                const NiPointer<NiTransformData> curve = new NiTransformData;
                // Spreads the three keys over the duration: "appears" lasts 0.8 seconds and has
                // them at 0, 0.4 and 0.8.
                for (size_t i = 0; i < each.sizes.size(); i++)
                    curve->scale.Add(each.seconds * float(i) / 2, each.sizes[i]);
                const NiPointer<NiSequenceData> sequence = new NiSequenceData;
                sequence->SetName(each.name);
                sequence->SetDuration(each.seconds);
                sequence->SetCycle(NiSequenceData::Cycle::Clamp);
                sequence->evaluators.push_back(new NiTransformEvaluator("Feast", curve));
                const std::string file = std::string("FEAST_") + each.name + ".kf";
                // The save stands before "good" so that it is tried even after an earlier failure;
                // the other way round it would be skipped.
                good = save(file, sequence) && good;
                // The id is the length of the list before the new entry is added, so the sequences
                // get 0, 1 and 2 in the order of kSequences.
                actor.sequences.push_back({ int32_t(actor.sequences.size()), file, each.name, -1, {} });
            }
            return actor.Save(std::u16string(kFolder) + u"FEAST.kfm") && good;
        }
        DEMO_PART(Feast, WriteFeast);

        // Who eats of the feast takes another shape.
        bool WriteSupper()
        {
            // The animation column holds the name that WriteFeast gives to its files. The seven
            // kinds that follow may repeat: FOXF1 has three of the places.
            return SaveRows(u"Item\\SupperChange.ndt", u"dish\tremark\tanimation\tseven kinds",
                Format(u"%d\tfeast\tFEAST\tFOXF1\tWOLFF1\tFOXF1\tBARROWKING\tFOXF1\tBOY\tGIRL\r\n", kFeast));
        }

        // Writes one row of 13 columns for each piece, in the order of the heading below. The
        // painted chair becomes 441, 7002, 402, 1: its own code, then the decoration, item and
        // variant. Covers have no methods, as they are not turned or highlighted like furniture.
        bool WriteKinds()
        {
            std::u16string rows;
            for (const HomePiece& piece : kPieces)
                rows += Format(u"%d\t%d\t%d\t%d\t%s\t%s\t%s\tA\t%s\t%s\t%s\t1\t0\r\n", piece.code, piece.decoration,
                    piece.GetItem(), piece.variant, piece.model,
                    IsCover(piece) ? u"" : u"Rotation,Highlight,ChangeColor,RestoreColor", piece.spaces,
                    piece.behaviors, piece.storage, piece.properties);
            return SaveRows(u"NModel\\HousingSofumInfo.ndt",
                u"code\tdecoration\titem\tvariant\tremark\tmethods\tspaces\tstyles\tbehaviours\tstorage\tproperties\tflag\tflag",
                rows);
        }

        // Ties the decoration number of each cover to its picture, such as 8001 to PaperBlue.dds,
        // and then saves the pictures. Their file names come from PaintCovers and have to be the
        // ones that kPieces has as models.
        bool WriteCovers()
        {
            std::string skins = "<Skins>\r\n<Covers>\r\n";
            for (const HomePiece& piece : kPieces)
                if (IsCover(piece))
                    skins += Format("<Set ID=\"%d\" FilePath=\"%s\"/>\r\n", piece.decoration, ToUtf8(piece.model));
            bool good = SaveFile(u"NModel\\PersonalHouse\\SkinDefines.xml", skins + "</Covers>\r\n</Skins>\r\n");
            for (const DemoTexture& cover : PaintCovers(256))
                good &= SaveTexture(u"NModel\\PersonalHouse\\" + ToUtf16(cover.file), cover.picture);
            return good;
        }

        // A click uses a piece that is near, the other button opens its menu.
        bool WriteBehaviors()
        {
            constexpr struct
            {
                // A behavior with one condition leaves the second pointer null, which the loop
                // below passes over.
                const char *name, *conditions[2];
            } kBehaviors[] = { { "Menu", { "RightClick" } }, { "Dialog", { "LeftClick", "Range" } },
                { "OnlyDialog", { "LeftClick", "Range" } }, { "Seating", { "LeftClick", "Range" } },
                { "Standup", { "LeftClick", "Attachment" } }, { "Sleeping", { "LeftClick", "Range" } },
                { "Wakeup", { "LeftClick", "Attachment" } }, { "MenuSeating", { "MenuSelect" } },
                { "MenuSleeping", { "MenuSelect" } }, { "MenuDialog", { "MenuSelect" } },
                { "SupperBuf", { "LeftClick", "Range" } } };
            std::string text = "<Behaviors>\r\n";
            for (const auto& behavior : kBehaviors)
            {
                text += Format("<Behavior Name=\"%s\">", behavior.name);
                for (const char* const condition : behavior.conditions)
                    if (condition)
                        text += Format("<Set Condition=\"%s\"/>", condition);
                text += "</Behavior>\r\n";
            }
            // The files are saved one after another, and the first that fails keeps the later ones
            // from being written.
            return SaveFile(u"NModel\\BehaviorDefines.xml", text + "</Behaviors>\r\n") &&
                   SaveFile(u"NModel\\PersonalHouse\\DefaultMethods.xml",
                       "<Spaces><Space Name=\"HTABLE\"><Method Name=\"AutoScale\"/></Space></Spaces>\r\n") &&
                   SaveFile(u"NModel\\PersonalHouse\\DecorationColors.cfg",
                       "<Colors>\r\n<Set State=\"INVALID_STICKING\" Color=\"200,30,20\" Alpha=\"150\"/>\r\n"
                       "<Set State=\"EDIT_MODE\" Color=\"40,40,60\" Alpha=\"200\"/>\r\n"
                       "<Set State=\"HIGHLIGHT\" Color=\"60,90,40\" Alpha=\"255\"/>\r\n"
                       "<Set State=\"LOW_DURABILITY\" Color=\"40,30,20\" Alpha=\"190\"/>\r\n</Colors>\r\n") &&
                   SaveFile(u"NModel\\PersonalHouse\\HousingWall.cfg",
                       "<Walls><Distance Near=\"1\" Far=\"40\"/><Alpha Begin=\"0.1\" Final=\"0.35\"/></Walls>\r\n");
        }

        // --- The furniture shop: the same rooms, full of wares ---

        bool WriteShop()
        {
            // Places are in the house's measure, 40 to a metre, so 222 is 5.55 metres; turns are
            // in radians, 1.5708 being a quarter. Papers and tiles cover a whole surface and leave
            // their place at zero.
            constexpr HomePlace kWares[] = { { kBed, u"HFLOOR02", 222, 90, 1.5f }, { kBed, u"HFLOOR02", 150, 90, 1.5f },
                { kChest, u"HFLOOR02", 230, -60, 1.5f, 1.5708f }, { kChest, u"HFLOOR02", 230, -110, 1.5f, 1.5708f },
                { kRug, u"HFLOOR02", 150, -60, 1.5f }, { kTable, u"HFLOOR01", -60, 70, 1.5f },
                { kTable, u"HFLOOR01", -160, 70, 1.5f }, { kChair, u"HFLOOR01", -60, 34, 1.5f, 3.1416f },
                { kChair, u"HFLOOR01", -160, 12, 1.5f, 3.1416f }, { kSettle, u"HFLOOR01", -200, -60, 1.5f, -1.5708f },
                { kBookcase, u"HFLOOR01", 26, 126, 1.5f }, { kBookcase, u"HFLOOR01", -30, 126, 1.5f },
                { kPlant, u"HFLOOR01", 30, -110, 1.5f }, { kPlant, u"HFLOOR01", 0, -114, 1.5f },
                { kPainting, u"HWALL01", -110, 139.2f, 62 }, { kLantern, u"HFLOOR01", -20, -70, 1.5f },
                { kVase, u"HFLOOR01", 10, -60, 1.5f }, { kGreenPaper, u"HWALLPAPER01" }, { kRedTiles, u"HTILE01" },
                { kBluePaper, u"HWALLPAPER02" } };
            constexpr int32_t kStands = 1, kHangs = 2, kTile = 3, kPaper = 4;
            std::u16string rows = u"// what stands there\r\n[FunitureList]\r\n";
            for (const HomePlace& ware : kWares)
            {
                const std::u16string_view space = ware.space;
                // The order of the tests matters: HWALLPAPER01 begins with HWALL too, and would
                // count as something that hangs if that were asked first.
                const int32_t placement = space.starts_with(u"HWALLPAPER") ? kPaper
                                          : space.starts_with(u"HTILE")    ? kTile
                                          : space.starts_with(u"HWALL")    ? kHangs
                                                                           : kStands;
                // The surface gets the id of the house's doodad before its name, as in
                // ##10_100960096:HFLOOR02. That holds for either map, because WriteGarden puts the
                // house first in both.
                rows += Format(u"%d\t0\t%d\t%g\t%g\t%g\t%g\t%s%s\r\n", int32_t(ware.piece), placement, double(ware.x),
                    double(ware.y), double(ware.z), double(ware.turn), kHomeSpaces, space);
            }
            return SaveTable(u"housing\\FunitureShopInfo.ndt", rows);
        }

        // The folders have to be there before the maps are saved into them. The steps stop at the
        // first failure, so a cottage that cannot be written leaves the manor unwritten too.
        DEMO_PART(Home,
            []
            {
                return platform::MakeFolders(u"nmap\\home") && platform::MakeFolders(u"nmap\\manor") &&
                       WriteGround(kCottage) && WriteGarden(kCottage) && WriteGround(kLargeHouse) &&
                       WriteGarden(kLargeHouse);
            });
        DEMO_PART(Furniture,
            [] {
                return WriteItems() && WriteSupper() && WriteKinds() && WriteCovers() && WriteBehaviors() &&
                       WriteShop();
            });
    }

    // The table lasts as long as the program, so the span and the pointers that the lookups return
    // stay good.
    std::span<const HomePiece> GetHomePieces() { return kPieces; }

    // Searches by item and variant, as an item is known by both: 402 with 0 is the plain chair,
    // 402 with 1 the painted one. A pair that is not in the table gives null.
    const HomePiece* FindHomePiece(int32_t item, int32_t variant)
    {
        const auto* const found = std::ranges::find_if(
            kPieces, [=](const HomePiece& piece) { return piece.GetItem() == item && piece.variant == variant; });
        return found == std::end(kPieces) ? nullptr : found;
    }
    // For codes that are known to be in kPieces, such as those of HomeCode; there is no answer for
    // others. An item number is not enough here, since the painted chair has code 441 but item
    // 402.
    const HomePiece& GetHomePiece(int32_t code) { return *std::ranges::find(kPieces, code, &HomePiece::code); }
}
