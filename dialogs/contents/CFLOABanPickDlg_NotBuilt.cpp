/*
 * Each method passes its own qualified name to NOT_BUILT and does nothing else. The arguments are
 * unnamed because none is read, and no member is changed, so the calls don't depend on one another
 * here.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFLOABanPickDlg.h"

void CFLOABanPickDlg::SetHeroPick(bool, int32_t) { NOT_BUILT("CFLOABanPickDlg::SetHeroPick"); }
void CFLOABanPickDlg::ApplyBan(const cltMsg&) { NOT_BUILT("CFLOABanPickDlg::ApplyBan"); }
// The unnamed arguments are, in order, mine, kind, slot and confirmed; kind and slot share a type,
// so swapping them would still compile.
void CFLOABanPickDlg::ApplyPick(bool, int32_t, int32_t, bool) { NOT_BUILT("CFLOABanPickDlg::ApplyPick"); }
void CFLOABanPickDlg::EnableSelect(bool) { NOT_BUILT("CFLOABanPickDlg::EnableSelect"); }
void CFLOABanPickDlg::SetPhaseTabs(bool, bool, bool, bool) { NOT_BUILT("CFLOABanPickDlg::SetPhaseTabs"); }
void CFLOABanPickDlg::ShowTurnSide(bool) { NOT_BUILT("CFLOABanPickDlg::ShowTurnSide"); }
// Of the two numbers, first comes before end.
void CFLOABanPickDlg::MarkPickSlots(bool, int32_t, int32_t) { NOT_BUILT("CFLOABanPickDlg::MarkPickSlots"); }
void CFLOABanPickDlg::MarkBanSlot(bool, int32_t) { NOT_BUILT("CFLOABanPickDlg::MarkBanSlot"); }
void CFLOABanPickDlg::HideSlotMarks() { NOT_BUILT("CFLOABanPickDlg::HideSlotMarks"); }
void CFLOABanPickDlg::ShowTurnMessage(bool, int32_t) { NOT_BUILT("CFLOABanPickDlg::ShowTurnMessage"); }
void CFLOABanPickDlg::SetCurrentMessage(int32_t) { NOT_BUILT("CFLOABanPickDlg::SetCurrentMessage"); }
void CFLOABanPickDlg::ShowMercenaryList() { NOT_BUILT("CFLOABanPickDlg::ShowMercenaryList"); }
void CFLOABanPickDlg::EnterSwitchPhase() { NOT_BUILT("CFLOABanPickDlg::EnterSwitchPhase"); }
void CFLOABanPickDlg::CloseBanPick() { NOT_BUILT("CFLOABanPickDlg::CloseBanPick"); }
void CFLOABanPickDlg::SetCloseTextId(int32_t) { NOT_BUILT("CFLOABanPickDlg::SetCloseTextId"); }
