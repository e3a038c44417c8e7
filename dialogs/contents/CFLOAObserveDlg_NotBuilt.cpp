/*
 * Both methods pass their own name to NOT_BUILT; no list is kept for ShowListPage.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFLOAObserveDlg.h"

void CFLOAObserveDlg::SetBattleList(const cltMsg&) { NOT_BUILT("CFLOAObserveDlg::SetBattleList"); }
void CFLOAObserveDlg::ShowListPage(int32_t) { NOT_BUILT("CFLOAObserveDlg::ShowListPage"); }
