/*
 * SetEvent leaves the event unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFEventTournamentApplyDlg.h"

void CFEventTournamentApplyDlg::SetEvent(int32_t) { NOT_BUILT("CFEventTournamentApplyDlg::SetEvent"); }
