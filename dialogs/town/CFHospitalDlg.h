// The hospital: medicine, and care for the hurt and the fallen.
#pragma once

#include "dialogs/town/ColosseumBuilding.h"
#include "dialogs/trade/TradeOrder.h"

class CFHospitalDlg : public CFStrBaseDlg
{
public:
    static constexpr WindowId kId{ 99 };

    const Facility& GetFacility() const override;
    void ShowGreeting() override;
    void Refresh() override; // its goods, after a trade

    void AddTradeOrder(const TradeOrder& order) { orders.Push(order); }
    bool PopTradeOrder(TradeOrder& order) { return orders.Pop(order); } // the client sends one a frame

private:
    TradeOrderQueue orders;
};

class CFColHospitalDlg : public CFHospitalDlg, public ColosseumBuilding // without medicine
{
public:
    static constexpr WindowId kId{ 314 };

    const Facility& GetFacility() const override;
};
