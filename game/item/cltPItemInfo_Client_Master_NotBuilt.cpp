/*
 * Members of the master's container that pass a label to NOT_BUILT and, where they have a result,
 * return what it yields. Neither the main records nor the second list is consulted, and no
 * argument is read.
 */
#include "game/item/cltPItemInfo_Client_Master.h"

#include "core/NotBuilt.h"

void cltPItemInfo_Client_Master::CopyFrom(const cltPItemInfo*) { NOT_BUILT("copy from"); }
bool cltPItemInfo_Client_Master::HasAnyItem() const { return NOT_BUILT("has any item"); }
int32_t cltPItemInfo_Client_Master::FindSameItemInSecondList(const cltItem&, bool) const
{
    return NOT_BUILT("find same item in second list");
}
int32_t cltPItemInfo_Client_Master::FindItemByType(int32_t, int32_t) const { return NOT_BUILT("find item by type"); }
int32_t cltPItemInfo_Client_Master::FindItemByTypeAfter(int32_t, int32_t) const
{
    return NOT_BUILT("find item by type after");
}
// The unique comes by pointer, but nothing is written through it, so the caller's variable keeps
// its value.
int32_t cltPItemInfo_Client_Master::FindItemByGroup(int32_t*, int32_t) const { return NOT_BUILT("find item by group"); }
int32_t cltPItemInfo_Client_Master::FindItemByGroupAfter(int32_t*, int32_t, int32_t) const
{
    return NOT_BUILT("find item by group after");
}
bool cltPItemInfo_Client_Master::IsSecondListEmpty() const { return NOT_BUILT("is second list empty"); }
