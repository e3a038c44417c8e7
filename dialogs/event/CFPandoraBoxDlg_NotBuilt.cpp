/*
 * Bodies for members of the Pandora board that do no work of their own: each passes its name as
 * text to NOT_BUILT. No argument is read and no field is changed, so whatever a call brings about
 * comes from the macro.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFPandoraBoxDlg.h"

void CFPandoraBoxDlg::OnBoardChanged() { NOT_BUILT("CFPandoraBoxDlg::OnBoardChanged"); }
void CFPandoraBoxDlg::LoadCellsFromState() { NOT_BUILT("CFPandoraBoxDlg::LoadCellsFromState"); }
void CFPandoraBoxDlg::FillCellListViews() { NOT_BUILT("CFPandoraBoxDlg::FillCellListViews"); }
void CFPandoraBoxDlg::ResetBoards() { NOT_BUILT("CFPandoraBoxDlg::ResetBoards"); }
void CFPandoraBoxDlg::CopyPeriodStart() { NOT_BUILT("CFPandoraBoxDlg::CopyPeriodStart"); }
void CFPandoraBoxDlg::SetButtonsEnabled(bool) { NOT_BUILT("CFPandoraBoxDlg::SetButtonsEnabled"); }
void CFPandoraBoxDlg::SetWonCell(int32_t) { NOT_BUILT("CFPandoraBoxDlg::SetWonCell"); }
void CFPandoraBoxDlg::StartReveal() { NOT_BUILT("CFPandoraBoxDlg::StartReveal"); }
void CFPandoraBoxDlg::RefreshSourceItems() { NOT_BUILT("CFPandoraBoxDlg::RefreshSourceItems"); }
void CFPandoraBoxDlg::CloseBox() { NOT_BUILT("CFPandoraBoxDlg::CloseBox"); }
