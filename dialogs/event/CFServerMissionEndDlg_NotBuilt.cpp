/*
 * SetEndKind ignores its argument and only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFServerMissionEndDlg.h"

void CFServerMissionEndDlg::SetEndKind(int32_t) { NOT_BUILT("CFServerMissionEndDlg::SetEndKind"); }
