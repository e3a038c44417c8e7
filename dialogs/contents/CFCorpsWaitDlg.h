// A corps is being founded.
#pragma once

#include "ui/CDialogInterface.h"

class CFCorpsWaitDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 865;

    void UpdatePortrait();
    void Reposition();
};
