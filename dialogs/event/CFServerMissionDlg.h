// The mission of the whole server: how far it is, who has helped most, and what it brings.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class CDUIListView;
class CDUIStatic;

class CFServerMissionDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 851 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void RefreshRanking();
    void RefreshInfo();
    void RefreshRewardItems();

private:
    void OnCreate() override;
    void TakeReward(int32_t which);

    CDUIListBox* ranking;
    std::array<CDUIButton*, 2> take;
    std::array<CDUIListView*, 2> items;
    CDUIImageStatic* gauge;
    CDUIColorStatic *mission, *reward;
    CDUIStatic* percentage;
};
