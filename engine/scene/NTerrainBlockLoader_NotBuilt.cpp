/*
 * Bodies that do nothing but pass their own name to NOT_BUILT; they touch no unit, no focus and no
 * callback themselves.
 */
#include "core/NotBuilt.h"
#include "engine/scene/NTerrainBlockLoader.h"

void NTerrainBlockLoader::SetFocusPosition(float, float) { NOT_BUILT("NTerrainBlockLoader::SetFocusPosition"); }
void NTerrainBlockLoader::Reset() { NOT_BUILT("NTerrainBlockLoader::Reset"); }
void NTerrainBlockLoader::AddCallback(void (*)()) { NOT_BUILT("NTerrainBlockLoader::AddCallback"); }
void NTerrainBlockLoader::RemoveCallback(void (*)()) { NOT_BUILT("NTerrainBlockLoader::RemoveCallback"); }
