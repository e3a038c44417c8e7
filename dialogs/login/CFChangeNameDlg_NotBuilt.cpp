/*
 * Stands in for the dialog's Open: it passes the method's name to NOT_BUILT and ignores both
 * numbers.
 */
#include "core/NotBuilt.h"
#include "dialogs/login/CFChangeNameDlg.h"

void CFChangeNameDlg::Open(int32_t, int32_t) { NOT_BUILT("CFChangeNameDlg::Open"); }
