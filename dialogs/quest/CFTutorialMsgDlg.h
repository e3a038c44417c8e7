// One line of the tutorial.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFTutorialMsgDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 787 };

    const DialogLayout& Layout() const override;

    void ShowText(int32_t text); // in the Interface table; 0: none

private:
    void OnCreate() override;

    CDUIColorStatic* message;
};
