// Sells on the exchange.
#pragma once

#include "ui/CDialogInterface.h"

// Declares a dialog whose own orders and balance can each be refreshed.
class CFCashExchangeSellDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 804;

    void RefreshMyOrders();
    void RefreshBalance();
};
