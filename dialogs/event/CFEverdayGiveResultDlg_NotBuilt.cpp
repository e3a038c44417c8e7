/*
 * Gives AddResult a body that only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFEverdayGiveResultDlg.h"

void CFEverdayGiveResultDlg::AddResult(const void*) { NOT_BUILT("CFEverdayGiveResultDlg::AddResult"); }
