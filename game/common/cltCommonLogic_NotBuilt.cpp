/*
 * Passes the opening of developer tools to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "game/common/cltCommonLogic.h"

bool cltCommonLogic::OpenDevTool(int32_t) { return NOT_BUILT("developer tools"); }
