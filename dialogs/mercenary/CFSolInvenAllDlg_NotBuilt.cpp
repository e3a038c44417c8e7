#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"

void CFSolInvenAllDlg::CloseAll() { NOT_BUILT("CFSolInvenAllDlg::CloseAll"); }
void CFSolInvenAllDlg::StartCoolDown(int32_t, uint32_t) { NOT_BUILT("CFSolInvenAllDlg::StartCoolDown"); }
void CFSolInvenAllDlg::MarkTalisman(int32_t) { NOT_BUILT("CFSolInvenAllDlg::MarkTalisman"); }
void CFSolInvenAllDlg::UnmarkTalisman(int32_t) { NOT_BUILT("CFSolInvenAllDlg::UnmarkTalisman"); }
void RebindSquadItemViews() { NOT_BUILT("RebindSquadItemViews"); }
