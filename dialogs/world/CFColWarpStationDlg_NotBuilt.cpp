/*
 * FillWarpList ignores its message and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFColWarpStationDlg.h"

void CFColWarpStationDlg::FillWarpList(const cltMsg&) { NOT_BUILT("CFColWarpStationDlg::FillWarpList"); }
