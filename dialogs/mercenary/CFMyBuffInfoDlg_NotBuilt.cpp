/*
 * Gives the three buff methods bodies that pass their names to NOT_BUILT; TakeNewBuffFlag returns
 * its result.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFMyBuffInfoDlg.h"

void CFMyBuffInfoDlg::OnBuffInfo() { NOT_BUILT("CFMyBuffInfoDlg::OnBuffInfo"); }
void CFMyBuffInfoDlg::SetNewBuffFlag(bool) { NOT_BUILT("CFMyBuffInfoDlg::SetNewBuffFlag"); }
bool CFMyBuffInfoDlg::TakeNewBuffFlag() { return NOT_BUILT("CFMyBuffInfoDlg::TakeNewBuffFlag"); }
