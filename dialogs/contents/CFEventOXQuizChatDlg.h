// The quiz's questions.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventOXQuizChatDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 814;

    // Round and question are separate numbers, each set by a call of its own.
    void ShowRound(int32_t round);
    void ShowQuestion(int32_t question);
    void ClearQuestion();
};
