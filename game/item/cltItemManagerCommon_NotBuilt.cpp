#include "game/item/cltItemManagerCommon.h"

#include "core/NotBuilt.h"

void cltItemManagerCommon::LoadData() { NOT_BUILT("load data"); }
cltItemInfo* cltItemManagerCommon::GetItemInfo(int32_t, int32_t) const { return NOT_BUILT("get item info"); }
int32_t cltItemManagerCommon::GetItemIndex(int32_t, int32_t) const { return NOT_BUILT("get item index"); }
cltItemInfo* cltItemManagerCommon::GetItemInfoAt(int32_t) const { return NOT_BUILT("get item info at"); }
const char16_t* cltItemManagerCommon::GetItemName(int32_t, int32_t) const { return NOT_BUILT("get item name"); }
bool cltItemManagerCommon::GetItemIcon(int32_t, int32_t*, int32_t*, int32_t) const
{
    return NOT_BUILT("get item icon");
}
bool cltItemManagerCommon::GetItemIconOfItem(const cltItem*, int32_t*, int32_t*) const
{
    return NOT_BUILT("get item icon of item");
}
int32_t cltItemManagerCommon::GetItemTypeIndex(int32_t) const { return NOT_BUILT("get item type index"); }
int32_t cltItemManagerCommon::FindClassNumber(int32_t) const { return NOT_BUILT("find class number"); }
uint32_t cltItemManagerCommon::GetItemTypeFlags(int32_t) const { return NOT_BUILT("get item type flags"); }
bool cltItemManagerCommon::HasItemTypeFlag(int32_t, uint32_t) const { return NOT_BUILT("has item type flag"); }
bool cltItemManagerCommon::HasItemInfoFlag(int32_t, uint32_t) const { return NOT_BUILT("has item info flag"); }
bool cltItemManagerCommon::HasItemInfoFlag2(int32_t, uint32_t) const { return NOT_BUILT("has item info flag2"); }
cltItemTypeInfo* cltItemManagerCommon::GetTypeRecordOfItem(int32_t) const
{
    return NOT_BUILT("get type record of item");
}
cltItemTypeInfo* cltItemManagerCommon::GetItemType(int32_t) const { return NOT_BUILT("get item type"); }
const char16_t* cltItemManagerCommon::GetItemTypeNameOfItem(int32_t) const
{
    return NOT_BUILT("get item type name of item");
}
int32_t cltItemManagerCommon::GetEquipKindOfItem(int32_t) const { return NOT_BUILT("get equip kind of item"); }
const char16_t* cltItemManagerCommon::GetShortTextIfFlag(int32_t, uint32_t) const
{
    return NOT_BUILT("get short text if flag");
}
bool cltItemManagerCommon::IsWithoutGrade(int32_t) const { return NOT_BUILT("is without grade"); }
bool cltItemManagerCommon::IsWithoutGradeStrict(int32_t) const { return NOT_BUILT("is without grade strict"); }
int32_t cltItemManagerCommon::GetItemColorGrade(int32_t) const { return NOT_BUILT("get item color grade"); }
bool cltItemManagerCommon::IsSingleEquipItem(int32_t) const { return NOT_BUILT("is single equip item"); }
bool cltItemManagerCommon::CheckMaterialFlags(int32_t) const { return NOT_BUILT("check material flags"); }
uint8_t cltItemManagerCommon::GetUseConditionByte(int32_t) const { return NOT_BUILT("get use condition byte"); }
bool cltItemManagerCommon::GetSubtypeName(int32_t, char16_t (&)[64]) const { return NOT_BUILT("get subtype name"); }
bool cltItemManagerCommon::CheckUseCondition(
    int32_t, const cltPersonInfoChild&, int32_t, cltServerResponseValue*, int32_t) const
{
    return NOT_BUILT("check use condition");
}
int32_t cltItemManagerCommon::FindItemByName(const char16_t*, int32_t) const { return NOT_BUILT("find item by name"); }
bool cltItemManagerCommon::FindItemByNameAndVariant(const char16_t*, int32_t*, int32_t*) const
{
    return NOT_BUILT("find item by name and variant");
}
int32_t cltItemManagerCommon::FindItemTypeByName(const char16_t*) const { return NOT_BUILT("find item type by name"); }
int32_t cltItemManagerCommon::FindItemTypeByCode(std::u16string_view) const
{
    return NOT_BUILT("find item type by code");
}
int32_t cltItemManagerCommon::GetItemTypeIndexByCode(std::u16string_view) const
{
    return NOT_BUILT("get item type index by code");
}
bool cltItemManagerCommon::HasItemTypeFlagByCode(std::u16string_view, uint32_t) const
{
    return NOT_BUILT("has item type flag by code");
}
cltItemInfo* cltItemManagerCommon::FindItemInfoByKeys(int32_t, int32_t) const
{
    return NOT_BUILT("find item info by keys");
}
bool cltItemManagerCommon::MakeItem(int32_t, int32_t, int32_t, int32_t, cltItem*) const
{
    return NOT_BUILT("make item");
}
int32_t cltItemManagerCommon::MakeExplanationOfUnique(int32_t, char16_t*, int32_t, int32_t) const
{
    return NOT_BUILT("make explanation of unique");
}
int32_t cltItemManagerCommon::GetMaterialList(int32_t, int32_t, int32_t, MaterialRow*, int32_t*) const
{
    return NOT_BUILT("get material list");
}
bool cltItemManagerCommon::MakeDefaultWeapon(int32_t, int32_t, cltItem*) const
{
    return NOT_BUILT("make default weapon");
}
std::vector<cltItemInfo::CarriedItem> cltItemManagerCommon::ListMakeableItems(
    std::span<const uint8_t>, std::span<const cltItemInfo::CarriedItem>) const
{
    return NOT_BUILT("list makeable items");
}
PriceRecord* cltItemManagerCommon::GetMarketPrice(int32_t, int32_t) const { return NOT_BUILT("get market price"); }
void cltItemManagerCommon::UpdateMarketPrice(int32_t, int64_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("update market price");
}
int32_t cltItemManagerCommon::GetNpcBuyPrice(int32_t, int32_t) const { return NOT_BUILT("get npc buy price"); }
bool cltItemManagerCommon::IsEquipableAt(const cltItem*, int32_t) const { return NOT_BUILT("is equipable at"); }
int32_t cltItemManagerCommon::GetEquipSlotOfClass(int32_t, int32_t, const cltSolInfo*) const
{
    return NOT_BUILT("get equip slot of class");
}
int32_t cltItemManagerCommon::GetEquipSlotOfItem(int32_t, const cltPersonInfoChild&, int32_t) const
{
    return NOT_BUILT("get equip slot of item");
}
const char16_t* cltItemManagerCommon::GetEquipSlotName(int32_t) const { return NOT_BUILT("get equip slot name"); }
void cltItemManagerCommon::ApplyEquipSkillBonuses(const cltItem*, cltSolInfo&) const
{
    NOT_BUILT("apply equip skill bonuses");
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
bool cltItemManagerCommon::GetWeaponChangeValue(int32_t, int32_t*) const
{
    return NOT_BUILT("get weapon change value");
}
DictionaryEntry* cltItemManagerCommon::GetDictionaryEntryOfItem(int32_t)
{
    return NOT_BUILT("get dictionary entry of item");
}
int32_t cltItemManagerCommon::GetDictionaryValue(int32_t) { return NOT_BUILT("get dictionary value"); }
DictionaryEntry* cltItemManagerCommon::FindDictionaryEntry(int32_t, int32_t, int32_t)
{
    return NOT_BUILT("find dictionary entry");
}
DictionaryEntry* cltItemManagerCommon::GetDictionaryEntry(int32_t, int32_t)
{
    return NOT_BUILT("get dictionary entry");
}
int32_t cltItemManagerCommon::RegisterDictionaryItem(int32_t, int32_t, int64_t, int32_t)
{
    return NOT_BUILT("register dictionary item");
}
bool cltItemManagerCommon::ClearDictionarySlot(int32_t, int32_t) { return NOT_BUILT("clear dictionary slot"); }
void cltItemManagerCommon::CheckDictionaryOverlaps() const { NOT_BUILT("check dictionary overlaps"); }
int32_t cltItemManagerCommon::GetConfirmBoxKind(int32_t) const { return NOT_BUILT("get confirm box kind"); }
int32_t cltItemManagerCommon::GetPackItemBonus(int32_t) const { return NOT_BUILT("get pack item bonus"); }
bool cltItemManagerCommon::CanRegisterAtAuction(const cltItem*) const { return NOT_BUILT("can register at auction"); }
MonsterItemGroup* cltItemManagerCommon::GetGroupItemProbability(int32_t)
{
    return NOT_BUILT("get group item probability");
}
int32_t cltItemManagerCommon::AddItemType(int32_t, uint32_t, int32_t, std::u16string_view, int32_t)
{
    return NOT_BUILT("add item type");
}
int32_t cltItemManagerCommon::AddItem(cltItemInfo, bool) { return NOT_BUILT("add item"); }
void cltItemManagerCommon::RegisterItemClasses() { NOT_BUILT("register item classes"); }
DictionaryEntry* cltItemManagerCommon::FindDictionary(int32_t) { return NOT_BUILT("find dictionary"); }
