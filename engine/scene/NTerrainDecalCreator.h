// The ground as a surface for what lies on it.
#pragma once

#include "engine/world/NDecalCreator.h"

class NTerrainManager;

class NTerrainDecalCreator final : public NDecalCreator
{
public:
    explicit NTerrainDecalCreator(const NTerrainManager& terrain) : terrain(terrain) {}
    bool GetHeight(float x, float y, float& height) const override;

private:
    const NTerrainManager& terrain;
};
