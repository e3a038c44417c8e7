/*
 * Gives RefreshItemSlots and ShowInventoryPageOf bodies that do nothing but invoke NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFPersonalShopBaseDlg.h"

void CFPersonalShopBaseDlg::RefreshItemSlots() { NOT_BUILT("CFPersonalShopBaseDlg::RefreshItemSlots"); }
void CFPersonalShopBaseDlg::ShowInventoryPageOf(int32_t) { NOT_BUILT("CFPersonalShopBaseDlg::ShowInventoryPageOf"); }
