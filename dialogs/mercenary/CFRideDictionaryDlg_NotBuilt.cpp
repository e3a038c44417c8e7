/*
 * Gives the four calls of the item book bodies that hold only a NOT_BUILT with the method's name.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFRideDictionaryDlg.h"

void CFRideDictionaryDlg::GoToItem(int32_t) { NOT_BUILT("CFRideDictionaryDlg::GoToItem"); }
void CFRideDictionaryDlg::ShowPage(int32_t) { NOT_BUILT("CFRideDictionaryDlg::ShowPage"); }
void CFRideDictionaryDlg::RefreshPage() { NOT_BUILT("CFRideDictionaryDlg::RefreshPage"); }
void CFRideDictionaryDlg::AskCustomShape(int32_t) { NOT_BUILT("CFRideDictionaryDlg::AskCustomShape"); }
