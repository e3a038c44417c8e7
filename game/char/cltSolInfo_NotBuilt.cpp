#include "game/char/cltSolInfo.h"

#include "core/NotBuilt.h"

bool cltSolInfo::ReadWire(std::span<const std::byte>) { return NOT_BUILT("read wire"); }
void cltSolInfo::Copy(const cltSolInfo&) { NOT_BUILT("copy"); }
void cltSolInfo::CopyWithItems(const cltSolInfo&) { NOT_BUILT("copy with items"); }
void cltSolInfo::Reset() { NOT_BUILT("reset"); }
cltKindInfo* cltSolInfo::GetKindInfo() const { return NOT_BUILT("get kind info"); }
void cltSolInfo::SetName(std::u16string_view) { NOT_BUILT("set name"); }
bool cltSolInfo::IsPeriodActive() const { return NOT_BUILT("is period active"); }
bool cltSolInfo::SetSkin(int32_t) { return NOT_BUILT("set skin"); }
void cltSolInfo::SetExp(int64_t) { NOT_BUILT("set exp"); }
bool cltSolInfo::AddExp(int64_t) { return NOT_BUILT("add exp"); }
int32_t cltSolInfo::GetGrade() const { return NOT_BUILT("get grade"); }
bool cltSolInfo::HasCharItemArray() const { return NOT_BUILT("has char item array"); }
void cltSolInfo::CreateItemInfo() { NOT_BUILT("create item info"); }
void cltSolInfo::CreateMasterItemInfo() { NOT_BUILT("create master item info"); }
void cltSolInfo::CreateNpcItemInfo() { NOT_BUILT("create npc item info"); }
void cltSolInfo::CreateSolItemInfo() { NOT_BUILT("create sol item info"); }
void cltSolInfo::ReleaseItems() { NOT_BUILT("release items"); }
int32_t cltSolInfo::GetWeaponKind() const { return NOT_BUILT("get weapon kind"); }
int32_t cltSolInfo::GetEquipmentValue() const { return NOT_BUILT("get equipment value"); }
float cltSolInfo::GetEquipEffectSum(int32_t) const { return NOT_BUILT("get equip effect sum"); }
bool cltSolInfo::CanUseSkill(int32_t, const cltSolInfo*) const { return NOT_BUILT("can use skill"); }
int32_t cltSolInfo::GetSkillRequiredLevel(int32_t) const { return NOT_BUILT("get skill required level"); }
void cltSolInfo::RaiseMagicLevel() { NOT_BUILT("raise magic level"); }
void cltSolInfo::ResetSkillSlots() { NOT_BUILT("reset skill slots"); }
int32_t cltSolInfo::GetBattlePower() { return NOT_BUILT("get battle power"); }
int32_t cltSolInfo::SumSetValue(int32_t) const { return NOT_BUILT("sum set value"); }
int32_t cltSolInfo::GetMemberBonus(int32_t, int32_t) const { return NOT_BUILT("get member bonus"); }
void cltSolInfo::ClearMemberBonus() { NOT_BUILT("clear member bonus"); }
bool cltSolInfo::AddBonusEntry(const SolBonusEntry&, int32_t) { return NOT_BUILT("add bonus entry"); }
void cltSolInfo::ClearBonusLists() { NOT_BUILT("clear bonus lists"); }
void cltSolInfo::FillLookList(std::span<const LookPair>) { NOT_BUILT("fill look list"); }
void cltSolInfo::ApplyLookOverrides(cltCharAppearance&) const { NOT_BUILT("apply look overrides"); }
void cltSolInfo::FillSummary(SolSummary&) { NOT_BUILT("fill summary"); }
