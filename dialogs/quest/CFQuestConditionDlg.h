// What the running quests still ask for, always in sight; a trail on the ground leads to the chosen goal.
#pragma once

#include "game/quest/QuestRecords.h"
#include "game/world/GroundEffect.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <string>
#include <vector>

class CDUIListBox;
class CDUIStatic;

class CFQuestConditionDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 281 };

    ~CFQuestConditionDlg() override;
    const DialogLayout& Layout() const override;
    void Action() override;

    void RebuildAll();
    void UpdateQuest(int32_t quest);
    void RequestGuidelineRedraw() { isTrailDue = true; }
    int32_t GetBottom() const;
    bool IsListVisible() const;
    void MoveToGoal(int32_t quest, int32_t goal);
    void MoveToSelectedGoal();
    bool CanTalkFromAfar() const; // with the giver of the chosen goal, which is met

private:
    struct Goal
    {
        bool isMet = false;
        std::u16string text, count;
    };
    struct Entry // a running quest
    {
        int32_t quest = 0, step = 0, level = 0;
        bool wasRunning = false; // until the first look: what is met by then has been seen
        bool isMain = false, isComplete = false;
        std::u16string title;
        std::array<Goal, cltQuestStepInfo::kConditions> goals;
    };
    struct Choice
    {
        int32_t quest = -1, goal = -1;
        bool operator==(const Choice&) const = default;
    };

    void OnCreate() override;
    Entry* Find(int32_t quest);
    static bool Describe(Entry& entry); // false: it cannot be named, and is not listed
    void RefreshGoals(bool force);
    bool RefreshGoals(Entry& entry);
    void RebuildList();
    void AddRows(const Entry& entry);
    void ShowWhereItBelongs();

    void Select(Choice newChoice);
    bool TakeRow(); // the list's choice becomes the dialog's
    void ChooseGoal() { TakeRow(); }
    void GoToGoal();
    void OpenQuestInfo();
    void ToggleQuestInfo();
    void ToggleList();
    void AskMoveToGoal();

    void DrawDueTrail();
    void DrawTrail();
    bool DrawTrail(Point from, Point to); // false: too long a way

    CDUIImageStatic *back, *listBack;
    CDUIListBox* list;
    CDUIButton* fold;

    std::vector<Entry> entries; // main quests first, then by level
    Choice choice;
    QuestLocation target; // of the choice; without a map there is none
    std::vector<GroundEffect> trail;
    bool isTrailDue = false, isFolded = false;
};
