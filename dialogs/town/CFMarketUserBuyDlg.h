// What players want to buy.
#pragma once

#include "ui/CDialogInterface.h"

class CFMarketUserBuyDlg : public CDialogInterface
{
public:
    void SelectSearchItem(int32_t unique, int32_t variant);
    // The page stands between unique and variant; all three are int32_t, so swapped arguments
    // compile without a word.
    void RequestOrders(int32_t unique, int32_t page, int32_t variant);
    void SetPage(int32_t current, int32_t count);
    void RestoreAmount();
    void FillMaterialList();
};
