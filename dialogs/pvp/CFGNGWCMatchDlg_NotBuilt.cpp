/*
 * Gives SetFighterPage a body that only hands its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFGNGWCMatchDlg.h"

void CFGNGWCMatchDlg::SetFighterPage(const void*, int32_t, int32_t) { NOT_BUILT("CFGNGWCMatchDlg::SetFighterPage"); }
