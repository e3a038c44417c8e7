// What an item was sold for.
#pragma once

#include "ui/CDialogInterface.h"

class CFMarketPriceInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 86;

    void ShowItemPrice(int32_t unique, int32_t variant, int32_t grade);
};
