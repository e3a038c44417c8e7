/*
 * Defines three methods of CFArtAppraiseDlg that do nothing but pass their own names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFArtAppraiseDlg.h"

bool CFArtAppraiseDlg::TakeNextSale(TradeOrder&) { return NOT_BUILT("CFArtAppraiseDlg::TakeNextSale"); }
void CFArtAppraiseDlg::SetItemState(int16_t) { NOT_BUILT("CFArtAppraiseDlg::SetItemState"); }
void CFArtAppraiseDlg::OnAppraised(int32_t) { NOT_BUILT("CFArtAppraiseDlg::OnAppraised"); }
