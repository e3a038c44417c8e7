#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseCraftDlg.h"

void CFHouseCraftDlg::SetCraftEmployee(int32_t) { NOT_BUILT("CFHouseCraftDlg::SetCraftEmployee"); }
