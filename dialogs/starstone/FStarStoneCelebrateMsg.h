// Someone made a rare stone.
#pragma once

#include "dialogs/item/CelebrationDlg.h"

// Adds a window id, a layout and its own text; everything else is inherited from CelebrationDlg.
class FStarStoneCelebrateMsg : public CelebrationDlg
{
public:
    static constexpr WindowId kId{ 974 };

    const DialogLayout& Layout() const override;

private:
    TextId Explanation() const override { return MessageBoxText(1498); }
};
