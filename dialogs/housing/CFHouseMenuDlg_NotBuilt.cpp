/*
 * Hands the name of SetMenuMode to NOT_BUILT and does nothing else.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseMenuDlg.h"

void CFHouseMenuDlg::SetMenuMode(int32_t, int32_t) { NOT_BUILT("CFHouseMenuDlg::SetMenuMode"); }
