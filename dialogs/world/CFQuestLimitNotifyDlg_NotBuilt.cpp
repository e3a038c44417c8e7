/*
 * Both setters drop their argument and pass their own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFQuestLimitNotifyDlg.h"

void CFQuestLimitNotifyDlg::SetNpc(int32_t) { NOT_BUILT("CFQuestLimitNotifyDlg::SetNpc"); }
void CFQuestLimitNotifyDlg::SetText(const char16_t*) { NOT_BUILT("CFQuestLimitNotifyDlg::SetText"); }
