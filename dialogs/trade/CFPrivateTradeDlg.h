// Trade between two players.
#pragma once

#include "ui/CDialogInterface.h"

class cltItem;
class cltMsg;
struct PrivateTradeOrder;

class CFPrivateTradeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 51;

    void Start(const cltMsg& msg);
    bool IsTradeOpen() const;
    void Cancel();
    bool PopOrder(PrivateTradeOrder& order);
    void OnAgreeConfirmed();
    void OnTradeEnded();
    void OnItemAdded(int32_t side, const cltItem& item);
    void ResetAgreement();
};
