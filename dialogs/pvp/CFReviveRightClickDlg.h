// Brings a fallen one back.
#pragma once

#include "ui/CDialogInterface.h"

class CFReviveRightClickDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 658;

    void OpenAt(int32_t x, int32_t y, int32_t slot);
};
