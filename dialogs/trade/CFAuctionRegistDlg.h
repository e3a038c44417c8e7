// Puts a thing of the player's up for auction.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIComboBox;
class CDUIEditBox;
class CDUIListView;
class CDUIStatic;
class CFSolInven;

class CFAuctionRegistDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 736 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void ResetAfterRegist();

private:
    void OnCreate() override;
    void Recount();
    void ShowItem();
    int32_t GetHours() const;
    TextId FindRefusal() const;
    void Register();
    void ShowPrices();

    CDUIStatic *itemName, *startText, *buyText, *feeText, *totalText, *bagPlace;
    CDUIColorStatic* timeText;
    CDUIComboBox* periods;
    CDUIEditBox *count, *price, *buyPrice;
    CDUIButton* regist;
    CDUIListView* item;
    // Made in OnCreate, after which the methods use it without a check.
    CFSolInven* bag = nullptr;
    // This and the amounts below are what the last Recount found. Register sends them and does not
    // read the fields again, so whatever changes a field must lead to Recount.
    int32_t pieces = 0;
    // start covers all pieces together, buy the whole lot; a buy of 0 means no outright price.
    int64_t start = 0, buy = 0, fee = 0;
};
