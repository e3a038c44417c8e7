/*
 * Both bodies ignore their arguments and pass their own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFNotifyMonsterDlg.h"

void CFNotifyMonsterDlg::SetBackgroundByStage(int32_t) { NOT_BUILT("CFNotifyMonsterDlg::SetBackgroundByStage"); }
void CFNotifyMonsterDlg::ShowMonsterInfo(int32_t, int32_t, bool) { NOT_BUILT("CFNotifyMonsterDlg::ShowMonsterInfo"); }
