#include "core/NotBuilt.h"
#include "game/common/cltCommonLogic.h"

bool cltCommonLogic::HasKindCode(int32_t, int32_t) { return NOT_BUILT("kind codes"); }

bool cltCommonLogic::OpenDevTool(int32_t) { return NOT_BUILT("developer tools"); }
