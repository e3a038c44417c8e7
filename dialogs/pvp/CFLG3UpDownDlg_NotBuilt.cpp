/*
 * Defines ShowGrade as a body that ignores its arguments and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFLG3UpDownDlg.h"

void CFLG3UpDownDlg::ShowGrade(bool, int32_t) { NOT_BUILT("CFLG3UpDownDlg::ShowGrade"); }
