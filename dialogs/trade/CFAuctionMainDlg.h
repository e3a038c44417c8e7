// The auction house: all lots, those on which the player has bid, and his own.
#pragma once

#include "net/records/Auction.h"
#include "ui/CDialogInterface.h"

#include <array>

class AuctionListDlg;

class CFAuctionMainDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 732 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void SetPage(const AuctionPage& page);
    void RefreshCurrentList(); // the player has changed something
    void CloseAll();           // with the dialogs that it has opened

    // By the lists.
    void EnableActions(bool first, bool second);
    bool IsSecondEnabled() const;
    void LockTabs();

private:
    enum Tab : int32_t
    {
        kAll,
        kBids,
        kOwn,
        kTabs,
    };

    void OnCreate() override;
    void SelectTab(int32_t newTab);
    void ChooseTab(int32_t newTab);
    void Act(int32_t action) { action == 0 ? ActFirst() : ActSecond(); }
    void ActFirst();
    void ActSecond();
    const AuctionListing* FindForeignLot() const;
    void Leave();

    std::array<CDUIButton*, kTabs> tabs;
    std::array<CDUIButton*, 2> actions;
    std::array<AuctionListDlg*, kTabs> lists{};
    int32_t tab = kAll;
    uint32_t lockTime = 0;
    bool isLocked = false;
};
