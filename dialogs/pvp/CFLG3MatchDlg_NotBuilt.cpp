/*
 * Defines SetFighterPage as a body that ignores its arguments and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFLG3MatchDlg.h"

void CFLG3MatchDlg::SetFighterPage(const void*, int32_t, int32_t) { NOT_BUILT("CFLG3MatchDlg::SetFighterPage"); }
