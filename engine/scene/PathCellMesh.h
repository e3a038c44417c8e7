// A coloured mesh over path cells, one quad a cell: shows where characters may go.
#pragma once

#include "engine/scene/NTPathCellGrid.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiMesh.h"

#include <functional>

// The colours of a word's bits added up, from 0 to above 1; a few whole words have a colour of their own.
NiColor GetPathCellColour(uint16_t flags);
bool HasOwnPathColour(uint16_t flags);

// Places of the cells' corners come from the function; the mesh is see-through, tested against depth and lit by
// nothing.
NiPointer<NiMesh> MakeCellMesh(CellKey cells, const std::function<NiPoint3(CellKey corner)>& placeOf);
void SetCellMeshColour(NiMesh& mesh, CellKey cells, CellKey cell, const NiColorA& colour);
