/*
 * Gives PopTradeOrder a body that only returns what NOT_BUILT yields.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFHospitalDlg.h"

bool CFHospitalDlg::PopTradeOrder(TradeOrder&) { return NOT_BUILT("CFHospitalDlg::PopTradeOrder"); }
