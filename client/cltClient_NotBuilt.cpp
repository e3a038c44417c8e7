#include "client/cltClient.h"
#include "core/NotBuilt.h"

Point cltClient::GetHudOrigin() const { return NOT_BUILT("get hud origin"); }

void cltClient::ShowOrderScreenFrame(int32_t) { NOT_BUILT("show order screen frame"); }

void cltClient::ShowOfflineBattleOverlay(int32_t) { NOT_BUILT("show offline battle overlay"); }

void cltClient::ShowTopRightOverlay(int32_t) { NOT_BUILT("show top right overlay"); }

bool cltClient::IsExchangeOffered() const { return NOT_BUILT("is exchange offered"); }

void cltClient::StartReturnCountdown(int32_t) { NOT_BUILT("start return countdown"); }

void cltClient::StopReturnCountdown() { NOT_BUILT("stop return countdown"); }

void cltClient::ResetHeroViewCamera() { NOT_BUILT("reset hero view camera"); }

cltBattleGageSlots* cltClient::GetBattleGageSkillRecord() { return NOT_BUILT("get battle gage skill record"); }

void cltClient::RefreshActionMode() { NOT_BUILT("refresh action mode"); }

void cltClient::PreloadResources() { NOT_BUILT("preload resources"); }

void cltClient::WriteMsgStatistics() { NOT_BUILT("write msg statistics"); }

void cltClient::ShowAutoMoveNotice() { NOT_BUILT("show auto move notice"); }

void cltClient::ResetClipRect() { NOT_BUILT("reset clip rect"); }

void cltClient::CaptureStateBlock() { NOT_BUILT("capture state block"); }

void cltClient::ApplyStateBlock() { NOT_BUILT("apply state block"); }

int32_t cltClient::GetServerKind() const { return NOT_BUILT("get server kind"); }
