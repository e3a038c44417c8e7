// A question about one lot, and base of the three that the auction asks: it shows the thing and sends one request.
#pragma once

#include "ui/CDialogInterface.h"

#include <initializer_list>

class CDUIListView;
class CDUIStatic;
class cltItem;

class AuctionLotDlg : public CDialogInterface
{
protected:
    void ShowLot(const cltItem& thing, int32_t newLot);
    void ShowFarFee(bool on, std::initializer_list<int32_t> line, std::initializer_list<int32_t> above);
    bool IsLot() const; // false: the player was told that there is none

    CDUIListView* item;
    CDUIStatic *itemName, *title;
    int32_t lot = 0;
};
