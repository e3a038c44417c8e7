#include "game/char/cltCharClient.h"

#include "core/NotBuilt.h"
#include "scenegraph/NiPoint3.h"

void cltCharClient::OnRemove() { NOT_BUILT("on remove"); }
void cltCharClient::RemoveModel() { NOT_BUILT("remove model"); }
void cltCharClient::UpdateAttachedEffect() { NOT_BUILT("update attached effect"); }
void cltCharClient::SetFourValues(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("set four values"); }
void cltCharClient::ShowSkillLevelUp() { NOT_BUILT("show skill level up"); }
bool cltCharClient::RefreshAppearance(bool) { return NOT_BUILT("refresh appearance"); }
void cltCharClient::ReleaseModelParts() { NOT_BUILT("release model parts"); }
void cltCharClient::UpdateModel() { NOT_BUILT("update model"); }
void cltCharClient::ResetModel() { NOT_BUILT("reset model"); }
void cltCharClient::FrameAction() { NOT_BUILT("frame action"); }
void cltCharClient::IdleAction() { NOT_BUILT("idle action"); }
bool cltCharClient::ProcessMoveBits() { return NOT_BUILT("process move bits"); }
void cltCharClient::MoveModelToTile() { NOT_BUILT("move model to tile"); }
void cltCharClient::FaceTile(int32_t, int32_t) { NOT_BUILT("face tile"); }
bool cltCharClient::ReturnToIdle() { return NOT_BUILT("return to idle"); }
void cltCharClient::SetDirectionBits(const cltOrderData&) { NOT_BUILT("set direction bits"); }
int32_t cltCharClient::StepMove(int32_t) { return NOT_BUILT("step move"); }
int32_t cltCharClient::StepAttack() { return NOT_BUILT("step attack"); }
void cltCharClient::CancelAutoMove() { NOT_BUILT("cancel auto move"); }
void cltCharClient::RequestMoveToChar(int32_t) { NOT_BUILT("request move to char"); }
void cltCharClient::RequestMoveToTarget(int32_t) { NOT_BUILT("request move to target"); }
bool cltCharClient::MoveToMapPos(int16_t, int16_t, int16_t) { return NOT_BUILT("move to map pos"); }
void cltCharClient::MoveToNear(int32_t, int32_t, int32_t) { NOT_BUILT("move to near"); }
void cltCharClient::OnTourDest(int32_t, int32_t, int32_t) { NOT_BUILT("on tour dest"); }
void cltCharClient::StartAutoMove(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("start auto move"); }
void cltCharClient::SetAutoMoveTarget(int32_t, int32_t, int32_t) { NOT_BUILT("set auto move target"); }
void cltCharClient::SetAutoMoveStop(bool, int32_t, int32_t) { NOT_BUILT("set auto move stop"); }
void cltCharClient::SetPendingDestination(int32_t, int32_t) { NOT_BUILT("set pending destination"); }
bool cltCharClient::AddVisitedTile(int32_t, int32_t) { return NOT_BUILT("add visited tile"); }
bool cltCharClient::HasVisitedTile(int32_t, int32_t) const { return NOT_BUILT("has visited tile"); }
bool cltCharClient::CanTakeOrder() { return NOT_BUILT("can take order"); }
void cltCharClient::TurnByKey(int32_t) { NOT_BUILT("turn by key"); }
void cltCharClient::SetYawDegrees(float) { NOT_BUILT("set yaw degrees"); }
void cltCharClient::AddYaw(float) { NOT_BUILT("add yaw"); }
NiPoint3 cltCharClient::GetWorldPos() const { return NOT_BUILT("get world pos"); }
void cltCharClient::CreateModel(NCharManager&) { NOT_BUILT("create model"); }
void cltCharClient::RecreateModel() { NOT_BUILT("recreate model"); }
int32_t cltCharClient::GetModelHandle() const { return NOT_BUILT("get model handle"); }
bool cltCharClient::IsModelReady() const { return NOT_BUILT("is model ready"); }
void cltCharClient::Draw() { NOT_BUILT("draw"); }
void cltCharClient::DrawName() { NOT_BUILT("draw name"); }
int32_t cltCharClient::GetNameColourIndex() const { return NOT_BUILT("get name colour index"); }
const char16_t* cltCharClient::GetTitleText() const { return NOT_BUILT("get title text"); }
void cltCharClient::ShowLevelUp() { NOT_BUILT("show level up"); }
int32_t cltCharClient::GetMountMenuMode() const { return NOT_BUILT("get mount menu mode"); }
void cltCharClient::RequestReserveSwap(int32_t, bool) { NOT_BUILT("request reserve swap"); }
void cltCharClient::GetNameColor(float (&)[4], bool, int32_t, bool) const { NOT_BUILT("get name color"); }
cltCharNameTag* cltCharClient::GetNameTag() const { return NOT_BUILT("get name tag"); }
cltCharHeadMark* cltCharClient::GetHeadMark() const { return NOT_BUILT("get head mark"); }
cltCharChatBalloon* cltCharClient::GetChatBalloon() const { return NOT_BUILT("get chat balloon"); }
