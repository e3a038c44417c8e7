// The doodads of a world: what stands on the map by its file, and what the game puts there. They come and go with the
// terrain blocks.
#pragma once

#include "engine/CellKey.h"
#include "engine/Forward.h"
#include "engine/world/DoodadDesc.h"

#include <cstdint>

class NDoodadBrushForClient;
class NDoodadInstObject;
class NIgnoreDoodadList;

class NDoodadManager
{
public:
    NDoodadInstObject* CreateObjectAtCell(uint32_t kind, CellKey cell, int16_t value); // null on failure
    NDoodadInstObject* PlaceObject(const DoodadDesc& desc, bool makeId);
    NDoodadInstObject* FindDoodad(uint32_t id);    // put there by the game
    NDoodadInstObject* FindMapDoodad(uint32_t id); // of the map's file
    int32_t RemoveObject(NDoodadInstObject* object);
    int32_t RemoveObjectById(uint32_t id);
    int32_t RemoveDoodadAtCell(CellKey cell);

    bool LoadManager(const char* path);
    NiNode* GetRootNode();
    NIgnoreDoodadList* GetIgnoreList();
    bool ChangeDoodadTeamColor(NDoodadInstObject* object, int32_t colour);
    bool CheckTPathData(const DoodadDesc& desc, uint16_t mask);
    void ApplyLibrarySettings(); // after a change of the culling
    void SetInstanceValue(uint32_t key, uint32_t value);
    uint32_t GetInstanceValue(uint32_t key);

    bool CreateBrush();
    void DestroyBrush();
    NDoodadBrushForClient* GetBrush() const { return brush; }

private:
    NDoodadBrushForClient* brush = nullptr;
};
