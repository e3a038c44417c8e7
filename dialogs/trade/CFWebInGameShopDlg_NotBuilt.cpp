/*
 * Gives NavigateAndShow a body that only invokes NOT_BUILT with its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFWebInGameShopDlg.h"

void CFWebInGameShopDlg::NavigateAndShow(const char16_t*) { NOT_BUILT("CFWebInGameShopDlg::NavigateAndShow"); }
