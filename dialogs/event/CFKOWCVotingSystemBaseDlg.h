// The championship's vote: what it is about, the candidates, and how far the nations are.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListView;
class CFVotingSystemVoteDlg;

class CFKOWCVotingSystemBaseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 939 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override { ShowTicketCount(); } // the used ticket leaves the bag after the vote's answer
    void OnVoteResult();

private:
    static constexpr int32_t kTabs = 3;

    void OnCreate() override;
    void SelectTab(int32_t tab);
    void ShowTicketCount();

    CDUIStatic* tickets;
    CDUIImageStatic* place;
    CDUIListView* icon;
    std::array<CDUIButton*, kTabs> tabs;
    std::array<CDialogInterface*, kTabs> pages{};
    CFVotingSystemVoteDlg* candidates = nullptr;
};
