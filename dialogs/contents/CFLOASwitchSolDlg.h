// Places the picked ones.
#pragma once

#include "ui/CDialogInterface.h"

class CFLOASwitchSolDlg : public CDialogInterface
{
public:
    void SetSlotKinds(const int32_t* kinds);
    void FillSlots();
};
