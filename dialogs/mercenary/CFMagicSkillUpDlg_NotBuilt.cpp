/*
 * Gives SetSol a body that just passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFMagicSkillUpDlg.h"

void CFMagicSkillUpDlg::SetSol(int32_t, int32_t) { NOT_BUILT("CFMagicSkillUpDlg::SetSol"); }
