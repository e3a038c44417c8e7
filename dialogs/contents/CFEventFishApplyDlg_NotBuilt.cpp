/*
 * SetEventState leaves the state unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFEventFishApplyDlg.h"

void CFEventFishApplyDlg::SetEventState(int32_t) { NOT_BUILT("CFEventFishApplyDlg::SetEventState"); }
