#include "client/managers/cltGMEventClient.h"

#include "core/NotBuilt.h"

void cltGMEventClient::Reset() { NOT_BUILT("reset"); }

void cltGMEventClient::Action(uint32_t) { NOT_BUILT("action"); }

bool cltGMEventClient::IsKillCountHuntRunning() const { return NOT_BUILT("is kill count hunt running"); }

bool cltGMEventClient::IsTrainingRunning() const { return NOT_BUILT("is training running"); }

bool cltGMEventClient::IsMarkedVillage(int32_t) const { return NOT_BUILT("is marked village"); }

void cltGMEventClient::NoticeAll(const char16_t*) { NOT_BUILT("notice all"); }

void cltGMEventClient::MonsterChat(int32_t, const char16_t*) { NOT_BUILT("monster chat"); }

void cltGMEventClient::ShowUI(const cltMsg&) { NOT_BUILT("show ui"); }

void cltGMEventClient::HideUI(const cltMsg&) { NOT_BUILT("hide ui"); }

void cltGMEventClient::PlayMusic(int16_t, bool, int32_t) { NOT_BUILT("play music"); }

void cltGMEventClient::MarkVillages(std::span<const int16_t>, bool) { NOT_BUILT("mark villages"); }

void cltGMEventClient::SetSmokeVillages(std::span<const int16_t>, bool) { NOT_BUILT("set smoke villages"); }

void cltGMEventClient::Victory(int32_t, int32_t) { NOT_BUILT("victory"); }

void cltGMEventClient::Fail(int32_t, int32_t) { NOT_BUILT("fail"); }

void cltGMEventClient::RoundClear(const cltMsg&) { NOT_BUILT("round clear"); }

void cltGMEventClient::GuildNotice(const char16_t*) { NOT_BUILT("guild notice"); }

void cltGMEventClient::NextRound(int32_t, int32_t) { NOT_BUILT("next round"); }

void cltGMEventClient::OnDialogData(uint16_t, const cltMsg&) { NOT_BUILT("on dialog data"); }

void cltGMEventClient::RequestKillCount(int32_t) { NOT_BUILT("request kill count"); }

void cltGMEventClient::RequestTopRank(int32_t) { NOT_BUILT("request top rank"); }

void cltGMEventClient::RequestCurrentState() { NOT_BUILT("request current state"); }

void cltGMEventClient::RequestRewardData(int32_t) { NOT_BUILT("request reward data"); }

void cltGMEventClient::ReportStageKills(const std::array<int32_t, 6>&) { NOT_BUILT("report stage kills"); }

void cltGMEventClient::AddSmokeTimer(int32_t, int32_t, uint32_t) { NOT_BUILT("add smoke timer"); }

bool cltGMEventClient::SmokeTimerOver(int32_t, int32_t) { return NOT_BUILT("smoke timer over"); }
