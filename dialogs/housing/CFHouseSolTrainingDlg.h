// Mercenaries train in the house.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseSolTrainingDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 601;

    void SetSlot(int32_t index, const void* record);
    void ShowResult(bool house, const void* record);
};
