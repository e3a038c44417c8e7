// The ground of the terrain's blocks as a surface for what lies on it.
#pragma once

#include "engine/world/NDecalCreator.h"

class NTerrainManager;

class NTerrainDecalCreator final : public NDecalCreator
{
public:
    explicit NTerrainDecalCreator(const NTerrainManager& terrain) : terrain(terrain) {}
    void Collect(const Box& box, std::vector<DecalTriangle>& triangles) override;

private:
    const NTerrainManager& terrain;
};
