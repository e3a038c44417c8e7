/*
 * Reads the gates into a vector in which a gate's id is its index, and answers where gates stand
 * and lead. Load fills it from two tables and then has the time gates read. The searches run up
 * from the lowest id, so the first used gate that fits wins, and they leave the caller's variables
 * alone when none does.
 */
#include "game/world/cltGateManager.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/char/cltCharManager.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "game/town/cltVillageManager.h"
#include "game/world/Direction.h"
#include "game/world/cltMapManager.h"

#include <algorithm>
#include <cmath>

static constexpr int32_t kModelOfKind35 = 35;

// Holds one row while it is read: columns that need no conversion go straight into gate, the
// others wait here as text or number for finish.
struct cltGateManager::Row
{
    Gate gate;
    int32_t nameText, degrees;
    char16_t mode[32], column15[32], column18[32], buff[32], closed[32], direction[256], end[32], column24[32];
};

static bool IsTrue(std::u16string_view text) { return text == u"TRUE"; }

// The comparison is exact, letter case included. A text that is not listed gives 0, so an unknown
// end keyword becomes 0.
template <class T>
static T FindKeyword(std::u16string_view text, std::initializer_list<std::pair<std::u16string_view, T>> keywords)
{
    for (const auto& [keyword, value] : keywords)
        if (text == keyword)
            return value;
    return T(0);
}

cltGateManager::cltGateManager(const cltMapManager& maps) : maps(maps), gates(kGates) {}

void cltGateManager::Load()
{
    // The order matters: the language's table only replaces gates that are already there, so the
    // common one has to come first.
    ReadGates(u"NMap\\GateInfo.ndt", "GateInfo Load fail !", "cltGateManager::SetGateInfo", false);
    ReadGates(LanguagePath(u"NMap/GateNationInfo.ndt").c_str(), "cltGateManager::AddGateNationInfo",
        "GateNationInfo.ndt None", true);
    timeGates.SetTimeGateInfo();
}

void cltGateManager::ReadGates(const char16_t* path, const char* caption, const char* text, bool ofLanguage)
{
    // One row serves the whole table: finish turns its raw columns into the gate, which is then
    // copied into its slot.
    Row row;
    Gate& gate = row.gate;
    const auto finish = [&]
    {
        CopyText(gate.name, std::size(gate.name), GetText_Gate(row.nameText));
        // Degrees to radians: 90 becomes about 1.5708.
        gate.angle = float(row.degrees) * 0.017453292f;
        gate.mode = FindKeyword<Gate::Mode>(
            row.mode, { { u"ALL", Gate::kEverywhere }, { u"GS", Gate::kOwnServer }, { u"ITS", Gate::kInterServer } });
        gate.endKeyword = FindKeyword<int32_t>(row.end, { { u"SRC", 3 }, { u"DST", 1 }, { u"TRUE", 2 } });
        gate.direction = ParseDirection(row.direction);
        gate.buffKind = pclLogic->GetCharManager().GetBuffKinds().FindKindByName(row.buff);
        gate.column15 = IsTrue(row.column15);
        gate.column18 = IsTrue(row.column18);
        gate.isClosed = IsTrue(row.closed);
        gate.column24 = IsTrue(row.column24);
        if (ofLanguage)
            ReplaceGate(gate);
        else
            AddGate(gate);
    };
    ReadTable(path, { caption, text }, finish, gate.id, row.nameText, gate.fieldObject, gate.source.map,
        gate.source.dungeon, gate.source.x, gate.source.y, gate.destination.map, gate.destination.dungeon,
        gate.destination.x, gate.destination.y, gate.requiredItem, row.mode, row.degrees, row.column15, gate.role,
        gate.requiredStep, row.column18, row.buff, row.closed, row.direction, row.end, gate.column23, row.column24);
}

// Looks from index itself on, not behind it, so a caller who goes through the gates must add one
// before the next call. A negative index starts at 0. At the end index keeps its value and out is
// blank.
bool cltGateManager::NextGate(int32_t& index, Gate& out) const
{
    out = {};
    for (size_t i = std::max(index, 0); i < gates.size(); ++i)
        if (gates[i].IsUsed())
        {
            out = gates[i];
            index = int32_t(i);
            return true;
        }
    return false;
}

// Never overwrites: of two rows with the same id the first stays.
bool cltGateManager::AddGate(const Gate& gate)
{
    Gate* place = GetGate(gate.id);
    if (!place || place->IsUsed() || !gate.IsUsed())
        return false;
    *place = gate;
    return true;
}

// The slot is emptied first because AddGate refuses a used one. If the new gate does not count as
// used, the slot stays empty.
void cltGateManager::ReplaceGate(const Gate& gate)
{
    Gate* place = GetGate(gate.id);
    if (gate.id < 1 || !place || !place->IsUsed())
        return;
    *place = {};
    AddGate(gate);
}

// True means that the id has a slot, even if that was empty before.
bool cltGateManager::ClearGate(int32_t id)
{
    Gate* place = GetGate(id);
    if (place)
        *place = {};
    return place;
}

bool cltGateManager::IsGateKind35(int32_t id) const
{
    // The cast turns a negative id into a huge number, so one comparison covers both ends: -1
    // becomes 4294967295 and fails.
    return uint32_t(id) < gates.size() && gates[id].fieldObject == kModelOfKind35;
}

// A valid dungeon kind takes precedence over the map number: the end then lies on the first map of
// that kind.
int32_t Gate::End::ResolveMap(const cltMapManager& maps) const
{
    return dungeon >= 1 && dungeon < cltMapManager::kIndunKinds ? maps.GetFirstMapOfIndunKind(dungeon) : map;
}

template <class Test>
static const Gate* FindGate(const std::vector<Gate>& gates, Test test)
{
    const auto found =
        std::find_if(gates.begin(), gates.end(), [&](const Gate& gate) { return gate.IsUsed() && test(gate); });
    return found == gates.end() ? nullptr : &*found;
}

bool cltGateManager::GetTravelTarget(int32_t mapOrTimeGate, int32_t& x, int32_t& y, int32_t gateHint) const
{
    // Time gates come first, so a number that belongs to one is never looked up as a map.
    if (const TimeGate* timeGate = timeGates.Find(mapOrTimeGate))
    {
        x = timeGate->x;
        y = timeGate->y;
        return true;
    }
    // A hint within the range is taken as it is, without a check that the gate leads to the wanted
    // map. A hint of 0 or less searches by destination.
    const Gate* gate = gateHint >= 1 && gateHint < kGates
                           ? &gates[gateHint]
                           : FindGate(gates, [=](const Gate& each) { return each.destination.map == mapOrTimeGate; });
    if (!gate || !gate->IsUsed())
        return false;
    x = gate->destination.x;
    y = gate->destination.y;
    return true;
}

// Gives the near side of the gate, where one stands before entering.
bool cltGateManager::FindDungeonEntrance(int32_t dungeon, int32_t& map, int32_t& x, int32_t& y) const
{
    const Gate* gate = FindGate(gates, [=](const Gate& each) { return each.destination.dungeon == dungeon; });
    if (!gate)
        return false;
    map = gate->source.map;
    x = gate->source.x;
    y = gate->source.y;
    return true;
}

// Finds the same gate as FindDungeonEntrance and gives the same map, but x and y are those of the
// gate's destination.
bool cltGateManager::FindDungeonEntranceTarget(int32_t dungeon, int32_t& map, int32_t& x, int32_t& y) const
{
    const Gate* gate = FindGate(gates, [=](const Gate& each) { return each.destination.dungeon == dungeon; });
    if (!gate)
        return false;
    map = gate->source.map;
    x = gate->destination.x;
    y = gate->destination.y;
    return true;
}

bool cltGateManager::FindExitTo(int32_t fromMap, int32_t& map, int32_t& x, int32_t& y) const
{
    const int32_t dungeon = maps.GetIndunKind(fromMap);
    const Gate* gate = FindGate(gates,
        [&](const Gate& each)
        {
            // On a dungeon map the gate is matched by dungeon kind, so it may start on another map
            // of that kind; elsewhere the map itself must match.
            const bool starts = dungeon > 0 ? each.source.dungeon == dungeon : each.source.map == fromMap;
            return starts && maps.IsReturnPoint(each.destination.map);
        });
    if (!gate)
        return false;
    map = gate->destination.map;
    x = gate->destination.x;
    y = gate->destination.y;
    return true;
}

void cltGateManager::RegisterVillageGates(cltVillageManager& villages) const
{
    for (const Gate& gate : gates)
        if (gate.id > 0 && gate.role == Gate::kVillageEntrance)
            villages.SetVillagePosition(maps.GetMapVillage(gate.destination.map), gate.source.map, gate.destination.map,
                gate.source.x, gate.source.y);
}
