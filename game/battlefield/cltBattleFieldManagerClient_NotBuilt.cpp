/*
 * Answers calls on the battlefield manager by passing the method's own qualified name to
 * NOT_BUILT, and does no more than that. Messages and numbers that come in are not looked at, and
 * neither the room nor the wins in a row are touched. Methods with a result return what NOT_BUILT
 * yields, converted to their own type.
 */
#include "core/NotBuilt.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"

bool cltBattleFieldManagerClient::OnRoomOpen(const cltMsg&)
{
    return NOT_BUILT("cltBattleFieldManagerClient::OnRoomOpen");
}
void cltBattleFieldManagerClient::StoreRoomData(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldManagerClient::StoreRoomData");
}
void cltBattleFieldManagerClient::JoinRoom(const cltMsg&) { NOT_BUILT("cltBattleFieldManagerClient::JoinRoom"); }
void cltBattleFieldManagerClient::SetWaterFlood(int32_t) { NOT_BUILT("cltBattleFieldManagerClient::SetWaterFlood"); }
void cltBattleFieldManagerClient::OnBurningTime(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldManagerClient::OnBurningTime");
}
// The message is not unpacked, so the count and the rates stay as they were.
void cltBattleFieldManagerClient::OnContinueWinInfo(const cltMsg&)
{
    NOT_BUILT("cltBattleFieldManagerClient::OnContinueWinInfo");
}
bool cltBattleFieldManagerClient::IsContinueWinActive() const
{
    return NOT_BUILT("cltBattleFieldManagerClient::IsContinueWinActive");
}
// Comes straight from NOT_BUILT and not from count times rate, so it need not agree with
// GetContinueWinRate.
int32_t cltBattleFieldManagerClient::GetContinueWinBonus(int32_t) const
{
    return NOT_BUILT("cltBattleFieldManagerClient::GetContinueWinBonus");
}
float cltBattleFieldManagerClient::GetContinueWinRate(int32_t) const
{
    return NOT_BUILT("cltBattleFieldManagerClient::GetContinueWinRate");
}
void cltBattleFieldManagerClient::MouseOperation(int32_t, int32_t, uint32_t)
{
    NOT_BUILT("cltBattleFieldManagerClient::MouseOperation");
}
bool cltBattleFieldManagerClient::FocusCameraOnCell(int32_t, int32_t, bool)
{
    return NOT_BUILT("cltBattleFieldManagerClient::FocusCameraOnCell");
}
// Sends nothing, and having no result it cannot tell the caller so.
void cltBattleFieldManagerClient::ApplyToRoom(int32_t, int32_t)
{
    NOT_BUILT("cltBattleFieldManagerClient::ApplyToRoom");
}
void cltBattleFieldManagerClient::ApplyTeamToRoom(int32_t, int32_t)
{
    NOT_BUILT("cltBattleFieldManagerClient::ApplyTeamToRoom");
}
void cltBattleFieldManagerClient::RequestStrategicPosition(int32_t, bool, int32_t, int32_t)
{
    NOT_BUILT("cltBattleFieldManagerClient::RequestStrategicPosition");
}
void cltBattleFieldManagerClient::RequestFireTest() { NOT_BUILT("cltBattleFieldManagerClient::RequestFireTest"); }
bool cltBattleFieldManagerClient::IsOwnTeamActive() const
{
    return NOT_BUILT("cltBattleFieldManagerClient::IsOwnTeamActive");
}
// The untyped pointer is not followed, so this body asks nothing of what it points to.
void cltBattleFieldManagerClient::OnBulletHit(const cltBFCharCommon*, const cltBFCharCommon*, const void*)
{
    NOT_BUILT("cltBattleFieldManagerClient::OnBulletHit");
}
// A pointer, where nothing here promises a room behind it: test it before use. The same goes for
// GetChars and GetTriggers.
cltBattleFieldRoomInfoClient* cltBattleFieldManagerClient::GetRoom() const
{
    return NOT_BUILT("cltBattleFieldManagerClient::GetRoom");
}
cltBFCharManagerClient* cltBattleFieldManagerClient::GetChars() const
{
    return NOT_BUILT("cltBattleFieldManagerClient::GetChars");
}
cltBFTriggerManagerClient* cltBattleFieldManagerClient::GetTriggers() const
{
    return NOT_BUILT("cltBattleFieldManagerClient::GetTriggers");
}
