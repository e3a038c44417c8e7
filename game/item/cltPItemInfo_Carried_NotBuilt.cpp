/*
 * Each member here passes its own name, in lower-case words, to NOT_BUILT and does nothing else.
 * Those with a result return whatever NOT_BUILT yields, so that value has to convert to bool,
 * int32_t and a pointer to cltItem alike. The parameters are unnamed, so no argument is read and
 * no worn or carried record is looked at. Keep the label in step when a method is renamed.
 */
#include "game/item/cltPItemInfo_Carried.h"

#include "core/NotBuilt.h"

bool cltPItemInfo_Carried::IsWearing(int32_t) const { return NOT_BUILT("is wearing"); }
// Nothing is written through the slot and copy pointers, so a caller's variables keep what they
// held before the call.
bool cltPItemInfo_Carried::FindStackSlot(bool, const cltItem*, int16_t*, cltItem*, const ReservationTable*) const
{
    return NOT_BUILT("find stack slot");
}
bool cltPItemInfo_Carried::AddItem(const cltItemManagerCommon*, const cltItem&) { return NOT_BUILT("add item"); }
bool cltPItemInfo_Carried::FindFirstSpecialSlot(int16_t*, cltItem*) const
{
    return NOT_BUILT("find first special slot");
}
int32_t cltPItemInfo_Carried::FindSameItem(const cltItem&, bool) const { return NOT_BUILT("find same item"); }
int32_t cltPItemInfo_Carried::FindItemByUnique(int32_t, int32_t) const { return NOT_BUILT("find item by unique"); }
int32_t cltPItemInfo_Carried::FindSameItemFrom(const cltItem&, bool, int32_t) const
{
    return NOT_BUILT("find same item from");
}
int32_t cltPItemInfo_Carried::FindItemByUniqueAfter(int32_t, int32_t) const
{
    return NOT_BUILT("find item by unique after");
}
int32_t cltPItemInfo_Carried::FindItemByKind(int32_t) const { return NOT_BUILT("find item by kind"); }
int32_t cltPItemInfo_Carried::FindItemWithCount(const cltItem&) const { return NOT_BUILT("find item with count"); }
int32_t cltPItemInfo_Carried::GetCountAt(int32_t, int32_t) const { return NOT_BUILT("get count at"); }
int32_t cltPItemInfo_Carried::CountItems(int32_t) const { return NOT_BUILT("count items"); }
// The summary is left as it came in: a fresh ItemSummary still has its 255 slots and zero counts
// afterwards.
void cltPItemInfo_Carried::SummarizeItems(ItemSummary&, int32_t, int32_t, int32_t) const
{
    NOT_BUILT("summarize items");
}
int32_t cltPItemInfo_Carried::FindFirstByUnique(int32_t) const { return NOT_BUILT("find first by unique"); }
bool cltPItemInfo_Carried::HasWornBelowDurability(int32_t) const { return NOT_BUILT("has worn below durability"); }
// Both look and grades stay as the caller set them up, and the same goes for GetWeaponLook below.
void cltPItemInfo_Carried::GetLookParts(int32_t, ArmourLook*, LookGrades*) const { NOT_BUILT("get look parts"); }
const cltItem* cltPItemInfo_Carried::GetSummonItem() const { return NOT_BUILT("get summon item"); }
bool cltPItemInfo_Carried::IsWornEmpty() const { return NOT_BUILT("is worn empty"); }
bool cltPItemInfo_Carried::IsCarriedFull() const { return NOT_BUILT("is carried full"); }
void cltPItemInfo_Carried::GetWeaponLook(int32_t, int32_t, WeaponLook*, LookGrades*) const
{
    NOT_BUILT("get weapon look");
}
