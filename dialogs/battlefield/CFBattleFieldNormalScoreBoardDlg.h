// What the squad won in a battle by the road. It folds up to the sum of it.
#pragma once

#include "dialogs/battlefield/RewardBoard.h"

class CFBattleFieldNormalScoreBoardDlg : public RewardBoard
{
public:
    static constexpr WindowId kId{ 615 };

    void SetRewardInfo(const BFReward& record) override;
    void Action() override;

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Fold();

    CDUIImageStatic* backgrounds[2] = {};
    CDUIStatic* total = nullptr;
    CDUIButton* mini = nullptr;
    CDUIListBox *rows = nullptr, *sum = nullptr;
    bool folded = false, mourns = false;
    std::u16string background; // of the whole board, while it is folded
    Size whole;
    int32_t wholeLeft = 0; // where it was before it folded
};
