/*
 * Gives these cltItemInfo methods bodies that pass a short label to NOT_BUILT and do nothing else.
 * The parameters are unnamed, so no table column is read or changed and the output arguments keep
 * what the caller put there. Methods with a result hand back what NOT_BUILT yields; it is returned
 * as bool, float, int32_t and two kinds of pointer, so it must convert to each of these types.
 */
#include "game/item/cltItemInfo.h"

#include "core/NotBuilt.h"

bool cltItemInfo::HasFlag(uint32_t) const { return NOT_BUILT("has flag"); }
bool cltItemInfo::IsAllowedForClass(uint64_t, int32_t) const { return NOT_BUILT("is allowed for class"); }
void cltItemInfo::AddClassBits(uint64_t, int32_t) { NOT_BUILT("add class bits"); }
void cltItemInfo::ParseClassMask(const char16_t*) { NOT_BUILT("parse class mask"); }
void cltItemInfo::ParseMaterials(const cltItemManagerCommon&) { NOT_BUILT("parse materials"); }
bool cltItemInfo::GetMaterial(int32_t, int32_t*, int32_t*) const { return NOT_BUILT("get material"); }
bool cltItemInfo::FindMaterialCount(int32_t, int32_t*) const { return NOT_BUILT("find material count"); }
bool cltItemInfo::IsCraftPriced() const { return NOT_BUILT("is craft priced"); }
bool cltItemInfo::CountMakeable(std::span<const uint8_t>, std::span<const CarriedItem>, Makeable&) const
{
    return NOT_BUILT("count makeable");
}
float cltItemInfo::GetOptionAtGrade(int32_t, int32_t) const { return NOT_BUILT("get option at grade"); }
bool cltItemInfo::HasAnyOption() const { return NOT_BUILT("has any option"); }
bool cltItemInfo::GetDefaultPeriodText(char16_t (&)[32]) const { return NOT_BUILT("get default period text"); }
const char* cltItemInfo::GetMapCode() const { return NOT_BUILT("get map code"); }
int32_t cltItemInfo::GetUseIndex() const { return NOT_BUILT("get use index"); }
const RideInfo* cltItemInfo::GetKindInfo() const { return NOT_BUILT("get kind info"); }
