// Who did how much on the battlefield, team by team.
#pragma once

#include "net/records/BattleField.h"
#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFBattleFieldContributeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 620;

    void Show() override;
    void Action() override;
    void SetContribution(const BFContribution& record);

private:
    static constexpr int32_t kTabs = 8;

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void SelectTab(int32_t index);
    void AskAgain() { RequestPage(page); }
    void PageBack() { RequestPage(page - 1); }
    void PageOn() { RequestPage(page + 1); }
    void RequestPage(int32_t newPage);
    void SetControlsEnabled(bool on);
    void FillServers(const BFContribution& record);

    CDUIButton *tabs[kTabs] = {}, *refresh = nullptr, *back = nullptr, *on = nullptr;
    CDUIImageStatic* icons[kTabs] = {};
    CDUIListBox* list = nullptr;
    CDUIStatic* pageText = nullptr;
    int32_t tab = 0, page = 0, pages = 1, tabCount = 0, serverTab = -1; // -1: there is none
    uint32_t asked = 0;                                                 // 0: nothing is under way
    int32_t askedTab = 0;
    int32_t waiting = -1; // the page that he wants to see after the pause
};
