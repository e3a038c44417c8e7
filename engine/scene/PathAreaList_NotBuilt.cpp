#include "core/NotBuilt.h"
#include "engine/scene/PathAreaList.h"

const PathArea* PathAreaList::FindArea(int32_t) { return NOT_BUILT("PathAreaList::FindArea"); }
bool GetAreaText(uint32_t, char16_t (&)[256]) { return NOT_BUILT("GetAreaText"); }
bool LocalizePathAreas(NTextManager*) { return NOT_BUILT("LocalizePathAreas"); }
