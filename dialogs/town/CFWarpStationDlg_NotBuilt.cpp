/*
 * Answers FillVillageList with NOT_BUILT and leaves the message unread.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFWarpStationDlg.h"

void CFWarpStationDlg::FillVillageList(const cltMsg&) { NOT_BUILT("CFWarpStationDlg::FillVillageList"); }
