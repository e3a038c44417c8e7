/*
 * A body for SetWaiting that only hands its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldTriggerActionSkipDlg.h"

void CFBattleFieldTriggerActionSkipDlg::SetWaiting() { NOT_BUILT("CFBattleFieldTriggerActionSkipDlg::SetWaiting"); }
