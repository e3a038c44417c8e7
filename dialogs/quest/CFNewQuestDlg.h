// The talk with somebody who has a quest: what he says, page by page, what he asks for and what he gives.
#pragma once

#include "dialogs/quest/QuestModelView.h"
#include "ui/CDialogInterface.h"

#include <string>
#include <vector>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;
class CFQuestSelectItemDlg;

struct QuestTalkView // what the quest manager wants to be read
{
    struct Condition
    {
        std::u16string text, progress;
        bool isMet = false;
        bool operator==(const Condition&) const = default;
    };

    std::u16string npc, title, conversation;
    std::u16string accept, reward;
    std::vector<Condition> conditions;
    std::u16string image; // a file; empty: none
    Rect imagePart;
    bool operator==(const QuestTalkView&) const = default;
};

class CFNewQuestDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 39 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void OpenForNpc(int32_t kind, int32_t quest, bool force); // quest 0: the first that he offers
    void Close();
    void ResetQuiz();
    void TakeReward(int32_t place); // of those to choose from; -1: there is no choice

    // By the quest manager
    void ShowTalk(const QuestTalkView& talk);
    void SetCanComplete(bool on) { canComplete = on; } // all that the step asks for is done

private:
    enum Stage : int32_t
    {
        kNone = 0,
        kOffer = 10,
        kRunning = 20,
        kReward = 40,
        kRefused = 60,
        kOver = 70,
        kClosed = 80, // another line was followed
    };

    void OnCreate() override;
    void OnDestroy() override { StopVoice(); }
    static void StopVoice();
    Stage FindStage(int32_t& reason) const;
    void ApplyStage(Stage stage);
    void ShowButtons();
    void ShowTimeLimit();
    void ShowPage(int32_t page);
    void ShowStepList(bool on);
    void FillStepList();
    bool IsList() const; // a quest whose steps can be chosen
    bool HasQuiz() const;
    bool HasChoice() const;                           // of rewards
    bool Request(int16_t stage, int32_t reward = -1); // false: it could not be sent
    bool Accept();
    void ExplainRefusal(int32_t reason);

    void Leave();
    void ChooseStep();
    void ShowFormerPage();
    void ShowNextPage();
    void Start();
    void Answer();
    void GiveUp();

    CDUIStatic *npcName, *questTitle, *pageCount, *quizTitle, *timeTitle, *conditionTitle, *missionTitle, *rewardTitle;
    CDUIStatic* modelPlace;
    CDUIImageStatic *image, *listBack, *conditionPanel, *missionPanel, *rewardPanel;
    CDUIButton *former, *next, *start, *giveUp;
    CDUIListBox *steps, *conditions;
    CDUIColorStatic *conversation, *shortConversation, *accept, *time, *reward;
    CDUIEditBox* quiz;

    CFQuestSelectItemDlg* choice = nullptr; // once it is needed
    QuestModelView model;
    QuestTalkView shown;
    bool shownAsDone = false;
    Stage shownStage = kNone;
    int32_t managerStage = 0; // at the last look
    bool canComplete = false, refusalTold = false;
};
