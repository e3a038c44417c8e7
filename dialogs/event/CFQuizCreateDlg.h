// Opens a quiz.
#pragma once

#include "ui/CDialogInterface.h"

class CFQuizCreateDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 473;

    void OpenWithItem(int32_t kind, int32_t item);
};
