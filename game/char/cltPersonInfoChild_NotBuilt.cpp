#include "game/char/cltPersonInfoChild.h"

#include "core/NotBuilt.h"

void cltPersonInfoChild::Reset() { NOT_BUILT("reset"); }
void cltPersonInfoChild::Copy(const cltPersonInfoChild&) { NOT_BUILT("copy"); }
int32_t cltPersonInfoChild::FindSolBySlotByte(uint8_t, bool) const { return NOT_BUILT("find sol by slot byte"); }
int32_t cltPersonInfoChild::CountSquad() const { return NOT_BUILT("count squad"); }
int32_t cltPersonInfoChild::CountAliveSquad() const { return NOT_BUILT("count alive squad"); }
int32_t cltPersonInfoChild::CountReadyMembers() const { return NOT_BUILT("count ready members"); }
int32_t cltPersonInfoChild::GetAverageSquadLevel() const { return NOT_BUILT("get average squad level"); }
int32_t cltPersonInfoChild::GetSquadBattlePower() { return NOT_BUILT("get squad battle power"); }
bool cltPersonInfoChild::IsSquadFullLife() { return NOT_BUILT("is squad full life"); }
int32_t cltPersonInfoChild::GetMaxLevelOfClass(uint64_t, int32_t) const { return NOT_BUILT("get max level of class"); }
uint8_t cltPersonInfoChild::FindFreePositionByte() const { return NOT_BUILT("find free position byte"); }
int32_t cltPersonInfoChild::GetMemberClassByte(int32_t) const { return NOT_BUILT("get member class byte"); }
void cltPersonInfoChild::SetAllMembersShort(int16_t) { NOT_BUILT("set all members short"); }
void cltPersonInfoChild::SetAllMembersWord(int32_t) { NOT_BUILT("set all members word"); }
void cltPersonInfoChild::SetFormation(int32_t, int16_t) { NOT_BUILT("set formation"); }
bool cltPersonInfoChild::FindHelperPlace(int32_t, int32_t, uint8_t&, cltServerResponseValue&) const
{
    return NOT_BUILT("find helper place");
}
int32_t cltPersonInfoChild::CheckEmploy(int32_t, int32_t, int32_t) const { return NOT_BUILT("check employ"); }
bool cltPersonInfoChild::TakeStoredMember(int32_t, const cltStoredSolInfo&) { return NOT_BUILT("take stored member"); }
bool cltPersonInfoChild::HasSolStatus(int32_t, const StatusFlags&) const { return NOT_BUILT("has sol status"); }
StatusFlags cltPersonInfoChild::SetSolStatus(int32_t, const StatusFlags&, bool) { return NOT_BUILT("set sol status"); }
StatusFlags cltPersonInfoChild::ClearSolStatus(int32_t, const StatusFlags&, bool)
{
    return NOT_BUILT("clear sol status");
}
bool cltPersonInfoChild::HasSolStatusProperty(int32_t, uint32_t) const { return NOT_BUILT("has sol status property"); }
uint8_t cltPersonInfoChild::GetSolStatusByte(int32_t) const { return NOT_BUILT("get sol status byte"); }
void cltPersonInfoChild::SetSolStatusByte(int32_t, uint8_t) { NOT_BUILT("set sol status byte"); }
void cltPersonInfoChild::AddStatusCount(int32_t, int32_t, bool) { NOT_BUILT("add status count"); }
void cltPersonInfoChild::AddMagicGauge(int32_t, int32_t) { NOT_BUILT("add magic gauge"); }
void cltPersonInfoChild::MarkAliveMembers() { NOT_BUILT("mark alive members"); }
void cltPersonInfoChild::MarkDeadMembers() { NOT_BUILT("mark dead members"); }
bool cltPersonInfoChild::CanMemberAct(int32_t) const { return NOT_BUILT("can member act"); }
bool cltPersonInfoChild::FindFirstBlockedMember(uint8_t&) const { return NOT_BUILT("find first blocked member"); }
int32_t cltPersonInfoChild::AddAppliedMagic(int32_t, const AppliedMagic&, const MagicAttribute&)
{
    return NOT_BUILT("add applied magic");
}
int32_t cltPersonInfoChild::FindAppliedMagic(int32_t, int32_t, int32_t) const
{
    return NOT_BUILT("find applied magic");
}
bool cltPersonInfoChild::RemoveAppliedMagic(int32_t, int32_t) { return NOT_BUILT("remove applied magic"); }
void cltPersonInfoChild::RemoveOldestAppliedMagic(int32_t) { NOT_BUILT("remove oldest applied magic"); }
int32_t cltPersonInfoChild::CountMasterItems(int16_t, int32_t, const SlotFilter&) const
{
    return NOT_BUILT("count master items");
}
bool cltPersonInfoChild::FindItemInSquad(int16_t, uint8_t&, int16_t&) const { return NOT_BUILT("find item in squad"); }
bool cltPersonInfoChild::FindFreeMasterSlot(uint8_t&, int16_t&, const SlotFilter&) const
{
    return NOT_BUILT("find free master slot");
}
int32_t cltPersonInfoChild::CanUseItemOnChar(int32_t, const ItemLocation&) const
{
    return NOT_BUILT("can use item on char");
}
bool cltPersonInfoChild::CheckItemUse(int32_t, int16_t, int32_t, const cltItem&, cltServerResponseValue&, bool)
{
    return NOT_BUILT("check item use");
}
bool cltPersonInfoChild::FindItemOfKind(int32_t, int32_t, bool, cltItem&, uint8_t&, int16_t&)
{
    return NOT_BUILT("find item of kind");
}
bool cltPersonInfoChild::FindCarriedItemOfKind(int32_t, int32_t, int16_t&, int16_t&, bool)
{
    return NOT_BUILT("find carried item of kind");
}
bool cltPersonInfoChild::FindCarriedItemOfSubKind(int32_t, int32_t, int32_t, bool)
{
    return NOT_BUILT("find carried item of sub kind");
}
bool cltPersonInfoChild::CollectItemTargets(uint8_t, int16_t, uint8_t*, int32_t&) const
{
    return NOT_BUILT("collect item targets");
}
bool cltPersonInfoChild::CollectItemKinds(int32_t, std::vector<int32_t> (&)[4]) const
{
    return NOT_BUILT("collect item kinds");
}
bool cltPersonInfoChild::CollectItemKindsOfGrade(int32_t, std::vector<int32_t>&, int32_t) const
{
    return NOT_BUILT("collect item kinds of grade");
}
bool cltPersonInfoChild::CollectItemKindsOfType(int32_t, std::vector<cltItem>&) const
{
    return NOT_BUILT("collect item kinds of type");
}
int32_t cltPersonInfoChild::GetRecommendedItems(int16_t (&)[6]) const { return NOT_BUILT("get recommended items"); }
bool cltPersonInfoChild::GetItemRecord(const ItemLocation&, cltItem&) const { return NOT_BUILT("get item record"); }
int32_t cltPersonInfoChild::CountEquipped(int32_t) const { return NOT_BUILT("count equipped"); }
bool cltPersonInfoChild::HasEquipment(int32_t) const { return NOT_BUILT("has equipment"); }
bool cltPersonInfoChild::HasClassWeapon(int32_t) const { return NOT_BUILT("has class weapon"); }
bool cltPersonInfoChild::FindItemOfType65(cltItem&) const { return NOT_BUILT("find item of type65"); }
int32_t cltPersonInfoChild::FindStackPlace(const cltItem&, int32_t&) const { return NOT_BUILT("find stack place"); }
void cltPersonInfoChild::AddToItemList(int32_t, const cltItem&) { NOT_BUILT("add to item list"); }
const cltItem* cltPersonInfoChild::GetItemListEntry(int32_t) const { return NOT_BUILT("get item list entry"); }
void cltPersonInfoChild::ResetItemList() { NOT_BUILT("reset item list"); }
bool cltPersonInfoChild::CanRaiseMagic(int32_t, int32_t, int32_t, cltServerResponseValue&) const
{
    return NOT_BUILT("can raise magic");
}
bool cltPersonInfoChild::CanLearnFromBook(int32_t, int32_t, const cltItem&, cltServerResponseValue&) const
{
    return NOT_BUILT("can learn from book");
}
bool cltPersonInfoChild::MakeMagicDesc(int32_t, int32_t, char16_t (&)[1024]) const
{
    return NOT_BUILT("make magic desc");
}
bool cltPersonInfoChild::MakeGaugeSkillDesc(int32_t, char16_t (&)[512]) const
{
    return NOT_BUILT("make gauge skill desc");
}
void cltPersonInfoChild::SetBasicInfo(int32_t, int16_t, int16_t, int16_t) { NOT_BUILT("set basic info"); }
bool cltPersonInfoChild::CopyAllItemLists(std::span<const std::byte>) { return NOT_BUILT("copy all item lists"); }
bool cltPersonInfoChild::ApplyPart1(std::span<const std::byte>) { return NOT_BUILT("apply part1"); }
