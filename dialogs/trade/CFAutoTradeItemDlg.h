// Sells by itself.
#pragma once

#include "ui/CDialogInterface.h"

class CFAutoTradeItemDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 750;

    void BeginEntries();
    void AddEntry(int32_t row, int32_t value);
    void EndEntries();
    void OfferNext();
};
