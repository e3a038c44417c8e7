// The fires that the player sees on the battlefield, one for each burning cell.
#pragma once

#include "core/Geometry.h"
#include "game/world/GroundEffect.h"

#include <cstddef>
#include <cstdint>
#include <vector>

class cltBFMapIDManager;

class BFFireMap
{
public:
    enum Flag : uint8_t
    {
        kSmall = 1,
        kBig = 2,
        kBurntOut = 4,
    };
    void SetFire(Point cell, uint8_t flags, bool againstPlayers); // none: it goes out
    void RemoveUnseen(cltBFMapIDManager& map, int32_t team);
    void Clear() { fires.clear(); }

private:
    struct Fire
    {
        Point cell;
        uint8_t state;
        GroundEffect effect;
    };
    std::vector<Fire> fires;
};
