/*
 * Gives the picker's functions bodies that pick nothing: each ignores its arguments and hands back
 * what NOT_BUILT yields for its name.
 */
#include "core/NotBuilt.h"
#include "engine/world/NTerrainPicker.h"
#include "scenegraph/NiPoint3.h"

bool NTerrainPicker::PerformPick(NiCamera*, int32_t, int32_t) { return NOT_BUILT("NTerrainPicker::PerformPick"); }
bool NTerrainPicker::PerformColorPick(NiCamera*, int32_t, int32_t)
{
    return NOT_BUILT("NTerrainPicker::PerformColorPick");
}
NiPoint3 NTerrainPicker::PickPoint(const NiPoint3&, const NiPoint3&) { return NOT_BUILT("NTerrainPicker::PickPoint"); }
NiPoint3 NTerrainPicker::GetPoint() const { return NOT_BUILT("NTerrainPicker::GetPoint"); }
