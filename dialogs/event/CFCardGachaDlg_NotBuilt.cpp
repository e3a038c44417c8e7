/*
 * Answers a set of card dialog calls with NOT_BUILT and nothing else. Each body passes its own
 * qualified name as text, so renaming a method means changing its string too. The parameters have
 * no names because no body reads them, and the bodies neither call one another nor touch a field
 * of the dialog themselves, so no order among them matters here.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFCardGachaDlg.h"

void CFCardGachaDlg::SetDrawResult(const cltMsg&) { NOT_BUILT("CFCardGachaDlg::SetDrawResult"); }
void CFCardGachaDlg::ClearDrawResult() { NOT_BUILT("CFCardGachaDlg::ClearDrawResult"); }
void CFCardGachaDlg::SetRetryState(int32_t) { NOT_BUILT("CFCardGachaDlg::SetRetryState"); }
void CFCardGachaDlg::ShowTicketArrows(bool) { NOT_BUILT("CFCardGachaDlg::ShowTicketArrows"); }
void CFCardGachaDlg::SendUseTicket() { NOT_BUILT("CFCardGachaDlg::SendUseTicket"); }
void CFCardGachaDlg::StartReveal() { NOT_BUILT("CFCardGachaDlg::StartReveal"); }
void CFCardGachaDlg::SetStage(int32_t) { NOT_BUILT("CFCardGachaDlg::SetStage"); }
void CFCardGachaDlg::StartNextStage() { NOT_BUILT("CFCardGachaDlg::StartNextStage"); }
void CFCardGachaDlg::ClearProcessing() { NOT_BUILT("CFCardGachaDlg::ClearProcessing"); }
void CFCardGachaDlg::RefreshTitle() { NOT_BUILT("CFCardGachaDlg::RefreshTitle"); }
void CFCardGachaDlg::RefreshTicket(int32_t) { NOT_BUILT("CFCardGachaDlg::RefreshTicket"); }
void CFCardGachaDlg::DeferGainLine(int32_t, int32_t) { NOT_BUILT("CFCardGachaDlg::DeferGainLine"); }
void CFCardGachaDlg::DeferRareNotice(int32_t, const char16_t*, int32_t)
{
    NOT_BUILT("CFCardGachaDlg::DeferRareNotice");
}
void CFCardGachaDlg::StartAutoDraw(int32_t) { NOT_BUILT("CFCardGachaDlg::StartAutoDraw"); }
