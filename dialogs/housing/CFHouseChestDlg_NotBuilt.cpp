/*
 * Both methods consist only of a NOT_BUILT marker carrying their own name.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseChestDlg.h"

void CFHouseChestDlg::Open(int32_t, int32_t, int32_t) { NOT_BUILT("CFHouseChestDlg::Open"); }
void CFHouseChestDlg::FillChest(int32_t, int32_t) { NOT_BUILT("CFHouseChestDlg::FillChest"); }
