/*
 * Each body is a single NOT_BUILT call that is given the method's own qualified name as text; the
 * parameters have no names, because nothing here reads them.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFSlotMachineDlg.h"

void CFSlotMachineDlg::RequestInfo() { NOT_BUILT("CFSlotMachineDlg::RequestInfo"); }
void CFSlotMachineDlg::Open(const void*) { NOT_BUILT("CFSlotMachineDlg::Open"); }
void CFSlotMachineDlg::StartSpin() { NOT_BUILT("CFSlotMachineDlg::StartSpin"); }
void CFSlotMachineDlg::StopAt(int32_t, int32_t) { NOT_BUILT("CFSlotMachineDlg::StopAt"); }
void CFSlotMachineDlg::ShowResultText(int32_t) { NOT_BUILT("CFSlotMachineDlg::ShowResultText"); }
void CFSlotMachineDlg::OnResult(bool) { NOT_BUILT("CFSlotMachineDlg::OnResult"); }
