/*
 * Works out what lies under the mouse and keeps the answer in the object's fields. A terrain pick
 * gives the tile and world point, and the tile then leads to a gate or other tile object. A gate
 * in turn leads to a village at one of its ends. The character pick is independent of the terrain
 * and asks the client for the mouse position itself.
 */
#include "client/cltUnderMouseObject.h"

#include "base/NProfiler.h"
#include "client/cltClient.h"
#include "engine/scene/N3DSelector.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/PickRecord.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainPicker.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/common/cltVillageManager.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"

void cltUnderMouseObject::GetUnderMouseObject(cltMapCommon* map, int32_t x, int32_t y)
{
    PROFILE("cltUnderMouseObject::GetUnderMouseObject");
    NWorldManager* world = GetCurrentWorldManager();
    // Leaving here changes no field, so the results of the last successful call remain.
    if (x < 0 || y < 0 || x > pclClient->GetScreenWidth() || y > pclClient->GetScreenHeight() || !world || !map)
        return;

    NTerrainPicker& ground = *world->GetPath()->GetTerrainPicker();
    // When the ray misses the ground, the tile and point keep their earlier values, and the object
    // lookup below uses that earlier tile.
    if (ground.PerformPick(*world->GetCamera()->GetCamera(), x, y))
    {
        TileX = ground.GetHalfCell().x;
        TileY = ground.GetHalfCell().y;
        const NiPoint3& point = ground.GetPoint();
        WorldPos = { point.x, point.y, point.z };
    }
    CharId = PickCharacter(map);

    int32_t value = 0;
    const int32_t object = GetTileObject(value, map, TileX, TileY);
    // The two kinds exclude each other: at least one of the fields gets its "none" value, which is
    // 0 for a gate and -1 for the other object.
    GateIndex = object == 1 ? value : 0;
    TileObject = object == 2 ? value : -1;
    VillageId = 0;
    if (const Gate* gate = GateIndex ? pclClient->GetMapManager()->GetGateManager()->GetGate(GateIndex) : nullptr)
        for (const int32_t end : { gate->source.map, gate->destination.map })
        {
            const int32_t village = pclClient->GetMapManager()->GetMapVillage(end);
            // The source end is tried first, so it wins when both ends qualify.
            if (VillageId == 0 && pclClient->GetVillageManager()->GetVillageByte(village) == 1)
                VillageId = village;
        }
}

// Uses the current world unchecked; GetUnderMouseObject has already made sure there is one.
// Returns a character slot, or 0 for none.
int32_t cltUnderMouseObject::PickCharacter(cltMapCommon*)
{
    constexpr int32_t kOwnCharacter = 1;
    NWorldManager* world = GetCurrentWorldManager();
    const Point mouse = pclClient->GetMousePos();
    world->GetSelector()->PickAt(*world->GetCamera()->GetCamera(), mouse.x, mouse.y);
    const PickRecord& pick = world->GetSelector()->GetCurrentPick();
    if (pick.kind != kPickCharacter)
        return 0;
    const cltCharManager& characters = *pclClient->GetCharManager();
    for (int32_t i = 0; i < characters.GetActiveCount(); ++i)
    {
        const int32_t slot = characters.GetActiveSlot(i);
        const cltCharClient* character = characters.GetChar(slot);
        // The pick yields a 3D handle, which is matched against the active characters. The
        // player's own slot is never returned.
        if (slot != kOwnCharacter && character && character->GetChar3DKey().handle == pick.id)
            return slot;
    }
    return 0;
}

int32_t cltUnderMouseObject::GetTileObject(int32_t& value, cltMapCommon* map, int32_t tileX, int32_t tileY)
{
    constexpr int32_t kGate = 50, kOther = 924;
    int32_t kind = 0;
    if (!map->GetFieldObjectInfoAt(kind, value, tileX, tileY))
        return 0;
    return kind == kGate ? 1 : kind == kOther ? 2 : 0;
}
