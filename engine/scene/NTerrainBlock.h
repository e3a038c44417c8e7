// One block of a map's terrain: heights, tiles and colours of its cells, and the mesh made of them.
#pragma once

#include "engine/CellKey.h"
#include "engine/Forward.h"

#include <cstdint>

class NTerrainBlock
{
public:
    bool GetCellCorner(CellKey corner, NiPoint3& out);
    bool GetDetailCorner(CellKey halfCell, NiPoint3& out);
    bool GetPositionAtQuarterPoint(CellKey quarterCell, NiPoint3& out);
    bool GetDetailPositionAtQuarterPoint(CellKey quarterCell, NiPoint3& out);
};
