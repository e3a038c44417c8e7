/*
 * Gives SetVillageInvaded a body that only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFWorldMapDlg.h"

void CFWorldMapDlg::SetVillageInvaded(int32_t, bool) { NOT_BUILT("CFWorldMapDlg::SetVillageInvaded"); }
