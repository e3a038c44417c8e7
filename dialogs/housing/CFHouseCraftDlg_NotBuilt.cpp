/*
 * ShowFor is only a NOT_BUILT marker that carries its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseCraftDlg.h"

void CFHouseCraftDlg::ShowFor(int64_t) { NOT_BUILT("CFHouseCraftDlg::ShowFor"); }
