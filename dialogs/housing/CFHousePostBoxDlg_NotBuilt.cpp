/*
 * Stands in for SetPostBoxMode with a body that only hands its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHousePostBoxDlg.h"

void CFHousePostBoxDlg::SetPostBoxMode(int32_t) { NOT_BUILT("CFHousePostBoxDlg::SetPostBoxMode"); }
