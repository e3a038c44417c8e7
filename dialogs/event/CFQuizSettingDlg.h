// The desk of a quiz room's examiner: he asks, sees the answers come in, tells the right one and pays for it. Game
// masters have a bank of questions below it.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIComboBox;
class CDUIEditBox;
class CDUIListBox;
struct QuizAnswer;

class CFQuizSettingDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 475 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Action() override;

    static bool IsAtDesk(); // the player is the examiner
    void SetRoom(int32_t number) { room = number; }
    void AddAnswer(const QuizAnswer& answer);
    void ClearAnswers();
    void SetQuestionFromBank(int32_t category, int32_t difficulty);

private:
    void OnCreate() override;
    void AskToClose();
    void StartQuiz();
    void OpenAnswer();
    void InitQuiz();
    void GivePrize();
    void ClearInputs();
    int64_t ReadPrize();
    void FormatPrize() { ReadPrize(); }

    CDUIButton* reveal;
    CDUIEditBox *question, *prize, *answer;
    CDUIListBox* answers;
    int32_t room = -1;
    bool isRunning = false;
};

class CFQuizBankDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 483 };
    static constexpr int32_t kChoices = 4;

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    void OpenQuestion();

    CDUIComboBox *category, *difficulty;
};
