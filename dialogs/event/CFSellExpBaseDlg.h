// A sale of experience: two pages of things, this month's ranks, and last month's.
#pragma once

#include "dialogs/event/SaleEventPages.h"

// Frame that holds the three pages and switches between them by tab.
class CFSellExpBaseDlg : public SaleEventDlg
{
public:
    static constexpr WindowId kId{ 650 };

    const DialogLayout& Layout() const override;
    void OnLastMonthRank(); // the titles know it

private:
    // Index of last month's tab; it has to match the place of oldState in SetPages.
    static constexpr int32_t kOldState = 2;
    void OnCreate() override;

    std::array<CDUIButton*, 3> tabButtons;
    // A child dialog; the base type suffices because Refresh is virtual.
    CDialogInterface* oldState;
};

class CFSellExpChipInDlg : public SaleEventItemsPage
{
public:
    static constexpr WindowId kId{ 651 };

    CFSellExpChipInDlg();
    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    // Refuses, and tells the player so, when the level is too low.
    bool MayBuy() const override;
};

class CFSellExpCurStateDlg : public SaleEventRankPage
{
public:
    static constexpr WindowId kId{ 652 };

    CFSellExpCurStateDlg();
    const DialogLayout& Layout() const override;
};

class CFSellExpOldStateDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 653 };

    const DialogLayout& Layout() const override;
    // Rebuilds the list from the title table.
    void Refresh() override;

private:
    CDUIListBox* ranking;
};
