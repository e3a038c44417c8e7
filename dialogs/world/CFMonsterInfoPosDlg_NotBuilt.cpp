/*
 * A SetMonsterPos body that just passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFMonsterInfoPosDlg.h"

void CFMonsterInfoPosDlg::SetMonsterPos(int32_t, int32_t) { NOT_BUILT("CFMonsterInfoPosDlg::SetMonsterPos"); }
