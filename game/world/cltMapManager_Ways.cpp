// Where gates lead from a map: back to a return point, to the next map, out of a dungeon.
#include "game/town/cltVillageManager.h"
#include "game/world/WarpRecord.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapManager.h"

#include <cmath>

// A map outside the dungeons is looked up from its parent, or from itself when it has none. If no
// exit is found, map and cell all come back as 0.
bool cltMapManager::FindReturnPosition(int32_t map, int32_t value, int32_t& outMap, int32_t& x, int32_t& y) const
{
    if (IsReturnPoint(map))
    {
        outMap = map;
        x = value;
        return true;
    }

    const int32_t dungeon = GetIndunKind(map);
    int32_t from = map;
    if (dungeon >= 1 && dungeon < kIndunKinds)
    {
        // All maps of one dungeon kind share the exit of its first map, or of that map's parent if
        // there is one.
        from = GetFirstMapOfIndunKind(dungeon);
        if (const int32_t parent = GetParentMap(from); IsIn(parent, kMaps)) // -1: it has gates of its own
            from = parent;
    }
    else if (const int32_t parent = GetParentMap(map); parent >= 1 && parent < kMaps)
    {
        from = parent;
    }
    if (from != 0 && gates->FindExitTo(from, outMap, x, y))
        return true;
    outMap = x = y = 0;
    return false;
}

bool cltMapManager::FindGateCellBetween(int32_t from, int32_t to, int32_t& x, int32_t& y) const
{
    if (const int32_t village = GetMapVillage(to); village > 0 && villages)
        if (const cltVillageInfo* info = villages->GetVillageInfo(village);
            info && info->GetGate().outerMap == from) // from elsewhere another gate leads there
        {
            x = info->GetGate().x + 1;
            y = info->GetGate().y + 1;
            return true;
        }
    for (const Gate& gate : gates->GetGates())
    {
        // The two ends must fit in the same way, both as written or both after ResolveMap; a
        // mixture of the two does not count.
        const bool direct = gate.source.map == from && gate.destination.map == to;
        const bool resolved = gate.source.ResolveMap(*this) == from && gate.destination.ResolveMap(*this) == to;
        if (gate.IsStanding() && (direct || resolved))
        {
            x = gate.source.x + 1;
            y = gate.source.y + 1;
            return true;
        }
    }
    return false;
}

static bool IsSameEnd(const Gate::End& end, const Gate::End& wanted)
{
    // Where the wanted end names a dungeon, only the dungeon is compared, so its map number does
    // not matter.
    return wanted.dungeon >= 1 ? end.dungeon == wanted.dungeon : end.map == wanted.map;
}

// The gate's angle turned round, in whole degrees.
static float TurnRound(float angle)
{
    constexpr double kDegrees = 57.29577791868205;
    int32_t degrees = int32_t(angle * kDegrees);
    // Adding 360 first keeps the result from going below 0: 100.6 is cut to 100, becomes 460 and
    // gives 280, while 270 gives 90 directly.
    if (degrees < 180)
        degrees += 360;
    return float((degrees - 180) / kDegrees);
}

bool cltMapManager::MakeReturnWarp(int32_t gate, WarpRecord& out) const
{
    const Gate* wayIn = gates->GetGate(gate);
    if (!wayIn)
        return false;
    // The first used gate that runs the opposite way supplies cell and heading, but out.gate keeps
    // the number of the gate that led in. Without such a gate, out stays as it was.
    for (const Gate& wayOut : gates->GetGates())
        if (wayOut.IsUsed() && IsSameEnd(wayOut.source, wayIn->destination) &&
            IsSameEnd(wayOut.destination, wayIn->source))
        {
            out.SetTarget(wayIn->source.map);
            out.x = int16_t(wayOut.destination.x);
            out.y = int16_t(wayOut.destination.y);
            out.gate = gate;
            out.heading = TurnRound(wayOut.angle);
            out.unused = 0;
            break;
        }
    return true;
}
