// Smoke over the houses of villages that are under attack. It is seen by who stands there.
#pragma once

#include "engine/CellKey.h"
#include "scenegraph/NiPointer.h"

#include <cstdint>
#include <span>
#include <vector>

class NModelBirthAndDeath;

class VillageSmoke
{
public:
    explicit VillageSmoke(std::span<const int16_t> villages);
    ~VillageSmoke();

    void Action(uint32_t now);

private:
    struct Smoke
    {
        CellKey house;
        NiPointer<NModelBirthAndDeath> effect;
    };
    void SmokeOn(int32_t village);
    bool TakeEnded(CellKey house);

    std::vector<int16_t> villages;
    std::vector<Smoke> smokes;
    uint32_t lastLook = 0;
};
