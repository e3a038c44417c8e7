// The jar's counter: which game, in which of its areas, what that costs and what can be won; in the game for ranks also
// who leads.
#pragma once

#include "ui/CDialogInterface.h"

class FJarApplyAreaDlg;
class FJarApplyRankDlg;
class FJarApplyRewardDlg;

class FJarApplyDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 1007 };

    const DialogLayout& Layout() const override;
    void AskWarpToJarPortal();
    void OfferEntry();
    void OnAreaInfoReceived();
    void OnAreaRankReceived();

private:
    static constexpr int32_t kModes = 3;
    enum Tab : int32_t
    {
        kRewards,
        kRanks,
    };

    void OnCreate() override;
    void SelectMode(int32_t mode);
    void SelectTab(int32_t tab);
    void ShowTab(int32_t tab);
    void Enter();
    void Leave();

    CDUIStatic *areaPlace, *rewardPlace;
    std::array<CDUIButton*, kModes> modes;
    std::array<CDUIButton*, 2> tabs;
    CDUIButton* enter;
    FJarApplyAreaDlg* areas = nullptr;
    FJarApplyRewardDlg* rewards = nullptr;
    FJarApplyRankDlg* ranks = nullptr;
};
