/*
 * Gives Reposition a body that only reports its name through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFCorpsCreateAlarmDlg.h"

void CFCorpsCreateAlarmDlg::Reposition() { NOT_BUILT("CFCorpsCreateAlarmDlg::Reposition"); }
