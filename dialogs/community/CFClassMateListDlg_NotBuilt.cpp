/*
 * Passes SetList to NOT_BUILT under its name; the argument is ignored.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFClassMateListDlg.h"

void CFClassMateListDlg::SetList(const void*) { NOT_BUILT("CFClassMateListDlg::SetList"); }
