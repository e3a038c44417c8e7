// Keeps a lent mercenary longer.
#pragma once

#include "game/char/PickedMember.h"
#include "ui/CDialogInterface.h"

// Forward declarations are enough for these three because the class holds only pointers to them;
// PickedMember is a member by value, so its header has to be included.
class CDUIColorStatic;
class CDUIRadioButton;
class CDUIStatic;

class CFSolRentalTimeExtensionDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 534 };

    const DialogLayout& Layout() const override;
    void Open(int32_t slot);

private:
    void OnCreate() override;
    void FillOption(int32_t term, CDUIRadioButton& button);
    void Confirm();

    CDUIStatic* title;
    CDUIColorStatic* text;
    CDUIRadioButton *shortTerm, *longTerm;
    PickedMember member;
};
