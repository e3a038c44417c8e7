#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseCraftSkillDlg.h"

void CFHouseCraftSkillDlg::SetCraftSkillEmployee(int32_t) { NOT_BUILT("CFHouseCraftSkillDlg::SetCraftSkillEmployee"); }
void CFHouseCraftSkillDlg::SetCraftSkillEmployeeIndex(int32_t)
{
    NOT_BUILT("CFHouseCraftSkillDlg::SetCraftSkillEmployeeIndex");
}
