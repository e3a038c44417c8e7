/*
 * Passes SetSystemNpc on to NOT_BUILT; the kind goes unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFSystemNPCDlg.h"

void CFSystemNPCDlg::SetSystemNpc(int32_t) { NOT_BUILT("CFSystemNPCDlg::SetSystemNpc"); }
