/*
 * Bodies for the waiting list that only report their own name through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFServerFightReserveListDlg.h"

void CFServerFightReserveListDlg::SetList(const void*) { NOT_BUILT("CFServerFightReserveListDlg::SetList"); }
void CFServerFightReserveListDlg::SetPage(int32_t, int32_t, bool) { NOT_BUILT("CFServerFightReserveListDlg::SetPage"); }
