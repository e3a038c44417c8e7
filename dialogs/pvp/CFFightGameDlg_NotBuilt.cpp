/*
 * For the betting dialog's fighters, explanation, controls, lists and remote mode: each body hands
 * its own name to NOT_BUILT and does nothing else. The parameters have no names because they are
 * not read, so no call here changes a control or a field.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFFightGameDlg.h"

void CFFightGameDlg::FillFighterCombo(const void*) { NOT_BUILT("CFFightGameDlg::FillFighterCombo"); }
void CFFightGameDlg::SetFighterName(int32_t) { NOT_BUILT("CFFightGameDlg::SetFighterName"); }
void CFFightGameDlg::SetExplainText(const char16_t*) { NOT_BUILT("CFFightGameDlg::SetExplainText"); }
void CFFightGameDlg::EnableControls(bool) { NOT_BUILT("CFFightGameDlg::EnableControls"); }
void CFFightGameDlg::FillWinList() { NOT_BUILT("CFFightGameDlg::FillWinList"); }
void CFFightGameDlg::FillExactaList() { NOT_BUILT("CFFightGameDlg::FillExactaList"); }
void CFFightGameDlg::FillQuinellaList() { NOT_BUILT("CFFightGameDlg::FillQuinellaList"); }
void CFFightGameDlg::FillMyInfoList() { NOT_BUILT("CFFightGameDlg::FillMyInfoList"); }
void CFFightGameDlg::SetRemoteMode(bool) { NOT_BUILT("CFFightGameDlg::SetRemoteMode"); }
