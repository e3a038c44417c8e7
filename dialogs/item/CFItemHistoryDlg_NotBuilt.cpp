/*
 * Gives three members of the item history window bodies that hold nothing but NOT_BUILT with the
 * member's own name.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFItemHistoryDlg.h"

void CFItemHistoryDlg::EnablePageButtons() { NOT_BUILT("CFItemHistoryDlg::EnablePageButtons"); }
void CFItemHistoryDlg::ShowMaker(const cltMsg&) { NOT_BUILT("CFItemHistoryDlg::ShowMaker"); }
void CFItemHistoryDlg::ShowOwners() { NOT_BUILT("CFItemHistoryDlg::ShowOwners"); }
