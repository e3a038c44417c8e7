/*
 * Gives the jar game's lookups, requests, state changes and event handlers bodies that consist of
 * one NOT_BUILT call each. Those with a result return what the macro yields; the others use it as
 * a statement. The arguments are unnamed and no member is touched, so one call has no effect here
 * on what a later one answers.
 */
#include "game/world/cltJarManagerClient.h"

#include "core/NotBuilt.h"

const JarArea* cltJarManagerClient::FindArea(int32_t) const { return NOT_BUILT("find Area"); }
int32_t cltJarManagerClient::GetAreaIdOfMode(int32_t, int32_t) const { return NOT_BUILT("get Area Id Of Mode"); }
int32_t cltJarManagerClient::GetModeValue(int32_t) const { return NOT_BUILT("get Mode Value"); }
void cltJarManagerClient::SelectArea(int32_t) { NOT_BUILT("select Area"); }
void cltJarManagerClient::RequestAreaInfo() { NOT_BUILT("request Area Info"); }
void cltJarManagerClient::RequestAreaRank() { NOT_BUILT("request Area Rank"); }
// Does not depend on an area or a mode chosen before, since neither SelectArea nor SetMode keeps
// anything here.
bool cltJarManagerClient::CanStart() const { return NOT_BUILT("can Start"); }
void cltJarManagerClient::RequestStart() { NOT_BUILT("request Start"); }
void cltJarManagerClient::SetTurnCount(int32_t) { NOT_BUILT("set Turn Count"); }
void cltJarManagerClient::OnStart() { NOT_BUILT("on Start"); }
void cltJarManagerClient::OnBattleRoomClose() { NOT_BUILT("on Battle Room Close"); }
void cltJarManagerClient::Reset() { NOT_BUILT("reset"); }
void cltJarManagerClient::UpdateDialog() { NOT_BUILT("update Dialog"); }
int32_t cltJarManagerClient::GetMode() const { return NOT_BUILT("get Mode"); }
// The mode is not stored, so GetMode cannot give back what was passed in.
void cltJarManagerClient::SetMode(int32_t) { NOT_BUILT("set Mode"); }
const JarArea* cltJarManagerClient::GetCurrentArea() const { return NOT_BUILT("get Current Area"); }
const JarReward* cltJarManagerClient::GetRewardInfo(int32_t) const { return NOT_BUILT("get Reward Info"); }
int32_t cltJarManagerClient::GetAreaLevel() const { return NOT_BUILT("get Area Level"); }
int64_t cltJarManagerClient::GetAreaFee() const { return NOT_BUILT("get Area Fee"); }
int32_t cltJarManagerClient::GetMyRank() const { return NOT_BUILT("get My Rank"); }
const JarRank* cltJarManagerClient::GetRank(int32_t) const { return NOT_BUILT("get Rank"); }
const JarStageInfo* cltJarManagerClient::GetStageInfo() const { return NOT_BUILT("get Stage Info"); }
bool cltJarManagerClient::IsInBattleRoom() const { return NOT_BUILT("is In Battle Room"); }
