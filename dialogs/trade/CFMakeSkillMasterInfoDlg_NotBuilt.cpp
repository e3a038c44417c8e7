/*
 * The one body here only passes its qualified name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFMakeSkillMasterInfoDlg.h"

void CFMakeSkillMasterInfoDlg::SetGreeting(const char16_t*) { NOT_BUILT("CFMakeSkillMasterInfoDlg::SetGreeting"); }
