/*
 * Gives SetPage a body that is only NOT_BUILT; a program can link just one definition of it.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolHallDlg.h"

void CFSolHallDlg::SetPage(int32_t) { NOT_BUILT("CFSolHallDlg::SetPage"); }
