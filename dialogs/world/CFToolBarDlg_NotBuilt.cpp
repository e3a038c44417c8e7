/*
 * Passes both setters of the tool bar on to NOT_BUILT; the texts go unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFToolBarDlg.h"

void CFToolBarDlg::SetServerName(const char16_t*) { NOT_BUILT("CFToolBarDlg::SetServerName"); }
void CFToolBarDlg::SetDateText(const char16_t*) { NOT_BUILT("CFToolBarDlg::SetDateText"); }
