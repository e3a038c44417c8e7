/*
 * Gives Show a body that just passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFNotifyBlessAffectDlg.h"

void CFNotifyBlessAffectDlg::Show(int64_t, int32_t) { NOT_BUILT("CFNotifyBlessAffectDlg::Show"); }
