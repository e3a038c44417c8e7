/*
 * ShowResult reads neither name nor number and passes its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/FStarStoneCelebrateMsg.h"

void FStarStoneCelebrateMsg::ShowResult(const char16_t*, int32_t) { NOT_BUILT("FStarStoneCelebrateMsg::ShowResult"); }
