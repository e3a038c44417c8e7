/*
 * Answers ShowFor with a NOT_BUILT report that names the method.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseCraftSkillDlg.h"

void CFHouseCraftSkillDlg::ShowFor(int64_t) { NOT_BUILT("CFHouseCraftSkillDlg::ShowFor"); }
