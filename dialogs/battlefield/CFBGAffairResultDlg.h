// The battleground's results, player by player.
#pragma once

#include "net/records/BattleGround.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <span>

class CDUIImageStatic;
class CDUIListBox;

class CFBGAffairResultDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 821 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Fill(std::span<const BattleGroundMember> members, bool ended, int32_t newWinner);
    void ShowQuitButton(bool on);

private:
    void Leave();
    void Quit();

    std::array<CDUIImageStatic*, 2> teams{};
    std::array<CDUIListBox*, 2> lists{};
    CDUIButton* quit = nullptr;
    // Taken from each Fill; while false, Show leaves the team pictures as they are.
    bool hasEnded = false;
    // Index of the winning team, 0 or 1. The initial -1 lasts until a Fill with ended set and
    // yields no pictures.
    int32_t winner = -1;
};
