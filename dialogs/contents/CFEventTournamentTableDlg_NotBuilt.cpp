/*
 * SetRefresh sets no flag here; it passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFEventTournamentTableDlg.h"

void CFEventTournamentTableDlg::SetRefresh() { NOT_BUILT("CFEventTournamentTableDlg::SetRefresh"); }
