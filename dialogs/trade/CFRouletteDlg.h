// Gives boxes of luck for certain things: the player says how many, and pays a fee for each.
#pragma once

#include "net/records/BoxExchange.h"
#include "ui/CDialogInterface.h"

class CDUIStatic;
class CFSolInven;

class CFRouletteDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 470 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Reset() override;
    void OnInventoryPick() override;

    void SetFeeTable(const BoxExchangeFees& newFees) { fees = newFees; }
    void ShowResult(uint8_t result);

private:
    void OnCreate() override;
    void LimitCount();
    int64_t GetFee() const;
    void AskExchange();

    CDUIStatic *itemName, *bagPlace;
    CDUIEditBox *chat, *countBox;
    CDUIListView* icon;
    CDUIButton* exchange;
    CFSolInven* bag = nullptr;
    BoxExchangeFees fees;
    int32_t unique = 0, count = 0; // what he would give
};
