/*
 * Hands the name of StartMove to NOT_BUILT and does nothing else.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseHoldDesignDlg.h"

void CFHouseHoldDesignDlg::StartMove(int32_t) { NOT_BUILT("CFHouseHoldDesignDlg::StartMove"); }
