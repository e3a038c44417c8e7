/*
 * Reads the time gates from a table and tells where a gate leads and whether it is open at the
 * current hour. SetTimeGateInfo replaces the entries, so pointers from an earlier Find are no
 * longer valid after it.
 */
#include "game/world/cltTimeGateManager.h"

#include "base/ReadTable.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltGateManager.h"

void cltTimeGateManager::SetTimeGateInfo()
{
    TimeGate row;
    entries.clear();
    ReadTable(
        u"NMap\\TimeGateInfo.ndt", { "TimeGateInfo Load fail !", "cltTimeGateManager::SetTimeGateInfo" },
        [&]
        {
            entries.push_back(row);
            // Turns false with the entry that brings the list to kTimeGates.
            return entries.size() < kTimeGates;
        },
        row.gate, row.id, row.firstHour, row.lastHour, row.x, row.y);
}

const TimeGate* cltTimeGateManager::Find(int32_t id) const
{
    for (const TimeGate& entry : entries)
        if (entry.id == id)
            return &entry;
    return nullptr;
}

int32_t cltTimeGateManager::GetTimeGateDestinationMap(int32_t id, const cltGateManager& gates) const
{
    int32_t map = -1;
    // The cast turns a negative gate such as -1 into 4294967295, so one comparison rejects both
    // ends. Without a match the map stays -1.
    for (const TimeGate& entry : entries) // the last of the same id counts
        if (entry.id == id && uint32_t(entry.gate) < gates.GetGates().size())
            map = gates.GetGates()[entry.gate].destination.map;
    return map;
}

bool cltTimeGateManager::IsTimeGateOpen(int32_t id) const
{
    const TimeGate* gate = Find(id);
    const PackedTime* now = pclLogic->GetCurDateTime();
    // An unknown id or a missing time counts as open.
    return !gate || !now || IsOpenAt(*gate, int32_t(now->Hour()));
}

bool cltTimeGateManager::IsOpenAt(const TimeGate& gate, int32_t hour)
{
    // Hours that run past midnight: with 22 to 3, the hours 23 and 3 are open and 4 to 21 are
    // closed. The last hour counts in full.
    if (gate.lastHour < gate.firstHour)
        return hour >= gate.firstHour || hour <= gate.lastHour;
    return hour >= gate.firstHour && hour <= gate.lastHour;
}
