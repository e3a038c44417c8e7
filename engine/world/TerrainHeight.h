// Ground questions to the current world. Without a map the answers are 0.
#pragma once

#include "engine/CellKey.h"
#include "engine/Forward.h"

NiPoint3 GetCellCenterPosition(CellKey cell);
NiPoint3 GetHalfCellCenterPosition(CellKey halfCell);
float GetPathGridHeight(float x, float y);
CellKey GetCellAtPosition(const NiPoint3& position);

// An eighth above the ground, so that what lies there is seen.
float GetTerrainHeightAt(float x, float y);
NiPoint3 GetHalfCellCenterWorld(CellKey halfCell);
