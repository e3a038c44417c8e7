/*
 * Defines ShowResult as a body that ignores its arguments and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFLG3WinLoseDlg.h"

void CFLG3WinLoseDlg::ShowResult(int32_t, bool, bool) { NOT_BUILT("CFLG3WinLoseDlg::ShowResult"); }
