/*
 * Defines an Open taking three integers that only invokes NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFInstructInfoDlg.h"

void CFInstructInfoDlg::Open(int32_t, int32_t, int32_t) { NOT_BUILT("CFInstructInfoDlg::Open"); }
