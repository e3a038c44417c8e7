/*
 * ShowDeath ignores both losses and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFDeathDlg.h"

void CFDeathDlg::ShowDeath(int64_t, int64_t) { NOT_BUILT("CFDeathDlg::ShowDeath"); }
