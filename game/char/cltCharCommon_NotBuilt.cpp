#include "game/char/cltCharCommon.h"

#include "core/NotBuilt.h"

void cltCharCommon::Init(int32_t, const CharIdentity&, int32_t, const cltCharStatus&, bool) { NOT_BUILT("init"); }
void cltCharCommon::SetKind(int32_t) { NOT_BUILT("set kind"); }
int32_t cltCharCommon::Action() { return NOT_BUILT("action"); }
bool cltCharCommon::SetDying() { return NOT_BUILT("set dying"); }
void cltCharCommon::BeginTimedState(bool, int32_t, int32_t) { NOT_BUILT("begin timed state"); }
void cltCharCommon::EndTimedState() { NOT_BUILT("end timed state"); }
bool cltCharCommon::ApplyEffectTimer(const EffectTimerRecord&, int32_t) { return NOT_BUILT("apply effect timer"); }
void cltCharCommon::StartEffectTimer(const EffectTimerRecord&) { NOT_BUILT("start effect timer"); }
bool cltCharCommon::StopEffectTimer(int32_t) { return NOT_BUILT("stop effect timer"); }
bool cltCharCommon::SendMsg(const cltMsg&) { return NOT_BUILT("send msg"); }
bool cltCharCommon::SetPendingOrder(const cltOrderData&) { return NOT_BUILT("set pending order"); }
void cltCharCommon::FinishOrder(int32_t, uint8_t) { NOT_BUILT("finish order"); }
int32_t cltCharCommon::QueueCommand(const CharCommand&) { return NOT_BUILT("queue command"); }
void cltCharCommon::SetActionFlag(bool) { NOT_BUILT("set action flag"); }
void cltCharCommon::SetAnimation(int32_t, int32_t) { NOT_BUILT("set animation"); }
int32_t cltCharCommon::StepAnimation() { return NOT_BUILT("step animation"); }
int16_t cltCharCommon::GetMapIndex() const { return NOT_BUILT("get map index"); }
int16_t cltCharCommon::GetMapX() const { return NOT_BUILT("get map x"); }
int16_t cltCharCommon::GetMapY() const { return NOT_BUILT("get map y"); }
void cltCharCommon::SetDestination(int32_t, int32_t) { NOT_BUILT("set destination"); }
void cltCharCommon::WarpToTile(int32_t, int32_t) { NOT_BUILT("warp to tile"); }
void cltCharCommon::OccupyTile() { NOT_BUILT("occupy tile"); }
void cltCharCommon::LeaveTile() { NOT_BUILT("leave tile"); }
void cltCharCommon::GetOffsetTile(int32_t&, int32_t&, int32_t) const { NOT_BUILT("get offset tile"); }
bool cltCharCommon::IsTileBlocked(int32_t, int32_t) const { return NOT_BUILT("is tile blocked"); }
int32_t cltCharCommon::GetTileDistance(const cltCharCommon*) const { return NOT_BUILT("get tile distance"); }
int32_t cltCharCommon::GetMapObjectKey() const { return NOT_BUILT("get map object key"); }
bool cltCharCommon::IsOnMapWithFlag() const { return NOT_BUILT("is on map with flag"); }
bool cltCharCommon::IsOnSpecialMap() const { return NOT_BUILT("is on special map"); }
int16_t cltCharCommon::GetLevel() const { return NOT_BUILT("get level"); }
const char16_t* cltCharCommon::GetName() const { return NOT_BUILT("get name"); }
int64_t cltCharCommon::GetMoney() const { return NOT_BUILT("get money"); }
void cltCharCommon::SetPersonMoney(int64_t) { NOT_BUILT("set person money"); }
int32_t cltCharCommon::GetEvolvedKind() const { return NOT_BUILT("get evolved kind"); }
int32_t cltCharCommon::GetAniBase() const { return NOT_BUILT("get ani base"); }
int32_t cltCharCommon::GetGuildKey() const { return NOT_BUILT("get guild key"); }
int32_t cltCharCommon::GetRegenValue() const { return NOT_BUILT("get regen value"); }
bool cltCharCommon::IsNameOf(const char16_t*, uint32_t) const { return NOT_BUILT("is name of"); }
bool cltCharCommon::DescribeForDebug(char16_t (&)[1024]) const { return NOT_BUILT("describe for debug"); }
bool cltCharCommon::IsInRestrictedState() const { return NOT_BUILT("is in restricted state"); }
bool cltCharCommon::TestBattleRoomFlag() const { return NOT_BUILT("test battle room flag"); }
bool cltCharCommon::HasPersonBuff() const { return NOT_BUILT("has person buff"); }
bool cltCharCommon::HasPersonBuff24() const { return NOT_BUILT("has person buff24"); }
int32_t cltCharCommon::GetEquipBonus(int32_t, int32_t) const { return NOT_BUILT("get equip bonus"); }
int32_t cltCharCommon::GetGaugeBonus(int32_t, int32_t) const { return NOT_BUILT("get gauge bonus"); }
bool cltCharCommon::GetSolAppearance(cltCharAppearance&, int32_t) const { return NOT_BUILT("get sol appearance"); }
bool cltCharCommon::CanStoreItems(cltItem* const*, int32_t) { return NOT_BUILT("can store items"); }
int32_t cltCharCommon::GetChargeSeconds() const { return NOT_BUILT("get charge seconds"); }
bool cltCharCommon::HasElapsedPercent(int32_t, int32_t*) const { return NOT_BUILT("has elapsed percent"); }
int32_t cltCharCommon::GetTypeValue(int32_t) const { return NOT_BUILT("get type value"); }
void cltCharCommon::UseWill(int32_t) { NOT_BUILT("use will"); }
void cltCharCommon::SetWill(int32_t) { NOT_BUILT("set will"); }
int32_t cltCharCommon::GetWillLimit() const { return NOT_BUILT("get will limit"); }
TimedBuff* cltCharCommon::GetTimedBuff(int32_t) { return NOT_BUILT("get timed buff"); }
int32_t cltCharCommon::SumBuffValue1(int32_t) const { return NOT_BUILT("sum buff value1"); }
int32_t cltCharCommon::SumBuffValue2(int32_t) const { return NOT_BUILT("sum buff value2"); }
bool cltCharCommon::CanAddBuffKind(int32_t) const { return NOT_BUILT("can add buff kind"); }
int32_t cltCharCommon::AddCooldown(int32_t) { return NOT_BUILT("add cooldown"); }
bool cltCharCommon::IsCooldownOver(int32_t, int32_t) { return NOT_BUILT("is cooldown over"); }
bool cltCharCommon::IsItemCooldownOver(int32_t) { return NOT_BUILT("is item cooldown over"); }
const EffectTimer* cltCharCommon::GetEffectTimer(int32_t) const { return NOT_BUILT("get effect timer"); }
bool cltCharCommon::CanMagicInBattle(int32_t, int32_t, uint8_t, int32_t, int32_t, cltServerResponseValue&, bool, bool)
{
    return NOT_BUILT("can magic in battle");
}
bool cltCharCommon::CanMagicInBattle_Self(int32_t, int32_t, int32_t, cltServerResponseValue&, bool)
{
    return NOT_BUILT("can magic in battle self");
}
bool cltCharCommon::CanAttackInBattle(int32_t, int32_t, uint8_t, cltServerResponseValue&, bool, bool)
{
    return NOT_BUILT("can attack in battle");
}
bool cltCharCommon::CanTargetPerson(int32_t) { return NOT_BUILT("can target person"); }
bool cltCharCommon::CheckMagicItem(int32_t, int32_t&, cltServerResponseValue&) { return NOT_BUILT("check magic item"); }
bool cltCharCommon::CanActOnFallenEnemy(int32_t, int32_t, uint8_t, cltServerResponseValue&)
{
    return NOT_BUILT("can act on fallen enemy");
}
bool cltCharCommon::CanMoveToPosition(int32_t, uint8_t) { return NOT_BUILT("can move to position"); }
int32_t cltCharCommon::CheckPvpTarget(int32_t, bool) { return NOT_BUILT("check pvp target"); }
bool cltCharCommon::CheckSpecialMapMagic(cltServerResponseValue&) { return NOT_BUILT("check special map magic"); }
bool cltCharCommon::ApplyMemberEffects(int32_t, int32_t, cltServerResponseValue&)
{
    return NOT_BUILT("apply member effects");
}
void cltCharCommon::ApplyAllMemberEffects() { NOT_BUILT("apply all member effects"); }
bool cltCharCommon::CallStoredMember(int32_t, uint8_t, cltServerResponseValue&)
{
    return NOT_BUILT("call stored member");
}
bool cltCharCommon::CallStoredMemberByKey(int32_t, cltServerResponseValue&)
{
    return NOT_BUILT("call stored member by key");
}
bool cltCharCommon::SummonFromItem(int32_t) { return NOT_BUILT("summon from item"); }
void cltCharCommon::CloseLastingStatuses() { NOT_BUILT("close lasting statuses"); }
bool cltCharCommon::BeginAttack(int32_t) { return NOT_BUILT("begin attack"); }
bool cltCharCommon::CanAttackTarget(int32_t) { return NOT_BUILT("can attack target"); }
int32_t cltCharCommon::StepAttackSwing() { return NOT_BUILT("step attack swing"); }
bool cltCharCommon::IsQuestConditionMet(int32_t, int32_t) { return NOT_BUILT("is quest condition met"); }
bool cltCharCommon::AreAllQuestConditionsMet(int32_t) { return NOT_BUILT("are all quest conditions met"); }
bool cltCharCommon::CanAcceptQuest(const cltQuestStepInfo&, int32_t&, int32_t) { return NOT_BUILT("can accept quest"); }
int32_t cltCharCommon::FindNextQuest(int32_t) { return NOT_BUILT("find next quest"); }
bool cltCharCommon::IsQuestDone(int32_t) const { return NOT_BUILT("is quest done"); }
bool cltCharCommon::IsCurrentQuest(int32_t) const { return NOT_BUILT("is current quest"); }
void cltCharCommon::ReportQuestCondition(int32_t, int32_t, int32_t) { NOT_BUILT("report quest condition"); }
bool cltCharCommon::FindFreeItemSlot(const cltItem&, int16_t&, int32_t*, cltItem*)
{
    return NOT_BUILT("find free item slot");
}
int64_t cltCharCommon::GetPassState(int32_t) const { return NOT_BUILT("get pass state"); }
void cltCharCommon::SetPassState(int32_t, int32_t, int32_t) { NOT_BUILT("set pass state"); }
int32_t cltCharCommon::GetJarCounter(int32_t, int32_t) const { return NOT_BUILT("get jar counter"); }
void cltCharCommon::SetJarCounter(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("set jar counter"); }
void cltCharCommon::ResetJarCounters(int32_t) { NOT_BUILT("reset jar counters"); }
void cltCharCommon::ResetPersonalSlots() { NOT_BUILT("reset personal slots"); }
void cltCharCommon::SetBannerText(const char16_t*) { NOT_BUILT("set banner text"); }
void cltCharCommon::TakePendingOrder() { NOT_BUILT("take pending order"); }
void cltCharCommon::ResetAttackTarget() { NOT_BUILT("reset attack target"); }
void cltCharCommon::UpdateEffectTimers() { NOT_BUILT("update effect timers"); }
void cltCharCommon::TickWill() { NOT_BUILT("tick will"); }
void cltCharCommon::PlayActionAnimation() { NOT_BUILT("play action animation"); }
int32_t cltCharCommon::StepMagicAnimation() { return NOT_BUILT("step magic animation"); }
void cltCharCommon::StepCurrentOrder() { NOT_BUILT("step current order"); }
