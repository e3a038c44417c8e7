/*
 * Members of the worn-only container that pass their label to NOT_BUILT and return its value where
 * they have a result. The fifteen records are not examined.
 */
#include "game/item/cltPSolItemInfo.h"

#include "core/NotBuilt.h"

void cltPSolItemInfo::CopyFrom(const cltPItemInfo*) { NOT_BUILT("copy from"); }
bool cltPSolItemInfo::IsWearing(int32_t) const { return NOT_BUILT("is wearing"); }
int32_t cltPSolItemInfo::FindSameItem(const cltItem&, bool) const { return NOT_BUILT("find same item"); }
// Look and grades are left as the caller filled them, here and in GetWeaponLook.
void cltPSolItemInfo::GetLookParts(int32_t, ArmourLook*, LookGrades*) const { NOT_BUILT("get look parts"); }
const cltItem* cltPSolItemInfo::GetSummonItem() const { return NOT_BUILT("get summon item"); }
bool cltPSolItemInfo::IsWornEmpty() const { return NOT_BUILT("is worn empty"); }
void cltPSolItemInfo::GetWeaponLook(int32_t, int32_t, WeaponLook*, LookGrades*) const { NOT_BUILT("get weapon look"); }
