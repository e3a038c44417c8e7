/*
 * The body only names itself to NOT_BUILT and ignores both arguments.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseStewardDlg.h"

void CFHouseStewardDlg::RunMenuEntry(int32_t, int32_t) { NOT_BUILT("CFHouseStewardDlg::RunMenuEntry"); }
