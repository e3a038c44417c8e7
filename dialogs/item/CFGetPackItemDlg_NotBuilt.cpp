/*
 * Start and ShowResult here just hand their own names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFGetPackItemDlg.h"

void CFGetPackItemDlg::Start(const cltMsg&) { NOT_BUILT("CFGetPackItemDlg::Start"); }
void CFGetPackItemDlg::ShowResult(const cltItem&) { NOT_BUILT("CFGetPackItemDlg::ShowResult"); }
