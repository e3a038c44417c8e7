#include "game/world/PersonQuestProgress.h"

#include "core/NotBuilt.h"

bool PersonQuestProgress::IsQuestUnderWay(int32_t) const { return NOT_BUILT("is Quest Under Way"); }
bool PersonQuestProgress::AreAllStepsDone(int32_t) const { return NOT_BUILT("are All Steps Done"); }
bool PersonQuestProgress::IsStepBitDone(int32_t, int32_t) const { return NOT_BUILT("is Step Bit Done"); }
bool PersonQuestProgress::IsStepCompleted(int32_t) const { return NOT_BUILT("is Step Completed"); }
bool PersonQuestProgress::IsCurrentStep(int32_t) const { return NOT_BUILT("is Current Step"); }
bool PersonQuestProgress::GetCurrentStage(int32_t, int32_t, int16_t&) const { return NOT_BUILT("get Current Stage"); }
bool PersonQuestProgress::FindQuestOfCurrentUnique(int32_t, int32_t&) const
{
    return NOT_BUILT("find Quest Of Current Unique");
}
bool PersonQuestProgress::IsQuestLineOpen(int32_t) const { return NOT_BUILT("is Quest Line Open"); }
bool PersonQuestProgress::SomeStepAcceptable(int32_t, cltCharCommon*, uint32_t) const
{
    return NOT_BUILT("some Step Acceptable");
}
int32_t PersonQuestProgress::TimeAttackRemaining(uint32_t) const { return NOT_BUILT("time Attack Remaining"); }
bool PersonQuestProgress::GetTimeAttack(int32_t&, int32_t&) const { return NOT_BUILT("get Time Attack"); }
void PersonQuestProgress::SetTimeAttack(int32_t, int32_t, uint32_t) { NOT_BUILT("set Time Attack"); }
int32_t PersonQuestProgress::GetTimeAttackStep() const { return NOT_BUILT("get Time Attack Step"); }
bool PersonQuestProgress::IsTimeAttackOf(int32_t) const { return NOT_BUILT("is Time Attack Of"); }
bool PersonQuestProgress::IsTimeAttackOver(uint32_t) const { return NOT_BUILT("is Time Attack Over"); }
bool PersonQuestProgress::IsTimeLimitPassed(int32_t, uint32_t) const { return NOT_BUILT("is Time Limit Passed"); }
QuestProgressEntry* PersonQuestProgress::GetEntry(int32_t) { return NOT_BUILT("get Entry"); }
bool PersonQuestProgress::IsFavorite(int32_t) const { return NOT_BUILT("is Favorite"); }
void PersonQuestProgress::SetFavorite(int32_t, bool) { NOT_BUILT("set Favorite"); }
int32_t PersonQuestProgress::GetSpecialStep() const { return NOT_BUILT("get Special Step"); }
bool PersonQuestProgress::HasVillageQuest() const { return NOT_BUILT("has Village Quest"); }
bool PersonQuestProgress::HasGuildQuest() const { return NOT_BUILT("has Guild Quest"); }
