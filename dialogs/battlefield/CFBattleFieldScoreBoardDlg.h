// How the battlefield ended: everybody's score, and what the player's squad won.
#pragma once

#include "dialogs/battlefield/RewardBoard.h"

class CFBattleFieldScoreBoardDlg : public RewardBoard
{
public:
    static constexpr WindowId kId{ 614 };

    void SetScoreInfo(const BFScore& record);
    void SetRewardInfo(const BFReward& record) override;

private:
    enum Tab : int32_t
    {
        kOwnTab,
        kAllTab,
        kTabCount,
    };

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    int32_t CountPlaces(int32_t things) const override { return things + 1; } // after a full page another one begins
    void SetBackground(bool won);
    void StartLists(std::span<const ListColumn> columns);
    void ShowTab(int32_t tab);
    void ShowScores();
    void ShowOwnScore();

    CDUIImageStatic* backgrounds[2] = {};
    CDUIButton* tabs[kTabCount] = {};
    CDUIListBox *scores = nullptr, *own = nullptr;
    BFScore score;
};
