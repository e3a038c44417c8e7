/*
 * OnLearnResult reduced to its NOT_BUILT marker; link only one definition.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFLearnSkillDlg.h"

void CFLearnSkillDlg::OnLearnResult(int32_t) { NOT_BUILT("CFLearnSkillDlg::OnLearnResult"); }
