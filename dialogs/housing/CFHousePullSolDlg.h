// Somebody has moved into the player's house.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;

class CFHousePullSolDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 587 };

    const DialogLayout& Layout() const override;
    void ShowPulled(int32_t hall);

private:
    CDUIImageStatic* face;
    CDUIColorStatic* text;
};
