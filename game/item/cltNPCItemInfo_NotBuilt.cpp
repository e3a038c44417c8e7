/*
 * Gives the shop methods bodies that touch neither goods nor prices: each passes its name in words
 * to NOT_BUILT, and those with a result return what that yields.
 */
#include "game/item/cltNPCItemInfo.h"

#include "core/NotBuilt.h"

void cltNPCItemInfo::Create() { NOT_BUILT("create"); }
int64_t cltNPCItemInfo::GetProductPrice(int32_t) const { return NOT_BUILT("get product price"); }
int64_t cltNPCItemInfo::FindTradePrice(int32_t) const { return NOT_BUILT("find trade price"); }
void cltNPCItemInfo::SetCachedPrice(int32_t, int32_t, int64_t) { NOT_BUILT("set cached price"); }
NPCShop* cltNPCItemInfo::GetShop(int32_t) { return NOT_BUILT("get shop"); }
