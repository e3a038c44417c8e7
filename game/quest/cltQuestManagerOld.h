// All quests 1..651 as their files define them, and the talk with the character who gives one. How far a person has
// come is kept in PersonQuestProgress.
#pragma once

#include "core/Geometry.h"
#include "core/Idle.h"
#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "game/quest/cltOneDayQuestInfo.h"
#include "game/quest/cltQuestInitInfo.h"
#include "game/quest/cltQuestRecord.h"

#include <array>
#include <cstddef>
#include <string>
#include <unordered_map>
#include <utility>
#include <vector>

class cltCharCommon;
class MiddleRewardRegistry;
class NTextManager;
class QuestAlarmManager;

struct QuestForm
{
    int32_t quest;
    const char16_t* name; // of its form file; empty once the quest is switched off
    int32_t kindCondition = 1;
};

class cltQuestManagerOld
{
public:
    static constexpr int32_t kQuests = 652; // 0 is never a quest

    cltQuestManagerOld();
    ~cltQuestManagerOld();

    void Init(); // reads every file; each that fails shows its own box

    // --- Quests ------------------------------------------------------------------------------------------------------

    cltQuestRecord* GetQuestInfo(int32_t quest) { return quest >= 1 && quest < kQuests ? &quests[quest] : nullptr; }
    const cltQuestRecord* GetQuestInfo(int32_t quest) const
    {
        return quest >= 1 && quest < kQuests ? &quests[quest] : nullptr;
    }
    const char16_t* GetQuestTitle(int32_t quest) const;
    const char16_t* GetGoodbyeText(int32_t quest) const;
    int32_t GetFormType(int32_t quest) const;
    bool GetFormLocation(int32_t quest, QuestLocation& out) const;
    int32_t GetNPCGreeting(int32_t kind) const; // a text's number, -1

    // --- Steps -------------------------------------------------------------------------------------------------------

    const cltQuestStepInfo* FindQuestByKey(int32_t step) const;
    int32_t FindQuestOfUnique(int32_t step) const; // -1 when unknown
    const cltQuestStepText* GetQuestSubRecord(int32_t step, int32_t quest) const;
    int32_t GetStepUnique(int32_t quest, int32_t slot) const;
    int32_t GetQuestStepUnique(int32_t quest, int32_t slot) const { return GetStepUnique(quest, slot); }
    int32_t FindStepIndex(int32_t quest, int32_t step) const; // its slot, -1; 0 for quest 0
    const char16_t* GetStepScript(int32_t step, int32_t stage) const;

    // --- Forms, in the order of their list ---------------------------------------------------------------------------

    int32_t GetQuestFormCount() const { return int32_t(forms.size()); }
    const QuestForm* GetQuestFormAt(int32_t row) const { return uint32_t(row) < forms.size() ? &forms[row] : nullptr; }
    int32_t FindQuestNumberByForm(const char16_t* name) const; // in any letter case; -1
    const char16_t* GetFormNameOfQuest(int32_t quest) const;   // null when there is none
    bool IsKindAllowedForQuest(int32_t quest, int32_t kind, bool jumping) const;

    // --- What characters offer, and the talk with them ---------------------------------------------------------------

    int32_t FindListedQuest(int32_t quest) const;             // the kind of character who gives it; 0: nobody
    std::vector<int32_t> GetNPCQuestList(int32_t kind) const; // for the own character
    int32_t GetNPCQuestMark(int32_t kind) const;              // an effect, 0: none
    bool DescribeNPCQuestAvailability(int32_t kind, char16_t* out, size_t capacity) const;
    enum QuestState : int32_t
    {
        NotYet,
        Acceptable,
        UnderWay,
        Met, // all that it asks for
        Over,
    };
    bool GetQuestStateForDialog(int32_t quest, cltCharCommon* character, int32_t& state) const;
    void StartNPCConversation(int32_t kind, int32_t quest);
    void UpdateDialogStage(); // takes step, stage and pages from how far the own character is
    void UpdateQuestDialog(); // while it is open, again and again
    void RefreshQuestDialog();
    const char16_t* GetDialogConversationPage(int32_t quest, int32_t step, int32_t stage, bool acceptable) const;
    bool GetQuestImage(int32_t step, int32_t stage, std::u16string& path, Rect& part) const;
    bool PlayQuestVoice();
    void StopQuestVoice();
    bool DescribeQuestConditions(CharSlot charSlot, int32_t step, int32_t quest, char16_t* out, size_t capacity);

    const QuestConversation* GetTalkConversation() const; // whose pages are turned; null when there is none
    int32_t GetTalkNpc() const { return talk.npc; }
    int32_t GetTalkQuest() const { return talk.quest; }
    int32_t GetTalkStep() const { return talk.step; }
    void SetTalkStep(int32_t step) { talk.step = step; }
    int32_t GetTalkStage() const { return talk.stage; }
    int32_t GetTalkPageCount() const { return talk.pageCount; }
    int32_t GetTalkPage() const { return talk.page; }
    void SetTalkPage(int32_t page) { talk.page = page; }

    // --- Days, limits, events ----------------------------------------------------------------------------------------

    const cltOneDayQuestInfo& GetOneDayQuests() const { return oneDayQuests; }
    const cltQuestInitInfo& GetQuestInitInfo() const { return initInfo; }
    QuestAlarmManager& GetAlarms() { return *alarms; }
    const MiddleRewardRegistry& GetMiddleRewards() const { return *middleRewards; }
    void ApplyQuestLimits(); // of the edition
    bool WriteQuestInfoReport() const;
    void OnQuestEvent(int32_t conditionKind, int32_t subKey, int32_t count); // the own character did it
    void MarkStateChanged() { stateChanged = true; }

    void BuildStepIndex(); // once the steps are read; tests too

private:
    enum TalkStage : int32_t
    {
        kAccept = 10,
        kUnderWay = 20,
        kComplete = 40,
    };
    struct Talk
    {
        int32_t npc = 0, quest = -1, step = 0;
        int32_t stage = kAccept;
        int32_t offered = 0, acceptable = 0; // the step whose greeting is read, and when he may begin it. 0: none
        int32_t pageCount = 0, page = 0;
    };
    struct StepPlace
    {
        int32_t quest, slot;
    };

    bool IsStepOpen(int32_t quest, int32_t step) const; // the own character may begin it now

    void LoadNewQuestType(const NTextManager& texts);
    void LoadNewQuestInfo(const NTextManager& texts);
    bool LoadQuestTypeInfo();
    void LoadNPCGreetings();
    void SetKindCondition(int32_t quest, int32_t condition);

    Talk talk;
    std::string voice; // the recording that plays
    std::vector<cltQuestRecord> quests;
    std::vector<QuestForm> forms;
    std::unordered_map<int32_t, StepPlace> steps;
    std::vector<std::pair<int32_t, int32_t>> greetings; // of a kind, a text
    cltQuestInitInfo initInfo;
    cltOneDayQuestInfo oneDayQuests;
    std::unique_ptr<QuestAlarmManager> alarms;
    std::unique_ptr<MiddleRewardRegistry> middleRewards;
    Idle<bool> stateChanged = true;
    Lives ofHero{ LivesFor::Hero, talk, stateChanged };
};

cltQuestManagerOld& Quests();
