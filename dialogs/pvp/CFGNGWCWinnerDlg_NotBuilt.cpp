/*
 * Gives ShowWinner a body that only hands its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFGNGWCWinnerDlg.h"

void CFGNGWCWinnerDlg::ShowWinner(const char16_t*) { NOT_BUILT("CFGNGWCWinnerDlg::ShowWinner"); }
