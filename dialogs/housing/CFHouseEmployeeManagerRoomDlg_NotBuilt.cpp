/*
 * Gives three calls of the employee dialog a body that does no more than hand the call's own name
 * to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseEmployeeManagerRoomDlg.h"

void CFHouseEmployeeManagerRoomDlg::SetEmployeePage(const int64_t*, int32_t)
{
    NOT_BUILT("CFHouseEmployeeManagerRoomDlg::SetEmployeePage");
}
void CFHouseEmployeeManagerRoomDlg::OnEmploySet(int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFHouseEmployeeManagerRoomDlg::OnEmploySet");
}
void CFHouseEmployeeManagerRoomDlg::RefreshSlotEnergy(int32_t)
{
    NOT_BUILT("CFHouseEmployeeManagerRoomDlg::RefreshSlotEnergy");
}
