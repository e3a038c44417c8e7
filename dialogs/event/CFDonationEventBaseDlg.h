// A village collects for an event: the player gives by buying, and sees who has given most.
#pragma once

#include "dialogs/event/SaleEventPages.h"

class CFDonationEventBaseDlg : public SaleEventDlg
{
public:
    static constexpr WindowId kId{ 797 };

    const DialogLayout& Layout() const override;
    void SetItemCount(int32_t count);

private:
    void OnCreate() override;

    std::array<CDUIButton*, 2> tabButtons;
};

class CFDonationEventChipInDlg : public SaleEventItemsPage
{
public:
    static constexpr WindowId kId{ 798 };

    CFDonationEventChipInDlg();
    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
};

class CFDonationEventCurStateDlg : public SaleEventRankPage
{
public:
    static constexpr WindowId kId{ 799 };

    CFDonationEventCurStateDlg();
    const DialogLayout& Layout() const override;
};
