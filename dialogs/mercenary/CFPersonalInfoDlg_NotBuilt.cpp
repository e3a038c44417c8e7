/*
 * Gives SelectTab a body that holds only a NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"

void CFPersonalInfoDlg::SelectTab(int32_t) { NOT_BUILT("CFPersonalInfoDlg::SelectTab"); }
