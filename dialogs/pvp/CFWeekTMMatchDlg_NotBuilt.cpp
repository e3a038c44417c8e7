/*
 * SetFighterPage reads none of its arguments and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFWeekTMMatchDlg.h"

void CFWeekTMMatchDlg::SetFighterPage(const void*, int32_t, int32_t) { NOT_BUILT("CFWeekTMMatchDlg::SetFighterPage"); }
