#include "game/battle/cltBattleManagerClient.h"

#include "core/NotBuilt.h"
#include "scenegraph/NiPoint3.h"

void cltBattleManagerClient::Action(bool) { NOT_BUILT("action"); }
void cltBattleManagerClient::MouseOperation(const MouseInputRecord&) { NOT_BUILT("mouse operation"); }
void cltBattleManagerClient::Draw3D() { NOT_BUILT("draw3 d"); }
void cltBattleManagerClient::SetBattleCamera(bool) { NOT_BUILT("set battle camera"); }
void cltBattleManagerClient::RequestQuitBattle() { NOT_BUILT("request quit battle"); }
bool cltBattleManagerClient::IsBattleIdle() const { return NOT_BUILT("is battle idle"); }
bool cltBattleManagerClient::WantsTurnEnd() const { return NOT_BUILT("wants turn end"); }
cltBattleMsgRecord cltBattleManagerClient::SelectOrder(const cltBattleMsgRecord&) { return NOT_BUILT("select order"); }
int32_t cltBattleManagerClient::CheckSelfMagic(int32_t) { return NOT_BUILT("check self magic"); }
bool cltBattleManagerClient::OnBattleCharInfo(const cltBattleActionInfo&) { return NOT_BUILT("on battle char info"); }
void cltBattleManagerClient::FlushPendingActions(ActionKey) { NOT_BUILT("flush pending actions"); }
bool cltBattleManagerClient::TakePendingAction(ActionKey, cltBattleActionInfo&, bool)
{
    return NOT_BUILT("take pending action");
}
void cltBattleManagerClient::RememberTarget(ActionKey) { NOT_BUILT("remember target"); }
void cltBattleManagerClient::IssueTargetOrders(ActionKey, int32_t, bool) { NOT_BUILT("issue target orders"); }
void cltBattleManagerClient::SplitPendingAction(ActionKey, int32_t) { NOT_BUILT("split pending action"); }
int32_t cltBattleManagerClient::SumPendingLifeChange(int32_t, int32_t) const
{
    return NOT_BUILT("sum pending life change");
}
void cltBattleManagerClient::ApplyAllPendingActions() { NOT_BUILT("apply all pending actions"); }
bool cltBattleManagerClient::QueueMessage(std::span<const std::byte>) { return NOT_BUILT("queue message"); }
bool cltBattleManagerClient::SetRoomInfo(std::span<const std::byte>) { return NOT_BUILT("set room info"); }
void cltBattleManagerClient::GetSlotPosition(int32_t, int32_t, float*, float*) const { NOT_BUILT("get slot position"); }
void cltBattleManagerClient::SetSlotTransform(int32_t, int32_t, const float (&)[3], const float (&)[4])
{
    NOT_BUILT("set slot transform");
}
int32_t cltBattleManagerClient::CreateBattleChar(int32_t, int32_t, int32_t) { return NOT_BUILT("create battle char"); }
int32_t cltBattleManagerClient::CreateSideBattleChars(int32_t, int32_t)
{
    return NOT_BUILT("create side battle chars");
}
int32_t cltBattleManagerClient::CreateParticipantPlaceholder(int32_t)
{
    return NOT_BUILT("create participant placeholder");
}
void cltBattleManagerClient::QueueCloseUp(int32_t) { NOT_BUILT("queue close up"); }
void cltBattleManagerClient::AddDeadSol(int32_t) { NOT_BUILT("add dead sol"); }
void cltBattleManagerClient::OnSolKilled(int32_t, int32_t, bool) { NOT_BUILT("on sol killed"); }
void cltBattleManagerClient::ShowSkillListFor(int32_t) { NOT_BUILT("show skill list for"); }
void cltBattleManagerClient::SetBattleMenuTurn(bool) { NOT_BUILT("set battle menu turn"); }
void cltBattleManagerClient::ShowOrderAnimation(int32_t, int32_t) { NOT_BUILT("show order animation"); }
void cltBattleManagerClient::ShowMagicAnimation(int32_t, int32_t) { NOT_BUILT("show magic animation"); }
void cltBattleManagerClient::ShowStunCount(int32_t, int32_t) { NOT_BUILT("show stun count"); }
void cltBattleManagerClient::AddMenuSkillEntry(const cltBattleMsgRecord&) { NOT_BUILT("add menu skill entry"); }
void cltBattleManagerClient::ClearMenuEntries(int32_t) { NOT_BUILT("clear menu entries"); }
void cltBattleManagerClient::StoreDeferredPerson(std::span<const std::byte>) { NOT_BUILT("store deferred person"); }
void cltBattleManagerClient::ClearDeferredPerson(int32_t) { NOT_BUILT("clear deferred person"); }
NiPoint3 cltBattleManagerClient::GetMouseWorldPosition() const { return NOT_BUILT("get mouse world position"); }
bool cltBattleManagerClient::IsOwnTeamTurn() const { return NOT_BUILT("is own team turn"); }
bool cltBattleManagerClient::CanUseGaugeSkill() const { return NOT_BUILT("can use gauge skill"); }
void cltBattleManagerClient::UseGaugeSkill(int32_t) { NOT_BUILT("use gauge skill"); }
