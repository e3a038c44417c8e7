// The life of the building below the mouse.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldObjectHPBarDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 626 };

    void SetObject(int32_t newTeam, int32_t newNumber);
    void Refresh() override;
    void Action() override; // follows the mouse, and goes when it has left

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;

    CDUIImageStatic* bar = nullptr;
    CDUIStatic* name = nullptr;
    int32_t team = -1, number = -1, fullWidth = 0;
    uint32_t shownAt = 0;
};
