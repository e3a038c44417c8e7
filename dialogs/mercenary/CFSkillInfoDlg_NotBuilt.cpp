/*
 * Gives RefreshTab a body that ignores its arguments and invokes NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSkillInfoDlg.h"

void CFSkillInfoDlg::RefreshTab(int32_t, bool) { NOT_BUILT("CFSkillInfoDlg::RefreshTab"); }
