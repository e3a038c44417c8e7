// Coins on the exchange.
#pragma once

#include "ui/CDialogInterface.h"

// Declares a dialog whose sell list and balance can each be refreshed.
class CFCashExchangeKZCoinDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 805;

    void RefreshSellList();
    void RefreshBalance();
};
