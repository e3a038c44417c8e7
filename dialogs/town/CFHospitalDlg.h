// The hospital.
#pragma once

#include "ui/CDialogInterface.h"

struct TradeOrder;

class CFHospitalDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 99;

    bool PopTradeOrder(TradeOrder& order);
};
