/*
 * Both methods pass their own name to NOT_BUILT; the kinds aren't kept for FillSlots.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFLOASwitchSolDlg.h"

void CFLOASwitchSolDlg::SetSlotKinds(const int32_t*) { NOT_BUILT("CFLOASwitchSolDlg::SetSlotKinds"); }
void CFLOASwitchSolDlg::FillSlots() { NOT_BUILT("CFLOASwitchSolDlg::FillSlots"); }
