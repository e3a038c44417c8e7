/*
 * Answers an index-based set of talk methods with NOT_BUILT reports that name each one. They read
 * and change none of the dialog's fields, and the getters return whatever NOT_BUILT yields.
 * StartTalk without arguments is a separate overload from the one taking a HouseEmployeeOrder.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"

void CFHouseEmployeeDlg::SetTalkKind(int32_t) { NOT_BUILT("CFHouseEmployeeDlg::SetTalkKind"); }
void CFHouseEmployeeDlg::SetTalkEmployeeIndex(int32_t) { NOT_BUILT("CFHouseEmployeeDlg::SetTalkEmployeeIndex"); }
int32_t CFHouseEmployeeDlg::GetTalkEmployeeIndex() const
{
    return NOT_BUILT("CFHouseEmployeeDlg::GetTalkEmployeeIndex");
}
void CFHouseEmployeeDlg::SetTalkData(const cltMsg&) { NOT_BUILT("CFHouseEmployeeDlg::SetTalkData"); }
void CFHouseEmployeeDlg::StartTalk() { NOT_BUILT("CFHouseEmployeeDlg::StartTalk"); }
void CFHouseEmployeeDlg::RefreshEmployeeTitle() { NOT_BUILT("CFHouseEmployeeDlg::RefreshEmployeeTitle"); }
void CFHouseEmployeeDlg::RefreshEnergy(int32_t) { NOT_BUILT("CFHouseEmployeeDlg::RefreshEnergy"); }
int32_t CFHouseEmployeeDlg::GetSelectedEmployee() const { return NOT_BUILT("CFHouseEmployeeDlg::GetSelectedEmployee"); }
