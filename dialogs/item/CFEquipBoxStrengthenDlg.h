// Enhances a box of equipment.
#pragma once

#include "ui/CDialogInterface.h"

class CFEquipBoxStrengthenDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 983;

    void SetCheckedItems(int32_t slot, int32_t count, int32_t itemSlot);
};
