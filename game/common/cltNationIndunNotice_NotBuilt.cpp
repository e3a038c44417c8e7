#include "core/NotBuilt.h"
#include "game/common/cltNationIndunNotice.h"

void cltNationIndunNotice::Load() { NOT_BUILT("nation dungeon notices"); }
