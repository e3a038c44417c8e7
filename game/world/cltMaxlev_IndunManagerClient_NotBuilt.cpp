/*
 * Each method consists of a single NOT_BUILT with a text that names the call. The parameters have
 * no names, so no round, score or time passed in is used, and the class has no fields that could
 * carry anything from one call to the next.
 */
#include "game/world/cltMaxlev_IndunManagerClient.h"

#include "core/NotBuilt.h"

void cltMaxlev_IndunManagerClient::StartRound(int32_t) { NOT_BUILT("start Round"); }
void cltMaxlev_IndunManagerClient::OnMaxlevEvent(int32_t) { NOT_BUILT("on Maxlev Event"); }
void cltMaxlev_IndunManagerClient::SetStageCount(int32_t) { NOT_BUILT("set Stage Count"); }
void cltMaxlev_IndunManagerClient::SetStageValue2(int32_t) { NOT_BUILT("set Stage Value2"); }
void cltMaxlev_IndunManagerClient::AddStageValue3(int32_t) { NOT_BUILT("add Stage Value3"); }
void cltMaxlev_IndunManagerClient::SetScore(int32_t) { NOT_BUILT("set Score"); }
void cltMaxlev_IndunManagerClient::StartCountdown(int32_t) { NOT_BUILT("start Countdown"); }
void cltMaxlev_IndunManagerClient::MarkClosingTime(uint32_t) { NOT_BUILT("mark Closing Time"); }
void cltMaxlev_IndunManagerClient::HideMenus() { NOT_BUILT("hide Menus"); }
void cltMaxlev_IndunManagerClient::RestoreMenus() { NOT_BUILT("restore Menus"); }
