// All doodads of a world, without their models: those of the map's file and those that the game puts there. Each has a
// number that tells its place, is listed in the terrain blocks that it touches, and marks the path cells below it when
// the game put it there.
#pragma once

#include "engine/scene/NDoodadInstBlock.h"
#include "engine/scene/NDoodadInstObject.h"
#include "engine/world/NDoodadFile.h"

#include <memory>
#include <unordered_map>
#include <vector>

class NDoodadLibrary;
class NTPathManagerBase;
enum class PathWrite : int32_t;
struct DoodadKind;

class NDoodadManagerBase
{
public:
    static constexpr size_t kMaxMapDoodads = 60'000, kMaxPlacedDoodads = 2'000;

    explicit NDoodadManagerBase(NTPathManagerBase& paths) : paths(paths) {}
    virtual ~NDoodadManagerBase();

    virtual void Clear();
    bool ReadAllDoodads(const NDoodadFile& file, int32_t mapVersion);
    CellKey GetBlockCounts() const { return blockCounts; }

    NDoodadInstObject* FindDoodad(uint32_t id) const { return Find(placed, id); } // put there by the game
    NDoodadInstObject* FindMapDoodad(uint32_t id) const { return Find(map, id); } // of the map's file
    size_t GetMapDoodadCount() const { return map.instances.size(); }

    // Null when it cannot stand there. With makeId the desc's number is made from its place.
    NDoodadInstObject* PlaceObject(DoodadDesc desc, bool makeId, DoodadGround ground);
    // It covers the cells from this one on, to the south and the east.
    NDoodadInstObject* CreateObjectAtCell(int32_t kind, CellKey pathCell, int16_t value, DoodadGround ground);
    int32_t RemoveObject(NDoodadInstObject* object); // answers from how many blocks
    int32_t RemoveObjectById(uint32_t id) { return RemoveObject(FindDoodad(id)); }
    int32_t RemoveDoodadAtCell(CellKey pathCell);
    bool RemoveMapDoodad(NDoodadInstObject* doodad);

    uint32_t MakeDoodadId(DoodadOwner owner, const DoodadDesc& desc) const; // 0 outside the map
    static CellKey InstanceIdToCell(uint32_t id)
    {
        return { int32_t(id % 100'000'000 / 10'000), int32_t(id % 10'000) };
    }

    static float GetSizeFactor(const DoodadKind& kind, const DoodadDesc& desc); // against the kind's own size
    // The corners of the ground below a doodad: south-west, north-west, south-east, north-east of an unrotated one.
    static void GetFootprintCorners(const DoodadKind& kind, const DoodadDesc& desc, NiPoint3 (&corners)[4]);
    // Where its model stands, from the north-west corner of its first cell.
    static NiPoint3 GetPlaceInFootprint(const DoodadKind& kind);

protected:
    struct Table
    {
        size_t capacity;
        std::unordered_map<uint32_t, std::unique_ptr<NDoodadInstObject>> instances;
        std::unique_ptr<NDoodadInstBlock[]> blocks; // row by row
    };

    // What the scene adds: true when the doodad may stay.
    virtual bool OnObjectPlaced(NDoodadInstObject&) { return true; }
    virtual void OnObjectRemoved(NDoodadInstObject&) {}

    void InitBlocks(CellKey blocks);
    NDoodadInstBlock* GetBlock(const Table& table, CellKey block) const; // null outside
    NDoodadInstObject* AddInstance(
        Table& table, DoodadOwner owner, DoodadDesc desc, DoodadGround ground = DoodadGround::Solid);
    int32_t RemoveInstance(Table& table, NDoodadInstObject* instance);
    void MarkFootprint(const NDoodadInstObject& object, bool stands); // in the path cells

    NTPathManagerBase& paths;
    Table map{ kMaxMapDoodads, {}, {} }, placed{ kMaxPlacedDoodads, {}, {} };
    std::vector<NDoodadInstObject*> offGrid; // in no block

private:
    static NDoodadInstObject* Find(const Table& table, uint32_t id);
    void ComputeCoveredBlocks(DoodadDesc& desc) const;
    bool ConvertOldRecord(DoodadDesc& desc, int32_t mapVersion) const;

    CellKey blockCounts{ 0, 0 };
};
