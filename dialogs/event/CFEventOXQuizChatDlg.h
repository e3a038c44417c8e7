// The quiz's questions.
#pragma once

#include "ui/CDialogInterface.h"

// The caller drives this window: one method sets the round, one shows a question with the notice,
// one takes both away.
class CDUIColorStatic;

class CFEventOXQuizChatDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 814 };

    const DialogLayout& Layout() const override;

    void ShowRound(int32_t round);
    void ShowQuestion(int32_t question); // a text of the quiz
    void ClearQuestion();

private:
    void OnCreate() override;

    CDUIColorStatic *question, *number, *notice;
};
