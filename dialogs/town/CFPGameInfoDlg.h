// The book of the game's facts.
#pragma once

#include "ui/CDialogInterface.h"

class CFPGameInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 445;

    void ShowInfo(int32_t page, int32_t unique, int32_t flag);
};
