/*
 * Gives Arm a body that only invokes NOT_BUILT with its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFHappyLevelupDlg.h"

void CFHappyLevelupDlg::Arm() { NOT_BUILT("CFHappyLevelupDlg::Arm"); }
