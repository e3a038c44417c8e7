/*
 * A ShowMonster body that just passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFMonsterInfoDlg.h"

void CFMonsterInfoDlg::ShowMonster(int32_t) { NOT_BUILT("CFMonsterInfoDlg::ShowMonster"); }
