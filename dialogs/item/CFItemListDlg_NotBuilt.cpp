/*
 * Gives the AddItem overload without a count a body that holds only NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFItemListDlg.h"

void CFItemListDlg::AddItem(const cltItem&) { NOT_BUILT("CFItemListDlg::AddItem"); }
