/*
 * Open and RefreshList here only pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFFavoriteMainDlg.h"

void CFFavoriteMainDlg::Open(bool) { NOT_BUILT("CFFavoriteMainDlg::Open"); }
void CFFavoriteMainDlg::RefreshList() { NOT_BUILT("CFFavoriteMainDlg::RefreshList"); }
