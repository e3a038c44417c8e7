// Who did how much on the battlefield, team by team.
#pragma once

#include "net/records/BattleField.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIListBox;

class CFBattleFieldContributeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 620 };

    void Show() override;
    void Action() override;
    void SetContribution(const BFContribution& record);

private:
    static constexpr int32_t kTabs = 8;

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void SelectTab(int32_t index);
    void AskForPage(int32_t wanted);
    void AskAgain() { pager.AskAgain(); }
    void FillServers(const BFContribution& record);

    CDUIButton *tabs[kTabs] = {}, *refresh = nullptr;
    CDUIImageStatic* icons[kTabs] = {};
    CDUIListBox* list = nullptr;
    ServedPager pager{ u"%d/%d", 1'000 }; // a list for each tab
    int32_t tabCount = 0, serverTab = -1; // -1: there is none
    uint32_t sent = 0;                    // the last question; 0: none
    bool waits = false;                   // … the next one, since that was just now
};
