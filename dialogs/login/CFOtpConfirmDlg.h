// Asks for the one-time password of the account.
#pragma once

#include "dialogs/login/NumberPad.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;

class CFOtpConfirmDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 1021 };

    const DialogLayout& Layout() const override;
    // Starts with an empty number and newly shuffled keys, unless the window is already visible.
    void Show() override;
    void ShowError(int32_t code); // the login server's

private:
    void OnCreate() override;
    void TypeDigit(int32_t key);
    void TakeBack();
    // To be called after each change of the number.
    void ShowState();
    void Confirm();
    void GiveUp();

    // One for each key; the pad's Shuffle gets them all.
    std::array<CDUIImageStatic*, NumberPad::kKeys> pictures;
    CDUIColorStatic* notice;
    CDUIEditBox* number;
    CDUIButton* confirm;
    NumberPad pad;
};
