/*
 * Gives SetSkill a body that just passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFMagicSkillInitDlg.h"

void CFMagicSkillInitDlg::SetSkill(int32_t, int32_t) { NOT_BUILT("CFMagicSkillInitDlg::SetSkill"); }
