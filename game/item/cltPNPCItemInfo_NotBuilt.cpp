/*
 * The NPC container's copying, adding and searching each come down to one call of NOT_BUILT with
 * the method's label. Results are whatever that call yields, and the records in main play no part.
 */
#include "game/item/cltPNPCItemInfo.h"

#include "core/NotBuilt.h"

void cltPNPCItemInfo::CopyFrom(const cltPItemInfo*) { NOT_BUILT("copy from"); }
// The slot and copy pointers are not written through, so callers keep their earlier values.
bool cltPNPCItemInfo::FindStackSlot(bool, const cltItem*, int16_t*, cltItem*, const ReservationTable*) const
{
    return NOT_BUILT("find stack slot");
}
bool cltPNPCItemInfo::AddItem(const cltItemManagerCommon*, const cltItem&) { return NOT_BUILT("add item"); }
bool cltPNPCItemInfo::FindFirstSpecialSlot(int16_t*, cltItem*) const { return NOT_BUILT("find first special slot"); }
int32_t cltPNPCItemInfo::FindSameItem(const cltItem&, bool) const { return NOT_BUILT("find same item"); }
int32_t cltPNPCItemInfo::FindItemByUnique(int32_t, int32_t) const { return NOT_BUILT("find item by unique"); }
int32_t cltPNPCItemInfo::FindSameItemFrom(const cltItem&, bool, int32_t) const
{
    return NOT_BUILT("find same item from");
}
