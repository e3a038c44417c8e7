/*
 * Defines methods of the trade window whose bodies do nothing but pass their own name to
 * NOT_BUILT, without reading or changing the offers or the queue of orders.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFPrivateTradeDlg.h"

void CFPrivateTradeDlg::Start(const cltMsg&) { NOT_BUILT("CFPrivateTradeDlg::Start"); }
// Here and in PopOrder the result of NOT_BUILT is returned as the bool.
bool CFPrivateTradeDlg::IsTradeOpen() const { return NOT_BUILT("CFPrivateTradeDlg::IsTradeOpen"); }
void CFPrivateTradeDlg::Cancel() { NOT_BUILT("CFPrivateTradeDlg::Cancel"); }
bool CFPrivateTradeDlg::PopOrder(PrivateTradeOrder&) { return NOT_BUILT("CFPrivateTradeDlg::PopOrder"); }
void CFPrivateTradeDlg::OnAgreeConfirmed() { NOT_BUILT("CFPrivateTradeDlg::OnAgreeConfirmed"); }
void CFPrivateTradeDlg::OnTradeEnded() { NOT_BUILT("CFPrivateTradeDlg::OnTradeEnded"); }
void CFPrivateTradeDlg::OnItemAdded(int32_t, const cltItem&) { NOT_BUILT("CFPrivateTradeDlg::OnItemAdded"); }
void CFPrivateTradeDlg::ResetAgreement() { NOT_BUILT("CFPrivateTradeDlg::ResetAgreement"); }
