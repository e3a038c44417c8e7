// Applies for the battleground where the players of all servers meet: he travels there first.
#pragma once

#include "dialogs/battlefield/BattleGroundForm.h"

class CFBGApplyDlg : public BattleGroundForm
{
public:
    static constexpr WindowId kId{ 818 };

    CFBGApplyDlg() : BattleGroundForm(kBattlegroundButton) {}
    const DialogLayout& Layout() const override;
    void Action() override;

private:
    void Apply();
};
