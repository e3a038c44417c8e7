// The quizmaster's desk.
#pragma once

#include "ui/CDialogInterface.h"

class CFQuizSettingDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 475;

    void AddAnswer(const char16_t* name, const char16_t* text, int32_t number);
    void ClearAnswers();
};
