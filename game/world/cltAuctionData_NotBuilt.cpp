/*
 * Both functions leave their arguments unread and return what NOT_BUILT yields.
 */
#include "game/world/cltAuctionData.h"

#include "core/NotBuilt.h"

int64_t cltAuctionData::GetListingFee(int32_t, int64_t) const { return NOT_BUILT("get Listing Fee"); }
const char16_t* GetTournamentTypeName(int32_t) { return NOT_BUILT("get Tournament Type Name"); }
