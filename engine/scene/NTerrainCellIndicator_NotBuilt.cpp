/*
 * Bodies that only hand their own name to NOT_BUILT. They store no cell, make no mesh and change
 * no colour, and as the parameters have no names, nothing passed in is looked at. Here a colour
 * comes as four floats and a cell's values as four separate integers.
 */
#include "core/NotBuilt.h"
#include "engine/scene/NTerrainCellIndicator.h"

void NTerrainCellIndicator::Reset(NTerrainManagerClient*, int32_t) { NOT_BUILT("NTerrainCellIndicator::Reset"); }
void NTerrainCellIndicator::ClearCells() { NOT_BUILT("NTerrainCellIndicator::ClearCells"); }
void NTerrainCellIndicator::AddCell(CellKey, int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("NTerrainCellIndicator::AddCell");
}
// Returns a cell by value, so the result of NOT_BUILT has to convert to a CellKey.
CellKey NTerrainCellIndicator::GetCell(int32_t) { return NOT_BUILT("NTerrainCellIndicator::GetCell"); }
void NTerrainCellIndicator::BuildPlain(const char*, float, const CellMarkExtent&, uint32_t, bool)
{
    NOT_BUILT("NTerrainCellIndicator::BuildPlain");
}
void NTerrainCellIndicator::BuildTextured(const int32_t*, const char* const*, int32_t, float)
{
    NOT_BUILT("NTerrainCellIndicator::BuildTextured");
}
void NTerrainCellIndicator::SetColour(float, float, float, float) { NOT_BUILT("NTerrainCellIndicator::SetColour"); }
void NTerrainCellIndicator::SetQuadColour(float, float, float, float, int32_t)
{
    NOT_BUILT("NTerrainCellIndicator::SetQuadColour");
}
void NTerrainCellIndicator::Show(bool) { NOT_BUILT("NTerrainCellIndicator::Show"); }
void NTerrainCellIndicator::Refresh() { NOT_BUILT("NTerrainCellIndicator::Refresh"); }
