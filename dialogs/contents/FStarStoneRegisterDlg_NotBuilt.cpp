/*
 * RegisterNext keeps no queue here; it passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/FStarStoneRegisterDlg.h"

void FStarStoneRegisterDlg::RegisterNext() { NOT_BUILT("FStarStoneRegisterDlg::RegisterNext"); }
