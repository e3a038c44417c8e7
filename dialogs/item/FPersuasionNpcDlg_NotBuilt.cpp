/*
 * Gives AskMoveToNpc and OnAutoMove bodies that only call NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/FPersuasionNpcDlg.h"

void FPersuasionNpcDlg::AskMoveToNpc() { NOT_BUILT("FPersuasionNpcDlg::AskMoveToNpc"); }
void FPersuasionNpcDlg::OnAutoMove() { NOT_BUILT("FPersuasionNpcDlg::OnAutoMove"); }
