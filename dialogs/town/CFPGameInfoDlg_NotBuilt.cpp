/*
 * Gives ShowInfo a body that only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFPGameInfoDlg.h"

void CFPGameInfoDlg::ShowInfo(int32_t, int32_t, int32_t) { NOT_BUILT("CFPGameInfoDlg::ShowInfo"); }
