// The groups of monsters and townspeople on the maps, on two sides of which the client uses one.
#pragma once

#include "game/world/NPCGroup.h"

#include <array>
#include <memory>
#include <string>

struct NPCGroupCell
{
    int32_t x = 0, y = 0;
};

struct NPCGroupKind
{
    int32_t kind = 0, level = 0;
};

struct NPCGroupPlace
{
    int32_t map = 0, x = 0, y = 0;
    std::u16string title, cell, position;
};

class cltNPCManagerCommon
{
public:
    static constexpr int32_t kSides = 2, kGroups = 5000; // place 0 is never used
    static constexpr int32_t kBothSides = 2;

    virtual ~cltNPCManagerCommon() = default;

    NPCGroup* GetGroup(int32_t side, int32_t place) const
    {
        return IsSide(side) && place > 0 && place < kGroups ? groups[side][place].get() : nullptr;
    }
    int32_t NewGroup(int32_t side, int32_t map); // its place, -1 when full
    int32_t CopyGroup(int32_t from, int32_t to, int32_t place);
    bool DeleteGroup(int32_t side, int32_t place);
    void ReplaceMapOfGroups(int32_t side, int32_t oldMap, int32_t newMap);
    void PurgeUnknownKinds();
    static bool RemoveCountry(NPCGroup& group, int32_t bits);

    std::vector<NPCGroupCell> ListGroupPositionsWithKind(int32_t side, int32_t kind, int32_t map, size_t max) const;
    std::vector<NPCGroupKind> ListKindsOnMap(int32_t side, int32_t map, size_t max) const;
    std::vector<NPCGroupPlace> ListMapsWithKind(int32_t side, int32_t kind, size_t max) const; // one for each title

    // Filtered: only this client's country and kinds that are switched on.
    void LoadGroups(int32_t side, bool filtered);
    void ReadGroupFileNdt(int32_t side, bool filtered);
    void ReadGroupFileDat(int32_t side, bool filtered);
    bool SaveGroups() const; // asks in which of the two forms
    bool WriteGroupFileDat() const;
    bool ExportGroupFileNdt() const;

protected:
    static bool IsSide(int32_t side) { return side >= 0 && side < kSides; }
    template <class Visit>
    void ForEachGroup(int32_t side, Visit&& visit) const // until it answers false
    {
        for (int32_t place = 1; IsSide(side) && place < kGroups; place++)
            if (NPCGroup* const group = groups[side][place].get(); group && !visit(*group))
                return;
    }

private:
    void FreeGroups();
    void TakeGroup(int32_t side, int32_t place, NPCGroup group, bool filtered);

    std::array<std::array<std::unique_ptr<NPCGroup>, kGroups>, kSides> groups;
};
