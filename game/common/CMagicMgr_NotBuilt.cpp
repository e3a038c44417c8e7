#include "core/NotBuilt.h"
#include "game/common/CMagicMgr.h"

bool CMagicMgr::HasMagicMapArea(int32_t) const { return NOT_BUILT("magics that cover an area of a map"); }

int32_t CMagicMgr::CreateMagic(const MagicStartInfo&, bool, bool)
{
    NOT_BUILT("magic seen in a battle");
    return -1;
}

void CMagicMgr::SetMagicParams(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("magic seen in a battle"); }

void CMagicMgr::Action() { NOT_BUILT("magic seen in a battle"); }

void CMagicMgr::ClearMagicObjects() { NOT_BUILT("magic seen in a battle"); }
