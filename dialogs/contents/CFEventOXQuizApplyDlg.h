// Applies for the yes-or-no quiz.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventOXQuizApplyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 810;

    void SetEventState(int32_t state);
};
