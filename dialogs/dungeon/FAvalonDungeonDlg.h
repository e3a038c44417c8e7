/*
 * Hangs a panel with the nation's dungeon task beside a left menu button, refilled on each Show.
 */
#pragma once

#include "ui/CDialogInterface.h"

class FAvalonDungeonDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 997 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void Refresh() override;

private:
    CDUIImageStatic *back, *foot;
    CDUIColorStatic* mission;
};
