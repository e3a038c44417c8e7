// Sells to a trader.
#pragma once

#include "ui/CDialogInterface.h"

struct TradeOrder;

class CFTradeNpcSellDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 195;

    void Open(int32_t kind, int32_t charId);
    bool PopPendingSale(TradeOrder& order);
    int32_t GetNpcCharId() const;
    void OnSaleDone();
    void SetChatText(const char16_t* text);
};
