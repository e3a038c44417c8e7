/*
 * Each method is one labelled NOT_BUILT call. Points, character and level are not read, so
 * SetGauge stores nothing that GetGauge could return.
 */
#include "game/world/cltBattleGage.h"

#include "core/NotBuilt.h"

void cltBattleGage::AddGauge(int32_t) { NOT_BUILT("add Gauge"); }
bool cltBattleGage::IsFull() const { return NOT_BUILT("is Full"); }
int32_t cltBattleGage::ComputeGain(int32_t, cltCharCommon*, int32_t) const { return NOT_BUILT("compute Gain"); }
void cltBattleGage::ResetGained() { NOT_BUILT("reset Gained"); }
int32_t cltBattleGage::GetGauge() const { return NOT_BUILT("get Gauge"); }
void cltBattleGage::SetGauge(int32_t) { NOT_BUILT("set Gauge"); }
