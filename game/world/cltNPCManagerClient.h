// Where the characters of the villages and fields stand.
#pragma once

#include "game/world/cltNPCManagerCommon.h"

struct NPCLocation
{
    int16_t map = 0, x = 0, y = 0;
    int32_t kind = 0;
    int32_t minimapText = 0;
};

struct NPCListEntry // as the small map names them
{
    int32_t x, y, kind, minimapText;
    std::u16string name;
};

class cltNPCManagerClient : public cltNPCManagerCommon
{
public:
    static constexpr size_t kLocations = 600;

    void SetSide(int32_t side); // loads its groups, unless it is the current one
    void RebuildLocations();
    bool AddLocation(int32_t kind, int32_t map, int32_t x, int32_t y, int32_t minimapText);

    bool FindNPCLocation(int32_t kind, int32_t& map, int32_t& x, int32_t& y) const;
    bool FindGroupPlace(int32_t kind, int32_t& map, int32_t& x, int32_t& y) const; // monsters too
    std::vector<NPCLocation> ListLocationsOnMap(int32_t map, uint64_t kindFlags, size_t max) const;
    std::vector<NPCListEntry> FillNPCListOfMap(int32_t map, size_t max) const;

private:
    std::vector<NPCLocation> locations;
    int32_t currentSide = kBothSides; // none yet
};
