/*
 * Gives LoadShop a body that does nothing but invoke NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFPersonalShopDlg.h"

void CFPersonalShopDlg::LoadShop(const PersonalShopInfo*) { NOT_BUILT("CFPersonalShopDlg::LoadShop"); }
