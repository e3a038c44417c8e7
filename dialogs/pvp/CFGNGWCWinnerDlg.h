// The champion.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFGNGWCWinnerDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 303 };

    const DialogLayout& Layout() const override;
    void ShowWinner(const char16_t* name);

private:
    // ShowWinner writes to it directly, so the layout's controls must be bound first.
    CDUIColorStatic* winner = nullptr;
};
