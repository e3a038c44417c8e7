#include "core/NotBuilt.h"
#include "game/common/cltCommonLogic.h"

bool cltCommonLogic::HasKindCode(int32_t, int32_t) { return NOT_BUILT("kind codes"); }

int32_t cltCommonLogic::AddCharFromServer(int32_t, int32_t, const void*)
{
    return NOT_BUILT("characters of a battle room");
}

bool cltCommonLogic::OpenDevTool(int32_t) { return NOT_BUILT("developer tools"); }
