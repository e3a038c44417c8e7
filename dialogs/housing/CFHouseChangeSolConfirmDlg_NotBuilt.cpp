/*
 * Gives SetSlotAndDirection, SetEmployeeKind and SetEmployeeId bodies that do no work: each one
 * just reports its own name through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseChangeSolConfirmDlg.h"

void CFHouseChangeSolConfirmDlg::SetSlotAndDirection(int32_t, int32_t)
{
    NOT_BUILT("CFHouseChangeSolConfirmDlg::SetSlotAndDirection");
}
void CFHouseChangeSolConfirmDlg::SetEmployeeKind(int32_t) { NOT_BUILT("CFHouseChangeSolConfirmDlg::SetEmployeeKind"); }
void CFHouseChangeSolConfirmDlg::SetEmployeeId(int64_t) { NOT_BUILT("CFHouseChangeSolConfirmDlg::SetEmployeeId"); }
