// A new mercenary is presented.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIColorStatic;
class CDUIStatic;

class CFSolCongratulationDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 786 };

    const DialogLayout& Layout() const override;

    using CDialogInterface::Show;
    // Takes an array of exactly three keys; a plain pointer does not bind to it. The using line
    // above keeps the inherited Show callable, which this declaration would otherwise hide.
    void Show(const int32_t (&keys)[3], uint8_t kind); // class mask, its variant, gender

private:
    void OnCreate() override;

    CDUIImageStatic *picture, *weapon;
    CDUIColorStatic* text;
    CDUIStatic* title;
    DialogModelSet effect;
};
