/*
 * Bodies that only call NOT_BUILT for the requests, SetRewardInfo and UpdateMission; the short
 * setters and getters are inline in the header and do store their values.
 */
#include "client/managers/DailyBingoRecord.h"

#include "core/NotBuilt.h"

void DailyBingoRecord::RequestInfo() { NOT_BUILT("request info"); }

void DailyBingoRecord::RequestRewardBits() { NOT_BUILT("request reward bits"); }

void DailyBingoRecord::RequestMissionGiveUp(const ItemLocation*) { NOT_BUILT("request mission give up"); }

void DailyBingoRecord::SetRewardInfo(uint32_t, uint32_t, uint32_t, int32_t) { NOT_BUILT("set reward info"); }

void DailyBingoRecord::UpdateMission(int32_t, int32_t, int32_t, bool) { NOT_BUILT("update mission"); }
