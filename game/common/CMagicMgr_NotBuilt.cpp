/*
 * Answers the query about map areas with NOT_BUILT, whatever magic is asked.
 */
#include "core/NotBuilt.h"
#include "game/common/CMagicMgr.h"

bool CMagicMgr::HasMagicMapArea(int32_t) const { return NOT_BUILT("magics that cover an area of a map"); }
