// What points buy: those of the guild, of battles, of fishing. One kind at a time, five things a page.
#pragma once

#include "net/records/BattleGround.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIEditBox;
class CDUIIMEEditBox;
class CDUIListView;
class CDUIStatic;

class CFPointRewardDlg : public CDialogInterface // created for the kind of who is spoken to
{
public:
    static constexpr int32_t kId = 188;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    void ShowRewardList(const BattleGroundRewards& list);

private:
    static constexpr int32_t kTabs = 5, kRows = BattleGroundRewards::kRows;

    void OnCreate() override;
    void SelectTab(int32_t tab);
    void RequestList(int32_t page);
    void TurnBack() { RequestList(rewards.page - 1); }
    void TurnOn() { RequestList(rewards.page + 1); }
    void SelectRow(int32_t row);
    void AskToExchange();
    void Exchange(int32_t row, int32_t number);
    int32_t GetPoints() const;
    void ShowGuide();

    std::array<CDUIButton*, kTabs> tabs;
    std::array<CDUIImageStatic*, kRows> backs;
    std::array<CDUIListView*, kRows> items;
    std::array<CDUIStatic*, kRows> names, prices;
    CDUIStatic *greeting, *pageText;
    CDUIEditBox *explanation, *myPoints;
    CDUIIMEEditBox* number;
    CDUIButton *back, *on, *exchange;

    BattleGroundRewards rewards;
    int32_t tab = 0, selected = -1;
    uint32_t asked = 0; // 0: the buttons can be used
};
