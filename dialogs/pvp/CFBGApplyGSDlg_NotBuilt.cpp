/*
 * Neither update keeps its numbers; each passes its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBGApplyGSDlg.h"

void CFBGApplyGSDlg::UpdateWaitCount(int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFBGApplyGSDlg::UpdateWaitCount");
}
void CFBGApplyGSDlg::UpdateRemainTime(uint32_t) { NOT_BUILT("CFBGApplyGSDlg::UpdateRemainTime"); }
