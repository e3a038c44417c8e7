/*
 * Gives the slot search and the banner text bodies that only return NOT_BUILT.
 */
#include "game/char/PersonalShopInfo.h"

#include "core/NotBuilt.h"

int32_t PersonalShopInfo::FindMatchingSlot(const ItemLocation&) const { return NOT_BUILT("find matching slot"); }
bool PersonalShopInfo::MakeBannerText(const cltItemManagerCommon&, char16_t (&)[256]) const
{
    return NOT_BUILT("make banner text");
}
