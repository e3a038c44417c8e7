// Buys on the exchange.
#pragma once

#include "ui/CDialogInterface.h"

// Declares a dialog that can refresh its orders and balance and set or request a page.
class CFCashExchangeBuyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 803;

    void RefreshOrderList();
    void SetPage(int32_t page, int32_t last);
    void RequestCurrentPage();
    void RefreshBalance();
};
