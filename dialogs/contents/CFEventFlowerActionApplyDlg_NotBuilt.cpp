/*
 * Whatever the state, SetEventState makes the same call to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFEventFlowerActionApplyDlg.h"

void CFEventFlowerActionApplyDlg::SetEventState(int32_t) { NOT_BUILT("CFEventFlowerActionApplyDlg::SetEventState"); }
