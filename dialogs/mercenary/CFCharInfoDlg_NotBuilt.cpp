/*
 * Gives both setters of the squad window bodies that only call NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFCharInfoDlg.h"

void CFCharInfoDlg::SetCharInfo(const cltMsg&) { NOT_BUILT("CFCharInfoDlg::SetCharInfo"); }
void CFCharInfoDlg::SetSquadInfo(const void*) { NOT_BUILT("CFCharInfoDlg::SetSquadInfo"); }
