/*
 * Each method here does nothing but hand its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFGetPackAllItemDlg.h"

void CFGetPackAllItemDlg::ShowContents(const cltMsg&) { NOT_BUILT("CFGetPackAllItemDlg::ShowContents"); }
void CFGetPackAllItemDlg::Confirm(int32_t) { NOT_BUILT("CFGetPackAllItemDlg::Confirm"); }
