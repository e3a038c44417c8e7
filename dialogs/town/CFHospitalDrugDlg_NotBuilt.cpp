/*
 * Both methods only report their own names through NOT_BUILT, and the result code is ignored.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFHospitalDrugDlg.h"

void CFHospitalDrugDlg::RefreshGoods() { NOT_BUILT("CFHospitalDrugDlg::RefreshGoods"); }
void CFHospitalDrugDlg::OnTradeResult(int32_t) { NOT_BUILT("CFHospitalDrugDlg::OnTradeResult"); }
