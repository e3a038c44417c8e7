// How far a person has come in each quest.
#pragma once

#include <cstdint>

class cltCharCommon;
struct QuestProgressEntry;

// Quests and their steps are numbered apart, and both are plain int32_t, so the compiler does not
// notice when they are swapped.
class PersonQuestProgress
{
public:
    bool IsQuestUnderWay(int32_t quest) const;
    bool AreAllStepsDone(int32_t quest) const;
    bool IsStepBitDone(int32_t quest, int32_t slot) const;
    bool IsStepCompleted(int32_t step) const;
    bool IsCurrentStep(int32_t step) const;
    // The bool tells whether there is an answer, and the stage comes back through the reference;
    // check the first before using the second.
    bool GetCurrentStage(int32_t quest, int32_t step, int16_t& stage) const;
    bool FindQuestOfCurrentUnique(int32_t step, int32_t& quest) const;
    bool IsQuestLineOpen(int32_t quest) const;
    bool SomeStepAcceptable(int32_t charSlot, cltCharCommon* character, uint32_t bits) const;
    // The caller supplies the time, which must come from the same clock as the start given to
    // SetTimeAttack.
    int32_t TimeAttackRemaining(uint32_t now) const;
    bool GetTimeAttack(int32_t& quest, int32_t& step) const;
    void SetTimeAttack(int32_t quest, int32_t step, uint32_t start);
    int32_t GetTimeAttackStep() const;
    bool IsTimeAttackOf(int32_t quest) const;
    bool IsTimeAttackOver(uint32_t now) const;
    bool IsTimeLimitPassed(int32_t quest, uint32_t now) const;
    // Not const: the caller gets a pointer through which the entry can be changed.
    QuestProgressEntry* GetEntry(int32_t quest);
    bool IsFavorite(int32_t quest) const;
    void SetFavorite(int32_t quest, bool on);
    int32_t GetSpecialStep() const;
    bool HasVillageQuest() const;
    bool HasGuildQuest() const;
};
