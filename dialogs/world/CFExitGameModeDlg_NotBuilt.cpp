#include "core/NotBuilt.h"
#include "dialogs/world/CFExitGameModeDlg.h"

void CFExitGameModeDlg::SetEventMode(bool, float) { NOT_BUILT("CFExitGameModeDlg::SetEventMode"); }
