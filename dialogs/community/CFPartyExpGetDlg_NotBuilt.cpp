/*
 * Fill's body here only hands its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFPartyExpGetDlg.h"

void CFPartyExpGetDlg::Fill(const int64_t*) { NOT_BUILT("CFPartyExpGetDlg::Fill"); }
