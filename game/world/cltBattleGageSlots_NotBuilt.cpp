/*
 * Learning, using and asking about gauge skills all come down to one NOT_BUILT call per method,
 * labelled with its name. Slots, ids and levels are not read, and Copy does not look at the other
 * object. Reset, Copy and Deactivate return nothing; the others pass on what NOT_BUILT yields.
 */
#include "game/world/cltBattleGageSlots.h"

#include "core/NotBuilt.h"

void cltBattleGageSlots::Reset() { NOT_BUILT("reset"); }
void cltBattleGageSlots::Copy(const cltBattleGageSlots&) { NOT_BUILT("copy"); }
bool cltBattleGageSlots::HasSkill(int32_t) const { return NOT_BUILT("has Skill"); }
int32_t cltBattleGageSlots::GetActive(int32_t) const { return NOT_BUILT("get Active"); }
bool cltBattleGageSlots::IsLearned(int32_t) const { return NOT_BUILT("is Learned"); }
int32_t cltBattleGageSlots::CountLearned() const { return NOT_BUILT("count Learned"); }
bool cltBattleGageSlots::HasAnyLearned() const { return NOT_BUILT("has Any Learned"); }
bool cltBattleGageSlots::CanLearn(int32_t) const { return NOT_BUILT("can Learn"); }
bool cltBattleGageSlots::LearnSkill(int32_t, int32_t) { return NOT_BUILT("learn Skill"); }
bool cltBattleGageSlots::ForgetSkill(int32_t) { return NOT_BUILT("forget Skill"); }
bool cltBattleGageSlots::ActivateSkill(int32_t, int32_t) { return NOT_BUILT("activate Skill"); }
void cltBattleGageSlots::Deactivate(int32_t) { NOT_BUILT("deactivate"); }
