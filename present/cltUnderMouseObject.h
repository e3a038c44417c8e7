// What lies under the mouse pointer in the world; renewed once an input step.
#pragma once

#include "core/Geometry.h"
#include "core/Idle.h"
#include "core/Lifetime.h"
#include "core/WhoIds.h"

#include <cstdint>

class cltMapCommon;
struct Gate;

class cltUnderMouseObject
{
public:
    struct WorldPoint
    {
        float x = 0, y = 0, z = 0;
    };

    void GetUnderMouseObject(cltMapCommon* map, int32_t x, int32_t y);
    CharSlot PickCharacter(cltMapCommon* map);
    int32_t GetTileObject(int32_t& value, cltMapCommon* map, int32_t tileX, int32_t tileY); // 0 none, 1 gate, 2 other

    // Whose name is read: also for two seconds after the pointer has left him.
    CharSlot GetShownCharacter() const { return Character ? Character : sticky; }

    int16_t TileX = -1;
    int16_t TileY = -1;
    CharSlot Character;
    int32_t GateIndex = 0;
    Idle<int32_t> TileObject = -1;
    int32_t VillageId = 0;
    Idle<WorldPoint> WorldPos;

private:
    void PickGround(int32_t x, int32_t y);
    void WatchCharacter();
    void FindVillage(const Gate& gate);
    void ShowNotes(const Gate* gate, Point pointer) const;

    CharSlot hovered, sticky;
    uint32_t hoverClock = 0, stickyClock = 0;
    Lives ofPlace{ LivesFor::Place, *this };
};
