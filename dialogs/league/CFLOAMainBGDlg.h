// The lobby of the league: a board with a tab for each of its pages.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CFLOAHelpCommonDlg;
class CFLOAObserveDlg;

class CFLOAMainBGDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 900 };
    static constexpr int32_t kHelpPages = 9;

    const DialogLayout& Layout() const override;
    void ShowHelpPage(int32_t page);
    void HideHelpPage(int32_t page);
    void HideHelpPages();
    void ShowRanking(bool isList); // of players, else of tiers

private:
    enum Page : uint8_t // in the tabs' order
    {
        kOwnRecord,
        kDictionary,
        kRanking,
        kShop, // is elsewhere
        kLeague,
        kBattles,
        kHelp,
        kTiers, // the ranking's other side
        kPages
    };
    static constexpr size_t kTabs = kTiers;

    void OnCreate() override;
    void SelectTab(int32_t tab);
    void ShowPage(Page page);
    void AskForBattles();
    void GoToShop();

    CDUIStatic *area = nullptr, *points = nullptr;
    std::array<CDUIButton*, kTabs> tabs{};
    std::array<CDialogInterface*, kPages> pages{};
    std::array<CFLOAHelpCommonDlg*, kHelpPages> helpPages{};
    CFLOAObserveDlg* battles = nullptr;
    uint32_t asked = 0; // for the battles, by the clock
};
