// Appraises works of art.
#pragma once

#include "ui/CDialogInterface.h"

struct TradeOrder;

class CFArtAppraiseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 54;

    bool TakeNextSale(TradeOrder& order);
    void SetItemState(int16_t state);
    void OnAppraised(int32_t result);
};
