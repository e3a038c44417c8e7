/*
 * ShowEvent ignores its five numbers and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFQuestEventDlg.h"

void CFQuestEventDlg::ShowEvent(int32_t, int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFQuestEventDlg::ShowEvent");
}
