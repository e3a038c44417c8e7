/*
 * SetExplain ignores the kind and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBattleGageSkillNotifyDlg.h"

void CFBattleGageSkillNotifyDlg::SetExplain(int32_t) { NOT_BUILT("CFBattleGageSkillNotifyDlg::SetExplain"); }
