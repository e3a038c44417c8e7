#include "game/item/cltItem.h"

#include "core/NotBuilt.h"

void cltItem::Set(const cltItem*) { NOT_BUILT("set"); }
void cltItem::SetNew(int32_t) { NOT_BUILT("set new"); }
void cltItem::SetNewWithDurability(int32_t, int32_t, uint8_t) { NOT_BUILT("set new with durability"); }
void cltItem::CopyIdentity(const cltItem&) { NOT_BUILT("copy identity"); }
bool cltItem::IsSameItem(const cltItemManagerCommon*, const cltItem*, bool, bool) const
{
    return NOT_BUILT("is same item");
}
bool cltItem::IsSameIdentity(const cltItemManagerCommon*, const cltItem*, bool, bool) const
{
    return NOT_BUILT("is same identity");
}
bool cltItem::IsUsableAt(const PackedTime*) const { return NOT_BUILT("is usable at"); }
int32_t cltItem::GetTypeIndex(const cltItemManagerCommon*) const { return NOT_BUILT("get type index"); }
int32_t cltItem::GetSubtype(const cltItemManagerCommon*) const { return NOT_BUILT("get subtype"); }
int32_t cltItem::GetDefenceClass(const cltItemManagerCommon*) const { return NOT_BUILT("get defence class"); }
int32_t cltItem::GetConditionAttackType(const cltItemManagerCommon*) const
{
    return NOT_BUILT("get condition attack type");
}
bool cltItem::IsWithoutGrade(const cltItemManagerCommon*) const { return NOT_BUILT("is without grade"); }
bool cltItem::UsesVariant(int32_t) { return NOT_BUILT("uses variant"); }
const char16_t* cltItem::GetName(const cltItemManagerCommon*) const { return NOT_BUILT("get name"); }
bool cltItem::GetFullName(const cltItemManagerCommon*, char16_t (&)[64]) const { return NOT_BUILT("get full name"); }
bool cltItem::GetFullNameWithCount(const cltItemManagerCommon*, char16_t (&)[512]) const
{
    return NOT_BUILT("get full name with count");
}
int32_t cltItem::AddCount(int32_t) { return NOT_BUILT("add count"); }
bool cltItem::Merge(const cltItemManagerCommon*, const cltItem&) { return NOT_BUILT("merge"); }
int32_t cltItem::CountSockets() const { return NOT_BUILT("count sockets"); }
int32_t cltItem::CountFilledSockets() const { return NOT_BUILT("count filled sockets"); }
void cltItem::OpenSockets(int32_t) { NOT_BUILT("open sockets"); }
bool cltItem::FillSocket(int32_t, int32_t) { return NOT_BUILT("fill socket"); }
void cltItem::GetSocketStones(uint16_t (&)[3]) const { NOT_BUILT("get socket stones"); }
void cltItem::ClearSlots() { NOT_BUILT("clear slots"); }
void cltItem::AppendOptionLines(char16_t (&)[1024], const cltItem&) { NOT_BUILT("append option lines"); }
int32_t cltItem::GetOptionAmount(const cltItemManagerCommon*, int32_t) const { return NOT_BUILT("get option amount"); }
float cltItem::GetOptionValue(int32_t) const { return NOT_BUILT("get option value"); }
int32_t cltItem::ReadEquipValue1(const cltItemManagerCommon*, Scale, AttackRates) const
{
    return NOT_BUILT("read equip value1");
}
int32_t cltItem::ReadEquipValue2(const cltItemManagerCommon*, Scale, AttackRates) const
{
    return NOT_BUILT("read equip value2");
}
int32_t cltItem::ReadEquipValue3(const cltItemManagerCommon*, Scale) const { return NOT_BUILT("read equip value3"); }
int32_t cltItem::ReadEquipValue4(const cltItemManagerCommon*, Scale) const { return NOT_BUILT("read equip value4"); }
int32_t cltItem::ReadEquipValue5(const cltItemManagerCommon*, Scale) const { return NOT_BUILT("read equip value5"); }
int32_t cltItem::ReadEquipValue6(const cltItemManagerCommon*, Scale) const { return NOT_BUILT("read equip value6"); }
int32_t cltItem::ReadEquipValue7(const cltItemManagerCommon*, int32_t) const { return NOT_BUILT("read equip value7"); }
int32_t cltItem::ReadEquipValue8(const cltItemManagerCommon*) const { return NOT_BUILT("read equip value8"); }
int32_t cltItem::ReadEquipValue9(const cltItemManagerCommon*) const { return NOT_BUILT("read equip value9"); }
int32_t cltItem::ReadEquipValue10(const cltItemManagerCommon*) const { return NOT_BUILT("read equip value10"); }
int32_t cltItem::ReadEquipValue11(const cltItemManagerCommon*, int32_t) const
{
    return NOT_BUILT("read equip value11");
}
int32_t cltItem::ReadEquipValue12To27(const cltItemManagerCommon*, int32_t, Scale) const
{
    return NOT_BUILT("read equip value12 to27");
}
int32_t cltItem::ReadEquipValue28(const cltItemManagerCommon*) const { return NOT_BUILT("read equip value28"); }
int32_t cltItem::ReadEquipValue29(const cltItemManagerCommon*) const { return NOT_BUILT("read equip value29"); }
int32_t cltItem::ReadEquipValue30(const cltItemManagerCommon*, int32_t) const
{
    return NOT_BUILT("read equip value30");
}
int32_t cltItem::ReadEquipValue31(const cltItemManagerCommon*, int32_t) const
{
    return NOT_BUILT("read equip value31");
}
int32_t cltItem::ReadExtraValue1(const cltItemManagerCommon*, Scale) const { return NOT_BUILT("read extra value1"); }
int32_t cltItem::ReadExtraValue2(const cltItemManagerCommon*) const { return NOT_BUILT("read extra value2"); }
int32_t cltItem::ReadExtraValue3(const cltItemManagerCommon*) const { return NOT_BUILT("read extra value3"); }
int32_t cltItem::ReadExtraValue4(const cltItemManagerCommon*) const { return NOT_BUILT("read extra value4"); }
const cltItemInfo* cltItem::FindInfo(const cltItemManagerCommon*) const { return NOT_BUILT("find info"); }
int32_t cltItem::ScaleByGrade(const cltItemInfo&, int32_t, Scale, bool) const { return NOT_BUILT("scale by grade"); }
int32_t cltItem::AddStones(int32_t, int32_t, int32_t, int32_t) const { return NOT_BUILT("add stones"); }
int32_t cltItem::ReadAttack(const cltItemInfo&, int32_t, int32_t, Scale, AttackRates) const
{
    return NOT_BUILT("read attack");
}
int32_t SumOptionLevels(uint32_t) { return NOT_BUILT("sum option levels"); }
