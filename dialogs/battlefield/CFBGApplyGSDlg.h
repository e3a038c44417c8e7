// Applies for the battleground of this server: first the player chooses who goes along.
#pragma once

#include "dialogs/battlefield/BattleGroundForm.h"

class CFBGApplyGSDlg : public BattleGroundForm
{
public:
    static constexpr WindowId kId{ 819 };

    CFBGApplyGSDlg() : BattleGroundForm(kServerBattlegroundButton) {}
    const DialogLayout& Layout() const override;
    void Action() override;

private:
    void Apply();
    void Cancel();

    CDUIButton* cancel = nullptr;
};
