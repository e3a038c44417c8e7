/*
 * Three methods of the window, each handing its own name to NOT_BUILT; their parameters stay
 * unnamed because they are unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFSkillMasterRepair.h"

void CFSkillMasterRepair::SetMasterInfo(int32_t, const char16_t*) { NOT_BUILT("CFSkillMasterRepair::SetMasterInfo"); }
void CFSkillMasterRepair::ResetRepair() { NOT_BUILT("CFSkillMasterRepair::ResetRepair"); }
void CFSkillMasterRepair::OnAnswer(int32_t, const cltMsg&) { NOT_BUILT("CFSkillMasterRepair::OnAnswer"); }
