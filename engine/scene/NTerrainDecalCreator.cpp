#include "engine/scene/NTerrainDecalCreator.h"

#include "engine/world/NTerrainManager.h"

bool NTerrainDecalCreator::GetHeight(float x, float y, float& height) const
{
    height = terrain.GetPathGridHeight(x, y);
    return true;
}
