// The fires that the player sees on the battlefield, one for each burning cell.
#pragma once

#include "core/Geometry.h"

#include <cstddef>
#include <cstdint>
#include <vector>

class NModelBirthAndDeath;
class cltBFMapIDManager;

class BFFireMap
{
public:
    ~BFFireMap() { Clear(); }

    enum Flag : uint8_t
    {
        kSmall = 1,
        kBig = 2,
        kBurntOut = 4,
    };
    void SetFire(Point cell, uint8_t flags, bool againstPlayers); // none: it goes out
    void RemoveUnseen(cltBFMapIDManager& map, int32_t team);
    void Clear();

private:
    struct Fire
    {
        Point cell;
        uint8_t state;
        NModelBirthAndDeath* effect;
    };
    std::vector<Fire> fires;
};
