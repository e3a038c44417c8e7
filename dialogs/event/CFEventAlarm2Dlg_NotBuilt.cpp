/*
 * Holds ShowEntry, which only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFEventAlarm2Dlg.h"

void CFEventAlarm2Dlg::ShowEntry(int32_t) { NOT_BUILT("CFEventAlarm2Dlg::ShowEntry"); }
