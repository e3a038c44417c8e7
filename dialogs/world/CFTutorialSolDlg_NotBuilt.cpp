/*
 * Gives ShowForNpc a body that only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFTutorialSolDlg.h"

void CFTutorialSolDlg::ShowForNpc(int32_t) { NOT_BUILT("CFTutorialSolDlg::ShowForNpc"); }
