// The quests 1..651 with their steps, and the talk with the character who gives them.
#pragma once

#include <cstdint>

// Declares a quest manager that joins lookups in quest data with the state of one talk. Quests,
// steps, slots and kinds are plain int32_t numbers, so the compiler does not notice arguments in
// the wrong order. Text goes out either as a pointer to const or into a buffer that the caller
// supplies together with its capacity. The class declares no data members.
class cltCharCommon;
class cltQuestInitInfo;
class cltQuestRecord;
class cltQuestStepInfo;
struct QuestForm;
struct QuestLocation;
struct cltQuestStepText;

class cltQuestManagerOld
{
public:
    cltQuestRecord* GetQuestInfo(int32_t quest);
    cltQuestStepInfo* FindQuestByKey(int32_t step);
    // Takes the step before the quest, whereas FindStepIndex takes the quest before the step. A
    // swapped call still compiles.
    cltQuestStepText* GetQuestSubRecord(int32_t step, int32_t quest);
    int32_t FindQuestOfUnique(int32_t step) const;
    int32_t GetStepUnique(int32_t quest, int32_t slot) const;
    int32_t GetQuestStepUnique(int32_t quest, int32_t slot) const;
    int32_t FindStepIndex(int32_t quest, int32_t step) const;
    const char16_t* GetQuestTitle(int32_t quest) const;
    const char16_t* GetGoodbyeText(int32_t kind) const;
    int32_t GetFormType(int32_t quest) const;
    bool GetFormLocation(int32_t quest, QuestLocation& out) const;
    int32_t GetNPCGreeting(int32_t kind) const;
    int32_t GetQuestFormCount() const;
    const QuestForm* GetQuestFormAt(int32_t row) const;
    int32_t FindQuestNumberByForm(const char16_t* name) const;
    const char16_t* GetFormNameOfQuest(int32_t quest) const;
    bool IsKindAllowedForQuest(int32_t quest, int32_t kind, bool jumping) const;
    int32_t FindListedQuest(int32_t quest) const;
    int32_t GetNPCQuestList(int32_t kind, int32_t* out);
    int32_t GetNPCQuestMark(int32_t kind);
    // The caller owns the buffer. Its capacity travels separately because a char16_t pointer does
    // not carry the length of what it points to.
    bool DescribeNPCQuestAvailability(int32_t kind, char16_t* out, int32_t capacity);
    bool GetQuestStateForDialog(int32_t quest, cltCharCommon* character, int32_t& state);
    void StartNPCConversation(int32_t kind, int32_t quest);
    void UpdateDialogStage();
    void UpdateQuestDialog();
    void RefreshQuestDialog();
    const char16_t* GetDialogConversationPage(int32_t quest, int32_t step, int32_t stage, bool acceptable);
    void PlayQuestVoice();
    bool DescribeQuestConditions(int32_t charSlot, int32_t step, int32_t quest, char16_t* out, int32_t capacity);
    bool IsQuestAvailableOn(int32_t quest, int32_t dayBit) const;
    bool DescribeQuestDays(int32_t quest, char16_t* out, int32_t capacity) const;
    cltQuestInitInfo* GetQuestInitInfo();
    void ApplyQuestLimits();
    void WriteQuestInfoReport();
    bool HasConditionFlag(int32_t code, int32_t bit) const;
    const char16_t* GetStepScript(int32_t step, int32_t stage) const;
    void OnQuestEvent(int32_t a, int32_t b, int32_t c);
    int32_t GetTalkNpc() const;
    int32_t GetTalkQuest() const;
    int32_t GetTalkStep() const;
    // Step, page count and page have setters. The character, the quest and the stage of the talk
    // have getters but no setter of their own here.
    void SetTalkStep(int32_t step);
    int32_t GetTalkStage() const;
    int32_t GetTalkPageCount() const;
    void SetTalkPageCount(int32_t count);
    int32_t GetTalkPage() const;
    void SetTalkPage(int32_t page);
};
