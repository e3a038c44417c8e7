/*
 * A StartWait body that just passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFObjWaitDlg.h"

void CFObjWaitDlg::StartWait(int32_t, int32_t, int32_t) { NOT_BUILT("CFObjWaitDlg::StartWait"); }
