/*
 * Each shop call only passes its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "game/decoration/cltHousingShopManager.h"

void cltHousingShopManager::EnterShop(int32_t) { NOT_BUILT("cltHousingShopManager::EnterShop"); }
void cltHousingShopManager::ResetShop() { NOT_BUILT("cltHousingShopManager::ResetShop"); }
