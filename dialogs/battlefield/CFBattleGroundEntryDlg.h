// Before the battleground: which four of the squad go along with the leader.
#pragma once

#include "dialogs/battlefield/SquadEntryDlg.h"

class CFBattleGroundEntryDlg : public SquadEntryDlg
{
public:
    static constexpr WindowId kId{ 822 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

private:
    void OnCreate() override;
    int32_t GetMaxMercenaries() const override;
    void Enter();
    void CloseWindow();

    CDUIImageStatic* map = nullptr;
};
