// How the battlefield ended: everybody's score, and what the player's squad won.
#pragma once

#include "net/records/BattleField.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <vector>

class CDUIListBox;
class CDUIListView;

class CFBattleFieldScoreBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 614;

    void SetScoreInfo(const BFScore& record);
    void SetRewardInfo(const BFReward& record);

private:
    static constexpr int32_t kItems = 6;
    struct Item
    {
        int32_t unique, count;
    };

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void SetBackground(bool won);
    void ShowScores();
    void ShowOwnScore();
    void ShowItems();

    CDUIImageStatic* backgrounds[2] = {};
    CDUIListBox *scores = nullptr, *own = nullptr;
    CDUIStatic* itemNames[kItems] = {};
    CDUIListView* itemIcons[kItems] = {};
    Pager pager;
    BFScore score;
    BFReward reward;
    std::vector<Item> items;
};
