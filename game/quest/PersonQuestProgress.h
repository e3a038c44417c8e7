// How far a person has come in each quest. Quest 0 is the special quest, whose one step the server describes itself.
#pragma once

#include "core/Idle.h"
#include "game/quest/QuestRecords.h"

#include <array>
#include <cstdint>

class cltCharCommon;

struct QuestConditionProgress
{
    int16_t kind = 0;
    int16_t value = 0;
    int32_t count = 0;
};

struct QuestProgressEntry
{
    enum Stage : int16_t
    {
        Accepted = 10,
        UnderWay = 20,
        Complete = 40,
    };

    uint32_t doneSteps = 0;  // a bit for each place of the quest
    int32_t currentStep = 0; // 0: not under way
    int16_t stage = 0;
    int16_t value10 = 0;
    QuestConditionProgress conditions[5];
    int16_t counter = 0;
    uint8_t favorite = 0;
    uint8_t unused = 0;
};
static_assert(sizeof(QuestProgressEntry) == 56);

class PersonQuestProgress
{
public:
    static constexpr int32_t kQuests = 652;

    bool IsQuestUnderWay(int32_t quest) const;
    bool AreAllStepsDone(int32_t quest) const;
    bool IsStepBitDone(int32_t quest, int32_t slot) const;
    bool IsStepCompleted(int32_t step) const;
    bool IsCurrentStep(int32_t step) const;
    bool GetCurrentStage(int32_t quest, int32_t step, int16_t& stage) const;
    bool FindQuestOfCurrentUnique(int32_t step, int32_t& quest) const;
    bool IsQuestLineOpen(int32_t quest) const; // of some quests only one line can be followed
    bool SomeStepAcceptable(int32_t quest, cltCharCommon* character, uint32_t bits) const;

    // One step at a time can be under a time limit. Times are of the client clock.
    int32_t TimeAttackRemaining(uint32_t now) const;
    bool GetTimeAttack(int32_t& quest, int32_t& step) const;
    void SetTimeAttack(int32_t quest, int32_t step, uint32_t start) { timeAttack = { quest, step, start }; }
    int32_t GetTimeAttackStep() const { return timeAttack.quest >= 0 ? timeAttack.step : 0; }
    bool IsTimeAttackOf(int32_t quest) const { return timeAttack.quest >= 0 && timeAttack.quest == quest; }
    bool IsTimeAttackOver(uint32_t now) const { return TimeAttackRemaining(now) == 0; }
    bool IsTimeLimitPassed(int32_t step, uint32_t now) const;

    QuestProgressEntry* GetEntry(int32_t quest) { return IsQuest(quest) ? &entries[size_t(quest)] : nullptr; }
    const QuestProgressEntry* GetEntry(int32_t quest) const
    {
        return IsQuest(quest) ? &entries[size_t(quest)] : nullptr;
    }
    bool IsFavorite(int32_t quest) const { return IsQuest(quest) && entries[size_t(quest)].favorite; }
    void SetFavorite(int32_t quest, bool on)
    {
        if (IsQuest(quest))
            entries[size_t(quest)].favorite = on;
    }
    cltQuestStepInfo& GetSpecialQuest() { return special; }
    const cltQuestStepInfo& GetSpecialQuest() const { return special; }
    int32_t GetSpecialStep() const { return special.step; }
    void SetSpecialWord(int32_t word) { specialWord = word; } // the answer that the special quest waits for

private:
    static bool IsQuest(int32_t quest) { return quest >= 0 && quest < kQuests; }

    struct TimeAttack
    {
        int32_t quest = -1;
        int32_t step = 0;
        uint32_t start = 0;
    };
    std::array<QuestProgressEntry, kQuests> entries;
    cltQuestStepInfo special;
    Idle<int32_t> specialWord;
    TimeAttack timeAttack;
};

// Does the character meet what the step asks of him?
bool IsStepAcceptable(const cltCharCommon& character, const cltQuestStepInfo& step);
