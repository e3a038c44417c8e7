// A level pass with its rewards, seven cards to a page.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <vector>

// Declares the window that lists a pass's rewards and lets the player open the pass or collect
// from it. SetPass fills the reward list, and RefreshCards draws the part of it that the pager
// points at.
class CDUIImageStatic;
class CDUIStatic;
struct PassTicket;

class CFLevelPassSystemDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 1022 };

    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; }

    void SetPass(int32_t newContext, int32_t newPass, int32_t taken); // a bit for each reward
    void RefreshCards();
    void Refresh() override { RefreshCards(); }
    int32_t GetPass() const { return pass; } // -1: none yet

private:
    static constexpr int32_t kCards = 7;
    // One step of the pass, copied from its row; level is what the character must have reached to
    // collect it.
    struct Reward
    {
        int32_t unique, count, level;
        bool isTaken;
    };
    void OnCreate() override;
    void ShowHelp();
    void FillCard(int32_t card, const Reward* reward);
    void ShowButton();
    void Press();
    void AskToOpen();
    void OpenWith(const PassTicket& asked);
    int32_t FindTicket(int32_t ofPass) const; // 0: he carries none

    std::array<CDUIImageStatic*, kCards> marks, covers, blanks;
    std::array<CDUIListView*, kCards> items;
    std::array<CDUIStatic*, kCards> levels, numbers;
    CDUIButton* button;
    Pager pager;
    std::vector<Reward> rewards;
    // SetPass sets both together, and both requests carry them.
    int32_t context = -1, pass = -1;
};
