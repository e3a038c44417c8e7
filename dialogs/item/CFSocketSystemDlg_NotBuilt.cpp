/*
 * Gives two calls of the socket window bodies that only invoke NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFSocketSystemDlg.h"

void CFSocketSystemDlg::SetCheckResult(int32_t) { NOT_BUILT("CFSocketSystemDlg::SetCheckResult"); }
void CFSocketSystemDlg::Revalidate() { NOT_BUILT("CFSocketSystemDlg::Revalidate"); }
