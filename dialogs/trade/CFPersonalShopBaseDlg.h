// The player's shop.
#pragma once

#include "ui/CDialogInterface.h"

class CFPersonalShopBaseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 46;

    void RefreshItemSlots();
    void ShowInventoryPageOf(int32_t slot);
};
