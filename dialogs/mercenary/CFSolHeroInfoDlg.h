// The twelve hero mercenaries that there are, and which of them the player leads.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFSolHeroInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 145 };

    const DialogLayout& Layout() const override;

private:
    static constexpr int32_t kHeroes = 12;

    void OnCreate() override;

    CDUIImageStatic* portraits[kHeroes];
    CDUIStatic* names[kHeroes];
};
