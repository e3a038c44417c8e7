/*
 * Gives SetList with an untyped pointer a body that only invokes NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFTimeGiftListDlg.h"

void CFTimeGiftListDlg::SetList(const void*) { NOT_BUILT("CFTimeGiftListDlg::SetList"); }
