/*
 * Holds bodies that do no work of their own: each passes its qualified method name to NOT_BUILT,
 * and those with a result return what that yields.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseSolHuntDlg.h"

void CFHouseSolHuntDlg::RefreshHunt() { NOT_BUILT("CFHouseSolHuntDlg::RefreshHunt"); }
void CFHouseSolHuntDlg::SetSlot(int32_t, const void*) { NOT_BUILT("CFHouseSolHuntDlg::SetSlot"); }
const char16_t* CFHouseSolHuntDlg::GetSlotName() const { return NOT_BUILT("CFHouseSolHuntDlg::GetSlotName"); }
void CFHouseSolHuntDlg::EnablePartyControls(bool) { NOT_BUILT("CFHouseSolHuntDlg::EnablePartyControls"); }
void CFHouseSolHuntDlg::SetLimitText(int32_t) { NOT_BUILT("CFHouseSolHuntDlg::SetLimitText"); }
const void* CFHouseSolHuntDlg::GetParty() const { return NOT_BUILT("CFHouseSolHuntDlg::GetParty"); }
