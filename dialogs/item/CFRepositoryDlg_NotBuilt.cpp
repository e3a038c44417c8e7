/*
 * Gives three storage methods bodies that do nothing but invoke NOT_BUILT with their names.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFRepositoryDlg.h"

void CFRepositoryDlg::Close() { NOT_BUILT("CFRepositoryDlg::Close"); }
void CFRepositoryDlg::SetTalismanMark(int32_t) { NOT_BUILT("CFRepositoryDlg::SetTalismanMark"); }
void CFRepositoryDlg::ClearTalismanMark(int32_t) { NOT_BUILT("CFRepositoryDlg::ClearTalismanMark"); }
