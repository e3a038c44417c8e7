/*
 * Keeps the books on doodads in two tables of the same build, one for the map's file and one for
 * the objects of the game. ReadAllDoodads must come first, as it lays out the blocks without which
 * AddInstance refuses everything. A table owns its instances; the blocks and the off-grid list
 * hold plain pointers to them, so AddInstance and RemoveInstance change all of these together.
 * PlaceObject and RemoveInstance also write the path cells, through which RemoveDoodadAtCell finds
 * an object again.
 */
#include "engine/world/NDoodadManagerBase.h"

#include "core/Log.h"
#include "engine/scene/NDoodadLibrary.h"
#include "engine/world/GridUnits.h"
#include "engine/world/N3DLog.h"
#include "engine/world/NTPathManagerBase.h"

#include <algorithm>
#include <cmath>
#include <set>

static constexpr uint32_t kIdPerLayer = 100'000'000; // doodads on one cell are told apart by it
// The highest number, layer 10 on cell (9999, 9999), is 1,099,999,999 and still fits 32 bits.
static constexpr uint32_t kMaxLayer = 10;

NDoodadManagerBase::~NDoodadManagerBase() = default;

// The lists of plain pointers go before the instances they point to. Zero counts make GetBlock
// answer null until the next InitBlocks.
void NDoodadManagerBase::Clear()
{
    offGrid.clear();
    for (Table* table : { &map, &placed })
    {
        table->blocks.reset();
        table->instances.clear();
    }
    blockCounts = { 0, 0 };
}

void NDoodadManagerBase::InitBlocks(CellKey blocks)
{
    blockCounts = blocks;
    for (Table* table : { &map, &placed })
    {
        table->blocks = std::make_unique<NDoodadInstBlock[]>(size_t(blocks.x) * size_t(blocks.y));
        for (int32_t i = 0; i < blocks.x * blocks.y; i++)
            table->blocks[size_t(i)].Init({ i % blocks.x, i / blocks.x });
    }
}

// Undoes the numbering of InitBlocks: with 5 blocks in a row, block (2, 1) is entry 1 * 5 + 2 = 7.
// The range check also keeps it from touching blocks that are not laid out yet.
NDoodadInstBlock* NDoodadManagerBase::GetBlock(const Table& table, CellKey block) const
{
    return block.x < 0 || block.y < 0 || block.x >= blockCounts.x || block.y >= blockCounts.y
               ? nullptr
               : &table.blocks[size_t(block.y * blockCounts.x + block.x)];
}

NDoodadInstObject* NDoodadManagerBase::Find(const Table& table, uint32_t id)
{
    const auto found = table.instances.find(id);
    return found == table.instances.end() ? nullptr : found->second.get();
}

uint32_t NDoodadManagerBase::MakeDoodadId(DoodadOwner owner, const DoodadDesc& desc) const
{
    // The first doodad on cell (123, 456) gets 101,230,456, the next one in the same table
    // 201,230,456. Layer 10 is returned without a look whether it is free; AddInstance then
    // refuses a number that is taken. The other table isn't searched, so a number is unique only
    // within its own.
    const CellKey cell = paths.WorldToPathCell({ desc.x, desc.y, 0 });
    SplitCell split;
    if (!paths.SplitPathCell(cell, split))
        return 0;
    const Table& table = owner == kMapDoodad ? map : placed;
    const uint32_t place = uint32_t(cell.x) * 10'000 + uint32_t(cell.y);
    uint32_t layer = 1;
    while (layer < kMaxLayer && table.instances.contains(layer * kIdPerLayer + place))
        layer++;
    return layer * kIdPerLayer + place;
}

// Old maps count in half units from the corner, lack two of the angles, and number their doodads otherwise.
bool NDoodadManagerBase::ConvertOldRecord(DoodadDesc& desc, int32_t mapVersion) const
{
    if (mapVersion <= 109)
        desc.rotation[0] = desc.rotation[1] = 0;
    if (mapVersion <= 112)
    {
        desc.x = desc.x / 2 + paths.GetOrigin().x;
        desc.y = desc.y / 2 + paths.GetOrigin().y;
        desc.z /= 2;
        desc.cell = paths.WorldToPathCell({ desc.x, desc.y, desc.z });
    }
    // Has to follow the conversion of x and y, from which the number is made. It also needs the
    // earlier records in the table already, or two on one cell would get the same number.
    if (mapVersion <= 112)
        desc.id = MakeDoodadId(kMapDoodad, desc);
    return desc.id != 0;
}

bool NDoodadManagerBase::ReadAllDoodads(const NDoodadFile& file, int32_t mapVersion)
{
    InitBlocks(file.GetBlockCounts());
    std::vector<DoodadDesc> records;
    size_t refused = 0;
    for (int32_t block = 0; block <= file.GetBlockCount(); block++)
    {
        if (!file.ReadRecords(block, records))
        {
            // Only a broken global list, which is read last, fails the whole load; a broken block
            // merely loses its own doodads.
            if (block == file.GetBlockCount())
                return false;
            continue; // the others still stand
        }
        for (DoodadDesc& desc : records)
            if (desc.id != 0 && desc.kind != 0 && ConvertOldRecord(desc, mapVersion))
                refused += !AddInstance(map, kMapDoodad, desc);
    }
    if (refused > 0)
        LogWarning("%s: %d doodads have a number that is taken, or are too many", file.GetPath(), refused);
    return true;
}

float NDoodadManagerBase::GetSizeFactor(const DoodadKind& kind, const DoodadDesc& desc)
{
    // A mirrored doodad, with its scale below zero, has the same size: -3 against a kind's 2 gives
    // 1.5.
    return std::clamp(std::abs(desc.scale) / kind.scale, 0.f, 100.f);
}

void NDoodadManagerBase::GetFootprintCorners(const DoodadKind& kind, const DoodadDesc& desc, NiPoint3 (&corners)[4])
{
    const float width = kHalfCellSize / 2 * float(kind.footprint.x),
                height = kHalfCellSize / 2 * float(kind.footprint.y);
    const float factor = GetSizeFactor(kind, desc);
    const NiMatrix3 turn = NiMatrix3::RotationZ(-desc.rotation[2]);
    const NiPoint3 local[4] = { { -width, -height, 0 }, { -width, height, 0 }, { width, -height, 0 },
        { width, height, 0 } };
    // Only the corners are scaled and turned; the kind's offset is added afterwards and keeps its
    // direction however the doodad is rotated.
    for (int i = 0; i < 4; i++)
        corners[i] =
            turn * (local[i] * factor) + NiPoint3{ desc.x, desc.y, desc.z } + kind.footprintOffset * kModelScale;
}

void NDoodadManagerBase::ComputeCoveredBlocks(DoodadDesc& desc) const
{
    const DoodadKind* kind = GetDoodadLibrary() ? GetDoodadLibrary()->FindRecord(int32_t(desc.kind)) : nullptr;
    const NiPoint3 place{ desc.x, desc.y, desc.z };
    NiPoint3 corners[4] = { place, place, place, place };
    if (kind)
        GetFootprintCorners(*kind, desc, corners);

    const CellKey cells = paths.GetCellsPerBlock();
    CellKey low(INT16_MAX, INT16_MAX), high(0, 0);
    for (const NiPoint3& corner : corners)
    {
        const CellKey cell = paths.WorldToPathCell(corner);
        low = { std::min<int32_t>(low.x, std::max<int32_t>(cell.x, 0)),
            std::min<int32_t>(low.y, std::max<int32_t>(cell.y, 0)) };
        high = { std::max(high.x, cell.x), std::max(high.y, cell.y) };
    }
    // With 64 cells to a block, cells 70 to 130 lie in blocks 1 to 2. What reaches over the map's
    // edge is held to the outermost block, so that each doodad has one. An unknown kind counts as
    // a single point.
    const auto blockOf = [](int32_t cell, int32_t perBlock, int32_t blocks)
    { return std::clamp(cell / std::max(perBlock, 1), 0, std::max(blocks - 1, 0)); };
    desc.firstBlock = { blockOf(low.x, cells.x, blockCounts.x), blockOf(low.y, cells.y, blockCounts.y) };
    desc.lastBlock = { blockOf(high.x, cells.x, blockCounts.x), blockOf(high.y, cells.y, blockCounts.y) };
}

// Once for each kind: a map may have thousands of them.
static void ReportUnknownKind(uint32_t kind)
{
    static std::set<uint32_t> reported;
    if (GetDoodadLibrary() && reported.insert(kind).second)
        GetN3DLog().WriteError("해당 Doodad의 Origin정보를 찾을 수 없음! Unique : %d", int32_t(kind));
}

// Null when the table is full or the number taken, and the doodad already there stays. An unknown
// kind is reported but still added.
NDoodadInstObject* NDoodadManagerBase::AddInstance(
    Table& table, DoodadOwner owner, DoodadDesc desc, DoodadGround ground)
{
    if (!table.blocks || table.instances.size() >= table.capacity || table.instances.contains(desc.id))
        return nullptr;
    const DoodadKind* kind = GetDoodadLibrary() ? GetDoodadLibrary()->FindRecord(int32_t(desc.kind)) : nullptr;
    if (!kind)
        ReportUnknownKind(desc.kind);
    const bool standsAlone = kind && kind->offGrid;
    const CellKey first = desc.firstBlock, last = desc.lastBlock;
    // Blocks that came with the record are kept if they are in order and inside the map; the loop
    // below relies on that and doesn't test GetBlock for null.
    if (!standsAlone && (first.x < 0 || first.y < 0 || last.x < first.x || last.y < first.y || !GetBlock(table, last)))
        ComputeCoveredBlocks(desc);

    auto& entry = table.instances[desc.id];
    entry = std::make_unique<NDoodadInstObject>(owner, desc, standsAlone, ground);
    if (standsAlone)
        offGrid.push_back(entry.get());
    else
        for (int32_t y = desc.firstBlock.y; y <= desc.lastBlock.y; y++)
            for (int32_t x = desc.firstBlock.x; x <= desc.lastBlock.x; x++)
                GetBlock(table, { x, y })->AddInstance(entry.get());
    return entry.get();
}

int32_t NDoodadManagerBase::RemoveInstance(Table& table, NDoodadInstObject* instance)
{
    // The number alone isn't enough, as the other table may have a doodad with the same one.
    if (!instance || Find(table, instance->GetId()) != instance)
        return 0;
    OnObjectRemoved(*instance);
    // A copy, because the erase below frees the instance while its number is the key.
    const DoodadDesc desc = instance->GetDesc();
    int32_t removed = 0;
    if (!instance->IsOffGrid())
        for (int32_t y = desc.firstBlock.y; y <= desc.lastBlock.y; y++)
            for (int32_t x = desc.firstBlock.x; x <= desc.lastBlock.x; x++)
                removed += GetBlock(table, { x, y })->RemoveInstance(instance);
    std::erase(offGrid, instance);
    MarkFootprint(*instance, false);
    table.instances.erase(desc.id);
    return removed;
}

bool NDoodadManagerBase::RemoveMapDoodad(NDoodadInstObject* doodad) { return RemoveInstance(map, doodad) > 0; }

int32_t NDoodadManagerBase::RemoveObject(NDoodadInstObject* object) { return RemoveInstance(placed, object); }

int32_t NDoodadManagerBase::RemoveDoodadAtCell(CellKey pathCell)
{
    // Any cell of the footprint will do. An empty cell has number 0, which no placed object bears,
    // so nothing is removed.
    return RemoveObjectById(paths.GetDoodadIdAt(pathCell));
}

NDoodadInstObject* NDoodadManagerBase::PlaceObject(DoodadDesc desc, bool makeId, DoodadGround ground)
{
    desc.rotation[0] = desc.rotation[1] = 0; // these stand upright
    desc.cell = paths.WorldToPathCell({ desc.x, desc.y, 0 });
    if (makeId)
        desc.id = MakeDoodadId(kPlacedDoodad, desc);
    NDoodadInstObject* object = desc.id ? AddInstance(placed, kPlacedDoodad, desc, ground) : nullptr;
    if (!object)
        return nullptr;
    // The footprint is marked only after the scene has agreed; otherwise the object leaves the
    // table and its blocks again.
    if (!OnObjectPlaced(*object))
    {
        RemoveObject(object);
        return nullptr;
    }
    MarkFootprint(*object, true);
    return object;
}

NiPoint3 NDoodadManagerBase::GetPlaceInFootprint(const DoodadKind& kind)
{
    // A footprint of 4 by 2 has its middle two path cells east and one south of the corner. The
    // offset is taken off here since GetFootprintCorners adds it again.
    const NiPoint3 middle{ float(kind.footprint.x), -float(kind.footprint.y), 0 };
    return middle * (kHalfCellSize / 2) - kind.footprintOffset * kModelScale;
}

NDoodadInstObject* NDoodadManagerBase::CreateObjectAtCell(
    int32_t kindId, CellKey pathCell, int16_t value, DoodadGround ground)
{
    const DoodadKind* kind = GetDoodadLibrary() ? GetDoodadLibrary()->FindRecord(kindId) : nullptr;
    if (!kind)
        return nullptr;
    const NiPoint3 place = paths.GetPathCellCorner(pathCell) + GetPlaceInFootprint(*kind);
    DoodadDesc desc;
    desc.kind = uint32_t(kindId);
    desc.x = place.x;
    desc.y = place.y;
    desc.z = place.z;
    // The kind's own scale makes the size factor 1, for which GetPlaceInFootprint reckons.
    desc.scale = kind->scale;
    desc.carried2 = value;
    return PlaceObject(desc, true, ground);
}

void NDoodadManagerBase::MarkFootprint(const NDoodadInstObject& object, bool stands)
{
    const DoodadDesc& desc = object.GetDesc();
    const DoodadKind* kind = GetDoodadLibrary() ? GetDoodadLibrary()->FindRecord(int32_t(desc.kind)) : nullptr;
    if (!kind)
        return;
    constexpr uint16_t kWord = kPathFootprint | kPathBlocked;
    const float factor = GetSizeFactor(*kind, desc);
    const int32_t across = int32_t(float(kind->footprint.x) * factor),
                  down = int32_t(float(kind->footprint.y) * factor);
    if (across < 1 || down < 1)
        return;

    NiPoint3 corners[4];
    GetFootprintCorners(*kind, desc, corners);
    const NiPoint3 right = (corners[3] - corners[1]).Unit(), back = (corners[0] - corners[1]).Unit();
    // A small step inwards from the north-west corner finds the first cell, and the walk goes on
    // from its centre. Rounding at a cell's border thus can't shift the footprint by one.
    const NiPoint3 first =
        paths.GetPathCellCenterXY(paths.WorldToPathCell(corners[1] + (right + back) * (kHalfCellSize / 8)));
    for (int32_t row = 0; row < down; row++)
        for (int32_t column = 0; column < across; column++)
        {
            const CellKey cell = paths.WorldToPathCell(
                first + right * (float(column) * kHalfCellSize) + back * (float(row) * kHalfCellSize));
            if (object.IsSolid())
                paths.SetCellAttribute(cell, kWord, stands ? PathWrite::Or : PathWrite::Clear);
            if (stands || paths.GetDoodadIdAt(cell) == desc.id) // another may have come over it
                paths.SetDoodadIdAt(cell, stands ? desc.id : 0);
        }
}
