#include "game/char/cltCharClient.h"

#include "core/NotBuilt.h"
#include "scenegraph/NiPoint3.h"

void cltCharClient::UpdateAttachedEffect() { NOT_BUILT("update attached effect"); }
void cltCharClient::ShowSkillLevelUp() { NOT_BUILT("show skill level up"); }
bool cltCharClient::RefreshAppearance(bool) { return NOT_BUILT("refresh appearance"); }
bool cltCharClient::ReturnToIdle() { return NOT_BUILT("return to idle"); }
int32_t cltCharClient::StepAttack() { return NOT_BUILT("step attack"); }
void cltCharClient::MoveToNear(int32_t, int32_t, int32_t) { NOT_BUILT("move to near"); }
void cltCharClient::SetAutoMoveStop(bool, int32_t, int32_t) { NOT_BUILT("set auto move stop"); }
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
