// One quest: where and for whom it is, and its up to 32 steps.
#pragma once

#include "core/Bits.h"
#include "core/Idle.h"
#include "game/quest/QuestRecords.h"

#include <array>
#include <memory>

enum class QuestFlag : uint32_t
{
    OneDay = 1,
    Type2 = 2, // the fourth and fifth columns of the quests' types
    Type4 = 4,
    Sub2 = 8,
    HasInit = 16, // listed in the quest-init table
};
template <>
inline constexpr bool kIsBits<QuestFlag> = true;

class cltQuestRecord
{
public:
    static constexpr int32_t kSteps = 32;
    enum FormType : int32_t
    {
        kSingle,
        kMulti,
    };

    bool HasFlag(QuestFlag bits) const { return HasAny(flags, bits); }
    void SetFlag(QuestFlag bits) { flags |= bits; }
    const char16_t* GetTitle() const { return title.GetText(); }
    int32_t GetLevel() const { return typeLevel; }
    int32_t GetSubType() const { return subType; }

    int32_t GetStep(int32_t slot) const { return IsSlot(slot) ? steps[slot].number : 0; }
    const cltQuestStepInfo* GetStepInfo(int32_t slot) const { return IsSlot(slot) ? steps[slot].info.get() : nullptr; }
    const cltQuestStepText* GetStepText(int32_t slot) const { return IsSlot(slot) ? steps[slot].text.get() : nullptr; }
    int32_t FindStep(int32_t step) const; // its slot, -1

    // Null when the slot is taken or there is none.
    cltQuestStepInfo* AddStep(int32_t slot, int32_t step);
    void RemoveStep(int32_t step);
    void ReplaceStep(int32_t step, int32_t by); // `by` stands where `step` stood
    cltQuestStepInfo* EditStepInfo(int32_t slot) { return IsSlot(slot) ? steps[slot].info.get() : nullptr; }
    cltQuestStepText* EditStepText(int32_t slot) { return IsSlot(slot) ? steps[slot].text.get() : nullptr; }

    std::u16string form; // its file's name
    FormType formType = kSingle;
    QuestLocation location;
    int32_t typeLevel = 0, limitLevel = 0;
    QuestConversation greeting;
    QuestTextSlot goodbye, title;
    int32_t kindCondition = 0; // who may take it
    int32_t subType = -1;      // main quests; 0..3 "SUB1".."SUB4"
    bool isMain = false;
    Idle<bool> typeFlag, isLoaded;

private:
    struct Step
    {
        int32_t number = 0; // 0: free
        std::unique_ptr<cltQuestStepInfo> info;
        std::unique_ptr<cltQuestStepText> text;
    };

    static bool IsSlot(int32_t slot) { return uint32_t(slot) < kSteps; }

    QuestFlag flags{};
    std::array<Step, kSteps> steps;
};
