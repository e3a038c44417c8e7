#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolChangeNameDlg.h"

void CFSolChangeNameDlg::SetSquadTarget(int32_t) { NOT_BUILT("CFSolChangeNameDlg::SetSquadTarget"); }
void CFSolChangeNameDlg::SetHouseTarget(int64_t, int32_t) { NOT_BUILT("CFSolChangeNameDlg::SetHouseTarget"); }
