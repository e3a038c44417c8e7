// The merchant who sells houses, five a page.
#pragma once

#include "game/housing/HouseShopMessages.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUIEditBox;
class CDUIImageStatic;
class CDUIListView;
class CDUIStatic;

class CFHouseNPCSellItemDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 562 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    // Goes through Hide so that a window destroyed while open also ends talk mode.
    void OnDestroy() override { Hide(); }

    void FillList(const HouseWares& news);

private:
    // Taken from the message, so one answer fills exactly the rows there are.
    static constexpr int32_t kRows = HouseWares::kRows;

    void OnCreate() override;
    void ShowHouses() { pager.Ask(0); }
    void AskForPage(int32_t wanted);
    void SelectRow(int32_t row);
    void AskToBuy();
    void Buy(const HouseWare& ware);

    std::array<CDUIImageStatic*, kRows> backs;
    std::array<CDUIListView*, kRows> items;
    std::array<CDUIStatic*, kRows> names, prices, golds;

    // The last page accepted, with the rows that aren't shown emptied.
    HouseWares wares;
    ServedPager pager{ u"%d/%d" };
    // Index into wares.rows, or -1 for none; each accepted page resets it.
    int32_t selected = -1;
};
