/*
 * Gives item manager methods a body that does nothing but call NOT_BUILT with a short text naming
 * the operation. No argument is read and no table of the manager is touched, which is why the
 * parameters have no names. Where a method returns something, it passes on what NOT_BUILT yields,
 * so that expression has to convert to pointers, bool and int32_t alike. Most of these methods
 * also have full definitions with the same signatures in the materials and small tables sources,
 * and a program can link only one definition of each.
 */
#include "game/item/cltItemManagerCommon.h"

#include "core/NotBuilt.h"

PriceRecord* cltItemManagerCommon::GetMarketPrice(int32_t, int32_t) const { return NOT_BUILT("get market price"); }
void cltItemManagerCommon::UpdateMarketPrice(int32_t, int64_t, int32_t, int32_t, int32_t)
{
    // Nothing is returned here, so the expression stands alone as a statement.
    NOT_BUILT("update market price");
}
int32_t cltItemManagerCommon::GetRepairMaterial(int32_t) const { return NOT_BUILT("get repair material"); }
bool cltItemManagerCommon::IsRepairMaterialFor(int32_t, int32_t) const { return NOT_BUILT("is repair material for"); }
int32_t cltItemManagerCommon::FindCarriedRepairMaterial(int32_t, const cltPersonInfoChild&) const
{
    return NOT_BUILT("find carried repair material");
}
int32_t cltItemManagerCommon::GetHighRepairMaterial(int32_t) const { return NOT_BUILT("get high repair material"); }
bool cltItemManagerCommon::IsHighRepairMaterial(int32_t, int32_t) const { return NOT_BUILT("is high repair material"); }
int32_t cltItemManagerCommon::FindCarriedHighRepairMaterial(int32_t, const cltPersonInfoChild&) const
{
    return NOT_BUILT("find carried high repair material");
}
// The array is not filled by this body, so callers must go by the returned count and not by its
// contents.
int32_t cltItemManagerCommon::GetLevelMaterialsA(int32_t, int32_t, int32_t*) const
{
    return NOT_BUILT("get level materials a");
}
int32_t cltItemManagerCommon::GetLevelMaterialsB(int32_t, int32_t, int32_t*) const
{
    return NOT_BUILT("get level materials b");
}
int32_t cltItemManagerCommon::GetLevelMaterialsC(int32_t, int32_t, int32_t*) const
{
    return NOT_BUILT("get level materials c");
}
int32_t cltItemManagerCommon::GetGradeStep(const cltItem*) const { return NOT_BUILT("get grade step"); }
int32_t cltItemManagerCommon::GetRepairCount(const cltItem*) const { return NOT_BUILT("get repair count"); }
int32_t cltItemManagerCommon::GetKitItemForClass(int32_t) const { return NOT_BUILT("get kit item for class"); }
int32_t cltItemManagerCommon::GetBoxOfFoodItem(int32_t) const { return NOT_BUILT("get box of food item"); }
int32_t cltItemManagerCommon::GetBoxOfBookItem(int32_t) const { return NOT_BUILT("get box of book item"); }
int32_t cltItemManagerCommon::GetLinkedItemIfCarried(int32_t) const { return NOT_BUILT("get linked item if carried"); }
int32_t cltItemManagerCommon::GetSpecialEnchantKind(int32_t) const { return NOT_BUILT("get special enchant kind"); }
int32_t cltItemManagerCommon::GetSpecialEnchantKindOfItem(const cltItem*) const
{
    return NOT_BUILT("get special enchant kind of item");
}
int32_t cltItemManagerCommon::GetSetId(int32_t) const { return NOT_BUILT("get set id"); }
int32_t cltItemManagerCommon::GetSpecialStrengthenValue(int32_t, int32_t, int32_t*) const
{
    return NOT_BUILT("get special strengthen value");
}
int32_t cltItemManagerCommon::GetRideTableValue(int32_t, int32_t*) const { return NOT_BUILT("get ride table value"); }
// As with the arrays above, the output value is left as the caller set it.
bool cltItemManagerCommon::GetWeaponChangeValue(int32_t, int32_t*) const
{
    return NOT_BUILT("get weapon change value");
}
bool cltItemManagerCommon::CanRegisterAtAuction(const cltItem*) const { return NOT_BUILT("can register at auction"); }
// Not const, unlike its neighbours, because the full definition records that it has sent its
// request.
MonsterItemGroup* cltItemManagerCommon::GetGroupItemProbability(int32_t)
{
    return NOT_BUILT("get group item probability");
}
