// One line of the tutorial.
#pragma once

#include "ui/CDialogInterface.h"

class CFTutorialMsgDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 787;

    void ShowText(int32_t textId);
};
