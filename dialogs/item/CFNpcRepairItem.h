// A smith repairs.
#pragma once

#include "ui/CDialogInterface.h"

class CFNpcRepairItem : public CDialogInterface
{
public:
    static constexpr int32_t kId = 693;

    void SetNpcName(int32_t kind);
    void UpdateBlockedSlots();
    void ClearSelection();
    void ShowAllCost();
    void ClearAllCost();
};
